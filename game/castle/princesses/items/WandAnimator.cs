/// <summary>The wand that pops up over an egg, swings and is gone.</summary>
public sealed class WandAnimator : Component
{
    public Vector3 _scaleTo = Vector3.One;
    public float _scaleTime = 0.5f;
    /// <summary>Degrees.</summary>
    public float _rotateBy = 5;
    public SceneObject _wandUnlockParticles = null!;

    /// <summary>
    /// Has to be called on each copy, as nothing else here starts the animation or removes it.
    /// </summary>
    public void Init(Vector3 position)
    {
        Position = position;
        Transform.LocalScale = Vector3.Zero;
        _wandUnlockParticles.Active = true;
        Tween.Scale(Transform, _scaleTo, _scaleTime / 2).With(Ease.OutBack);
        // The end of the turn starts the shrinking, and the end of that destroys it: with 0.5 it
        // grows for 0.25 seconds and is gone after another 0.25.
        Tween.Turn(Transform, _rotateBy, _scaleTime / 2).OnComplete(() => Tween.Scale(Transform, 0, _scaleTime / 2).With(Ease.InBack).OnComplete(Object.Destroy));
    }
}
