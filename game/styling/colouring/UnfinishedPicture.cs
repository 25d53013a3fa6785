/// <summary>
/// Keeps the paint of a picture that the player has begun, region by region: whoever leaves before it is done, or whose game ends,
/// goes on painting the next time.
/// </summary>
public sealed class UnfinishedPicture(string name, PictureDrawArea picture)
{
    /// <summary>Along a side; no region is as large.</summary>
    private const int MOST_PIXELS = 2048;

    private readonly List<ColoringPart> changed = [];
    private readonly Lock writing = new();
    private bool isDone;

    public bool HasNews => changed.Count > 0;

    private static string Home => Path.Combine(Device.FilesFolder, "Unfinished");
    private string Folder => Path.Combine(Home, name);

    private string FileOf(ColoringPart part) => Path.Combine(Folder, $"{Path.GetFileName(part.sprite.Name)}.png");

    /// <summary>For developers who begin anew.</summary>
    public static void CheatForgetAll()
    {
        if (Directory.Exists(Home)) Directory.Delete(Home, recursive: true);
    }

    /// <summary>Brings the paint back.</summary>
    public IEnumerator<Wait> Open()
    {
        string[] files = [.. picture.Parts.Select(FileOf)];
        Task<Texture?[]> reading = MainThread.RunBeside(() => Array.ConvertAll(files, Read));
        yield return Wait.Until(() => reading.IsCompleted);
        for (int i = 0; i < files.Length; i++)
        {
            if (reading.Result[i] is not { } paint) continue;
            picture.Parts[i].Paint.Draw(paint);
            paint.Release();
        }
    }

    private static Texture? Read(string file)
    {
        if (!File.Exists(file)) return null;
        try { return Texture.Decode(File.ReadAllBytes(file), MOST_PIXELS); }
        catch (Exception exception)
        {
            Log.Warning($"{Path.GetFileName(file)} of an unfinished picture cannot be shown: {exception.Message}");
            return null;
        }
    }

    /// <summary>There is other paint on this region than before.</summary>
    public void Note(ColoringPart part)
    {
        if (!changed.Contains(part)) changed.Add(part);
    }

    /// <summary>Writes a region down that has changed, beside the game.</summary>
    public Task KeepNext() => MainThread.RunBeside(TakeNext());

    /// <summary>Writes down all that has changed: the player leaves.</summary>
    public void Keep()
    {
        while (HasNews) TakeNext()();
    }

    /// <summary>It is done. The next one begins on white paper.</summary>
    public void Forget()
    {
        changed.Clear();
        Write(() =>
        {
            isDone = true;
            if (Directory.Exists(Folder)) Directory.Delete(Folder, recursive: true);
        });
    }

    private Action TakeNext()
    {
        ColoringPart part = changed[^1];
        changed.RemoveAt(changed.Count - 1);
        string file = FileOf(part);
        Texture? paint = part.IsPainted ? Texture.Of(part.Paint.Width, part.Paint.Height, part.Paint.ReadPixels()) : null; // paint is opaque everywhere
        return () => Write(() =>
        {
            Directory.CreateDirectory(Folder);
            if (paint.IsAlive) SafeFile.Write(file, paint.ToPng());
            else File.Delete(file);
        });
    }

    private void Write(Action work)
    {
        lock (writing)
        {
            if (isDone) return;
            try { work(); }
            catch (Exception exception) when (SafeFile.IsTrouble(exception)) { Log.Error($"An unfinished picture cannot be kept: {exception.Message}"); }
        }
    }
}
