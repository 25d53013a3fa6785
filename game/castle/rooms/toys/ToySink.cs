/// <summary>Its tap begins to run once she holds out her hands. The tree in which it stands watches.</summary>
public sealed class ToySink : PlainToy
{
    public SpineAni washingAnim = null!;
    public ClipReference wash = null!;
    public TreeFace treeface = null!;

    protected override IEnumerator<Wait> TellShow(PrincessBehaviour guest)
    {
        guest.SpineAnimationsController.Loop(guest.AnimationsData.MapIdleDirectional.Left, washingAnim);
        yield return Wait.Seconds(3.5f);
        treeface.SetTreeStateActive(true);
        figure!.Tracks.Loop(wash);
        Show.Loop(MainRoomToysSounds.Sink_WaterRunning);
        yield return Wait.Seconds(8);
        guest.Loop(guest.AnimationsData.ReactionLeft);
    }

    protected override void Rest()
    {
        base.Rest();
        treeface.SetTreeStateActive(false);
    }
}
