/// <summary>Will make a princess of the player's own. Two golden figures keep it shut.</summary>
public sealed class AvatarMachine : LockedItem
{
    protected override MainRoomToysSounds ClickSound => MainRoomToysSounds.AvatarMachine_LockedClick;
}
