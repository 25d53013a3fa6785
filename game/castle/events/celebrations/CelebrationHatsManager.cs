/// <summary>Puts party hats on princesses, and gives them back what they had on their heads.</summary>
public sealed class CelebrationHatsManager : Component
{
    /// <summary>The look that shows a hat, and the same look without it.</summary>
    private readonly record struct PartyHat(ClothData Hat, Skin Look, Skin Before)
    {
        /// <summary>Under it there can also be hair, or a crown that belongs to her outfit.</summary>
        public void TakeOff()
        {
            Look.Clear();
            Look.Add(Before);
        }
    }

    public List<ClothData> birthdayHats = [];

    private readonly Dictionary<PrincessType, PartyHat> animalHat = [];

    public override void OnStarted() => birthdayHats.ForEach(static hat => ClothSkinsCacheManager.Prepare(hat.Name));

    public bool HasHat(PrincessBehaviour princess) => animalHat.ContainsKey(princess.PrincessType);

    public void PutHatOnAnimal(PrincessBehaviour princess)
    {
        if (HasHat(princess) || princess.skeletonAnimation.Skeleton.Skin is not { } look) return;
        ClothData hat = Chance.Pick(birthdayHats);
        animalHat[princess.PrincessType] = new PartyHat(hat, look, look.Copy(look.Name));
        princess.HideHeadGear();
        ClothSkinsManager.Instance.AddClothToCustomSkin(look, hat);
        princess.skeletonAnimation.Wear(look);
    }

    /// <summary>Also of somebody who has left the room: her look outlives her.</summary>
    public void RemoveHat(PrincessBehaviour princess)
    {
        if (!animalHat.Remove(princess.PrincessType, out PartyHat hat)) return;
        if (princess.IsAlive) princess.ShowHeadGear();
        hat.TakeOff();
    }

    public void RemoveHats()
    {
        foreach (PartyHat hat in animalHat.Values) hat.TakeOff();
        animalHat.Clear();
    }
}
