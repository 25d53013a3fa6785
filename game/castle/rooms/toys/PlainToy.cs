/// <summary>A toy on which a princess simply has a good time: she sits there and moves with it.</summary>
public class PlainToy : ToyBase
{
    /// <summary>What she does on it, one after the other; with the last she goes on.</summary>
    public List<SpineAni> poses = [];
    /// <summary>What her face does meanwhile, if not what it always does.</summary>
    public SpineAni? mood;
    /// <summary>The toy itself, if it moves.</summary>
    public SkeletonRenderer? figure;
    /// <summary>How it moves while it is used. Clips of one track follow one another, and the last of them goes on.</summary>
    public List<ClipReference> used = [];
    /// <summary>How it moves while it is free.</summary>
    public ClipReference? free;
    /// <summary>What has come of it stays when she is gone, as on a canvas.</summary>
    public bool isLasting;
    public ToySounds sounds = new();

    protected ToyShow Show => field ??= new ToyShow(this);
    /// <summary>Carries her in place of the seat, if anything does.</summary>
    public Transform? HeldBy { get; set; }

    /// <summary>What happens while she is there, step by step.</summary>
    protected virtual IEnumerator<Wait>? TellShow(PrincessBehaviour guest) => null;

    /// <summary>She waits in the first moment of what she does here until the toy moves with her.</summary>
    protected override void TakePose()
    {
        base.TakePose();
        if (poses.Count == 0) return;
        princess!.Loop(poses[0]);
        princess.SpineAnimationsController.GetTrackByIndex(poses[0].Ind).Pause();
    }

    protected override void EndEquip()
    {
        base.EndEquip();
        for (int i = 0; i < poses.Count; i++)
        {
            if (i == 0) princess!.SpineAnimationsController.GetTrackByIndex(poses[i].Ind).Continue();
            else princess!.SpineAnimationsController.ThenLoop(poses[i]);
        }
        if (mood is { } face) princess!.Loop(face);
        if (figure.IsAlive)
        {
            figure.Tracks.LoopInTurn(used);
            sounds.Listen(figure.Tracks, Transform);
        }
        sounds.Begin(Position.X);
        if (TellShow(princess!) is { } story) Show.Begin(story);
    }

    public override void BeginRemove()
    {
        base.BeginRemove();
        Rest();
        sounds.Leave(Position.X);
    }

    protected override void EndRemove()
    {
        if (state != EquippableMapObjectState.Removing) // she was taken out
        {
            Rest();
            sounds.End();
        }
        base.EndRemove();
    }

    /// <summary>The seat has moved in this frame.</summary>
    public override void OnLateFrame()
    {
        if (state != EquippableMapObjectState.Equipped || Princess is not { } guest) return;
        Transform place = HeldBy.OrNone ?? toySnapPosition;
        Quaternion turn = place.WorldRotation;
        guest.Transform.WorldRotation = turn;
        guest.Position = place.WorldPosition + Vector3.Transform(animalPosOffset, turn);
    }

    /// <summary>Her stay is over: the toy is as it was before, unless it is lasting.</summary>
    protected virtual void Rest()
    {
        Show.End();
        if (!figure.IsAlive) return;
        foreach (ClipReference each in used)
        {
            if (isLasting) figure.Tracks.Clear(each.Clip.Track);
            else figure.Tracks.Loop(each.Clip.Track, null);
        }
        if (free.IsAlive) figure.Tracks.Loop(free.Clip.Track, free);
    }
}
