/*
 * Builds an AVI file in memory: a header list, then a list in which each picture is followed by
 * its slice of sound, if there is a tone. Chunk nests these parts and fills in each length once
 * the content is written.
 */
using System.Text;

/// <summary>Puts pictures together to a film that the game can play.</summary>
public static class FilmFile
{
    private const int SOUND_RATE = 24000;

    /// <param name="pictures">PNG or JPEG files.</param>
    /// <param name="tone">Heard all the time; 0 for a silent film.</param>
    /// <returns>An AVI file.</returns>
    public static byte[] Write(int width, int height, int picturesASecond, IEnumerable<byte[]> pictures, int tone = 0)
    {
        // Read into an array first, because the header needs their count before the first picture
        // is written.
        byte[][] all = [.. pictures];
        using MemoryStream file = new();
        using BinaryWriter to = new(file);
        Chunk("RIFF", () =>
        {
            Name("AVI ");
            Chunk("LIST", () =>
            {
                Name("hdrl");
                // Starts with the microseconds per picture, 40,000 at 25 a second; a rate of 0
                // throws here.
                Chunk("avih", () => Numbers(1_000_000 / picturesASecond, 0, 0, 0, all.Length, 0, 2, 0, width, height, 0, 0, 0, 0));
                if (tone == 0) return;
                Chunk("strh", () => Name("auds"));
                // Two 16-bit values share an int, the lower one first: PCM and one channel, later
                // 2 bytes a sample and 16 bits.
                Chunk("strf", () => Numbers(1 | 1 << 16, SOUND_RATE, SOUND_RATE * 2, 2 | 16 << 16));
            });
            Chunk("LIST", () =>
            {
                Name("movi");
                foreach (byte[] picture in all)
                {
                    Chunk("00dc", () => to.Write(picture));
                    if (tone > 0) Chunk("01wb", WriteTone);
                }
            });
        });
        return file.ToArray();

        void WriteTone()
        {
            // At 25 pictures a second each slice has 960 samples.
            for (int sample = 0; sample < SOUND_RATE / picturesASecond; sample++) to.Write((short)(3000 * MathF.Sin(sample * MathF.Tau * tone / SOUND_RATE)));
        }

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
            // The length leaves out the name and the length field itself. Content of 5 bytes is
            // noted as 5, then gets a zero byte so that the next chunk starts at an even place.
            to.Write((int)(end - start - 4));
            file.Position = end;
            if ((end & 1) != 0) to.Write((byte)0);
        }
    }
}
