/*
 * Builds the layers of an eye as separate pictures that are laid over each other: the white, an
 * iris in three looks, the skin of the lids and the lash lines. Of yields them one at a time, each
 * made by Part on a canvas of the same size with 0,0 in the middle, so that any iris, lid and lash
 * fit without being moved. Brim gives the edge of a lid, and both the skin and the lash line take
 * it from there; change an edge there and both follow. Colours are asked for by name through Dyed.
 */
using static Animals.Dye;
using static Animals.Strokes;
using static DrawingKit.Kit;

namespace Animals;

/// <summary>The eyes all animals share: large, dark above, with two lights. Each lid brings its own lashes.</summary>
static class Eyes
{
    /// <summary>Pictures for the places eye, iris, lid and lash, drawn about 0,0.</summary>
    /// <param name="animal">The folder they belong to.</param>
    /// <param name="wide">Half the width of the open eye.</param>
    /// <param name="high">Half its height.</param>
    /// <param name="skin">Dye of the face round the eye.</param>
    /// <param name="lashes">Length of the lashes; 0 for none.</param>
    public static IEnumerable<Drawing> Of(string animal, double wide, double high, string skin, double lashes)
    {
        // The body runs only while the result is being enumerated, and a second enumeration draws
        // new pictures.
        double w = wide, h = high;
        // The points are shares of w and h, from the inner corner over the top and back below;
        // negative y is up.
        Shape opening = Blob((-w, h * .1), (-w * .78, -h * .66), (-w * .1, -h), (w * .68, -h * .78), (w, -h * .06), (w * .76, h * .7), (0, h), (-w * .76, h * .76));
        // The opening pushed outwards by 3 to 6 pixels, so that a shut lid leaves no white rim.
        Shape cover = Blob((-w - 4, h * .1), (-w * .82 - 3, -h * .7), (-w * .1, -h - 6), (w * .7 + 3, -h * .8 - 3), (w + 4, -h * .06), (w * .8 + 3, h * .74), (0, h + 4), (-w * .8 - 3, h * .8));
        var line = Dyed("eye-line");

        var eye = Part("eye/open");
        eye.Dab(opening, "#fffdfb");
        // Shadow of the upper lid: the oval reaches down to -h * .3 before the blur, and the clip
        // keeps it off the face.
        using (eye.Inside(opening)) eye.Dab(Oval(0, -h * .9, w * 1.4, h * .6), Dyed("eye-dark"), .4, 5);
        yield return eye;

        // The looks differ only in the big light; a name without a case of its own in the switch
        // below gets the oval one.
        foreach (var look in new[] { "round", "star", "heart" })
        {
            var iris = Part("iris/" + look);
            Shape ring = Oval(0, 0, w * .84, h * .92);
            iris.Dab(ring, Blend.Between(0, -h, 0, h, (0, Dyed("eye-line")), (.3, Dyed("eye-dark")), (.62, Dyed("eye")), (1, Dyed("eye-light"))));
            // The clip also halves the rim: a line of 6 centred on the edge shows only its inner
            // 3.
            using (iris.Inside(ring))
            {
                iris.Dab(Oval(0, h * .62, w * .56, h * .28), Dyed("eye-light"), .85, 3);
                iris.Dab(Oval(0, 0, w * .4, h * .48), line, .95, .6);
                iris.Line(ring, 6, line, .9);
            }
            // The lights come after the clip has ended and on top of the rim and pupil, which
            // would otherwise dull them.
            iris.Dab(look switch
            {
                "star" => Star(-w * .26, -h * .34, w * .46, .46, softness: .2),
                "heart" => Heart(-w * .26, -h * .34, w * .4),
                _ => Oval(-w * .26, -h * .36, w * .32, h * .27),
            }, White);
            // Both radii come from w, so this light stays nearly round however flat the eye is.
            iris.Dab(Oval(w * .32, h * .4, w * .16, w * .17), White, .95);
            iris.Dab(Oval(-w * .34, h * .36, w * .09), White, .8);
            yield return iris;
        }

        // The open lid has no skin, only a crease above the eye, so nothing hides the iris.
        var brim = Part("lid/open");
        brim.Line(Curve((-w * .94, -h * .3), (-w * .5, -h * .92), (w * .2, -h * 1.04), (w * .92, -h * .5)), 3, Dyed(skin + "-shade"), .8, 1);
        yield return brim;
        foreach (var lid in new[] { "closed", "happy", "half", "sad" })
        {
            var art = Part("lid/" + lid);
            var (left, middle, right) = Brim(lid);
            // Closed and happy hide the whole eye. The others run above it and return along the
            // lid's edge: doubling the middle and taking off the mean of the corners gives a
            // control point that makes the curve pass through the middle. For "half" its y is
            // -.85h, and halfway the curve is at -.4h, as Brim says.
            Shape skinCover = lid is "closed" or "happy" ? cover
                : $"M{left.X - 3} {left.Y}C{-w - 4} {-h * .9} {-w * .5} {-h - 8} 0 {-h - 8}S{w + 6} {-h * .8} {right.X + 3} {right.Y}" +
                  $"Q{2 * middle.X - (left.X + right.X) / 2} {2 * middle.Y - (left.Y + right.Y) / 2} {left.X - 3} {left.Y}Z";
            art.Dab(skinCover, Dyed(skin));
            // The shade sits close to the lid's edge, low for closed and higher for half.
            if (lid is "closed" or "half")
                using (art.Inside(skinCover)) art.Dab(Oval(0, lid == "closed" ? h * .5 : -h * .34, w * 1.1, h * .4), Dyed(skin + "-shade"), .7, 6);
            yield return art;
        }

        foreach (var lid in new[] { "open", "closed", "happy", "half", "sad" })
        {
            var art = Part("lash/" + lid);
            var (left, middle, right) = Brim(lid);
            // Brush is as thick as its width in the middle and pointed at the corners. Below w =
            // 22 the minimum of 4.4 wins.
            art.Dab(Brush(left, middle, right, Max(4.4, w * .2)), line);
            // With length 0 only the lid line remains. Angles grow clockwise, so the lashes of a
            // closed eye point down and all others up.
            if (lashes > 0)
                foreach (var (from, turn) in new[] { (0.0, lid is "closed" ? 24.0 : -26), (.14, lid is "closed" ? 44 : -48) })
                {
                    // The first lash starts at the outer corner, the second 16.8% of the way to
                    // the middle in x and 14% in y.
                    var (x, y) = (right.X + (middle.X - right.X) * from * 1.2, right.Y + (middle.Y - right.Y) * from);
                    var (tx, ty) = Around(x, y, lashes, turn);
                    // The root begins 3 pixels further in, so that it merges with the lid line;
                    // the middle lowered by 2 bends the lash.
                    art.Dab(Brush((x - 3, y), ((x + tx) / 2, (y + ty) / 2 + 2), (tx, ty), 4.6), line);
                }
            yield return art;
        }

        // the edge of the lid, from the inner to the outer corner
        ((double X, double Y) Left, (double X, double Y) Middle, (double X, double Y) Right) Brim(string lid) => lid switch
        {
            "open" => ((-w * .98, -h * .16), (-w * .06, -h * 1.04), (w * 1.02, -h * .3)),
            "closed" => ((-w * 1.02, h * .2), (0, h * .58), (w * 1.04, h * .14)),
            "happy" => ((-w * .98, h * .3), (0, -h * .3), (w * 1.02, h * .26)),
            "half" => ((-w * 1.04, h * .08), (0, -h * .4), (w * 1.06, h * .02)),
            _ => ((-w * 1.04, -h * .46), (w * .1, -h * .56), (w * 1.06, h * .06)),
        };

        // Room for lashes plus 12 pixels on every side: w = 20 and lashes = 10 give a width of 84
        // from -42 to 42. Parts looks for "/parts/" in the name to cut off the animal.
        Drawing Part(string name) => new($"{animal}/parts/any/{name}", 2 * w + 2 * lashes + 24, 2 * h + 2 * lashes + 24, name, -w - lashes - 12, -h - lashes - 12);
    }
}
