namespace ContentBuild;

/// <summary>Built files that all clones of the project on this machine share, so that a second clone only copies what the first one made.</summary>
internal static class SharedStore
{
    private const int DAYS_KEPT = 14;

    private static readonly string folder = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "crownlings", "built");
    // Checks from scratch are to see whether everything can still be made.
    private static readonly bool isUsed = Environment.GetEnvironmentVariable("CI") is null;

    public static bool TryGet(string output, string key, string path)
    {
        string kept = PathOf(output, key);
        if (!isUsed || !File.Exists(kept)) return false;
        try
        {
            BuildMemory.WriteWhole(path, File.ReadAllBytes(kept));
            File.SetLastWriteTimeUtc(kept, DateTime.UtcNow);
            return true;
        }
        catch (IOException) { return false; } // another clone is just tidying up
    }

    public static void Keep(string output, string key, byte[] made)
    {
        if (!isUsed) return;
        string path = PathOf(output, key), own = $"{path}.{Environment.ProcessId}";
        Directory.CreateDirectory(folder);
        File.WriteAllBytes(own, made);
        File.Move(own, path, overwrite: true);
    }

    /// <summary>Forgets what no clone has asked for lately.</summary>
    public static void TidyUp()
    {
        if (!Directory.Exists(folder)) return;
        foreach (FileInfo file in new DirectoryInfo(folder).EnumerateFiles())
            if (file.LastWriteTimeUtc < DateTime.UtcNow.AddDays(-DAYS_KEPT)) file.Delete();
    }

    private static string PathOf(string output, string key) => Path.Combine(folder, BuildMemory.Hash($"{output} {key}"));
}
