/// <summary>Stands at the end of a level and springs open when she arrives.</summary>
public sealed class RunnerChest : Component
{
    public SkeletonRenderer skeletonAnimation = null!;
    public ClipReference openAnimation = null!;
    public ParticleSystem chestParticles = null!;

    public override void OnContactBegun(Contact contact)
    {
        chestParticles.Play();
        skeletonAnimation.Tracks.Set(0, openAnimation);
    }
}
