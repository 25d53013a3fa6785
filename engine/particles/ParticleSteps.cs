namespace Engine;

/// <summary>Moves all particles once a frame, after tweens and skeletons.</summary>
internal sealed class ParticleSteps : IFrameSystem
{
    private sealed class State
    {
        public readonly ParticleSteps Steps = new();

        public State() => GameLoop.AddMotion(Steps);
    }

    private static readonly PerRun<State> state = new();

    private readonly List<ParticleSystem> playing = [];

    public int Order => 300;

    public static void Add(ParticleSystem system)
    {
        List<ParticleSystem> playing = state.Value.Steps.playing;
        if (!playing.Contains(system)) playing.Add(system);
    }

    public void Step()
    {
        int count = playing.Count; // who begins in a handler has had no time yet
        for (int i = 0; i < count;)
        {
            if (playing[i].Step(Clock.FrameTime)) i++;
            else
            {
                playing.RemoveAt(i);
                count--;
            }
        }
    }
}
