using System.Collections;
using DrawingKit;
using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Stroke;
using static System.Math;

namespace Princesses;

/// <summary>
/// One picture of a princess, built from strokes; later ones lie on top. Its name is place, art and part: "front/skirt/ball".
/// What lies under "any" is drawn about 0,0, the bone that carries it; all else in its place on the standing figure.
/// </summary>
sealed class Part(string name) : IEnumerable<Stroke>
{
    private readonly List<Stroke> strokes = [];

    public string Name => name;

    public void Add(Stroke stroke) => strokes.Add(stroke);
    public void Add(IEnumerable<Stroke> more) => strokes.AddRange(more);

    /// <summary>
    /// A skirt from the front, and from the side: there its pattern has moved a third of the way round, while its edges stay.
    /// </summary>
    /// <param name="round">The outline of the body that the pattern lies on.</param>
    public IEnumerable<Part> Skirt(Outline round, double narrow = .9, double shift = 2, double turn = .34)
    {
        var halfWidth = round.HalfWidth();
        return Both((x, y) =>
        {
            double radius = halfWidth(y), across = Clamp(x / radius, -1, 1);
            return ((x - turn * radius * (1 - across * across)) * narrow + shift, y);
        });
    }

    /// <summary>The same for what lies close to the body: it turns with her like the label of a bottle.</summary>
    /// <param name="behind">How much farther it reaches at her back, by height.</param>
    public IEnumerable<Part> Bodice(Outline round, double narrow = .82, double shift = 1, double degrees = 38, Func<double, double>? behind = null)
    {
        var halfWidth = round.HalfWidth();
        return Both((x, y) =>
        {
            double radius = halfWidth(y), angle = Asin(Clamp(x / radius, -1, 1)), beyond = x - Clamp(x, -radius, radius);
            var turned = (radius * Sin(angle - degrees * PI / 180 * Cos(angle)) + beyond) * narrow + shift;
            return (turned > 0 && behind != null ? turned * behind(y) : turned, y);
        });
    }

    private IEnumerable<Part> Both(Func<double, double, (double X, double Y)> cloth) =>
        [new Part("front/" + name) { strokes }, new Part("side/" + name) { strokes.Select(stroke => stroke.Bent(cloth)) }];

    /// <summary>The picture, no larger than what is drawn.</summary>
    public string Svg
    {
        get
        {
            var (left, top, right, bottom) = strokes.Select(stroke => stroke.Box).Aggregate((all, one) => all.With(one));
            (left, top, right, bottom) = (Floor(left), Floor(top), Ceiling(right), Ceiling(bottom));
            Drawing art = new(name, right - left, bottom - top, left: left, top: top);
            foreach (Stroke stroke in strokes) stroke.Draw(art);
            return Dye.WithNames(art.Svg);
        }
    }

    public IEnumerator<Stroke> GetEnumerator() => strokes.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
