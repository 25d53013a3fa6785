public enum RunnerState
{
    /// <summary>She waits for the first jump or slide.</summary>
    Intro = 0,
    InGameplay = 1,
    Paused = 2,
    Failed = 3,
    GameOver = 4,
    /// <summary>From the chest she walks to the portal by herself.</summary>
    TransitionToLevelFinished = 5,
    LevelFinished = 6,
    Exiting = 7,
}
