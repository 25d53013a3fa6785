/*
 * Paints button faces in layers from back to front: a cast shadow, a ring of light if selected,
 * the lip, the cream rim and the glossy sweet. All crosses the two outlines with the colours and
 * the states each colour allows, and hands every combination to Button, which settles geometry and
 * shades before it paints. Cup gives the stacked bodies their outline, so round and pill buttons
 * share one painting order.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>Sweets in gold-rimmed cups: a lip below that the press flattens, one gloss above.</summary>
static class Buttons
{
    private enum State { Normal, Pressed, Selected, Disabled }

    private static readonly (string Name, Color Color)[] colors = [("pink", "#ff5d92"), ("teal", "#27b8ae"), ("violet", "#9370ea"), ("gold", "#ff9d24")];

    /// <summary>
    /// Gives 2 x (4 x 3 + 1) = 26 drawings, because the grey "any" comes only disabled and the four
    /// sweets never do.
    /// </summary>
    public static IEnumerable<Drawing> All =>
        from round in new[] { true, false }
        from color in colors.Append(("any", "#b9adc4"))
        from state in color.Name == "any" ? [State.Disabled] : new[] { State.Normal, State.Pressed, State.Selected }
        select Button(round, color.Name, color.Color, state);

    private static Drawing Button(bool round, string colorName, Color color, State state)
    {
        const double margin = 14, rim = 6.5;
        double width = round ? 96 : 240, height = round ? 96 : 84;
        bool pressed = state == State.Pressed, dull = state == State.Disabled;
        // The press moves only the face: the foot's offset is 14 + 9 = 23 at rest and 20 + 3 = 23
        // pressed, so the button stands still. Change both pairs together.
        double lip = pressed ? 3 : 9, top = margin + (pressed ? 6 : 0), middle = top + height / 2;
        // Has to come before side and outline, which are derived from the darkened colour.
        if (pressed) color = color.Mix("#7a1f7c", .13);
        Color side = color.Multiply("#b04a9c").Mix(Ink, .12);
        Color outline = side.Mix(Ink, .45);

        var name = $"ui/{(round ? "round" : "pill")}-{colorName}" + (state == State.Normal ? "" : $"-{state}".ToLowerInvariant());
        // A pill's ends reach 14 + 42 = 56 inwards, so a border of 60 holds the whole curve.
        var art = new Drawing(name, width + 2 * margin, height + 2 * margin + 8) { Border = round ? null : (60, 0, 60, 0) };
        art.Dab(Cup(margin + 1, top + lip + 6, width - 2, height - 2), "#3a1458", .32, 4);
        if (state == State.Selected)
        {
            art.Dab(Cup(margin, margin + 4, width, height, grow: 7.5), "#fff0a0", .95, 2.6);
            art.Flat(Cup(margin, margin + lip / 2, width, height + lip / 2, grow: 6), White, 3.4, Gold);
        }

        art.Flat(Cup(margin, top + lip, width, height), side, 4, outline);
        if (!pressed)
        {
            art.Dab($"M{margin} {middle}h{width}v{lip}h{-width}Z", side);
            art.Line($"M{margin} {middle}v{lip}M{margin + width} {middle}v{lip}", 4, outline);
        }
        art.Flat(Cup(margin, top, width, height), dull ? "#e9e2ec" : "#fff4dc", 4, outline);

        var sweet = new Material(color) { Paint = Blend.Down((0, color.Mix("#fff3c0", dull ? .2 : .42)), (.5, color), (1, color.Mix(side, .28))) };
        Touch glow = Line($"M{margin} {top + height - rim - 5}H{margin + width}", 8, color.Mix(White, .35), .5, 5);
        if (round)
            art.Form(Cup(margin + rim, top + rim, width - 2 * rim, height - 2 * rim), sweet, 2.6, color.Mix(side, .8),
                glow, Gloss(Oval(margin + 48, top + 21, 31, 12.5), dull ? .3 : .5, 1.6),
                Dab(Oval(margin + 48, top + 98, 48, 23), color.Mix(White, .3), .4, 7));
        else
            art.Form(Cup(margin + rim, top + rim, width - 2 * rim, height - 2 * rim), sweet, 2.6, color.Mix(side, .8),
                glow, Gloss(Box(margin + 28.5, top + 12.6, 183, 19.3, 9.7), dull ? .3 : .55, 1.6));
        return art;

        // The corner radius grows along with the height, so a grown pill keeps its half-round
        // ends.
        Shape Cup(double x, double y, double w, double h, double grow = 0) =>
            round ? Oval(x + w / 2, y + h / 2, w / 2 + grow, h / 2 + grow) : Box(x - grow, y - grow, w + 2 * grow, h + 2 * grow, h / 2 + grow);
    }
}
