/*
 * Keeps the registered figures and bone followers and moves them on once a frame. The first figure
 * added hooks the shared state into the game loop. A pass steps the figures, carriers first, then
 * lets the followers take their places, and fills the picture pages last, because stepping a
 * figure is what asks for pictures.
 */
namespace Engine;

/// <summary>Whoever has a skeleton that is moved once a frame.</summary>
internal interface IFigure
{
    Transform Transform { get; }
    bool IsEffective { get; }
    bool IsStarted { get; }
    void Step(float seconds);
}

/// <summary>Moves all figures on, once a frame after the tweens; those who carry somebody before those they carry.</summary>
internal static class Skeletons
{
    private const int ORDER = 200;

    private sealed class State : IFrameSystem
    {
        public readonly List<IFigure> Figures = [];
        public readonly List<BoneFollower> Followers = [];
        public readonly HashSet<IFigure> Moved = [];
        public bool IsRunning;

        public int Order => ORDER;

        public void Step()
        {
            Moved.Clear();
            Move(Clock.FrameTime);
        }

        /// <summary>
        /// Moved is not cleared here, so only figures that the last step left out, such as ones
        /// started since, are posed, with no time passing.
        /// </summary>
        public void ShowNew() => Move(0);

        private void Move(float seconds)
        {
            for (int i = 0; i < Figures.Count; i++) Move(Figures[i], seconds); // a handler may add some
            foreach (BoneFollower follower in Followers) follower.Follow();
            SkeletonPages.Fill();
        }

        /// <summary>Who has not started yet is not dressed for it, and waits until then.</summary>
        private void Move(IFigure figure, float seconds)
        {
            // Moved.Add stands last, so a figure that is not ready stays unmarked and ShowNew can
            // still move it. Marking it before its carrier is visited also ends the recursion if
            // two figures carry each other.
            if (!figure.IsEffective || !figure.IsStarted || !Moved.Add(figure)) return;
            if (Followers.Count > 0) MoveCarrier(figure, seconds);
            try { figure.Step(seconds); }
            catch (Exception exception) { Log.Exception(exception, figure); }
        }

        private void MoveCarrier(IFigure figure, float seconds)
        {
            for (Transform? at = figure.Transform; at.IsAlive; at = at.Parent)
                foreach (BoneFollower follower in Followers)
                {
                    if (!ReferenceEquals(follower.Transform, at) || !follower.carrier.IsAlive || ReferenceEquals(follower.carrier, figure)) continue;
                    Move(follower.carrier, seconds);
                    // Follows at once, not only after all figures, so that the carried figure
                    // steps with its carrier's new pose already applied.
                    follower.Follow();
                }
        }
    }

    private static readonly PerRun<State> state = new();

    public static void Add(IFigure figure)
    {
        State now = state.Value;
        now.Figures.Add(figure);
        if (now.IsRunning) return;
        now.IsRunning = true;
        GameLoop.AddMotion(now);
        Script.AddReadiness(static () => SkeletonPages.IsReady);
    }

    public static void Remove(IFigure figure) => state.Value.Figures.Remove(figure);
    public static void Add(BoneFollower follower) => state.Value.Followers.Add(follower);
    public static void Remove(BoneFollower follower) => state.Value.Followers.Remove(follower);
}
