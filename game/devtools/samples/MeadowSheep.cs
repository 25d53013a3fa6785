/// <summary>Strolls about the sample meadow in hops, and comes to where a finger touches the grass.</summary>
public sealed class MeadowSheep : Component
{
    public float hopLength = 0.8f, hopHeight = 0.45f, hopTime = 0.4f;
    /// <summary>How far from the middle she goes by herself.</summary>
    public float roamsTo = 5;

    private float from, to, goal, ground;
    // Moments of game time, not sums of frames: she is where she is at any frame rate.
    private double hopBegan, nextHop;

    public int Hops { get; private set; }

    public override void OnStarted()
    {
        from = to = goal = Position.X;
        ground = Position.Y;
        hopBegan = nextHop = Clock.ExactGameTime;
    }

    public override void OnFrame()
    {
        foreach (Touch touch in Touches.All)
            if (touch.Phase == TouchPhase.Began && Camera.Main.OrNone is { } camera) Call(camera.ScreenToWorld(touch.Position, 0).X);
        while (Clock.ExactGameTime >= nextHop) Decide();

        float share = Math.Clamp((float)(Clock.ExactGameTime - hopBegan) / hopTime, 0, 1);
        float height = from == to ? 0 : hopHeight * 4 * share * (1 - share);
        Position = new Vector3(float.Lerp(from, to, share), ground + height, Position.Z);
    }

    private void Call(float place)
    {
        bool isResting = nextHop - hopBegan > hopTime;
        goal = place;
        if (isResting) nextHop = Math.Max(hopBegan + hopTime, Clock.ExactGameTime);
    }

    /// <summary>At the end of a hop or a rest: on towards the goal, or a rest before a new one.</summary>
    private void Decide()
    {
        from = to;
        hopBegan = nextHop;
        if (MathF.Abs(goal - from) < 0.05f)
        {
            EventLog.Write("state", ("object", Object), ("from", "Hopping"), ("to", "Resting"));
            nextHop += Chance.Range(1.5f, 4f);
            goal = Chance.Range(-roamsTo, roamsTo);
            return;
        }
        to = from + Math.Clamp(goal - from, -hopLength, hopLength);
        nextHop += hopTime;
        Hops++;
        Transform.LocalScale = Transform.LocalScale with { X = to < from ? 1 : -1 }; // drawn looking to the left
    }
}
