using System.Text;

namespace Engine;

/// <summary>For files whose loss somebody would notice: each is always the old one or the new one, never half of either.</summary>
public static class SafeFile
{
    private const string NEW = ".new", DAMAGED = ".damaged";
    /// <summary>Bytes of the disk that are left to what the player does.</summary>
    private const long SPARE = 20 * 1024 * 1024;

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
        try
        {
            using FileStream stream = File.Create(file);
            stream.Write(bytes);
            stream.Flush(flushToDisk: true);
        }
        catch (IOException)
        {
            TryDelete(file); // half of it would take the room that others need
            throw;
        }
    }

    /// <summary>Writes into the room that a file has already, on a disk that has no more. Meanwhile the file is neither old nor new.</summary>
    public static void WriteOver(string file, ReadOnlySpan<byte> bytes)
    {
        using FileStream stream = new(file, FileMode.Open, FileAccess.Write);
        stream.Write(bytes);
        stream.SetLength(bytes.Length);
        stream.Flush(flushToDisk: true);
    }

    /// <summary>Makes a folder, unless the system lets nobody write there: whoever writes a file into it says so, and the game goes on without.</summary>
    public static string MakeFolder(string folder)
    {
        try { Directory.CreateDirectory(folder); }
        catch (Exception exception) when (IsTrouble(exception)) { }
        return folder;
    }

    /// <summary>How many bytes from outside this folder can take. What the player does finds room beside them.</summary>
    public static long RoomIn(string folder)
    {
        try { return new DriveInfo(folder).AvailableFreeSpace - SPARE; }
        catch (Exception exception) when (exception is ArgumentException || IsTrouble(exception)) { return long.MaxValue; } // a place in a network has no drive that tells
    }

    /// <summary>Keeps a damaged file before the game writes a new one: somebody may still get things out of it.</summary>
    public static void SetAside(string file)
    {
        string copy = file + DAMAGED;
        try { File.Copy(file, copy, overwrite: true); }
        catch (Exception exception) when (IsTrouble(exception)) { return; } // then the disk itself is ill, or the file is not ours to read
        Log.Warning($"A damaged file is kept as {Path.GetFileName(copy)}");
    }

    private static void TryDelete(string file)
    {
        try { File.Delete(file); }
        catch (Exception exception) when (IsTrouble(exception)) { }
    }

    /// <summary>What any file can bring: it is gone, locked or forbidden, or the disk is full.</summary>
    public static bool IsTrouble(Exception exception) => exception is IOException or UnauthorizedAccessException;
}
