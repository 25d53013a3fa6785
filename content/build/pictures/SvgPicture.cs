using System.Globalization;
using System.Numerics;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace ContentBuild.Pictures;

/// <summary>A drawing of which the named groups and places are known. It can be painted whole or in parts.</summary>
public sealed class SvgPicture
{
    private readonly XElement root;

    public SvgPicture(string text) : this(XElement.Parse(text)) { }

    private SvgPicture(XElement root)
    {
        this.root = root;
        float[] box = Numbers(root.Attribute("viewBox")!.Value);
        (Left, Top, Width, Height) = (box[0], box[1], box[2], box[3]);
    }

    public float Left { get; }
    public float Top { get; }
    public float Width { get; }
    public float Height { get; }

    /// <summary>The point it is held by and turns about, in the drawing's measures.</summary>
    public Vector2 Pivot => PivotOf(root) ?? Vector2.Zero;

    /// <summary>What of it is not stretched: left, top, right and bottom, in the drawing's measures.</summary>
    public Vector4 Border => root.Attribute("data-border") is { } border && Numbers(border.Value) is var b ? new Vector4(b[0], b[1], b[2], b[3]) : Vector4.Zero;

    /// <summary>The empty groups that mark seats and other places, and the pivots of named groups, in the drawing's measures.</summary>
    public IEnumerable<(string Name, Vector2 At)> Places
    {
        get
        {
            foreach (XElement group in Groups)
            {
                string name = group.Attribute("id")!.Value;
                if (PivotOf(group) is { } pivot) yield return (name, Vector2.Transform(pivot, PlaceOf(group)));
                else if (!group.HasElements) yield return (name, Vector2.Transform(Vector2.Zero, PlaceOf(group)));
            }
        }
    }

    private IEnumerable<XElement> Groups => root.Descendants().Where(static element => element.Name.LocalName == "g" && element.Attribute("id") is not null);

    /// <summary>Only this group, in its place; held by the group's own pivot if it has one.</summary>
    public SvgPicture? Part(string name)
    {
        XElement copy = new(root);
        XElement? group = new SvgPicture(copy).Groups.FirstOrDefault(group => group.Attribute("id")!.Value == name);
        if (group is null) return null;
        group.Attribute("display")?.Remove();
        copy.Attribute("data-border")?.Remove();
        HashSet<XElement> kept = [.. group.AncestorsAndSelf()];
        foreach (XElement element in kept.Where(element => element != group).SelectMany(static element => element.Elements()).ToArray())
            if (!kept.Contains(element) && element.Name.LocalName is not ("defs" or "style")) element.Remove();
        if (PivotOf(group) is { } pivot)
        {
            Vector2 at = Vector2.Transform(pivot, PlaceOf(group));
            copy.SetAttributeValue("data-pivot", string.Create(CultureInfo.InvariantCulture, $"{at.X} {at.Y}"));
        }
        return new SvgPicture(copy);
    }

    /// <summary>All but these groups.</summary>
    public SvgPicture Without(IReadOnlyCollection<string> names)
    {
        if (names.Count == 0) return this;
        SvgPicture rest = new(new XElement(root));
        foreach (XElement group in rest.Groups.Where(group => names.Contains(group.Attribute("id")!.Value)).ToArray())
            if (group.Parent is not null) group.RemoveNodes();
        return rest;
    }

    /// <summary>Paints the whole drawing, its colours multiplied with their opacity.</summary>
    /// <param name="scale">Pixels for one measure of the drawing.</param>
    public SKBitmap Paint(float scale)
    {
        using SKSvg svg = new();
        SKPicture picture = svg.FromSvg(root.ToString(SaveOptions.DisableFormatting)) ?? throw new InvalidDataException("This SVG cannot be read");
        SKBitmap bitmap = new((int)MathF.Ceiling(Width * scale - 0.01f), (int)MathF.Ceiling(Height * scale - 0.01f), SKColorType.Rgba8888, SKAlphaType.Premul);
        using SKCanvas canvas = new(bitmap);
        canvas.Clear();
        canvas.Scale(scale);
        canvas.Translate(-picture.CullRect.Left, -picture.CullRect.Top);
        canvas.DrawPicture(picture);
        return bitmap;
    }

    private static Vector2? PivotOf(XElement element) => element.Attribute("data-pivot") is { } pivot && Numbers(pivot.Value) is var p ? new Vector2(p[0], p[1]) : null;

    private static Matrix3x2 PlaceOf(XElement element)
    {
        Matrix3x2 place = Matrix3x2.Identity;
        for (XElement? at = element; at is not null; at = at.Parent)
            foreach (string step in (at.Attribute("transform")?.Value ?? "").Split(')', StringSplitOptions.RemoveEmptyEntries).Reverse())
                place *= Step(step);
        return place;
    }

    private static Matrix3x2 Step(string text)
    {
        string[] parts = text.Split('(');
        float[] n = Numbers(parts[1]);
        return parts[0].Trim() switch
        {
            "translate" => Matrix3x2.CreateTranslation(n[0], n.ElementAtOrDefault(1)),
            "rotate" => Matrix3x2.CreateRotation(n[0] * MathF.PI / 180),
            "scale" => Matrix3x2.CreateScale(n[0], n.Length > 1 ? n[1] : n[0]),
            var other => throw new InvalidDataException($"The transform \"{other}\" is unknown here: use translate, rotate or scale"),
        };
    }

    private static float[] Numbers(string text) =>
        [.. text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(static number => float.Parse(number, CultureInfo.InvariantCulture))];
}
