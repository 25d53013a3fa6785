namespace Engine;

/// <summary>The frame as the player sees it, as a PNG file.</summary>
internal static class Screenshot
{
    public static void Save(string file)
    {
        RenderTexture picture = new(Screen.Width, Screen.Height);
        Drawing.DrawFrame(picture);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using FileStream stream = File.Create(file);
        picture.OnCard.SaveAsPng(stream, picture.Width, picture.Height);
        picture.Release();
    }
}
