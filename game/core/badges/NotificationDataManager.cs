/// <summary>Remembers what is new to the player, until it was looked at.</summary>
public sealed class NotificationDataManager
{
    public const string NOTIFICATION_SAVE_PREFIX = "Notifications";
    /// <summary>What is stored with a new key; higher numbers of older games stay.</summary>
    private const int PENDING = 3;

    private static readonly PerRun<NotificationDataManager> instance = new();

    /// <summary>
    /// Reads every table from saved data once, when the manager is made. Each defined type thus has
    /// an entry, and the methods below index by type without a check; a number that is no member
    /// would throw.
    /// </summary>
    private readonly Dictionary<NotificationType, Dictionary<string, int>> tables =
        Enum.GetValues<NotificationType>().ToDictionary(static type => type, static type => SavedDataHelper.GetFromJson<Dictionary<string, int>>(GetSaveKey(type)));

    public static NotificationDataManager Instance => instance.Value;

    public static string GetSaveKey(NotificationType _type) => $"{NOTIFICATION_SAVE_PREFIX}_{_type}";

    /// <summary>
    /// Hands out the live table, so later additions and removals show in it.
    /// </summary>
    public IReadOnlyDictionary<string, int> GetCollectionFromType(NotificationType _type) => tables[_type];
    /// <summary>
    /// Only the key's presence counts, not its number. Null is turned away first because a
    /// dictionary lookup throws on it.
    /// </summary>
    public bool PendingNotificationExists(string? _key, NotificationType _type) => _key is not null && tables[_type].ContainsKey(_key);

    public void AddPendingNotification(string _key, NotificationType _type)
    {
        // A key not yet there counts as 0 and gets 3; one saved with 5 keeps 5.
        tables[_type][_key] = Math.Max(PENDING, tables[_type].GetValueOrDefault(_key));
        Save(_type);
    }

    public void ClearNotification(string _key, NotificationType _type)
    {
        tables[_type].Remove(_key);
        Save(_type);
    }

    private void Save(NotificationType type) => SavedDataHelper.SetAsJson(GetSaveKey(type), tables[type]);
}
