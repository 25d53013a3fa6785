using System.Diagnostics.CodeAnalysis;

/// <summary>What the room has for its princesses.</summary>
public partial class RoomBase
{
    public PrincessManager princessesManager = null!;
    public Template prefabFXStars = null!, poofFX = null!, princessDissapearFXPrefab = null!;
    public List<RestricedArea> restricedAreas = [];

    public PrincessManager PrincessesManager => princessesManager;
    public Template StarFXPrefab => prefabFXStars;
    public Template PoofFXPrefab => poofFX;
    public Template PrincessDissapearFXPrefab => princessDissapearFXPrefab;

    /// <summary>Those of a kind who live here now.</summary>
    public virtual IReadOnlyList<CreatureBehaviourBase> GetCreaturesAbleToParticipate(CreatureType kind) =>
        kind == CreatureType.Princess ? princessesManager.Princesses : kind == CreatureType.Cat && KMCCat.IsAlive ? [KMCCat] : [];

    /// <summary>The first restricted stretch of the floor that covers this place.</summary>
    public bool IsInRestrictedArea(Vector3 position, [NotNullWhen(true)] out RestricedArea? area)
    {
        area = restricedAreas.Find(each => each.areaBounds.X <= position.X && position.X <= each.areaBounds.Y);
        return area is not null;
    }
}
