/// <summary>The stretches of scenery on the way up.</summary>
public sealed class JumperChunkData : Component
{
    public List<BackgroundChunk> chunkList = [];

    public IReadOnlyList<BackgroundChunk> ChunkList => chunkList;
}
