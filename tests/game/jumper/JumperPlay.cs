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

    /// <summary>In a game that has come to a climb.</summary>
    public JumperPlay(GamePlay game) => Game = game;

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

    /// <summary>Climbs as somebody who looks only so many rows ahead, and now and then taps on the wrong side.</summary>
    public JumperControllerV2.JumperState Climber(int sight, float slips, int seed)
    {
        Dice dice = new((ulong)seed);
        JumperControllerV2 climb = Climb;
        while (climb.CurrentState == JumperControllerV2.JumperState.GAMEPLAY)
        {
            int left = Reach(climb.Row + 1, climb.Column - 1, sight), right = Reach(climb.Row + 1, climb.Column + 1, sight), side = left > right || left == right && dice.Value < 0.5f ? -1 : 1;
            if (dice.Value < slips) side = -side;
            if (climb.Column + side is < 0 or > 6) side = -side;
            Jump(side);
        }
        return climb.CurrentState;
    }

    /// <summary>How many rows, of those that are looked at, lead on from a cell.</summary>
    private int Reach(int row, int column, int sight)
    {
        if (sight == 0 || column is < 0 or > 6 || Climb.GetPlatform(row, column) is not { IsPlatformFake: false } platform) return 0;
        return platform.Gift.IsAlive ? sight : 1 + Math.Max(Reach(row + 1, column - 1, sight - 1), Reach(row + 1, column + 1, sight - 1));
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
