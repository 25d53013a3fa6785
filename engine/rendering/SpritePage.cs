/*
 * Reads one packed file into several textures and the named sprites cut from them. The constructor
 * goes through the data once, front to back: first each texture's size and packed pixels, then the
 * sprites, which name their texture by number. The sprites are handed out through IAssetGroup,
 * while the page keeps the textures and releases them with itself.
 */
using System.Text;

namespace Engine;

/// <summary>Pictures that are seen together and therefore share textures.</summary>
internal sealed class SpritePage : Asset, IAssetGroup
{
    public const string ENDING = ".sprites";

    private readonly Texture[] textures;
    private readonly List<(string Path, Asset Asset)> sprites = [];

    private SpritePage(string path, byte[] data)
    {
        using BinaryReader from = new(new MemoryStream(data), Encoding.UTF8);
        textures = new Texture[from.ReadByte()];
        for (int i = 0; i < textures.Length; i++)
        {
            int width = from.ReadUInt16(), height = from.ReadUInt16(), length = from.ReadInt32();
            int start = (int)from.BaseStream.Position;
            // The pixels are unpacked from the array by offset, so the reader must step over them
            // to reach the next header.
            from.BaseStream.Position += length;
            // Unpacking again uses the offsets found now, so the file read then must have the same
            // layout.
            textures[i] = Texture.Of(width, height, into => Unpack(data, into), hasSmallCopies: true, again: into => Unpack(Assets.ReadAgain(path + ENDING), into));
            void Unpack(byte[] file, Span<byte> into) => PackedPixels.Unpack(width, file.AsSpan(start, length), into);
            textures[i].Name = $"{path} {i + 1}";
        }
        for (int left = from.ReadInt32(); left > 0; left--)
        {
            string name = from.ReadString();
            Texture texture = textures[from.ReadByte()];
            // The reads run in the order written here, which is the order in the file; moving a
            // property would shift all values after it.
            sprites.Add((name, new Sprite(texture, ReadPixels(from), ReadPixels(from))
            {
                Pivot = ReadPoint(from),
                PixelsPerUnit = from.ReadSingle(),
                Border = new Vector4(from.ReadUInt16(), from.ReadUInt16(), from.ReadUInt16(), from.ReadUInt16()),
                Places = ReadPlaces(from),
            }));
        }
    }

    IEnumerable<(string Path, Asset Asset)> IAssetGroup.Parts => sprites;

    public static SpritePage Read(string path, byte[] data) => new(path, data);

    protected override void OnReleased()
    {
        foreach (Texture texture in textures) texture.Release();
    }

    private static Dictionary<string, Vector2> ReadPlaces(BinaryReader from)
    {
        Dictionary<string, Vector2> places = [];
        // The name is read before its point, and a repeated name keeps the last point.
        for (int left = from.ReadUInt16(); left > 0; left--) places[from.ReadString()] = ReadPoint(from);
        return places;
    }

    private static Vector2 ReadPoint(BinaryReader from) => new(from.ReadSingle(), from.ReadSingle());
    private static Vector2 ReadPixels(BinaryReader from) => new(from.ReadUInt16(), from.ReadUInt16());
}
