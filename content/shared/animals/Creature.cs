using static Animals.Dye;
using static DrawingKit.Kit;

namespace Animals;

/// <summary>
/// What all animals have in common. They look to the left, stand on y 0, and 600 is as tall as a princess.
/// The coat is flat in the middle, so that lids and legs of the same colour do not show on it.
/// </summary>
sealed class Creature(string animal)
{
    public static Color Shade => Dyed("coat-shade");
    public static Color Outline => Dyed("coat-line");

    public static Material Skin { get; } = Plain("coat");

    /// <summary>A flat material in a colour of the style sheet.</summary>
    public static Material Plain(string dye) => new(Dyed(dye)) { Shade = Dyed(dye + "-shade"), Outline = Dyed(dye + "-line"), Light = Dyed(dye + "-light"), Paint = Dyed(dye) };

    /// <param name="name">View, place and part: "side/head/plain". Under "any" it is drawn about its bone.</param>
    public Drawing Part(string name, double left, double top, double right, double bottom) =>
        new($"{animal}/parts/{name}", right - left, bottom - top, name, left, top);

    /// <summary>A limb whose upper end melts into the body, between the heights from and to.</summary>
    public static void Limb(Drawing art, Shape shape, double from, double to, Material material, double outline, params ReadOnlySpan<Touch> touches)
    {
        art.Form(shape, material with { Paint = Blend.Between(0, from, 0, to, (0, material.Color.Veil(0)), (1, material.Color)) }, 0, touches);
        art.Line(shape, outline, Blend.Between(0, from, 0, to, (0, material.Outline.Veil(0)), (.5, material.Outline.Veil(0)), (1, material.Outline)));
    }

    /// <summary>Cheeks, brows and the shadow on the ground.</summary>
    public IEnumerable<Drawing> Basics(double size, double shadowX, double shadowWidth)
    {
        var cheek = Part("any/cheek/rosy", -size - 2, -size * .7, size + 2, size * .7);
        cheek.Dab(Oval(0, 0, size, size * .62), Blend.Round((0, Dyed("blush").Veil(.62)), (.5, Dyed("blush").Veil(.36)), (1, Dyed("blush").Veil(0))));
        yield return cheek;

        var brow = Part("any/brow/soft", -size - 4, -size * .5 - 4, size + 4, size * .5 + 4);
        brow.Dab(Strokes.Brush((-size * .8, size * .16), (0, -size * .2), (size * .8, size * .14), Max(3.6, size * .16)), Outline, .85);
        yield return brow;

        var shadow = Part("any/shadow/soft", shadowX - shadowWidth - 4, -shadowWidth * .12 - 4, shadowX + shadowWidth + 4, shadowWidth * .13 + 6);
        shadow.ContactShadow(shadowX, 2, shadowWidth, shadowWidth * .115, .42);
        yield return shadow;
    }
}
