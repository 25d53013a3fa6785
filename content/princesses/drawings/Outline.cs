/*
 * Holds a path as a list of pieces with absolute coordinates, so that it can be reshaped before it
 * is drawn. Text in path letters or the calls MoveTo, LineTo, CurveTo and Close fill the list;
 * joining and transforming return a new Outline and leave the old one as it was. Box and HalfWidth
 * measure by sampling points along the pieces. At the end ToString writes the list as compact path
 * text, which is what the conversion to Shape passes on.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using System.Text;
using static DrawingKit.Blend;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>
/// The edge of a form, or a line. Unlike a plain shape it can be moved, turned and bent afterwards.
/// Written in path letters ("M0 0L40 0C...Z": M L H V C Q Z) or built from points by <see cref="Outlines"/>.
/// </summary>
sealed partial class Outline
{
    /// <summary>A piece of the way to a point. Curves have two handles.</summary>
    private readonly record struct Piece(char Letter, (double X, double Y) To, (double X, double Y) First = default, (double X, double Y) Second = default);

    /// <summary>
    /// Holds just M, L, C and Z, since H and V are stored as L and Q as C. A Z carries the place it
    /// returns to, so the last piece's To is where the pen stands.
    /// </summary>
    private readonly List<Piece> pieces = [];

    /// <summary>
    /// Letters must be capitals and places absolute, so the relative text from ToString cannot be
    /// read back here. H, V and Q need a piece before them, and an M uses only its first two
    /// numbers.
    /// </summary>
    public static implicit operator Outline(string letters)
    {
        var outline = new Outline();
        foreach (Match command in Command().Matches(letters))
        {
            double[] n = [.. Number().Matches(command.Value).Select(number => double.Parse(number.Value, CultureInfo.InvariantCulture))];
            switch (command.Value[0])
            {
                case 'M': outline.MoveTo((n[0], n[1])); break;
                case 'Z': outline.Close(); break;
                case 'H': foreach (var x in n) outline.LineTo((x, outline.pieces[^1].To.Y)); break;
                case 'V': foreach (var y in n) outline.LineTo((outline.pieces[^1].To.X, y)); break;
                case 'L': for (var i = 0; i < n.Length; i += 2) outline.LineTo((n[i], n[i + 1])); break;
                case 'C': for (var i = 0; i < n.Length; i += 6) outline.CurveTo((n[i], n[i + 1]), (n[i + 2], n[i + 3]), (n[i + 4], n[i + 5])); break;
                case 'Q':
                    for (var i = 0; i < n.Length; i += 4)
                    {
                        // A curve with one handle becomes one with two, each two thirds of the way
                        // from an end to that handle. M0 0Q30 60 60 0 gets the handles 20, 40 and
                        // 40, 40 and keeps its exact course.
                        var (from, handle, to) = (outline.pieces[^1].To, (X: n[i], Y: n[i + 1]), (X: n[i + 2], Y: n[i + 3]));
                        outline.CurveTo(Between(from, handle, 2 / 3.0), Between(to, handle, 2 / 3.0), to);
                    }
                    break;
            }
        }
        return outline;
    }

    public void MoveTo((double X, double Y) to) => pieces.Add(new('M', to));
    public void LineTo((double X, double Y) to) => pieces.Add(new('L', to));
    public void CurveTo((double X, double Y) first, (double X, double Y) second, (double X, double Y) to) => pieces.Add(new('C', to, first, second));
    public void Close() => pieces.Add(new('Z', pieces.FindLast(piece => piece.Letter == 'M').To));

    /// <summary>Both outlines as one form. Where they overlap, no line shows between them.</summary>
    public static Outline operator +(Outline one, Outline other)
    {
        var both = new Outline();
        both.pieces.AddRange([.. one.Clockwise(), .. other.Clockwise()]);
        return both;
    }

    // two forms that run in opposite ways would leave a hole where they overlap
    private IEnumerable<Piece> Clockwise()
    {
        // Open lines, and outlines already made of several forms, pass unchanged.
        if (pieces.Count < 3 || pieces[^1].Letter != 'Z' || pieces.Count(piece => piece.Letter == 'M') > 1) return pieces;
        var area = 0.0;
        // Sums up twice the signed area between the pieces' ends, ignoring handles. As y grows
        // downwards, a positive sum means clockwise: the square M0 0L10 0L10 10L0 10Z gives 200.
        for (var i = 1; i < pieces.Count; i++) area += pieces[i - 1].To.X * pieces[i].To.Y - pieces[i].To.X * pieces[i - 1].To.Y;
        if (area >= 0) return pieces;

        // Walks the form backwards from its last corner. Each piece then leads to the end of the
        // one before it, and a curve's handles change places. M0 0L0 10L10 10L10 0Z becomes M10
        // 0L10 10L0 10L0 0Z.
        List<Piece> back = [new('M', pieces[^2].To)];
        for (var i = pieces.Count - 2; i > 0; i--) back.Add(new(pieces[i].Letter, pieces[i - 1].To, pieces[i].Second, pieces[i].First));
        return [.. back, new('Z', pieces[^2].To)];
    }

    /// <summary>The second line carries on where the first one ends.</summary>
    public Outline Then(Outline next)
    {
        var whole = new Outline();
        // The second line's start is dropped if it is exactly the first one's end; otherwise a
        // straight piece bridges the gap. Neither outline may be empty.
        whole.pieces.AddRange([.. pieces, .. next.pieces[0].To == pieces[^1].To ? [] : new[] { next.pieces[0] with { Letter = 'L' } }, .. next.pieces[1..]]);
        return whole;
    }

    /// <summary>Puts every point where the function says.</summary>
    public Outline Bent(Func<double, double, (double X, double Y)> place)
    {
        var bent = new Outline();
        // Handles move along with the ends. Pieces other than curves have theirs at 0, 0, so the
        // function is asked about that place too, though the result is never used. Straight pieces
        // stay straight, as only their ends move.
        foreach (var piece in pieces)
            bent.pieces.Add(new(piece.Letter, place(piece.To.X, piece.To.Y), place(piece.First.X, piece.First.Y), place(piece.Second.X, piece.Second.Y)));
        return bent;
    }

    public Outline Moved(double x, double y) => Bent((px, py) => (px + x, py + y));
    public Outline Moved((double X, double Y) by) => Moved(by.X, by.Y);

    /// <summary>Turned clockwise about a point.</summary>
    public Outline Turned(double degrees, double x = 0, double y = 0)
    {
        // Clockwise because y grows downwards: 90 degrees about 0, 0 takes 10, 0 to 0, 10.
        var (sin, cos) = SinCos(degrees * PI / 180);
        return Bent((px, py) => (x + (px - x) * cos - (py - y) * sin, y + (px - x) * sin + (py - y) * cos));
    }

    /// <summary>Larger or smaller, seen from a point.</summary>
    public Outline Scaled(double wide, double? high = null, double x = 0, double y = 0) =>
        Bent((px, py) => (x + (px - x) * wide, y + (py - y) * (high ?? wide)));

    /// <summary>Her other side.</summary>
    public Outline Mirrored() => Scaled(-1, 1);

    public Box Box
    {
        get
        {
            // Samples the curves, so handles that stick out do not widen the box. An empty outline
            // has no points and throws.
            var points = Points(10).ToArray();
            return new(points.Min(p => p.X), points.Min(p => p.Y), points.Max(p => p.X), points.Max(p => p.Y));
        }
    }

    /// <summary>How far a form that stands about the middle reaches to the side at a height.</summary>
    public Func<double, double> HalfWidth()
    {
        // The widest reach for each band of height, 3 units to a row: heights near 99 fall into
        // row 33. Both sides count alike, and no row gets less than 1.
        var rows = new SortedDictionary<int, double>();
        foreach (var (x, y) in Points(60))
        {
            var row = (int)Round(y / 3);
            rows[row] = Max(rows.GetValueOrDefault(row, 1), Abs(x));
        }
        var (top, foot) = (rows.Keys.First(), rows.Keys.Last());
        // The rows are measured once, when HalfWidth is called; the function it returns only looks
        // them up.
        return y =>
        {
            // Heights above or below the form take its first or last row. A row may be missing
            // where samples lie more than 3 apart, as on an upright line of 240 with its steps of
            // 4; the next row down then answers. The search ends at the foot, which exists.
            var row = Clamp((int)Round(y / 3), top, foot);
            while (!rows.ContainsKey(row)) row++;
            return rows[row];
        };
    }

    private IEnumerable<(double X, double Y)> Points(int steps)
    {
        var from = (X: 0.0, Y: 0.0);
        foreach (var piece in pieces)
        {
            // Pieces start at step 1, as their beginning was already given as the end of the one
            // before. A Z yields nothing, but the pen still goes back.
            if (piece.Letter is 'M') yield return piece.To;
            else if (piece.Letter is 'L')
                for (var i = 1; i <= steps; i++) yield return Between(from, piece.To, (double)i / steps);
            else if (piece.Letter is 'C')
                for (var i = 1; i <= steps; i++)
                {
                    double t = (double)i / steps, u = 1 - t;
                    yield return (Curve(from.X, piece.First.X, piece.Second.X, piece.To.X), Curve(from.Y, piece.First.Y, piece.Second.Y, piece.To.Y));
                    double Curve(double a, double b, double c, double d) => u * u * u * a + 3 * u * u * t * b + 3 * u * t * t * c + t * t * t * d;
                }
            from = piece.To;
        }
    }

    private static (double X, double Y) Between((double X, double Y) a, (double X, double Y) b, double share) =>
        (a.X + (b.X - a.X) * share, a.Y + (b.Y - a.Y) * share);

    /// <summary>
    /// The text is made at this moment, so pieces added later do not reach the Shape.
    /// </summary>
    public static implicit operator Shape(Outline outline) => outline.ToString();

    /// <summary>The path, short: each place is written as the way from the one before, in tenths.</summary>
    public override string ToString()
    {
        var text = new StringBuilder();
        (long X, long Y) from = (0, 0);
        foreach (var piece in pieces)
        {
            text.Append(piece.Letter is 'M' or 'Z' ? piece.Letter : char.ToLowerInvariant(piece.Letter));
            // M stays a capital, so its place is counted from 0, 0.
            if (piece.Letter == 'M') from = (0, 0);
            if (piece.Letter == 'C') text.Append(Way(piece.First)).Append(' ').Append(Way(piece.Second)).Append(' ');
            if (piece.Letter != 'Z') text.Append(Way(piece.To));
            // Moves on only after the whole piece: a curve's handles and end are all measured from
            // its start, as path text demands.
            from = Tenths(piece.To);
        }
        // A minus sign parts two numbers by itself: M10 10L50 4 becomes "M10 10l40-6".
        return text.Replace(" -", "-").ToString();

        string Way((double X, double Y) to)
        {
            var (x, y) = Tenths(to);
            return $"{(x - from.X) / 10.0} {(y - from.Y) / 10.0}";
        }
        // Places are rounded before the difference is taken, so errors do not add up along the
        // path. Ends at .04, .08 and .12 round to 0, 1 and 1 tenths, whereas rounding each step of
        // .04 would never move at all.
        static (long X, long Y) Tenths((double X, double Y) point) => ((long)Round(point.X * 10), (long)Round(point.Y * 10));
    }

    [GeneratedRegex("[MLHVCQZ][^MLHVCQZ]*")] private static partial Regex Command();
    /// <summary>
    /// Takes exponents as well, since numbers put into the text can come out as 1E-05 when close to
    /// 0.
    /// </summary>
    [GeneratedRegex(@"-?\d*\.?\d+(E-?\d+)?")] private static partial Regex Number();
}

/// <summary>The room something takes up.</summary>
readonly record struct Box(double Left, double Top, double Right, double Bottom)
{
    /// <summary>
    /// A negative amount shrinks the box.
    /// </summary>
    public Box Grown(double by) => new(Left - by, Top - by, Right + by, Bottom + by);
    /// <summary>
    /// The smallest box that holds both.
    /// </summary>
    public Box With(Box other) => new(Min(Left, other.Left), Min(Top, other.Top), Max(Right, other.Right), Max(Bottom, other.Bottom));
}
