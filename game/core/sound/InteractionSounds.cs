/// <summary>Things that are picked up, opened and poured. Tables and saved scenes hold these names.</summary>
public enum InteractionSounds
{
    PickUpWetTrash, PickUpPaperTrash, PouringPetFood, PickAnObject, BoxOpen, GiftAppear, HatTakeOff, BoxRattle, CoinPickUp, BoxDrop, WandPickup,
    WandHold, WandRelease, PrincessTeleported, EnteringPortal, PowerUpPickup,
}
