namespace Engine;

/// <summary>A figure on a canvas that moves with bones. It stands in the middle of its rectangle's lower edge.</summary>
public sealed class SkeletonGraphic : Graphic, IFigure
{
    private const float UNITS_PER_WORLD = 1536f / 9; // as large as in a room

    private SkeletonBody? body;

    public SkeletonData data = null!;
    /// <summary>The skin it wears at first.</summary>
    public string skin = "";
    /// <summary>A clip that it plays from the beginning, over and over if the clip is a loop.</summary>
    public string clip = "";
    /// <summary>Enlarged beyond the size that figures have in a room.</summary>
    public float size = 1;

    public Skeleton Skeleton => Body.Skeleton;
    public Tracks Tracks => Skeleton.Tracks;

    private SkeletonBody Body => body ??= new SkeletonBody(this, data, skin, clip);
    private bool IsCloseUp => size > 1.25f;

    /// <summary>Moves it on now, besides its frame's own step. Zero seconds show what was just set.</summary>
    public void Advance(float seconds) => Body.Step(seconds, IsCloseUp);

    /// <summary>Wears a skin and has its pictures loaded.</summary>
    public void Wear(Skin? newSkin)
    {
        Skeleton.Skin = newSkin;
        Skeleton.RestSlots();
        Body.Dress(IsCloseUp);
    }

    public override void OnEnabled() => Skeletons.Add(this);
    public override void OnDisabled() => Skeletons.Remove(this);

    void IFigure.Step(float seconds) => Body.Step(seconds, IsCloseUp);

    public override void Draw(DrawList list, Color color)
    {
        if (!Body.IsThere) return;
        Rect area = RectTransform.Rect;
        Matrix4x4 place = Matrix4x4.CreateScale(UNITS_PER_WORLD * size) * Matrix4x4.CreateTranslation(area.Center.X, area.Y, 0) * Transform.World;
        Body.Drawing.Draw(list, new SkeletonDrawing.Place(place, color.Premultiplied, IsCloseUp, 0, 0, 0));
    }
}
