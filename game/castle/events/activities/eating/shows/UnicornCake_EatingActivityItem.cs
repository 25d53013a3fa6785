/// <summary>Two unicorns look in from under a rainbow.</summary>
public sealed class UnicornCake_EatingActivityItem : EatingActivityBaseItem
{
    private const float MOVE_TIME = 1;

    public List<ParticleSystem> particleSystems = [];
    public List<SpriteRenderer> backgroundImage = [];
    /// <summary>In the scene they stand where they come to.</summary>
    public List<Transform> unicorns = [];
    /// <summary>Where each waits off the stage.</summary>
    public List<Transform> moveFromPositions = [];

    private Vector3[] stagePositions = [];

    public override void OnCreated()
    {
        // Has to be read before the first Rest, which moves the unicorns to their waiting places.
        // Read later, the show would bring them to where they already wait, off the stage.
        stagePositions = [.. unicorns.Select(static one => one.LocalPosition)];
        base.OnCreated();
    }

    protected override IEnumerator<Wait> TellShow()
    {
        // Unicorns, stagePositions and moveFromPositions go by the same index, so each unicorn
        // needs its own entry in moveFromPositions. A shorter list throws in the second loop and
        // in Rest.
        for (int i = 0; i < unicorns.Count; i++)
        {
            unicorns[i].Object.Active = true;
            Keep(Tween.LocalPosition(unicorns[i], stagePositions[i], MOVE_TIME).With(Ease.OutBack));
        }
        AnimateSpritesOpacityChange(backgroundImage, 1, MOVE_TIME);
        Emit(particleSystems, true);
        yield return Wait.Seconds(Eat());
        // They only slide out here and stay active. Rest is what switches them off and sets them
        // exactly on their waiting places.
        for (int i = 0; i < unicorns.Count; i++) Keep(Tween.LocalPosition(unicorns[i], moveFromPositions[i].LocalPosition, MOVE_TIME).With(Ease.InQuad));
        AnimateSpritesOpacityChange(backgroundImage, 0, MOVE_TIME);
        Emit(particleSystems, false);
    }

    protected override void Rest()
    {
        for (int i = 0; i < unicorns.Count; i++)
        {
            unicorns[i].LocalPosition = moveFromPositions[i].LocalPosition;
            unicorns[i].Object.Active = false;
        }
        SetSpriteOpacity(backgroundImage, 0);
        Emit(particleSystems, false, vanish: true);
    }
}
