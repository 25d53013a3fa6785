/// <summary>The two pictures with which a brush paints: a round dab, and a band that is held by its left end.</summary>
public static class BrushStamps
{
    private const int SIZE = 128;
    private const float PIXELS_PER_UNIT = 100;

    public static Sprite MakeDab() => Make(isRound: true);
    public static Sprite MakeBand() => Make(isRound: false);

    private static Sprite Make(bool isRound)
    {
        byte[] white = new byte[SIZE * SIZE * 4];
        for (int i = 0; i < white.Length; i++)
        {
            Vector2 place = new Vector2(i / 4 % SIZE, i / 4 / SIZE) - new Vector2(SIZE / 2f - 0.5f);
            white[i] = (byte)(isRound ? Math.Clamp(SIZE / 2f - place.Length(), 0, 1) * 255 : 255);
        }
        return new Sprite(Texture.Of(SIZE, SIZE, white)) { PixelsPerUnit = PIXELS_PER_UNIT, Pivot = new Vector2(isRound ? 0.5f : 0, 0.5f) };
    }
}
