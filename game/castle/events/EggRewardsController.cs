/// <summary>Lets the player win a princess by finding stickers and stars.</summary>
public abstract class EggRewardsController : Component
{
    public abstract void Init();
}
