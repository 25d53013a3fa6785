/// <summary>The chained chest in which the portal waits. It hops under a finger.</summary>
public sealed class PortalBox : ClosedItem
{
    private const float JUMP_HEIGHT = 1, JUMP_TIME = 0.4f, JUMP_COOLDOWN = 1;

    private float jumpCooldown;

    public override void OnFrame()
    {
        base.OnFrame();
        jumpCooldown -= Clock.FrameTime;
    }

    protected override void Rattle()
    {
        if (jumpCooldown > 0) return;
        jumpCooldown = JUMP_COOLDOWN;
        Tween.LocalY(figure.Transform, figure.Transform.LocalPosition.Y + JUMP_HEIGHT, JUMP_TIME).With(Ease.InOutQuint).PingPong(2);
        SoundController.Instance.OrNone?.PlayInteractionSound(InteractionSounds.BoxRattle);
    }
}
