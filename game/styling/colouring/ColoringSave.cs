/// <summary>Keeps a finished picture as a file, from which it hangs in the castle.</summary>
public sealed class ColoringSave : Component
{
    /// <summary>The picture is kept at a third of the size in which it is painted.</summary>
    private const int REDUCTION = 3;

    public Camera cam = null!;
    public RewardsData rewardsData = null!;
    /// <summary>In which it is painted.</summary>
    public int imageWidth = 1200, imageHeight = 900;

    /// <summary>A present waits in the castle for whoever finishes a picture for the first time, unless coins come from ads.</summary>
    /// <returns>There was room for it on the disk.</returns>
    public bool ConvertToImage(PictureDrawArea picture, int picIndex)
    {
        string file = Path.Combine(Device.FilesFolder, $"Picture{picIndex}.png");
        bool isNew = !File.Exists(file);
        RenderTexture seen = new(imageWidth, imageHeight);
        try
        {
            picture.Draw(cam, seen);
            seen.Resize(imageWidth / REDUCTION, imageHeight / REDUCTION);
            SafeFile.Write(file, seen.ToPng());
        }
        catch (Exception exception) when (SafeFile.IsTrouble(exception))
        {
            Log.Error($"The picture cannot be kept: {exception.Message}", this);
            return false;
        }
        finally { seen.Release(); }
        if (isNew && !AdServices.RewardedAdsEnabled()) GiftsDataManager.Instance.AddOrIncreaseCoinsGift(rewardsData.NewPaintingFinishBonusCoins).SaveGifts();
        return true;
    }
}
