/// <summary>The wardrobe on the ranch: a princess hops in and chooses what to ride in.</summary>
public sealed class HorseRanchDressUpToy : DressUpToy
{
    protected override Scenes Destination => Scenes.HorseRanchPrincessDressUp;
    protected override ActivityEntryType EntryType => ActivityEntryType.FromHorseRanch;
    /// <summary>The doors go on closing while the screen is being covered.</summary>
    protected override float GoToSceneDelay => 0.1f;

    protected override void GoThrough(PrincessType traveller)
    {
        base.GoThrough(traveller);
        PrincessDataManager.Instance.SavePrincessPosition(traveller, new Vector3(Position.X, 0, 0));
        TempDataManager journey = TempDataManager.Instance;
        (journey.LastSelectedGame, journey.PrincessSelectedForMovingBetweenRooms) = (GamesList.HorsePrincessDressUp, traveller);
    }
}
