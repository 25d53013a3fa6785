using System.Text;

/// <summary>A little film to try players with: a ball that crosses the picture, and a tone.</summary>
public static class TestFilm
{
    private const int WIDTH = 320, HEIGHT = 180, PICTURES_A_SECOND = 10, SOUND_RATE = 24000;

    /// <returns>An AVI file.</returns>
    public static byte[] Make(int seconds)
    {
        using MemoryStream file = new();
        using BinaryWriter to = new(file);
        Chunk("RIFF", () =>
        {
            Name("AVI ");
            Chunk("LIST", () =>
            {
                Name("hdrl");
                Chunk("avih", () => Numbers(1_000_000 / PICTURES_A_SECOND, 0, 0, 0, seconds * PICTURES_A_SECOND, 0, 2, 0, WIDTH, HEIGHT, 0, 0, 0, 0));
                Chunk("strh", () => Name("auds"));
                Chunk("strf", () => Numbers(1 | 1 << 16, SOUND_RATE, SOUND_RATE * 2, 2 | 16 << 16));
            });
            Chunk("LIST", () =>
            {
                Name("movi");
                for (int i = 0; i < seconds * PICTURES_A_SECOND; i++)
                {
                    Chunk("00dc", () => to.Write(Draw((i + 0.5f) / (seconds * PICTURES_A_SECOND))));
                    Chunk("01wb", () =>
                    {
                        for (int sample = 0; sample < SOUND_RATE / PICTURES_A_SECOND; sample++) to.Write((short)(3000 * MathF.Sin(sample * MathF.Tau * 440 / SOUND_RATE)));
                    });
                }
            });
        });
        return file.ToArray();

        void Name(string name) => to.Write(Encoding.ASCII.GetBytes(name));

        void Numbers(params ReadOnlySpan<int> numbers)
        {
            foreach (int number in numbers) to.Write(number);
        }

        void Chunk(string name, Action write)
        {
            Name(name);
            long start = file.Position;
            to.Write(0);
            write();
            long end = file.Position;
            file.Position = start;
            to.Write((int)(end - start - 4));
            file.Position = end;
            if ((end & 1) != 0) to.Write((byte)0);
        }
    }

    private static byte[] Draw(float share)
    {
        byte[] pixels = new byte[WIDTH * HEIGHT * 4];
        for (int i = 0; i < WIDTH * HEIGHT; i++)
        {
            float x = i % WIDTH - share * WIDTH, y = i / WIDTH - HEIGHT / 2;
            (pixels[i * 4], pixels[i * 4 + 1], pixels[i * 4 + 2], pixels[i * 4 + 3]) = x * x + y * y < 1600 ? ((byte)255, (byte)111, (byte)148, (byte)255) : ((byte)143, (byte)212, (byte)248, (byte)255);
        }
        return Texture.Of(WIDTH, HEIGHT, pixels).ToPng();
    }
}
