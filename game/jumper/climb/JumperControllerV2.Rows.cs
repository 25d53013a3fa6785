/// <summary>The rows. A way that leads one column aside with each row is always there; the rest is there to choose from.</summary>
public sealed partial class JumperControllerV2
{
    private const int NARROW_ROWS = 50, FAKE_TEMPLATE = 3, SEEN_ROWS = 7, SPARES = 5;
    private const int FIRST_PLATFORM_TYPE_UNLOCK_HEIGHT = 20, SECOND_PLATFORM_TYPE_UNLOCK_HEIGHT = 45, THIRD_PLATFORM_TYPE_UNLOCK_HEIGHT = 70;
    private const float MINIMUM_COIN_SPAWN_CHANCE = 0.05f, COIN_SPAWN_CHANCE_COEFFICIENT = 0.7f, GIFT_DEPTH = 0.01f;
    /// <summary>World units that a platform reaches up with its coin.</summary>
    private const float PLATFORM_HEIGHT = 1.5f;

    /// <summary>Row r is kept in slot r modulo the grid's height.</summary>
    private JumperPlatformV2?[][] gridPlatforms = [];
    /// <summary>Platforms and coins that were left behind and wait for their next row.</summary>
    private readonly Dictionary<Template, Stack<JumperPlatformV2>> sparePlatforms = [];
    private readonly Stack<SceneObject> spareCoins = new();
    /// <summary>Below the grid, but still in sight where the window is upright.</summary>
    private readonly Queue<JumperPlatformV2> platformsBelow = new();
    /// <summary>
    /// gridTopIndex is the height that decides difficulty and the gift, gridIndex the row's true
    /// place and slot. They rise together and part only through AddProgress.
    /// </summary>
    private int correctPathX = MIDDLE_COLUMN, gridTopIndex, gridIndex, levelTopRow, scoreModif;

    /// <summary>
    /// Levels whose top row is below 1 or equals the space transition have no gift and go on
    /// without end.
    /// </summary>
    private bool HasTop => levelTopRow is >= 1 and not SPACE_TRANSITION_PLATFORM;

    private Template GiftPlatform => IsPortal && portalGiftPlatformTemplate.IsAlive ? portalGiftPlatformTemplate : Preset.GiftPlatformTemplate;
    private Template Gift => Player.PortalState == PortalStates.SpawnStar ? starGiftTemplate : Preset.GiftTemplate;

    public float GetXPosInGrid(int column) => Preset.PlatformWidth * (column - MIDDLE_COLUMN);
    private float GetYPosInGrid(int row) => Preset.FirstOffset + Preset.PlatformSpacing * row;

    /// <summary>What stands in a cell, its row counted as hers is.</summary>
    public JumperPlatformV2? GetPlatform(int row, int column) => gridPlatforms[SlotOf(row)][column].OrNone;

    /// <summary>
    /// The remainder of a negative row is negative in C#, so it is lifted into range: with 12
    /// slots, row -1 lies in slot 11.
    /// </summary>
    private int SlotOf(int row)
    {
        int slot = row % Preset.GridHeight;
        return slot < 0 ? slot + Preset.GridHeight : slot;
    }

    private void CreateGrid()
    {
        gridPlatforms = new JumperPlatformV2?[Preset.GridHeight][];
        for (int row = 0; row < gridPlatforms.Length; row++) gridPlatforms[row] = new JumperPlatformV2?[Preset.GridWidth];
        gridTopIndex = gridIndex = 1;
        correctPathX = MIDDLE_COLUMN + (Chance.Range(0, 2) == 0 ? 1 : -1);
        // Fewer rows are made than there are slots, so the first new ones do not yet overwrite
        // those just beneath her.
        for (int row = 0; row < Preset.GridHeight - LAST_STEPS_BELOW; row++) GenerateRow();
        scoreModif = gridTopIndex;
    }

    /// <summary>Behind the cover there is time to make what comes later; then it only has to be put in its place.</summary>
    private void Prepare()
    {
        foreach (Template template in Preset.PlatformTemplates.Concat(Preset.PlatformTemplates2))
            for (int i = 0; i < SPARES; i++)
            {
                JumperPlatformV2 spare = MakePlatform(template);
                // Retire takes the coin off again and puts it among the spares, so the next round
                // borrows the same one.
                SpawnCoin(spare); // now it has room for one
                Retire(spare);
            }
        for (int i = 0; i < 2 * SPARES; i++) Retire(Preset.CoinTemplate.Copy(gridPlatformParent));
        uiController.CoinsBar.Prepare();
        foreach (Template template in new[] { GiftPlatform, Gift, Preset.TemplateFXGiftBox }) _ = template.Root;
    }

