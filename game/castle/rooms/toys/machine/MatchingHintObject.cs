/// <summary>What the matching machine's bubble shows.</summary>
public sealed class MatchingHintObject : Component
{
    public MatchingParent princess1 = null!, princess2 = null!;
    /// <summary>The egg that the two bring.</summary>
    public Image result = null!;
}

/// <summary>One of two princesses in a recipe. Who is not in the household yet is an egg.</summary>
public sealed class MatchingParent
{
    public SkeletonGraphic grownUp = null!;
    public Image egg = null!;

    internal void Show(PrincessType princess, bool isHere)
    {
        grownUp.Object.Active = isHere;
        egg.Object.Active = !isHere;
        if (isHere) PrincessSkinsManager.Instance.SetSkin(princess, grownUp);
        else egg.Sprite = ShopController.GetPrincessEggSprite(princess);
    }
}
