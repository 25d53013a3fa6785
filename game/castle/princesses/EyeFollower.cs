/// <summary>Lets a princess look at a finger that touches the room near her.</summary>
public sealed class EyeFollower : Component
{
    private const float SIGHT = 7, SMOOTH_TIME = 0.12f;
    /// <summary>How far her eyes turn, in units of her drawing.</summary>
    private static readonly Vector2 room = new(12, 8);

    public SkeletonRenderer skeletonAnimation = null!;
    public PrincessBehaviour princess = null!;

    private Aim left = null!, right = null!;
    private Vector2 target, velocity;
    private float weight, weightVelocity;

    public override void OnCreated()
    {
        SkeletonData data = skeletonAnimation.data;
        (left, right) = (new Aim(data.Bone("irisL"), room), new Aim(data.Bone("irisR"), room));
        skeletonAnimation.Skeleton.Aims.AddRange([left, right]);
        left.Weight = right.Weight = 0;
    }

    public override void OnFrame()
    {
        bool isLooking = false;
        if (Touches.All.Count > 0 && princess.State != CreatureState.Dragging && Camera.Main is { } eye)
        {
            Vector3 finger = eye.ScreenToWorld(Touches.All[0].Position, 0);
            isLooking = Vector2.Distance(new Vector2(finger.X, finger.Y), new Vector2(Position.X, Position.Y)) < SIGHT;
            if (isLooking) target = weight == 0 ? skeletonAnimation.ToFigure(finger) : Smooth.Follow(target, skeletonAnimation.ToFigure(finger), ref velocity, SMOOTH_TIME);
        }
        weight = Smooth.Follow(weight, isLooking ? 1 : 0, ref weightVelocity, SMOOTH_TIME);
        left.Weight = right.Weight = weight;
        left.Target = right.Target = target;
    }
}