    /// <summary>Above the gift nothing more comes, but every jump counts.</summary>
    private void GenerateRow()
    {
        // The row equal to levelTopRow is still made, as it bears the gift. Above it gridTopIndex
        // stands still, and lowering scoreModif instead lets their difference grow by one per
        // call: 20 - 8 becomes 20 - 7.
        if (HasTop && gridTopIndex > levelTopRow)
        {
            scoreModif--;
            return;
        }
        int slot = SlotOf(gridIndex), edge = gridTopIndex < NARROW_ROWS ? 1 : 0, width = Preset.GridWidth;
        JumperPlatformV2?[] row = gridPlatforms[slot], below = gridPlatforms[SlotOf(gridIndex - 1)];
        for (int column = 0; column < width; column++)
        {
            // The slot still holds the row made GridHeight rows earlier. Its platforms may be in
            // view, so they are queued and not retired; inactive ones are spares already and must
            // not be put away twice.
            if (row[column] is { IsDestroyed: false, Object.Active: true } left) platformsBelow.Enqueue(left); // it lies a whole ring behind
            row[column] = null;
            if (column < edge || column >= width - edge) continue;
            // A jump leads one column aside, so a cell is worth filling only if a neighbouring
            // column of the row below is: column 3 needs 2 or 4. The first row has nothing below
            // and takes the two columns beside the middle.
            bool isReached = column < width - 1 && below[column + 1].IsAlive || column > 0 && below[column - 1].IsAlive;
            if (isReached || gridTopIndex == 1 && column is MIDDLE_COLUMN - 1 or MIDDLE_COLUMN + 1) TrySpawnPlatform(column, slot);
        }
        RetireUnseen();
        // The path moves after its row is filled and before the index rises, so it already points
        // to the column of the next row.
        MovePath(edge);
        gridTopIndex++;
        gridIndex++;
        CheckForNewPlatformTypeUnlock();
    }

    private void MovePath(int edge)
    {
        int half = Preset.GridWidth / 2;
        // From half a width below the top, chance no longer decides. With 7 columns and the gift
        // in row 60, the moves after rows 57, 58 and 59 can bring the path from column 6 to 3.
        if (HasTop && gridTopIndex + half >= levelTopRow) correctPathX += correctPathX > half ? -1 : 1; // the gift waits in the middle
        else if (correctPathX <= edge) correctPathX = edge + 1;
        else if (correctPathX >= Preset.GridWidth - edge - 1) correctPathX--;
        else correctPathX += Chance.Range(0, 2) == 0 ? 1 : -1;
    }

    private void TrySpawnPlatform(int column, int slot)
    {
        bool isOnPath = column == correctPathX, isGift = HasTop && gridTopIndex == levelTopRow;
        // Off the path one cell in four stays empty, and in the gift's row all of them do. The
        // path's own cell is always filled, or the climb could not go on.
        if (!isOnPath && (isGift || Chance.Range(0, 4) == 0)) return;
        IReadOnlyList<Template> set = ChooseSet(gridTopIndex);
        int index = 0;
        if (!isGift)
        {
            // Off the path the plain platform is not drawn; on it three in four are plain, and the
            // last type of the set is never drawn.
            if (!isOnPath) index = Chance.Range(1, set.Count);
            else if (Chance.Range(0, 4) == 0) index = Chance.Range(0, set.Count - 1);
            // Types still locked fall back to the highest open one: with 1 unlocked, a drawn 3
            // becomes 1, and with none all are plain.
            index = Math.Min(index, Player.UnlockedJumperPlatformTypes);
        }
        Vector3 place = new(GetXPosInGrid(column), GetYPosInGrid(gridIndex), 0);
        JumperPlatformV2 platform = SpawnPlatform(isGift ? GiftPlatform : set[index], place, slot, column);
        platform.IsCorrectPath = isOnPath;
        if (isGift)
        {
            SceneObject gift = Gift.Copy(platform.Transform);
            gift.Transform.LocalPosition = new Vector3(0, spawnableOffsetFromPlatform, GIFT_DEPTH);
            platform.Gift = gift;
        }
        else if (index != FAKE_TEMPLATE && Chance.Happens(GetCalculatedCoinSpawnChance())) SpawnCoin(platform);
    }

