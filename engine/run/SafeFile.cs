using System.Text;

namespace Engine;

/// <summary>For files whose loss somebody would notice: each is always the old one or the new one, never half of either.</summary>
public static class SafeFile
{
    private const string NEW = ".new", DAMAGED = ".damaged";

    public static void Write(string file, string text) => Write(file, Encoding.UTF8.GetBytes(text));
    public static void Write(string file, ReadOnlySpan<byte> bytes)
    {
        Prepare(file + NEW, bytes);
        File.Move(file + NEW, file, overwrite: true);
    }

    /// <summary>Writes a file that will take another one's place: a power cut after the exchange must not leave an empty one.</summary>
    public static void Prepare(string file, ReadOnlySpan<byte> bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using FileStream stream = File.Create(file);
        stream.Write(bytes);
        stream.Flush(flushToDisk: true);
    }

    /// <summary>Keeps a damaged file before the game writes a new one: somebody may still get things out of it.</summary>
    public static void SetAside(string file)
    {
        string copy = file + DAMAGED;
        try { File.Copy(file, copy, overwrite: true); }
        catch (Exception exception) when (IsTrouble(exception)) { return; } // then the disk itself is ill, or the file is not ours to read
        Log.Warning($"A damaged file is kept as {Path.GetFileName(copy)}");
    }

    /// <summary>What any file can bring: it is gone, locked or forbidden, or the disk is full.</summary>
    public static bool IsTrouble(Exception exception) => exception is IOException or UnauthorizedAccessException;
}
