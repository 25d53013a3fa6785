/// <summary>Owns the litter that lies about in a room until somebody picks it up.</summary>
public sealed class TrashManager : Component
{
    private const byte TRASH_COIN_REWARD = 1;
    private const float MIN_Z = -4, MAX_Z = 1, TRASH_TIME_MIN = 240, TRASH_TIME_MAX = 360, WALL_DISTANCE = 1;
    /// <summary>The buttons for food, drinks and birthdays lie over the room's right end.</summary>
    private const float BUTTONS_DISTANCE = 3.4f;
    /// <summary>Broad toys and what stands at the walls hide whatever lies further back.</summary>
    private const float BEFORE_WALLS = 0;

    /// <summary>Princesses never lose coins.</summary>
    private static readonly IReadOnlyList<TrashType> litter = [.. Enum.GetValues<TrashType>().Where(static type => type != TrashType.Coin)];

    public Transform trashContainer = null!;
    public Template prefabTrash = null!;
    public int maxTrash = 30;

    private readonly List<TrashBehaviour> trashes = [];
    private TrashList listTrash = new();
    private string trashLoadName = "";
    private float trashTimer;

    public bool CanAddTrash => listTrash.list.Count < maxTrash;

    public override void OnCreated() => trashTimer = Chance.Range(TRASH_TIME_MIN, TRASH_TIME_MAX);

    public override void OnFrame()
    {
        int princesses = PrincessBalancer.Instance.PrincessCountInRoom;
        if (princesses < 1 || (trashTimer -= Clock.FrameTime) > 0) return;
        SpawnRandomTrash(1);
        trashTimer = Chance.Range(TRASH_TIME_MIN, TRASH_TIME_MAX) / princesses;
    }

    /// <param name="trashLoadName">The room's place in the saved data.</param>
    public void Load(string trashLoadName)
    {
        this.trashLoadName = trashLoadName;
        listTrash = SavedDataHelper.GetFromJson<TrashList>(trashLoadName);
        // What lies where the room has been closed since, or is no litter that anybody knows, goes.
        if (listTrash.list.RemoveAll(static piece => piece is null || !Enum.IsDefined((TrashType)piece.type) || !TryFindPlace(piece)) > 0) SaveTrash();
        foreach (TrashData piece in listTrash.list) Show(piece);
    }

    private static bool TryFindPlace(TrashData piece)
    {
        if ((TrashType)piece.type == TrashType.Coin) return true;
        RoomBase room = RoomBase.Instance;
        piece.z = MathF.Min(piece.z, Math.Clamp(room.GetDepthBeforeToys(piece.x), MIN_Z, BEFORE_WALLS)); // behind a toy no finger finds it
        piece.y = RoomBase.GetYFromZ(piece.z);
        if (!room.IsInRestrictedArea(new Vector3(piece.x, piece.y, piece.z), out RestricedArea? area)) return true;
        if (!area.SpawnablesAllowed) return false;
        if (area.YRangeInArea.X <= piece.y && piece.y <= area.YRangeInArea.Y) return true;
        piece.y = Chance.Range(area.YRangeInArea.X, area.YRangeInArea.Y);
        piece.z = RoomBase.GetZFromY(piece.y);
        return true;
    }

    public void SaveTrash()
    {
        if (!string.IsNullOrWhiteSpace(trashLoadName)) SavedDataHelper.SetAsJson(trashLoadName, listTrash);
    }

    public void SpawnRandomTrash(int amount)
    {
        RoomBase room = RoomBase.Instance;
        for (int i = 0; i < amount && CanAddTrash; i++)
        {
            TrashType type = Chance.Pick(litter);
            float z = Chance.Range(MIN_Z, MAX_Z);
            TrashData piece = new() { x = Chance.Range(WALL_DISTANCE - room.RoomWidthLeft, room.RoomWidthRight - BUTTONS_DISTANCE), z = z, type = (byte)type, coinAmount = TRASH_COIN_REWARD };
            if (TryFindPlace(piece)) Add(piece);
        }
        SaveTrash();
    }

    /// <summary>A coin that waits on the floor.</summary>
    public TrashBehaviour CreateCoinTrash(Vector3 place)
    {
        TrashBehaviour coin = Add(new TrashData { x = place.X, y = place.Y, z = place.Z, type = (byte)TrashType.Coin, coinAmount = TRASH_COIN_REWARD });
        SaveTrash();
        return coin;
    }

    private TrashBehaviour Add(TrashData piece)
    {
        listTrash.list.Add(piece);
        return Show(piece);
    }

    private TrashBehaviour Show(TrashData piece)
    {
        TrashBehaviour shown = prefabTrash.Copy(new Vector3(piece.x, piece.y, piece.z), Quaternion.Identity, trashContainer).GetComponent<TrashBehaviour>()!;
        shown.Init(piece);
        shown.OnTrashTaped += OnTrashTap;
        trashes.Add(shown);
        return shown;
    }

    private void OnTrashTap(TrashBehaviour piece)
    {
        RoomBase.Instance.AddCoinsFromWorld(piece.TrashData.coinAmount, piece.Position);
        listTrash.list.Remove(piece.TrashData);
        trashes.Remove(piece);
        SaveTrash();
    }

    /// <summary>An activity wants a clean room.</summary>
    public void SetAllTrashVisibility(bool isVisible)
    {
        foreach (TrashBehaviour piece in trashes) piece.SetVisibility(isVisible);
    }

    // ---- for developers

    /// <summary>Strews ten things about.</summary>
    public void CheatSpawnTrash() => SpawnRandomTrash(10);

    /// <summary>As if somebody had picked up everything.</summary>
    public void CheatRemoveAllTrash()
    {
        for (int i = trashes.Count - 1; i >= 0; i--) trashes[i].PickUp();
    }
}
