/// <summary>The wardrobe with the fashion of the year 2000. It comes when the household has grown.</summary>
public sealed class Y2kDressUpToy : DressUpToy
{
    /// <summary>Grown-ups in the household.</summary>
    public int princessCountToUnlock = 5;

    protected override Scenes Destination => Scenes.Y2kDressUp;
    /// <summary>The doors go on closing while the screen is being covered.</summary>
    protected override float GoToSceneDelay => 0.1f;

    public override void Init()
    {
        base.Init();
        if (PrincessDataManager.Instance.GetPrincessesCount(PrincessLifeType.Adult) < princessCountToUnlock) Object.Active = false;
        else RoomBase.Instance.CreatePermanentExtension(Position.X);
    }
}
