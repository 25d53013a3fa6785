/// <summary>The way to the ranch, locked by a flower and a swan.</summary>
public sealed class HorseRanchDoor : LockedItem
{
    protected override MainRoomToysSounds ClickSound => MainRoomToysSounds.HorseRanchDoorClick;
}
