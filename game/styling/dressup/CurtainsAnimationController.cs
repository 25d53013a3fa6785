/// <summary>Two curtains hide the stage; they open as the scene begins.</summary>
public sealed class CurtainsAnimationController : Component
{
    private const float CURTAIN_CLOSED_OFFSET = 2, CURTAIN_ANIMATION_TIME = 3;

    public Transform curtainsLeftClosed = null!, curtainsRightClosed = null!;

    public override void OnCreated()
    {
        Open(curtainsLeftClosed, -CURTAIN_CLOSED_OFFSET);
        Open(curtainsRightClosed, CURTAIN_CLOSED_OFFSET);
    }

    private static void Open(Transform curtain, float way)
    {
        // The place set in the scene is read before X becomes 0, because the open position is
        // measured from it: a left curtain placed at -3 starts at 0 and ends at -5.
        float aside = curtain.LocalPosition.X + way;
        curtain.LocalPosition = curtain.LocalPosition with { X = 0 };
        Tween.LocalX(curtain, aside, CURTAIN_ANIMATION_TIME).With(Ease.InOutSine).OnComplete(() => curtain.Object.Active = false);
    }
}
