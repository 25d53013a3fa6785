/// <summary>The wardrobe on the ranch: a princess hops in and chooses what to ride in.</summary>
public sealed class HorseRanchDressUpToy : PassageToy
{
    public SkeletonRenderer dressUpToy = null!;
    public ClipReference enter = null!;

    protected override Scenes Destination => Scenes.HorseRanchPrincessDressUp;

    protected override void GoThrough(PrincessType traveller)
    {
        dressUpToy.Tracks.Loop(enter.Clip.Track, enter);
        PrincessDataManager.Instance.SavePrincessPosition(traveller, new Vector3(Position.X, 0, 0));
        TempDataManager journey = TempDataManager.Instance;
        (journey.LastSelectedGame, journey.PrincessSelectedForMovingBetweenRooms) = (GamesList.HorsePrincessDressUp, traveller);
        BeginActivity(traveller, ActivityEntryType.FromHorseRanch);
    }
}
