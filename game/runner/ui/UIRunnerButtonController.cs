/// <summary>Its button breathes until the run begins.</summary>
public sealed class UIRunnerButtonController : Component
{
    public UIButtonScaler _uIButtonScaler = null!;
    public RunnerCharacterMovement runnerCharacterMovement = null!;

    /// <summary>
    /// Paired with the removal in OnDisabled, so that switching the object off and on again does
    /// not leave a second subscription behind.
    /// </summary>
    public override void OnEnabled() => runnerCharacterMovement.OnLevelStartAction += _uIButtonScaler.DisableIdleAnimation;
    public override void OnDisabled() => runnerCharacterMovement.OnLevelStartAction -= _uIButtonScaler.DisableIdleAnimation;
}
