/*
 * Lists the snapshots of one storage type and lets a tester save, sort and delete them or start
 * the game over. A refresh asks GameSnapshotController, rebuilds the rows and sorts them. Messages
 * are heard only between OnEnabled and OnDisabled, while the handlers for the window's size and
 * for a loaded snapshot stay from OnCreated to OnDestroyed. Online, opening the tab fetches
 * nothing without a session token; the login form's LoggedInEvent then starts the refresh.
 */
using KamoKIDS.SavedDataManager;

namespace KamoKIDS;

/// <summary>Keeps the state of the game under a name and goes back to it: on this device, or with the service that testers share.</summary>
public sealed class ContentSavedData : Component
{
    /// <summary>
    /// The values are also the dropdown's indexes: Enum.GetNames fills the choices in order of
    /// value, and Sort casts the index back. New members must go on counting without a gap; the
    /// same holds for SortByOrder.
    /// </summary>
    private enum SortByParameter { Name = 0, Date = 1 }
    private enum SortByOrder { ASC = 0, DSC = 1 }

    /// <summary>Seconds until a sent snapshot is found by the service.</summary>
    private const float SERVER_PAUSE = 1;
    private static readonly Color green = new(0, 1, 0), red = new(1, 0, 0);

    public SnapshotStorageType storage_type;
    public Template entryTemplate = null!;
    public ConfirmationDialogPopup popup = null!;
    public Label info_text = null!;
    public RectTransform snapshots_group = null!;
    public CreateSnapshotPopup create_snapshot_popup = null!;
    public Dropdown sort_parameter_dropdown = null!, sort_order_dropdown = null!;
    public LoginForm? login_screen;

    private readonly List<SavedDataSnapshotEntry> entries = [];
    private (Vector2 Min, Vector2 Max) lyingAnchors;
    /// <summary>
    /// Number of the latest request. An answer that belongs to another number is out of date.
    /// </summary>
    private int asked;

    private bool IsOnline => storage_type == SnapshotStorageType.Online;

    public override void OnCreated()
    {
        RectTransform area = (RectTransform)Transform;
        // Kept before TakePlace overwrites them, so that a window turned back gets its first
        // layout again.
        lyingAnchors = (area.AnchorMin, area.AnchorMax);
        Screen.Resized += TakePlace;
        TakePlace();
        sort_parameter_dropdown.Choices = [.. Enum.GetNames<SortByParameter>()];
        sort_order_dropdown.Choices = [.. Enum.GetNames<SortByOrder>()];
        // The list starts with the newest snapshot on top.
        sort_parameter_dropdown.SetQuietly((int)SortByParameter.Date);
        sort_order_dropdown.SetQuietly((int)SortByOrder.DSC);
        sort_parameter_dropdown.Changed.Add(Sort);
        sort_order_dropdown.Changed.Add(Sort);
        create_snapshot_popup.ConfirmedEvent += SaveSnapshot;
        GameSnapshotController.OnSnapshotLoadedEvent += SavedData.PlayAnew;
        if (IsOnline) login_screen!.LoggedInEvent += OnRefreshEntriesClicked;
    }

    /// <summary>In an upright window above or below the other kind instead of beside it, or neither would have room for its buttons.</summary>
    private void TakePlace()
    {
        // A square window counts as lying. In an upright one the online list takes the anchors
        // from 0 to 0.5 in height and the other from 0.5 to 1, so they share the window without
        // overlapping.
        RectTransform area = (RectTransform)Transform;
        (area.AnchorMin, area.AnchorMax) = Screen.Width >= Screen.Height ? lyingAnchors : IsOnline ? (Vector2.Zero, new Vector2(1, 0.5f)) : (new Vector2(0, 0.5f), Vector2.One);
    }

    public override void OnDestroyed()
    {
        Screen.Resized -= TakePlace;
        GameSnapshotController.OnSnapshotLoadedEvent -= SavedData.PlayAnew;
    }

