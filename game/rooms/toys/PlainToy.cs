/// <summary>A toy on which a princess simply has a good time: she sits there and moves with it.</summary>
public sealed class PlainToy : ToyBase
{
    /// <summary>What she does on it.</summary>
    public SpineAni pose = null!;
    /// <summary>The toy itself, if it moves.</summary>
    public SkeletonRenderer? figure;
    /// <summary>How it moves while it is used, and while it is free.</summary>
    public ClipReference? used, free;

    protected override void EndEquip()
    {
        base.EndEquip();
        princess!.Loop(pose);
        Play(used);
    }

    public override void BeginRemove()
    {
        base.BeginRemove();
        Play(free);
    }

    protected override void EndRemove()
    {
        if (state != EquippableMapObjectState.Removing) Play(free); // she was taken out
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

    private void Play(ClipReference? clip)
    {
        if (figure.IsAlive && clip.IsAlive) figure.Tracks.Loop((int)AnimationTrack.Special, clip);
    }
}
