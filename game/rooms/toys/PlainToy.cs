/// <summary>A toy on which a princess simply has a good time: she sits there and moves with it.</summary>
public class PlainToy : ToyBase
{
    /// <summary>What she does on it.</summary>
    public SpineAni pose = null!;
    /// <summary>What her face does meanwhile, if not what it always does.</summary>
    public SpineAni? mood;
    /// <summary>The toy itself, if it moves.</summary>
    public SkeletonRenderer? figure;
    /// <summary>How it moves while it is used, and while it is free.</summary>
    public ClipReference? used, free;

    protected override void EndEquip()
    {
        base.EndEquip();
        princess!.Loop(pose);
        if (mood is { } face) princess.Loop(face);
        if (figure.IsAlive && used.IsAlive) figure.Tracks.Loop(used.Clip.Track, used);
    }

    public override void BeginRemove()
    {
        base.BeginRemove();
        Rest();
    }

    protected override void EndRemove()
    {
        if (state != EquippableMapObjectState.Removing) Rest(); // she was taken out
        base.EndRemove();
    }

    /// <summary>The seat has moved in this frame.</summary>
    public override void OnLateFrame()
    {
        if (state != EquippableMapObjectState.Equipped || Princess is not { } guest) return;
        Quaternion turn = toySnapPosition.WorldRotation;
        guest.Transform.WorldRotation = turn;
        guest.Position = toySnapPosition.WorldPosition + Vector3.Transform(animalPosOffset, turn);
    }

    private void Rest()
    {
        if (!figure.IsAlive) return;
        if (free.IsAlive) figure.Tracks.Loop(free.Clip.Track, free);
        else if (used.IsAlive) figure.Tracks.Set(used.Clip.Track, null);
    }
}
