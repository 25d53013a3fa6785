using System.IO.Compression;

namespace KamoKIDS.Utils;

/// <summary>Packs folders into archives and unpacks them. Nothing is ever written outside the folder asked for.</summary>
public static class ZipUtils
{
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

    /// <summary>Never replaces a file: false when one of the archive's is there already.</summary>
    public static bool Extract(string _archive_path, string _destination_folder)
    {
        try
        {
            using FileStream stream = File.OpenRead(_archive_path);
            return Extract(stream, _destination_folder);
        }
        catch (Exception exception) when (IsExpected(exception))
        {
            KamoLogger.LogError($"ZipUtils::Extract, Failed unzipping archive with message: {exception.Message}");
            return false;
        }
    }

    /// <summary>The stream stays open.</summary>
    public static bool Extract(Stream _stream, string _destination_folder)
    {
        try
        {
            using ZipArchive archive = new(_stream, ZipArchiveMode.Read, leaveOpen: true);
            Directory.CreateDirectory(_destination_folder);
            archive.ExtractToDirectory(_destination_folder); // refuses entries that climb out
            return true;
        }
        catch (Exception exception) when (IsExpected(exception))
        {
            KamoLogger.LogError($"ZipUtils::Extract, Failed unzipping archive with message: {exception.Message}");
            return false;
        }
    }

    private static bool IsExpected(Exception exception) => exception is IOException or InvalidDataException or UnauthorizedAccessException or NotSupportedException;
}