    private JumperPlatformV2 SpawnPlatform(Template template, Vector3 place, int slot, int column)
    {
        JumperPlatformV2 platform = sparePlatforms.TryGetValue(template, out Stack<JumperPlatformV2>? spares) && spares.TryPop(out JumperPlatformV2? spare) ? spare : MakePlatform(template);
        platform.Transform.LocalPosition = place;
        platform.Object.Active = true;
        return gridPlatforms[slot][column] = platform;
    }

    private JumperPlatformV2 MakePlatform(Template template)
    {
        JumperPlatformV2 platform = template.Copy(gridPlatformParent).GetComponent<JumperPlatformV2>()!;
        platform.kind = template;
        platform.animator.OrNone?.Prepare();
        // This is done once, when the platform is made. Spares keep the handler, so taking one up
        // again must not add it a second time.
        platform.OnCollapse += OnPlatformCollapse;
        return platform;
    }

    private void RetireUnseen()
    {
        // The queue holds the lowest rows first, so the loop may stop at the first platform still
        // in sight. With the camera at 20 and a size of 10, those at 8.5 or below go.
        float lowest = gameCamera.Position.Y - gameCamera.size - PLATFORM_HEIGHT;
        while (platformsBelow.TryPeek(out JumperPlatformV2? oldest) && oldest.Position.Y <= lowest) Retire(platformsBelow.Dequeue());
    }

    private void Retire(JumperPlatformV2 platform)
    {
        // The coin goes to its own stack, so it can serve a platform of another template.
        if (platform.Coin is { } coin) Retire(coin);
        platform.Coin = null;
        platform.Object.Active = false;
        if (!sparePlatforms.TryGetValue(platform.kind!, out Stack<JumperPlatformV2>? spares)) sparePlatforms[platform.kind!] = spares = new Stack<JumperPlatformV2>();
        spares.Push(platform);
    }

    private void Retire(SceneObject coin)
    {
        coin.Active = false;
        spareCoins.Push(coin);
    }

    private void SpawnCoin(JumperPlatformV2 platform)
    {
        if (!spareCoins.TryPop(out SceneObject? coin)) coin = Preset.CoinTemplate.Copy(platform.Transform);
        // A spare coin still hangs on its former platform, so it is moved over before its local
        // place is set.
        coin.Transform.SetParent(platform.Transform, keepsPlace: false);
        coin.Transform.LocalPosition = new Vector3(0, spawnableOffsetFromPlatform, 0);
        coin.Active = true;
        platform.Coin = coin;
    }

    private IReadOnlyList<Template> ChooseSet(int row)
    {
        // Both bounds are exclusive: a range of 30 to 60 gives the second set to rows 38 to 66.
        int height = row - SEEN_ROWS;
        return !IsPortal && height > secondPlatformDistanceRange.X && height < secondPlatformDistanceRange.Y && Preset.PlatformTemplates2.Count > 0 ? Preset.PlatformTemplates2 : Preset.PlatformTemplates;
    }

    private float GetCalculatedCoinSpawnChance() => CoinSpawnChance(rewardsData, jumperLevel, Preset.LevelDistances.Count);

    /// <summary>Coins get rarer each time all levels were played.</summary>
    public static float CoinSpawnChance(RewardsData rewards, int level, int levels)
    {
        // The division is of whole numbers, so the chance changes only when a full round is done:
        // with 10 levels and a coefficient of 0.3 it is 0.3 up to level 9 and 0.09 from level 10.
        // Levels must not be zero. The cap is tested first and wins over the minimum.
        float chance = MathF.Abs(rewards.JumperBonusCoinsSpawnCof * (1 - COIN_SPAWN_CHANCE_COEFFICIENT * (level / levels)));
        return chance > rewards.JumperBonusCoinsSpawnCofCap ? rewards.JumperBonusCoinsSpawnCofCap : MathF.Max(chance, MINIMUM_COIN_SPAWN_CHANCE);
    }

    private void CheckForNewPlatformTypeUnlock()
    {
        // With 7 rows taken off, the types open when gridTopIndex reaches 27, 52 and 77. The test
        // for equality is enough because GenerateRow calls this after each single step, and what
        // is open already has moved on to the next height.
        int height = gridTopIndex - SEEN_ROWS, next = Player.UnlockedJumperPlatformTypes switch
        {
            0 => FIRST_PLATFORM_TYPE_UNLOCK_HEIGHT,
            1 => SECOND_PLATFORM_TYPE_UNLOCK_HEIGHT,
            2 => THIRD_PLATFORM_TYPE_UNLOCK_HEIGHT,
            _ => -1,
        };
        if (height == next) Player.UnlockedJumperPlatformTypes++;
    }
}