    public override void OnEnabled()
    {
        GameSnapshotController.MessageEvent += ShowMessage;
        GameSnapshotController.OnSnapshotDeletedEvent += OnDeleted;
        GameSnapshotController.FailedCommunicatingWithServerEvent += OnNoAnswer;
        if (IsOnline) login_screen!.Object.Active = !GameSnapshotController.HasSessionToken(); // the tester may have left before it could go
        // OnDisabled has emptied the list, so it is fetched again at each opening.
        if (!IsOnline || GameSnapshotController.HasSessionToken()) _ = RefreshEntries();
    }

    public override void OnDisabled()
    {
        GameSnapshotController.MessageEvent -= ShowMessage;
        GameSnapshotController.OnSnapshotDeletedEvent -= OnDeleted;
        GameSnapshotController.FailedCommunicatingWithServerEvent -= OnNoAnswer;
        // Makes a pending answer out of date, even if the tab is open again by the time it comes.
        asked++;
        ClearEntries();
    }

    // ---- news

    private void ShowMessage(GameSnapshotController.Message message) => Tell(message.text, message.GetTextColor());

    private void OnNoAnswer()
    {
        if (IsOnline) Tell("Failed communicating with server.", red);
    }

    private void OnDeleted(GameSnapshot snapshot)
    {
        // The event also comes for snapshots of the other storage type, which are not in this
        // list.
        if (snapshot.storage_type != storage_type) return;
        Tell($"Deleted '{snapshot.name}' snapshot", green);
        _ = RefreshEntries();
    }

    private void Tell(string text, Color color) => (info_text.Text, info_text.Color) = (text, color);

    // ---- its buttons

    /// <summary>The game begins anew, as for a new player.</summary>
    public void OnResetClicked()
    {
        Tell("", Color.White);
        // The data goes before the restart, or the new run could still find it.
        GameSnapshotController.ResetSavedData();
        SavedData.Erase();
        GameLoop.Restart();
    }

    public void OnRefreshEntriesClicked()
    {
        Tell("", Color.White);
        _ = RefreshEntries();
    }

    private void SaveSnapshot(string name)
    {
        Tell("", Color.White);
        GameSnapshotController.CreateSnapshot(name.Trim(), storage_type);
        StartRoutine(LookAgain());
    }

    private IEnumerator<Wait> LookAgain()
    {
        // Counted in real time, so a changed game speed does not stretch the pause. Without the
        // service there is nothing to wait for.
        if (IsOnline) yield return Wait.RealSeconds(SERVER_PAUSE);
        _ = RefreshEntries();
    }

    // ---- the list

    private async Task RefreshEntries()
    {
        // If requests 4 and 5 are both under way, the answer to 4 finds asked at 5 and is dropped,
        // whichever arrives first.
        int own = ++asked;
        IReadOnlyList<GameSnapshot> snapshots = await GameSnapshotController.GetSnapshots(storage_type);
        if (own != asked || !IsEffective) return; // somebody asked again, or left
        // Only now, after the wait: the old rows stay visible until the new ones are there, and
        // two refreshes cannot add their rows on top of each other.
        ClearEntries();
        foreach (GameSnapshot snapshot in snapshots)
        {
            SavedDataSnapshotEntry entry = entryTemplate.Copy(snapshots_group).GetComponent<SavedDataSnapshotEntry>()!;
            entry.Init(snapshot, popup);
            entries.Add(entry);
        }
        Sort(0);
    }

    private void ClearEntries()
    {
        foreach (SavedDataSnapshotEntry entry in entries) entry.Object.Destroy();
        entries.Clear();
    }

    /// <summary>
    /// The argument goes unused, since either dropdown may have changed and both are read here.
    /// </summary>
    private void Sort(int _)
    {
        entries.Sort((SortByParameter)sort_parameter_dropdown.Value == SortByParameter.Name
            ? static (a, b) => string.Compare(a.Snapshot.name, b.Snapshot.name, StringComparison.CurrentCulture)
            : static (a, b) => a.Snapshot.creation_date.CompareTo(b.Snapshot.creation_date));
        // The comparisons above are ascending; the other direction is the same list turned round.
        // The sibling indexes then carry the order over to the rows on screen.
        if ((SortByOrder)sort_order_dropdown.Value == SortByOrder.DSC) entries.Reverse();
        for (int i = 0; i < entries.Count; i++) entries[i].Transform.SiblingIndex = i;
    }
}
