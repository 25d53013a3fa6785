/*
 * Stores nail polish as PNG files in two folders: one for the current visit, with a file per
 * finger, and one for photos, with a file per photo and finger. SavePhotoData copies the visit's
 * files into a photo's place and keeps the names of skin, patterns, gems, rings and tattoo as JSON
 * in SavedData. To show a photo, LoadPhoto gives those names and TryGetPictureNail the polish of
 * one nail. File trouble is logged, and a missing or unreadable picture comes back as null.
 */
using KamoKIDS;

/// <summary>Keeps the polish of a visit to the salon as pictures, and the six photos of the book with copies of them.</summary>
public static class HandItemDataController
{
    public const int MAX_PHOTO_AMOUNT = 6;
    /// <summary>A nail's polish is far smaller.</summary>
    private const int MOST_PIXELS = 2048;
    private const string TEMP_SAVING_FOLDER_NAME = "NailTemp", PHOTO_SAVING_FOLDER_NAME = "NailPhotos", LAST_SAVED_PHOTO_NUMBER_STRING = "Last_photo_number", PHOTO_SAVING_STRING_PREFIX = "Nail_photo_";

    private static string TempFolder => Path.Combine(Device.FilesFolder, TEMP_SAVING_FOLDER_NAME);
    private static string FormTempFilePath(int fingerIndex) => Path.Combine(TempFolder, $"Nail_{fingerIndex}.png");
    private static string FormPhotoFilePath(int photoNumber, int fingerIndex) => Path.Combine(Device.FilesFolder, PHOTO_SAVING_FOLDER_NAME, $"Photo_{photoNumber}_{fingerIndex}.png");

    /// <summary>What is left of an earlier visit goes.</summary>
    public static void DeleteTemporaryFiles() => Try(static () =>
    {
        // Does nothing if the folder exists; otherwise listing its files would throw.
        Directory.CreateDirectory(TempFolder);
        foreach (string file in Directory.GetFiles(TempFolder)) File.Delete(file);
    });

    /// <summary>For developers who begin anew.</summary>
    public static void CheatDeleteAllNailPhotos() => Try(static () =>
    {
        foreach (string folder in (string[])[TempFolder, Path.Combine(Device.FilesFolder, PHOTO_SAVING_FOLDER_NAME)])
            if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    });

    /// <summary>
    /// A finger that was never painted is no trouble, as File.Delete ignores a missing file.
    /// </summary>
    public static void TryDeleteTempNailFile(int fingerIndex) => Try(() => File.Delete(FormTempFilePath(fingerIndex)));

    public static void SaveNailToTempFile(int fingerIndex, byte[] png)
    {
        try { SafeFile.Write(FormTempFilePath(fingerIndex), png); }
        catch (Exception exception) when (SafeFile.IsTrouble(exception))
        {
            Log.Error($"Error saving nail (index: {fingerIndex}) img to temp file: {exception.Message}");
        }
    }

    /// <summary>The seventh photo takes the place of the first.</summary>
    /// <returns>Its number, from 1.</returns>
    public static int SavePhotoData(HandItemData hand, SkinColorType skin)
    {
        // Runs from 1 to 6 and round again: a stored 0 gives 1, 5 gives 6, and 6 gives 1.
        int number = SavedData.GetInt(LAST_SAVED_PHOTO_NUMBER_STRING, 0) % MAX_PHOTO_AMOUNT + 1;
        Try(() =>
        {
            Directory.CreateDirectory(Path.GetDirectoryName(FormPhotoFilePath(number, 0))!);
            for (int i = 0; i < HandItemData.FINGER_COUNT; i++)
            {
                // Deleted even when there is nothing to copy: an unpainted nail would otherwise
                // show the polish of the older photo in this place. File.Copy would also throw on
                // a file that is already there.
                File.Delete(FormPhotoFilePath(number, i));
                if (File.Exists(FormTempFilePath(i))) File.Copy(FormTempFilePath(i), FormPhotoFilePath(number, i));
            }
        });
        SavedData.SetInt(LAST_SAVED_PHOTO_NUMBER_STRING, number);
        SavedDataHelper.SetAsJson(PHOTO_SAVING_STRING_PREFIX + number, new PhotoData { HandSkinColor = skin.ToString(), HandItemData = hand });
        return number;
    }

    /// <summary>None for a place in the book that is still empty.</summary>
    public static PhotoData? LoadPhoto(int photoNumber)
    {
        string key = PHOTO_SAVING_STRING_PREFIX + photoNumber;
        // A missing entry and an empty one both count as an empty place.
        if (SavedData.GetJSON(key, null) is not { Length: > 0 }) return null;
        PhotoData photo = SavedDataHelper.GetFromJson<PhotoData>(key);
        // If the hand's data is damaged, the photo becomes a bare hand but keeps its skin colour.
        return photo.HandItemData?.IsWhole() == true ? photo : new PhotoData { HandSkinColor = photo.HandSkinColor };
    }

    /// <summary>The polish on a photo's nail, if it has any.</summary>
    public static Texture? TryGetPictureNail(int photoNumber, int fingerIndex)
    {
        string file = FormPhotoFilePath(photoNumber, fingerIndex);
        if (!File.Exists(file)) return null;
        // Any failure to read or decode costs only this one nail; the caller gets null, just as
        // for a nail without polish.
        try { return Texture.Decode(File.ReadAllBytes(file), MOST_PIXELS, hasSmallCopies: true); }
        catch (Exception exception)
        {
            Log.Warning($"{Path.GetFileName(file)} cannot be shown: {exception.Message}");
            return null;
        }
    }

    /// <summary>
    /// The first failure ends the rest of the work. Only exceptions that SafeFile counts as trouble
    /// are logged here; others go on to the caller.
    /// </summary>
    private static void Try(Action work)
    {
        try { work(); }
        catch (Exception exception) when (SafeFile.IsTrouble(exception)) { Log.Error($"The pictures of nails cannot be put in order: {exception.Message}"); }
    }
}
