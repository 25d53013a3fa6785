namespace Engine;

/// <summary>
/// One game plays with a data folder at a time. Two would each keep a copy of their own, and whoever ends last would erase what was
/// reached in the other. The system ends the claim with the program, however that ends.
/// </summary>
[OutsideGame]
internal sealed class DataClaim : IDisposable
{
    private const int PATIENCE = 10_000, PAUSE = 100; // milliseconds

    private readonly FileStream? file;

    private DataClaim(FileStream? file) => this.file = file;

    /// <summary>None when a game with this folder runs already. It has come to the front and got the link.</summary>
    public static DataClaim? Take(string dataFolder, string link)
    {
        long end = Environment.TickCount64 + PATIENCE;
        do
        {
            try { return new DataClaim(new FileStream(Path.Combine(Directory.CreateDirectory(dataFolder).FullName, "running"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None)); }
            catch (Exception exception) when (SafeFile.IsTrouble(exception) && !IsTaken(exception))
            {
                Log.Say($"Nobody watches over the data folder: {exception.Message}");
                return new DataClaim(null);
            }
            catch (IOException)
            {
                if (LinkPipe.TryHandOver(dataFolder, link) || (link.Length > 0 && LinkPipe.TryHandOver(dataFolder, ""))) return null;
            }
            Thread.Sleep(PAUSE); // it has just begun, or is about to end
        }
        while (Environment.TickCount64 < end);
        Log.Say("The game runs already, but does not answer.");
        return null;
    }

    public void Dispose() => file?.Dispose();

    /// <summary>Another program has it open: what Windows, Linux and macOS call that.</summary>
    private static bool IsTaken(Exception exception) => exception is IOException && (exception.HResult & 0xFFFF) is 32 or 33 or 11 or 35;
}
