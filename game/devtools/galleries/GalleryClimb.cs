/// <summary>Goes up for ever: after each stretch the world comes down by as much, and the scenery hears how far the climber is.</summary>
public sealed class GalleryClimb : Component
{
    /// <summary>World units of a stretch.</summary>
    private const float STRETCH = 10;

    public Transform climber = null!;
    public List<BackgroundChunk> chunks = [];
    /// <summary>World units a second.</summary>
    public float speed = 2;

    private int stretch;

    public override void OnStarted()
    {
        foreach (BackgroundChunk chunk in chunks) chunk.Init(STRETCH, 0);
    }

    public override void OnFrame()
    {
        climber.Position += new Vector3(0, speed * Clock.FrameTime, 0);
        if (climber.Position.Y < STRETCH) return;
        climber.Position -= new Vector3(0, STRETCH, 0);
        stretch++;
        foreach (BackgroundChunk chunk in chunks) chunk.SetJumperChunkIndex(stretch);
    }
}
