/// <summary>Takes a tool from the edge of the screen to whoever needs it, as a finger would, and lets it slip back.</summary>
public sealed class CarryingHand : Component
{
    private const float PRESS_TIME = 0.45f, WAY_TIME = 1.3f, HOLD_TIME = 0.35f, BACK_TIME = 0.45f;
    /// <summary>The part of the screen's width that it keeps from the sides.</summary>
    private const float MARGIN = 0.05f;

    /// <summary>It presses, and fades when it lets go.</summary>
    public SkeletonGraphic hand = null!;

    private ItemBehaviour tool = null!;
    private RectTransform picture = null!;
    private Transform goal = null!;
    private Vector2 home;
    private float height, way, carried;

    public void Carry(ItemBehaviour _tool, Transform _goal, float _height)
    {
        (tool, picture, goal, height) = (_tool, _tool.picture!, _goal, _height);
        home = picture.AnchoredPosition;
        StartRoutine(Show());
    }

    private IEnumerator<Wait> Show()
    {
        yield return Wait.Until(() => tool.State == ItemState.None);
        hand.Object.Active = true;
        yield return Wait.Seconds(PRESS_TIME);
        yield return Wait.For(Tween.Value(0, 1, WAY_TIME, share => way = carried = share, this).With(Ease.InOutSine));
        yield return Wait.Seconds(HOLD_TIME);
        yield return Wait.For(Tween.Value(1, 0, BACK_TIME, share => carried = share, this).With(Ease.InOutSine));
        Object.Destroy();
    }

    public override void OnLateFrame()
    {
        if (!goal.IsAlive || !tool.IsEffective || tool.State == ItemState.Dragging || !RoomBase.Instance.GameCamera.IsBetweenEdges(goal.WorldPosition))
        {
            Object.DestroyNow(); // the player has understood, or looks elsewhere
            return;
        }
        Vector3 start = tool.slot!.WorldPosition, end = Camera.Main!.WorldToScreen(goal.WorldPosition + new Vector3(0, height, 0));
        end = new Vector3(Math.Clamp(end.X, MARGIN * Screen.Width, (1 - MARGIN) * Screen.Width), end.Y, start.Z);
        Position = Vector3.Lerp(start, end, way);
        Vector3 shift = (end - start) * carried / tool.Transform.WorldScale.X;
        picture.AnchoredPosition = home + new Vector2(shift.X, shift.Y);
    }

    /// <summary>When the tools are hidden, it is gone with them: its way would not go on.</summary>
    public override void OnDisabled() => Object.Destroy();

    public override void OnDestroyed()
    {
        if (picture.IsAlive) picture.AnchoredPosition = home;
    }
}
