namespace Engine;

/// <summary>A figure in the world that moves with bones.</summary>
public sealed class SkeletonRenderer : Renderer, IFigure
{
    private SkeletonBody? body;

    public SkeletonData data = null!;
    /// <summary>The skin it wears at first, or several, each over the one before: <c>"princess/fairy, princess/fairy dressup"</c>.</summary>
    public string skin = "";
    /// <summary>A clip that it plays from the beginning, over and over if the clip is a loop.</summary>
    public string clip = "";
    /// <summary>Of the whole figure.</summary>
    public Color color = Color.White;
    /// <summary>Seen from so near that it needs its pictures twice as fine.</summary>
    public bool isCloseUp;
    /// <summary>Parts that others can come between: her legs lie behind the edge of a tub.</summary>
    public List<SkeletonPart> parts = [];

    public Skeleton Skeleton => Body.Skeleton;
    public Tracks Tracks => Skeleton.Tracks;

    public float Alpha
    {
        get => color.A;
        set => color = color.WithAlpha(value);
    }

    private SkeletonBody Body => body ??= new SkeletonBody(this, data, skin, clip);

    /// <summary>Where a bone is in the world, as of the last update.</summary>
    public Vector3 PositionOf(int bone) => Transform.ToWorld(Skeleton.ToWorldUnits(Skeleton.World[bone].Translation));

    /// <summary>A point of the world on the figure, in units of its drawing: for an <see cref="Aim"/>.</summary>
    public Vector2 ToFigure(Vector3 point) => Skeleton.FromWorldUnits(Transform.ToLocal(point));

    /// <summary>Where a point of the world lies in the picture that a slot shows: (0, 0) to (1, 1) inside it, y down. None if that hangs on several bones or shows nothing.</summary>
    public Vector2? ToPicture(int slot, Vector3 point) =>
        Skeleton.PlacingOf(slot) is { } placing && Matrix3x2.Invert(placing, out Matrix3x2 inverse) ? Vector2.Transform(ToFigure(point), inverse) : null;

    /// <summary>The way back: where a place in the picture is in the world.</summary>
    public Vector3? FromPicture(int slot, Vector2 place) =>
        Skeleton.PlacingOf(slot) is { } placing ? Transform.ToWorld(Skeleton.ToWorldUnits(Vector2.Transform(place, placing))) : null;

    /// <summary>The room that is drawn on, in world units around its object: where a finger can meet it.</summary>
    public Rect ShownArea => Skeleton.ShownArea;

    /// <summary>Wide enough for anything she can wear.</summary>
    public override Bounds? Bounds
    {
        get
        {
            Rect bones = Skeleton.BoneArea;
            return new Bounds(new Vector3(bones.Min, 0), new Vector3(bones.Max, 0)).In(Transform.World);
        }
    }

    /// <summary>Moves it on now, besides its frame's own step. Zero seconds show what was just set.</summary>
    public void Advance(float seconds) => Body.Step(seconds, isCloseUp);

    /// <summary>Wears a skin and has its pictures loaded.</summary>
    public void Wear(Skin? newSkin)
    {
        Skeleton.Skin = newSkin;
        Skeleton.RestSlots();
        Body.Dress(isCloseUp);
    }

    /// <summary>Has its pictures loaded before anybody sees it.</summary>
    public void Prepare() => Body.Dress(isCloseUp);

    public override void OnEnabled() => Skeletons.Add(this);
    public override void OnDisabled() => Skeletons.Remove(this);

    void IFigure.Step(float seconds) => Body.Step(seconds, isCloseUp);

    public override void Draw(DrawList list)
    {
        if (color.A <= 0 || !Body.IsThere) return;
        SkeletonDrawing.Place place = new(Transform.World, color.Premultiplied, isCloseUp, sortingLayer, sortingOrder, list.Depth(Position));
        int from = 0;
        foreach (SkeletonPart part in parts)
        {
            int to = Skeleton.SlotInView(part.slot);
            if (to < 0) continue;
            Body.Drawing.Draw(list, place with { FromSlot = from, ToSlot = to });
            place = place with { Layer = part.sortingLayer, Order = part.sortingOrder, Depth = list.Depth(Position - new Vector3(0, 0, part.nearer)) };
            from = to;
        }
        Body.Drawing.Draw(list, place with { FromSlot = from });
    }
}

/// <summary>From this slot on, in drawing order, a figure has another place among its neighbours.</summary>
public sealed class SkeletonPart
{
    /// <summary>Without its view: "skirt".</summary>
    public string slot = "";
    public int sortingLayer, sortingOrder;
    /// <summary>How much nearer to the viewer it counts than the figure itself.</summary>
    public float nearer;
}

/// <summary>A skeleton with what it takes to see it, wherever that is. It changes from one whole look to the next, never in parts.</summary>
internal sealed class SkeletonBody
{
    private readonly Skin seen = new("seen");
    private Skin? askedSkin;
    private int askedVersion, askedGeneration;
    private bool isOnItsWay;

    public SkeletonBody(Component owner, SkeletonData data, string skin, string clip)
    {
        Skeleton = new Skeleton(data);
        Skeleton.Tracks.Owner = owner;
        Drawing = new SkeletonDrawing(Skeleton);
        if (skin.Length > 0) Skeleton.Skin = Put(data, skin);
        if (clip.Length == 0) return;
        if (data.FindClip(clip) is { } first) Skeleton.Tracks.Set(first.Track, first, first.IsLoop);
        else Log.Error($"{data.Name} has no clip '{clip}'");
    }

    public Skeleton Skeleton { get; }
    public SkeletonDrawing Drawing { get; }

    private static Skin? Put(SkeletonData data, string names)
    {
        if (data.FindSkin(names) is { } whole) return whole;
        Skin mixed = new(names);
        foreach (string name in names.Split(',', StringSplitOptions.TrimEntries))
            if (data.FindSkin(name) is { } layer) mixed.Add(layer);
            else Log.Error($"{data.Name} has no skin '{name}'");
        return mixed;
    }

    /// <summary>It has been whole once. Until then nothing is drawn.</summary>
    public bool IsThere => Skeleton.Seen is not null || !Engine.Drawing.IsOn;

    public void Step(float seconds, bool isLarge)
    {
        Dress(isLarge);
        Skeleton.Update(seconds);
    }

    /// <summary>Has the pictures of a new look brought, and shows it once all of them are there.</summary>
    public void Dress(bool isLarge)
    {
        if (!Engine.Drawing.IsOn) return;
        if (Skeleton.Skin is not { } skin)
        {
            (askedSkin, Skeleton.Seen) = (null, null);
            return;
        }
        if (skin != askedSkin || skin.Version != askedVersion || SkeletonPages.Generation != askedGeneration)
        {
            (askedSkin, askedVersion, askedGeneration, isOnItsWay) = (skin, skin.Version, SkeletonPages.Generation, true);
            SkeletonPages.Ask(skin, seen, isLarge);
        }
        if (!isOnItsWay || !SkeletonPages.Has(skin, isLarge)) return;
        isOnItsWay = false;
        seen.Become(skin);
        Skeleton.Seen = seen;
    }
}
