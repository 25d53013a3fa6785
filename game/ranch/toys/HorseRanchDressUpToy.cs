/// <summary>The wardrobe on the ranch: a princess hops in and chooses what to ride in.</summary>
public sealed class HorseRanchDressUpToy : DressUpToy
{
    protected override Scenes Destination => Scenes.HorseRanchPrincessDressUp;
    protected override ActivityEntryType EntryType => ActivityEntryType.FromHorseRanch;

    protected override void GoThrough(PrincessType traveller)
    {
        base.GoThrough(traveller);
        PrincessDataManager.Instance.SavePrincessPosition(traveller, new Vector3(Position.X, 0, 0));
        TempDataManager journey = TempDataManager.Instance;
        (journey.LastSelectedGame, journey.PrincessSelectedForMovingBetweenRooms) = (GamesList.HorsePrincessDressUp, traveller);
    }
}
