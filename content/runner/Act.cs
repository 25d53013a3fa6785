using static DrawingKit.Kit;

namespace World;

/// <summary>
/// One world of the runner: layers that drift behind her, ground she runs on and what lies in her way.
/// Ground and obstacles have their 0,0 on the ground; she comes from the left and is 190 high.
/// </summary>
abstract class Act(string name)
{
    protected const int TILE = Landscape.TILE, CHUNK = 800;

    /// <summary>How far an upright window looks over the far layer and under the ground.</summary>
    protected const int ABOVE = 960, BELOW = 720;

    /// <summary>A high obstacle's lower edge: she fits under it only when she slides.</summary>
    protected const int DUCK = -142;

    public IEnumerable<Drawing> All =>
    [
        Strip(), Layer("far", Far), Layer("middle", Middle), Layer("near", Near), .. Enumerable.Range(1, 4).Select(Ground), Drifter(1, Flyer), Drifter(2, Floater),
        Beyond("above", -ABOVE, ABOVE, Above), Beyond("below", 0, BELOW, Below), Mote(1), Mote(2), .. Sights,
        Obstacle("low", -80, -120, 160, 140, Low), Obstacle("high", -130, -330, 260, 350, High), Obstacle("wide", -160, -110, 320, 130, Wide),
        Obstacle("moving", -90, -150, 180, 170, Moving), Obstacle("top", -190, -150, 380, 170, Top),
    ];

    /// <summary>Fills the tile; follows 0.15 of the camera's movement.</summary>
    protected abstract void Far(Drawing art);

    /// <summary>What only this act has.</summary>
    protected virtual IEnumerable<Drawing> Sights => [];

    /// <summary>Follows 0.35.</summary>
    protected abstract void Middle(Drawing art);

    /// <summary>Stands right behind the ground and follows 0.6.</summary>
    protected abstract void Near(Drawing art);

    /// <summary>A piece of ground from x 0 to 800. Within 30 of its ends all pieces are alike.</summary>
    protected abstract void Soil(Drawing art, int number, Dice dice);

    /// <summary>More sky, from y 0 upwards; it goes on where the far layer ends.</summary>
    protected abstract void Above(Drawing art);

    /// <summary>Deeper ground, from y 0 downwards.</summary>
    protected abstract void Below(Drawing art);

    /// <summary>What is in the air: petals, flakes, bubbles. 0,0 is its middle, 16 reach to each side.</summary>
    protected abstract void Air(Drawing art, int number);

    /// <summary>Small and alive, looks to the left and drifts against her over the ground. 0,0 is its middle, 50 reach to each side.</summary>
    protected abstract void Flyer(Drawing art);

    /// <summary>Hangs in the air and drifts either way.</summary>
    protected abstract void Floater(Drawing art);

    protected abstract void Low(Drawing art);
    protected abstract void High(Drawing art);
    protected abstract void Wide(Drawing art);

    /// <summary>Group <c>ride</c> bobs and <c>turn</c> rolls or waves; the clips in the folder know both.</summary>
    protected abstract void Moving(Drawing art);

    /// <summary>Level on top at -115, from -170 to 170, to run on.</summary>
    protected abstract void Top(Drawing art);

    /// <summary>A lower edge from x 0 to the chunk's end that hangs down unevenly but starts and ends alike.</summary>
    protected static Shape Fringe(double top, double y, Dice dice, double shortest, double longest, double width = 40)
    {
        Shape edge = $"M-20 {top}H{CHUNK + 20}V{y}H{CHUNK}";
        var x = (double)CHUNK;
        while (x > 0)
        {
            var step = x < width * 2.2 ? x / (x > width * 1.3 ? 2 : 1) : dice.Between(width * .7, width * 1.3);
            var drop = dice.Between(shortest, longest);
            edge += $"c0 {drop * 1.3} {-step} {drop * 1.3} {-step} 0";
            x -= step;
        }
        return edge + "H-20Z";
    }

    private Drawing Layer(string layer, Action<Drawing> paint)
    {
        var art = new Drawing($"runner/{name}/{layer}", TILE, 720);
        paint(art);
        return art;
    }

    /// <summary>Only upright windows show it, where everything is smaller: half the size is enough.</summary>
    private Drawing Beyond(string layer, int top, int height, Action<Drawing> paint)
    {
        var art = new Drawing($"runner/{name}/{layer}", TILE / 2, height / 2, top: top / 2);
        using (art.Place(0, 0, scale: .5)) paint(art);
        return art;
    }

    /// <summary>Things strewn over a tile that joins with itself.</summary>
    protected static void Strew(int seed, int count, double top, double low, Action<double, double, Dice> paint)
    {
        var dice = new Dice(seed);
        for (var i = 0; i < count; i++)
        {
            double x = (i + dice.Between(.1, .9)) * TILE / count, y = dice.Between(top, low);
            var look = dice.Between(0, 1000);
            foreach (var at in Landscape.Across(x, 130)) paint(at, y, new Dice(look));
        }
    }

    private Drawing Mote(int number)
    {
        var art = new Drawing($"runner/{name}/mote-{number}", 36, 36, left: -18, top: -18);
        Air(art, number);
        return art;
    }

    private Drawing Ground(int number)
    {
        var art = new Drawing($"runner/{name}/ground-{number}", CHUNK, 260, top: -80);
        Soil(art, number, new Dice(number * 31 + name.Length));
        return art;
    }

    /// <summary>A small cloud of whatever stuff.</summary>
    protected static void Puff(Drawing art, double y, double size, Material stuff)
    {
        using Drawing.Scope place = art.Place(0, y, scale: size);
        art.Form("M-12 9C-23 9 -23 -4 -14 -5C-13 -17 3 -18 6 -9C13 -13 21 -6 18 0C23 5 19 9 13 9Z", stuff, 2.8 / size, Shade(Oval(6, 11, 18, 6), .4, 2.5), Gloss(Oval(-6, -8, 5, 3), .9, 1.5));
    }

    private Drawing Drifter(int number, Action<Drawing> paint)
    {
        var art = new Drawing($"runner/{name}/drift-{number}", 140, 140, left: -70, top: -70);
        paint(art);
        return art;
    }

    private Drawing Obstacle(string kind, double left, double top, double width, double height, Action<Drawing> paint)
    {
        var art = new Drawing($"runner/obstacle-{kind}/{name}", width, height, left: left, top: top);
        using (art.Group("body", pivot: (0, 0))) paint(art);
        return art;
    }

    /// <summary>The act in small, behind the crown that shows how far she has come.</summary>
    private Drawing Strip()
    {
        var art = new Drawing($"runner/{name}/strip", 332, 76);
        Shape frame = Box(6, 6, 320, 62, 31);
        art.Dab(Box(6, 11, 320, 62, 31), "#3a1560", .5);
        using (art.Inside(frame))
        using (art.Place(6, -64, scale: .25))
        {
            Far(art);
            Middle(art);
            Near(art);
        }
        art.Line(frame, 8, "#4a2478");
        art.Line(frame, 4.5, "#f7b63a");
        art.Line("M38 10H294", 2, "#fff6c4", .9);
        return art;
    }
}
