using System.Collections;
using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>
/// One picture of a princess, built from strokes; later ones lie on top. Its name is place, art and part: "front/skirt/ball".
/// What lies under "any" is drawn about 0,0, the bone that carries it; all else in its place on the standing figure.
/// </summary>
sealed class Part(string name) : IEnumerable<Stroke>
{
    /// <summary>How far each knee of a sitting princess lies from the middle.</summary>
    private const double KNEE = 31;

    private readonly List<Stroke> strokes = [];

    public string Name => name;

    public void Add(Stroke stroke) => strokes.Add(stroke);
    public void Add(IEnumerable<Stroke> more) => strokes.AddRange(more);

    /// <summary>
    /// A skirt from the front, on a seat, and from the side: there its pattern has moved a third of the way round, while its edges stay.
    /// </summary>
    /// <param name="round">The outline of the body that the pattern lies on.</param>
    public IEnumerable<Part> Skirt(Outline round, double narrow = .9, double shift = 2, double turn = .34, bool isTail = false)
    {
        var halfWidth = round.HalfWidth();
        return Both((x, y) =>
        {
            double radius = halfWidth(y), across = Clamp(x / radius, -1, 1);
            return ((x - turn * radius * (1 - across * across)) * narrow + shift, y);
        }).Append(Seated(halfWidth, isTail ? [0] : [-KNEE, KNEE]));
    }

    /// <summary>Her lap comes towards the viewer, the knees lift the cloth, and what is left of it hangs down before the seat.</summary>
    private Part Seated(Func<double, double> halfWidth, double[] knees)
    {
        const double WAIST = -246, LAP = 90, EDGE = WAIST + LAP * .36, KNEES = -180;
        const string SHADE = "#5a2046";
        // a short skirt reaches her knees all the same: it lies on her lap, and its hem before it
        var cloth = strokes.Select(stroke => stroke.Body).OfType<Outline>().Aggregate((one, other) => one + other);
        double length = cloth.Box.Bottom - WAIST, onLap = Min(LAP, length * .6), fall = Max(.4, (KNEES - EDGE) / (length - onLap));
        return new Part($"front/{name}-seated")
        {
            strokes.Select(stroke => stroke.Bent(Sit, withPaint: true)),
            On(cloth.Bent(Sit), 1,
            [
                Dab(Facet((-150, EDGE + 2), (150, EDGE + 2), (150, EDGE + 60), (-150, EDGE + 60)), Between(0, EDGE, 0, EDGE + 46, (0, SHADE.Veil(.42)), (1, SHADE.Veil(0)))),
                .. knees.SelectMany<double, Stroke>(x =>
                [
                    Dab(Oval(x, EDGE - 5, KNEE - 2, 19), Around(x - 5, EDGE - 12, KNEE, 20, (0, WHITE.Veil(.8)), (.6, WHITE.Veil(.35)), (1, WHITE.Veil(0)))),
                    Brush(SHADE, .6, (x - KNEE, EDGE - 8, .5), (x - KNEE * .6, EDGE + 9, 4), (x, EDGE + 14, 6), (x + KNEE * .6, EDGE + 9, 5), (x + KNEE, EDGE - 8, .5)),
                ]),
            ]),
        };

        (double X, double Y) Sit(double x, double y)
        {
            double down = y - WAIST, lap = Clamp(down / onLap, 0, 1), radius = halfWidth(y);
            var across = x * (1 + lap * Min(0, Clamp(radius * .82, 62, 94) / radius - 1));
            var lift = knees.Max(knee => Cos(Clamp((across - knee) / KNEE, -1, 1) * PI / 2));
            return (across, WAIST + Min(down, onLap) * (EDGE - WAIST) / onLap + Max(down - onLap, 0) * fall + lap * lift * 12);
        }
    }

    /// <summary>On a seat her thigh points at the viewer, so that little of it shows above a round knee; the shin hangs down. Trousers go along, short ones to the knee.</summary>
    public Part SeatedLeg()
    {
        const double HIP = -216, BEND = -112, FOOT = -12, SEEN = HIP + (BEND - HIP) * .38, MIDDLE = -22;
        var thigh = (SEEN - HIP) / (Min(BEND, strokes.Max(stroke => stroke.Box.Bottom)) - HIP);
        return new Part(name + "-seated")
        {
            strokes.Select(stroke => stroke.Bent((x, y) =>
                (MIDDLE + (x - MIDDLE) * (.78 + .14 * Max(0, 1 - Abs(y - BEND) / 30)),
                    y < BEND ? HIP + (y - HIP) * thigh : SEEN + (y - BEND) * (FOOT - SEEN) / (FOOT - BEND)))),
        };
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
