using System.IO.Compression;

namespace KamoKIDS.Utils;

/// <summary>Packs folders into archives and unpacks them. Nothing is ever written outside the folder asked for.</summary>
public static class ZipUtils
{
    /// <summary>Bytes that an archive may have, packed or unpacked.</summary>
    public const long LARGEST = 200 * 1024 * 1024;
    private const int MOST_FILES = 10_000;

    public static bool Zip(string _source_folder_path, string _destination_zip_path, CompressionLevel _level = CompressionLevel.Optimal, bool _include_base_directory = false)
    {
        try
        {
            ZipFile.CreateFromDirectory(_source_folder_path, _destination_zip_path, _level, _include_base_directory);
            return true;
        }
        catch (Exception exception) when (IsExpected(exception))
        {
            KamoLogger.LogError($"ZipUtils::Zip, Failed zipping folder with message: {exception.Message}");
            return false;
        }
    }

    /// <summary>Never replaces a file: false when one of the archive's is there already. What was unpacked before a failure stays.</summary>
    public static bool Extract(string _archive_path, string _destination_folder)
    {
        try
        {
            using FileStream stream = File.OpenRead(_archive_path);
            Unpack(stream, _destination_folder);
            return true;
        }
        catch (Exception exception) when (IsExpected(exception))
        {
            KamoLogger.LogError($"ZipUtils::Extract, Failed unzipping archive with message: {exception.Message}, Stack: {exception.StackTrace}");
            return false;
        }
    }

    /// <summary>The stream stays open.</summary>
    public static bool Extract(Stream _stream, string _destination_folder)
    {
        try
        {
            Unpack(_stream, _destination_folder);
            return true;
        }
        catch (Exception exception) when (IsExpected(exception))
        {
            KamoLogger.LogError($"ZipUtils::Extract, Failed unzipping archive with message: {exception.Message}");
            return false;
        }
    }

    /// <summary>Names and sizes are checked while it is read: an archive may say anything about itself.</summary>
    private static void Unpack(Stream stream, string folder)
    {
        using ZipArchive archive = new(stream, ZipArchiveMode.Read, leaveOpen: true);
        if (archive.Entries.Count > MOST_FILES) throw new IOException($"It holds {archive.Entries.Count} files");
        string root = Path.TrimEndingDirectorySeparator(Directory.CreateDirectory(folder).FullName) + Path.DirectorySeparatorChar;
        long room = Math.Min(LARGEST, SafeFile.RoomIn(root));
        foreach (ZipArchiveEntry entry in archive.Entries)
        {
            string name = OperatingSystem.IsWindows() ? entry.FullName.Replace(':', '.') : entry.FullName; // Windows takes no colon in a name
            string file = Path.GetFullPath(Path.Combine(root, name));
            if (!file.StartsWith(root, StringComparison.Ordinal)) throw new IOException("An entry leads out of its folder");
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            if (entry.Name.Length == 0) continue; // a folder
            using (Stream from = entry.Open())
            using (FileStream to = new(file, FileMode.CreateNew)) room = Copy(from, to, room);
            try { File.SetLastWriteTime(file, entry.LastWriteTime.LocalDateTime); }
            catch (Exception exception) when (IsExpected(exception)) { } // some disks know no such time
        }
    }

    private static long Copy(Stream from, FileStream to, long room)
    {
        byte[] part = new byte[65536];
        for (int count; (count = from.Read(part)) > 0;)
        {
            if ((room -= count) < 0) throw new IOException("There is no room for all that it holds");
            to.Write(part, 0, count);
        }
        return room;
    }

    /// <summary>A name that no file can have is an <see cref="ArgumentException"/>.</summary>
    private static bool IsExpected(Exception exception) => exception is IOException or InvalidDataException or UnauthorizedAccessException or NotSupportedException or ArgumentException;
}
