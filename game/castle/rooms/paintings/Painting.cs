/// <summary>A frame on the wall for a picture that the player has coloured. Without the picture there is no frame.</summary>
public sealed class Painting : Component
{
    /// <summary>Pictures with a longer side are saved anew, at a third of their size.</summary>
    private const int LARGEST = 1000, REDUCTION = 3;
    /// <summary>No picture of this game has more pixels along a side.</summary>
    private const int MOST_PIXELS = 8192;

    public int pictureIndex;
    public SpriteRenderer rend = null!;
    /// <summary>What the frame leaves open, in world units. The picture fills it and keeps its shape.</summary>
    public Vector2 opening = new(2, 1.5f);

    public int PictureIndex => pictureIndex;

    private string PictureFile => Path.Combine(Device.FilesFolder, $"Picture{pictureIndex}.png");

    public void Init()
    {
        if (!File.Exists(PictureFile))
        {
            Object.DestroyNow();
            return;
        }
        RoomBase.Instance.ExtendRoomWidth(Position.X);
        Hang();
    }

    private async void Hang()
    {
        try { Show(await Read(PictureFile)); }
        catch (Exception exception)
        {
            Log.Warning($"Picture {pictureIndex} cannot be shown: {exception.Message}", this);
            Object.Active = false; // the file stays: it may be all that is left of the child's work
        }
    }

    /// <summary>Beside the game: one picture takes several frames, and the cover moves meanwhile.</summary>
    private static async Task<Texture> Read(string file)
    {
        Texture texture = await MainThread.RunBeside(() => Texture.Decode(File.ReadAllBytes(file), MOST_PIXELS, hasSmallCopies: true));
        if (Math.Max(texture.Width, texture.Height) <= LARGEST) return texture;
        texture.Resize(texture.Width / REDUCTION, texture.Height / REDUCTION);
        try { await MainThread.RunBeside(() => SafeFile.Write(file, texture.ToPng())); }
        catch (Exception exception) when (SafeFile.IsTrouble(exception)) { Log.Warning($"A smaller copy of {Path.GetFileName(file)} could not be saved: {exception.Message}"); } // it hangs there all the same
        return texture;
    }

    private void Show(Texture texture)
    {
        float scale = MathF.Min(texture.Width / opening.X, texture.Height / opening.Y);
        Vector2 shown = opening * scale;
        rend.sprite = new Sprite(texture, (texture.Size - shown) / 2, shown) { PixelsPerUnit = scale };
    }
}
