/// <summary>A little film to try players with: a ball that crosses the picture, and a tone.</summary>
public static class TestFilm
{
    private const int WIDTH = 320, HEIGHT = 180, PICTURES_A_SECOND = 12;

    /// <returns>An AVI file.</returns>
    public static byte[] Make(int seconds) =>
        FilmFile.Write(WIDTH, HEIGHT, PICTURES_A_SECOND, Enumerable.Range(0, seconds * PICTURES_A_SECOND).Select(i => Draw((i + 0.5f) / (seconds * PICTURES_A_SECOND))), tone: 440);

    /// <returns>Where it lies.</returns>
    public static string Save(int seconds)
    {
        // The name is fixed, so each call overwrites the film saved before.
        string file = Path.Combine(Device.FilesFolder, "film.avi");
        File.WriteAllBytes(file, Make(seconds));
        return file;
    }

    /// <summary>
    /// Share is the ball's middle as a part of the width. In a film of one second it runs from 0.5
    /// / 12 to 11.5 / 12, so x goes from about 13 to 307.
    /// </summary>
    private static byte[] Draw(float share)
    {
        byte[] pixels = new byte[WIDTH * HEIGHT * 4];
        for (int i = 0; i < WIDTH * HEIGHT; i++)
        {
            // Both are distances from the ball's middle in pixels; 1600 is the square of its
            // radius of 40, which spares a root for each pixel.
            float x = i % WIDTH - share * WIDTH, y = i / WIDTH - HEIGHT / 2;
            (pixels[i * 4], pixels[i * 4 + 1], pixels[i * 4 + 2], pixels[i * 4 + 3]) = x * x + y * y < 1600 ? ((byte)255, (byte)111, (byte)148, (byte)255) : ((byte)143, (byte)212, (byte)248, (byte)255);
        }
        return Texture.Of(WIDTH, HEIGHT, pixels).ToPng();
    }
}
