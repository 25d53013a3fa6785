namespace Tests;

/// <summary>A level of the runner, played by somebody who sees what comes.</summary>
internal sealed class RunnerPlay : IDisposable
{
    private const float JUMP_AHEAD = 1.9f, LEAP_AHEAD = 2.8f, SLIDE_AHEAD = 1.6f, SLIDE_BEHIND = 1.7f;

    private readonly Dictionary<RunnerSingleObstacle, (float X, float Error)> judged = [];
    private Dice dice;
    private bool isSliding, isJumping;
    private double slideBegan;

    /// <param name="set">The saved place in the story, or in the endless levels.</param>
    public RunnerPlay(int seed = 1, int framesPerSecond = 60, int set = 0, int level = 0, bool isStoryFinished = false, (int Width, int Height)? size = null)
    {
        Game = GamePlay.Start(scene: "Meadow", seed: seed, framesPerSecond: framesPerSecond, size: size);
        dice = new Dice((ulong)seed);
        PlayerDataManager player = PlayerDataManager.Instance;
        (player.RunnerLevelSetIndex, player.RunnerTotalLevel, player.RunnerStoryFinished) = (set, level, isStoryFinished);
        Enter();
    }

    /// <summary>In a game that has come to a run.</summary>
    public RunnerPlay(GamePlay game) => Game = game;

    public GamePlay Game { get; }
    public RunnerController Run => Game.Find<RunnerController>();
    public RunnerCharacterMovement Princess => Game.Find<RunnerCharacterMovement>();
    public RunnerLevelGenerator Way => Game.Find<RunnerLevelGenerator>();

    /// <summary>By how many units she jumps or slides too soon or too late at most, and which share of what comes she does not see in time.</summary>
    public float Clumsiness { get; init; }
    public float Inattention { get; init; }

    /// <summary>She lets the slide button go after so many seconds, and does not press it again for the same obstacle. By default she holds it.</summary>
    public float TapTime { get; init; }

    public void Enter()
    {
        Game.Do("go Runner");
        Game.Do("until scene Runner within 30");
    }

    public void Jump()
    {
        Princess.HandleJumpPointerDown();
        Game.Step();
        Princess.HandleJumpPointerUp();
    }

    /// <summary>Jumps and slides until the run is over.</summary>
    /// <param name="look">Called in each frame.</param>
    public RunnerState Finish(float seconds = 120, Action? look = null)
    {
        RunnerController run = Run;
        RunnerCharacterMovement princess = Princess;
        RunnerLevelGenerator way = Way;
        if (run.CurrentRunnerState == RunnerState.Intro) Jump();
        for (double end = Clock.ExactGameTime + seconds; Clock.ExactGameTime < end && run.CurrentRunnerState == RunnerState.InGameplay;)
        {
            Steer(princess, way);
            Game.Step();
            look?.Invoke();
        }
        return run.CurrentRunnerState;
    }

    private void Steer(RunnerCharacterMovement princess, RunnerLevelGenerator way)
    {
        float x = princess.Position.X;
        bool mustSlide = false, mustJump = false;
        foreach (RunnerSingleObstacle obstacle in way.ObstaclePool)
        {
            if (!obstacle.Object.Active) continue;
            float half = obstacle.Type switch { ObstacleType.PoolObstacle => 1.4f, ObstacleType.MediumRectangleObstacle => 2.1f, ObstacleType.LargeRectangleObstacle => 0.75f, _ => 0.45f };
            float error = Judge(obstacle), ahead = obstacle.Position.X - half - x + error;
            if (float.IsNaN(error)) continue;
            if (obstacle.Type == ObstacleType.LargeRectangleObstacle) mustSlide |= ahead < SLIDE_AHEAD && ahead > -SLIDE_BEHIND - half;
            else mustJump |= ahead > 0.3f && ahead < (obstacle.Type == ObstacleType.MediumRectangleObstacle ? LEAP_AHEAD : JUMP_AHEAD);
        }
        if (mustSlide != isSliding)
        {
            princess.SetSlide(isSliding = mustSlide);
            slideBegan = Clock.ExactGameTime;
        }
        else if (isSliding && TapTime > 0 && Clock.ExactGameTime > slideBegan + TapTime) princess.SetSlide(false);
        if (isJumping && !princess.IsGrounded && princess.rigidBody2D.Velocity.Y < 0)
        {
            princess.HandleJumpPointerUp();
            isJumping = false;
        }
        if (isJumping || !mustJump || mustSlide || !princess.IsGrounded) return;
        princess.HandleJumpPointerDown();
        isJumping = true;
    }

    /// <summary>How far away she thinks it is, once for each time it stands in her way. Not at all: she overlooks it.</summary>
    private float Judge(RunnerSingleObstacle obstacle)
    {
        if (judged.TryGetValue(obstacle, out (float X, float Error) known) && known.X == obstacle.Position.X) return known.Error;
        float error = dice.Value < Inattention ? float.NaN : (dice.Value * 2 - 1) * Clumsiness;
        judged[obstacle] = (obstacle.Position.X, error);
        return error;
    }

    public void Dispose() => Game.Dispose();
}
