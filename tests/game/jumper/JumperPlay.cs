namespace Tests;

/// <summary>A climb, played by somebody who sees which platforms hold.</summary>
internal sealed class JumperPlay : IDisposable
{
    public JumperPlay(int seed = 1, int framesPerSecond = 60, int level = 0, PortalStates portal = PortalStates.Unavailable, Scenes scene = Scenes.Jumper, int platformKinds = 0)
    {
        Game = GamePlay.Start(scene: "Meadow", seed: seed, framesPerSecond: framesPerSecond);
        PlayerDataManager player = PlayerDataManager.Instance;
        (player.MinigameLevel, player.PortalState, player.UnlockedJumperPlatformTypes) = (level, portal, platformKinds);
        Enter(scene);
    }

    public GamePlay Game { get; }
    public JumperControllerV2 Climb => Game.Find<JumperControllerV2>();

    public void Enter(Scenes scene)
    {
        Game.Do($"go {scene}");
        Game.Do($"until scene {scene} within 30");
    }

    public void Jump(int direction)
    {
        if (direction < 0) Climb.OnLeftButtonClick();
        else Climb.OnRightButtonClick();
        while (Climb.IsJumping) Game.Step();
    }

    /// <summary>Follows the way that is always there, and does not wait where it crumbles.</summary>
    /// <returns>How many jumps she made.</returns>
    public int Follow(int jumps)
    {
        JumperControllerV2 climb = Climb;
        for (int jump = 0; jump < jumps; jump++)
        {
            if (climb.CurrentState != JumperControllerV2.JumperState.GAMEPLAY) return jump;
            Jump(climb.GetPlatform(climb.Row + 1, Math.Max(0, climb.Column - 1)) is { IsCorrectPath: true } ? -1 : 1);
        }
        return jumps;
    }

    /// <summary>Jumps to where nothing carries her.</summary>
    public void Fall()
    {
        JumperControllerV2 climb = Climb;
        int side = climb.GetPlatform(climb.Row + 1, climb.Column - 1) is { IsCorrectPath: true } ? 1 : -1;
        climb.GetPlatform(climb.Row + 1, climb.Column + side).OrNone?.Object.DestroyNow();
        Jump(side);
    }

    public void Dispose() => Game.Dispose();
}
