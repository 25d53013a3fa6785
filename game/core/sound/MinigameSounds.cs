/// <summary>Jumper, runner, drawing, nails and make-up. Tables and saved scenes hold these names.</summary>
public enum MinigameSounds
{
    /// <summary>
    /// None comes first, so counting starts behind it: JumpPlatform is 1000, JumperWin 1001. The
    /// number 0 has no name, so an unset field matches none of these and a table lookup for it
    /// finds nothing under a known name.
    /// </summary>
    None = 999, JumpPlatform, JumperWin, JumperFallDown, DrawLoop, EraseLoop, PaintBucket, GroundBreak, JumperTrampoline, JumperRocketStart,
    JumperRocketEnd, JumperRocketEngine, JumperSparkle, JumperPrincessFall, JumperPrincessJump, MinigamePrincessHappy, MinigamePrincessSad,
    RunnerFootsteps, RunnerBoostStart, RunnerShieldImpact, RunnerMagnetActive, RunnerBoostActive, RunnerBoostEnd, RunnerFirstJump, RunnerSecondJump,
    RunnerSlideStart, RunnerSlideActive, RunnerSlideEnd, RunnerObstacleImpact, RunnerObstacleFallWater, RunnerObstacleFall, JumperPortalClose,
    NailsTakePhotoClick, NailsShowPhotoAfter, MakeUpToolsAppear, MakeUpToolHoldingSparkles, MakeUpIapPageOnSparkles, MakeUpWhooshIn, MakeUpWhooshOut,
}
