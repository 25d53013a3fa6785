/// <summary>Lets a princess look at a finger that touches the room near her, or at what she is told to.</summary>
public sealed class EyeFollower : Component
{
    private const float SIGHT = 7, SMOOTH_TIME = 0.12f;
    /// <summary>How far her eyes turn, in units of her drawing: farther, and an iris is seen beside its eye.</summary>
    private static readonly Vector2 room = new(6, 4);

    public SkeletonRenderer skeletonAnimation = null!;
    /// <summary>In a room. Elsewhere she looks only where she is told to.</summary>
    public PrincessBehaviour? princess;

    private Aim left = null!, right = null!;
    private (int Front, int Side) leftLids, rightLids;
    private Vector2 target, velocity;
    private float weight, weightVelocity, blend = 1;
    private Vector3? told;
    private Tween goingBack;

    /// <summary>From now on she looks where <see cref="MoveEyeFollower"/> says.</summary>
    /// <param name="blendVal">How much of the way her eyes turn there.</param>
    public void ActivateEyeFollower(float blendVal)
    {
        goingBack.Cancel();
        blend = blendVal;
    }

    public void MoveEyeFollower(Vector3 pos, Vector3 offset) => told = pos + offset;

    /// <summary>Her eyes go there, and then they are her own again.</summary>
    public void ResetEyeFollower(Vector3 pos, float time)
    {
        if (told is not { } from) return;
        goingBack.Cancel();
        goingBack = Tween.Value(0, 1, time, share => told = Vector3.Lerp(from, pos, share), this).OnComplete(() => (told, blend) = (null, 1));
    }

    public override void OnCreated()
    {
        SkeletonData data = skeletonAnimation.data;
        (left, right) = (new Aim(data.Bone("irisL"), room), new Aim(data.Bone("irisR"), room));
        (leftLids, rightLids) = ((data.Slot("front/lidL"), data.Slot("side/lidL")), (data.Slot("front/lidR"), data.Slot("side/lidR")));
        skeletonAnimation.Skeleton.Aims.AddRange([left, right]);
        left.Weight = right.Weight = 0;
    }

    public override void OnFrame()
    {
        bool isLooking = told is not null;
        if (told is { } place) target = skeletonAnimation.ToFigure(place);
        else if (princess.IsAlive && Touches.All.Count > 0 && princess.State != CreatureState.Dragging && Camera.Main is { } eye)
        {
            Vector3 finger = eye.ScreenToWorld(Touches.All[0].Position, 0);
            isLooking = Vector2.Distance(new Vector2(finger.X, finger.Y), new Vector2(Position.X, Position.Y)) < SIGHT;
            if (isLooking) target = weight == 0 ? skeletonAnimation.ToFigure(finger) : Smooth.Follow(target, skeletonAnimation.ToFigure(finger), ref velocity, SMOOTH_TIME);
        }
        weight = Smooth.Follow(weight, isLooking ? blend : 0, ref weightVelocity, SMOOTH_TIME);
        left.Weight = IsShut(leftLids) ? 0 : weight;
        right.Weight = IsShut(rightLids) ? 0 : weight;
        left.Target = right.Target = target;
    }

    /// <summary>A lid hides an iris only in the middle of its eye.</summary>
    private bool IsShut((int Front, int Side) lids)
    {
        Skeleton figure = skeletonAnimation.Skeleton;
        return figure.Shown(figure.View.IsFront ? lids.Front : lids.Side)?.Name is { } lid && (lid.EndsWith("closed", StringComparison.Ordinal) || lid.EndsWith("happy", StringComparison.Ordinal));
    }
}
