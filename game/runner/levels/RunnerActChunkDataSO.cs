/// <summary>The pieces of ground of an act.</summary>
public sealed class RunnerActChunkDataSO : Asset
{
    public required ActType ActType { get; init; }
    /// <summary>The folder with the pictures behind the ground.</summary>
    public required string Scenery { get; init; }
    /// <summary>What is in the air before the camera.</summary>
    public Template? Air { get; init; }
    /// <summary>Looks of what stands behind the ground now and then, of those who cheer there and of somebody who crosses the sky.</summary>
    public IReadOnlyList<string> Sights { get; init; } = [];
    public IReadOnlyList<string> Onlookers { get; init; } = [];
    public string Traveller { get; init; } = "";
    /// <summary>She begins on this one; on any without it.</summary>
    public Template? StartingChunk { get; init; }
    public required IReadOnlyList<ChunkData> ChunkData
    {
        get;
        init => field = value.Sum(static chunk => chunk.SpawnWeighting) > 0 ? value : throw new ContentError("no piece of ground has any weight");
    }
}

/// <param name="SpawnWeighting">How often it comes, against the others.</param>
public sealed record ChunkData(Template RunnerChunk, int SpawnWeighting) : IWeighted;
