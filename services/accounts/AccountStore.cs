/*
 * Holds the parents' accounts in a list that is read from one JSON file at the start and written
 * back whole by Save. Changes to an Account stay in memory until a caller saves, and callers hold
 * a lock on the store while they use the list. Keys for codes and access tokens live in a separate
 * dictionary that is not written to disk.
 */
using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text.Json;

namespace Services.Accounts;

/// <summary>A parent's account. Of its password only a trace is kept.</summary>
internal sealed class Account
{
    public string PseudoId { get; set; } = "";
    /// <summary>The provider's name and its name for the parent, or the address.</summary>
    public string Name { get; set; } = "";
    public string Salt { get; set; } = "";
    public string PasswordTrace { get; set; } = "";
    public bool IsConfirmed { get; set; }
    public string ConfirmationCode { get; set; } = "";
    /// <summary>
    /// Empty while no reset is pending.
    /// </summary>
    public string ResetCode { get; set; } = "";
    public bool Promotions { get; set; }
    public bool Newsletter { get; set; }
    public bool EmailAdded { get; set; }
    public List<AccountDevice> Devices { get; set; } = [];
}

internal sealed record AccountDevice(string Id, string Name);

/// <summary>Keeps the accounts in one file; keys to them last as long as the services run.</summary>
internal sealed class AccountStore
{
    /// <summary>
    /// Both go into each stored trace: after a change to either, passwords already saved no longer
    /// match.
    /// </summary>
    private const int ROUNDS = 100_000, BYTES = 32;

    private readonly string file;
    /// <summary>
    /// Concurrent because keys are also made outside the store's lock.
    /// </summary>
    private readonly ConcurrentDictionary<string, string> keys = new();

    public AccountStore(string folder)
    {
        file = Path.Combine(Directory.CreateDirectory(folder).FullName, "accounts.json");
        All = File.Exists(file) ? JsonSerializer.Deserialize<List<Account>>(File.ReadAllText(file))! : [];
    }

    /// <summary>Locked by whoever uses it.</summary>
    public List<Account> All { get; }

    public Account? Find(string name) => All.Find(account => string.Equals(account.Name, name, StringComparison.OrdinalIgnoreCase));
    /// <summary>
    /// A missing form field arrives as "" and must match no account.
    /// </summary>
    public Account? FindById(string pseudoId) => pseudoId.Length == 0 ? null : All.Find(account => account.PseudoId == pseudoId);

    /// <summary>
    /// Does not save; the caller does so once the account is filled in.
    /// </summary>
    public Account Add(string name)
    {
        Account account = new() { Name = name, PseudoId = RandomNumberGenerator.GetString("0123456789", 12) };
        All.Add(account);
        return account;
    }

    public void Save()
    {
        // Written beside the old file and then moved over it, so a failure while writing leaves
        // the old accounts whole.
        File.WriteAllText(file + ".new", JsonSerializer.Serialize(All));
        File.Move(file + ".new", file, overwrite: true);
    }

    public static void SetPassword(Account account, string password)
    {
        // The length counts hex digits, so 32 of them make a salt of 16 bytes. It must be set
        // before Trace, which reads it.
        account.Salt = RandomNumberGenerator.GetHexString(BYTES);
        account.PasswordTrace = Trace(account, password);
    }

    /// <summary>
    /// Accounts that came through a provider have no trace, and no password fits them.
    /// </summary>
    public static bool IsPassword(Account account, string password) => account.PasswordTrace.Length > 0
        && CryptographicOperations.FixedTimeEquals(Convert.FromHexString(account.PasswordTrace), Convert.FromHexString(Trace(account, password)));

    /// <summary>A code that a person can type.</summary>
    public static string MakeCode() => RandomNumberGenerator.GetString("0123456789", 6);

    /// <summary>A key that stands for a name.</summary>
    public string MakeKey(string name)
    {
        string key = RandomNumberGenerator.GetHexString(BYTES);
        keys[key] = name;
        return key;
    }

    public string? NameOf(string key) => keys.GetValueOrDefault(key);
    /// <summary>
    /// Looks up and removes in one step, so of two calls with the same code one gets the name.
    /// </summary>
    public string? TakeNameOf(string key) => keys.TryRemove(key, out string? name) ? name : null;

    private static string Trace(Account account, string password) =>
        Convert.ToHexString(Rfc2898DeriveBytes.Pbkdf2(password, Convert.FromHexString(account.Salt), ROUNDS, HashAlgorithmName.SHA256, BYTES));
}
