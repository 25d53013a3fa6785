/// <summary>Soup boils here for whoever waits before it.</summary>
public sealed class ToyStove : PlainToy
{
    /// <summary>
    /// With a timeInToy of 6 the lid opens after 3 seconds; the second half is not waited for here.
    /// </summary>
    protected override IEnumerator<Wait> TellShow(PrincessBehaviour guest)
    {
        Show.Play(SecondRoomToysSounds.KitchenTurnActive);
        Show.Loop(SecondRoomToysSounds.KitchenCooking);
        yield return Wait.Seconds(timeInToy / 2);
        Show.Play(SecondRoomToysSounds.KitchenLidOpenSmoke);
    }

    protected override void Rest()
    {
        base.Rest();
        // Goes straight to the controller, not through Show, and is skipped when there is none.
        SoundController.Instance.OrNone?.PlaySecondRoomToySound(SecondRoomToysSounds.KitchenTurnInactive, 1, true, Position.X);
    }
}
