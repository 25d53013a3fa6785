/// <summary>One piece of a stalk.</summary>
public sealed class StalkPart
{
    public float xOffset;
    public Template template = null!;
}

/// <summary>Grows as high as she climbs. Its first child is its foot.</summary>
[StepOrder(1000)] // after the camera has moved
public sealed class BeanStalkController : Component
{
    public List<StalkPart> templates = [];
    /// <summary>How high the first piece stands on the foot, and how high each further one on the last.</summary>
    public float initialHeight = 4.5f, height = 4.5f;
    /// <summary>It is always a view higher than this.</summary>
    public Transform target = null!;

    private readonly Queue<Transform> parts = new();
    /// <summary>Pieces that were left behind and grow again further up.</summary>
    private readonly List<(Transform Piece, float X)> spares = [];
    private Transform foot = null!;
    private float screenHeight, currentHeight;
    private bool hasGrown;

    public override void OnCreated()
    {
        parts.Enqueue(foot = Transform[0]);
        Grow();
    }

    public override void OnFrame()
    {
        screenHeight = Camera.Main!.size;
        if (currentHeight < screenHeight + target.WorldPosition.Y - Position.Y) AddPart();
    }

    /// <summary>The world came down by this.</summary>
    public void Reposition(float distance)
    {
        foreach (Transform part in parts) part.Move(new Vector3(0, -distance, 0));
        foreach ((Transform piece, _) in spares) piece.Move(new Vector3(0, -distance, 0)); // or they would stand in sight again
        currentHeight -= distance;
        Grow();
    }

    private void Grow()
    {
        screenHeight = Camera.Main!.size;
        while (currentHeight < screenHeight + target.WorldPosition.Y - Position.Y) AddPart();
    }

    private void AddPart()
    {
        currentHeight += hasGrown ? height : initialHeight;
        hasGrown = true;
        (Transform part, float x) = Take();
        part.LocalPosition = new Vector3(x, currentHeight, 0);
        parts.Enqueue(part);
        if (parts.Peek().WorldPosition.Y >= target.WorldPosition.Y - 2 * screenHeight - height) return;
        Transform oldest = parts.Dequeue();
        if (ReferenceEquals(oldest, foot)) oldest.Object.Destroy();
        else spares.Add((oldest, oldest.LocalPosition.X));
    }

    private (Transform Piece, float X) Take()
    {
        if (spares.Count < templates.Count)
        {
            StalkPart next = Chance.Pick(templates);
            return (next.template.Copy(Transform).Transform, next.xOffset);
        }
        int chosen = Chance.Range(0, spares.Count);
        (Transform Piece, float X) spare = spares[chosen];
        spares.RemoveAt(chosen);
        return spare;
    }
}
