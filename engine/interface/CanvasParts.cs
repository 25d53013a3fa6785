/*
 * Flattens the tree below a canvas into lists of parts, controls, groups and masks that refer to
 * each other by index, so drawing and hit tests need no walk through the tree. Refresh has to run
 * before Follow, Draw or Raycast: it rebuilds the lists when the interface's version has moved on,
 * and works out the state of groups on each call. Draw goes through the parts forwards and Raycast
 * backwards, both using the masks, while Follow passes the frame on to the controls.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// What a canvas consists of, in the order of drawing: children after their parent, later siblings over earlier ones. The list
/// is made anew only when something came, went or changed its place in the tree.
/// </summary>
internal sealed class CanvasParts
{
    private struct Group
    {
        public CanvasGroup Component;
        /// <summary>
        /// Index in the list of groups, -1 for none. It is smaller than the group's own index,
        /// because whatever lies above is opened first.
        /// </summary>
        public int Parent;
        public float Alpha;
        public bool IsUsable, IsBlocking;
    }

    private struct Mask
    {
        public RectMask Component;
        public int Parent;
        /// <summary>What it confines the draw list to; 0 until something below it is drawn.</summary>
        public int Limit;
    }

    /// <param name="IsEnd">Everything inside a shape mask has been drawn.</param>
    private record struct Part(Graphic Graphic, int Group, int Mask, bool IsEnd = false);

    private readonly List<Group> groups = [];
    private readonly List<Mask> masks = [];
    private readonly List<Part> parts = [];
    private readonly List<(Control Control, int Group)> controls = [];
    private int madeAt = -1;

    /// <summary>Looks who is there, how strongly each group shows and whether it may be used.</summary>
    public void Refresh(Canvas canvas)
    {
        int version = Interface.Version;
        if (version != madeAt)
        {
            madeAt = version;
            groups.Clear();
            masks.Clear();
            parts.Clear();
            controls.Clear();
            (int group, int mask) = CollectAbove(canvas.Transform.Parent);
            Collect(canvas, canvas.Transform, group, mask);
        }
        // Going forwards, the group above is already worked out when its index is read: 0.5 inside
        // 0.5 gives 0.25. The reference is needed to write into the list, since Group is a struct.
        foreach (ref Group group in CollectionsMarshal.AsSpan(groups))
        {
            CanvasGroup own = group.Component;
            group.Alpha = own.alpha;
            group.IsUsable = own.interactable;
            group.IsBlocking = own.blocksInput;
            if (group.Parent < 0 || own.ignoresParents) continue;
            Group above = groups[group.Parent];
            group.Alpha *= above.Alpha;
            group.IsUsable &= above.IsUsable;
            group.IsBlocking &= above.IsBlocking;
        }
        foreach ((Control control, int group) in controls) control.IsAllowed = group < 0 || groups[group].IsUsable;
    }

    /// <summary>
    /// Controls choose their look by IsAllowed, which Refresh sets, so that has to come first.
    /// </summary>
    public void Follow()
    {
        foreach ((Control control, _) in controls) control.Follow();
    }

    /// <summary>A canvas inside another fades and is cut with what it lies in.</summary>
    private (int Group, int Mask) CollectAbove(Transform? parent)
    {
        // Climbs to the outermost ancestor before opening anything, so that the indices run from
        // the outside in.
        if (!parent.IsAlive) return (-1, -1);
        (int group, int mask) = CollectAbove(parent.Parent);
        return Open(parent, group, mask);
    }

    private (int Group, int Mask) Open(Transform at, int group, int mask)
    {
        for (int i = 0; i < at.Object.Components.Count; i++) // this happens whenever something appears
        {
            Component component = at.Object.Components[i];
            if (!component.IsEffective) continue;
            if (component is CanvasGroup ownGroup)
            {
                groups.Add(new Group { Component = ownGroup, Parent = group });
                // Another group on the same object would lie inside this one, as each takes the
                // current index for its parent.
                group = groups.Count - 1;
            }
            else if (component is RectMask ownMask)
            {
                masks.Add(new Mask { Component = ownMask, Parent = mask });
                mask = masks.Count - 1;
            }
        }
        return (group, mask);
    }

    private void Collect(Canvas canvas, Transform at, int group, int mask)
    {
        if (!at.Object.ActiveInHierarchy) return;
        // A mask cuts what lies below its object, not the graphics on that object, so these get
        // the index from before Open. Groups do apply to their own object.
        int maskAbove = mask;
        ShapeMask? shape = null;
        (group, mask) = Open(at, group, mask);
        for (int i = 0; i < at.Object.Components.Count; i++)
        {
            Component component = at.Object.Components[i];
            if (!component.IsEffective) continue;
            if (component is Graphic graphic)
            {
                graphic.Canvas = canvas;
                parts.Add(new Part(graphic, group, maskAbove));
                if (graphic is ShapeMask mine) shape = mine;
            }
            else if (component is Control control) controls.Add((control, group));
            else if (component is ICanvasPart and Renderer renderer and not Canvas) parts.Add(new Part(new SeenOnCanvas(renderer) { Canvas = canvas }, group, maskAbove));
        }
        // A child with an effective canvas is left out with all below it, as that canvas collects
        // its own parts.
        for (int i = 0; i < at.ChildCount; i++)
            if (at[i].Object.GetComponent<Canvas>() is not { IsEffective: true }) Collect(canvas, at[i], group, mask);
        // The shape goes in a second time after its children, so that Draw opens a layer before
        // them and closes it behind them.
        if (shape.IsAlive) parts.Add(new Part(shape, group, maskAbove, IsEnd: true));
    }

    public void Draw(DrawList list)
    {
        int outer = list.Limit;
        // Limits belong to a single pass over a draw list, so those of the last pass are dropped.
        foreach (ref Mask mask in CollectionsMarshal.AsSpan(masks)) mask.Limit = 0;
        foreach (Part part in parts)
        {
            list.Limit = part.Mask < 0 ? outer : Confine(list, part.Graphic.Canvas!, part.Mask, outer);
            // Both entries of a shape mask carry the same mask index and so the same limit, which
            // lets them be skipped together and keeps opening and closing paired.
            if (list.Clip is { IsEmpty: true }) continue;
            if (part.Graphic is ShapeMask shape)
            {
                if (part.IsEnd) shape.Close(list);
                else list.OpenLayer();
                continue;
            }
            Color shade = part.Graphic.Shade;
            if (part.Group >= 0) shade = shade.WithAlpha(shade.A * groups[part.Group].Alpha);
            Color color = part.Graphic.Color * shade;
            if (color.A <= 0) continue;
            // Marks where this graphic's points begin, so that its effect changes no others.
            int first = list.PointCount;
            part.Graphic.Draw(list, color);
            part.Graphic.Effect.OrNone?.Change(list.PointsSince(first), shade);
        }
        list.Limit = outer;
    }

    public void Raycast(Canvas canvas, Vector2 pixel, List<Hit> hits)
    {
        // What is drawn last lies foremost, so going backwards adds the hits in the order that
        // callers expect.
        for (int i = parts.Count - 1; i >= 0; i--)
        {
            (Graphic graphic, int group, int mask, bool isEnd) = parts[i];
            if (isEnd || !graphic.isHit || !graphic.IsEffective || group >= 0 && !groups[group].IsBlocking) continue;
            if (!canvas.TryLocate(pixel, graphic.Transform, out Vector2 point) || !graphic.RectTransform.Rect.Contains(point) || !graphic.IsHitAt(point)) continue;
            if (IsInside(canvas, pixel, mask)) hits.Add(new Hit(graphic.Object, graphic.Transform.ToWorld(new Vector3(point, 0))));
        }
    }

    private bool IsInside(Canvas canvas, Vector2 pixel, int mask)
    {
        // The point has to lie in each mask up the chain, measured in that mask's own plane. An
        // index of -1 passes at once.
        for (; mask >= 0; mask = masks[mask].Parent)
            if (!canvas.TryLocate(pixel, masks[mask].Component.Transform, out Vector2 point) || !masks[mask].Component.Area.Contains(point)) return false;
        return true;
    }

    /// <summary>What is drawn next shows only inside a mask and those around it.</summary>
    private int Confine(DrawList list, Canvas canvas, int number, int outer)
    {
        // By reference, so that the limit stored below stays in the list and later parts under
        // this mask reuse it.
        ref Mask mask = ref CollectionsMarshal.AsSpan(masks)[number];
        if (mask.Limit != 0) return mask.Limit;
        // Switches to the limit of the mask above first, because the clip read below has to be the
        // one that this area is cut from.
        list.Limit = mask.Parent < 0 ? outer : Confine(list, canvas, mask.Parent, outer);
        Rect area = mask.Component.Area;
        Transform own = mask.Component.Transform;
        // Mirroring can swap the corners, hence the minimum and maximum: (300, 50) and (100, 80)
        // give the area from (100, 50) to (300, 80).
        Vector2 low = canvas.ToPixel(own.ToWorld(new Vector3(area.Min, 0))), high = canvas.ToPixel(own.ToWorld(new Vector3(area.Max, 0)));
        Rect pixels = Rect.Between(Vector2.Min(low, high), Vector2.Max(low, high));
        list.Clip = list.Clip?.Cut(pixels) ?? pixels;
        return mask.Limit = list.Limit;
    }
}
