/*
 * Stops an arrow button's idle animation when the static OnMoved event is raised, and unsubscribes
 * on destruction because a static event would otherwise keep hold of the scaler.
 */
namespace JumperV3;

/// <summary>Its button breathes until she jumps.</summary>
public sealed class UIArrowButtonController : Component
{
    public UIButtonScaler _uIButtonScaler = null!;

    public override void OnStarted() => JumperControllerV2.OnMoved += _uIButtonScaler.DisableIdleAnimation;
    public override void OnDestroyed() => JumperControllerV2.OnMoved -= _uIButtonScaler.DisableIdleAnimation;
}
