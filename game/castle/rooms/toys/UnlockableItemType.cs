/// <summary>Toys and furniture of the main room that the jumper's gifts bring. They come as the room lists them. Saved games know a toy by its place there: add at the end.</summary>
public enum UnlockableItemType
{
    Bed1 = 0, Trampoline = 1, RockingCrocodile = 2, Toilet = 3, SandPit = 4, BunSwing = 5, Bed2 = 6, BuildingBlocks = 7, Bed3 = 8, ChangingStation = 9,
    Karaoke = 10, Tiger = 11, Slide = 12, Bed4 = 13, Walker = 14, BathtubOld = 15, Bed5 = 16, Ball = 17, Seesaw = 18, DemaskingMachine = 19,
    FeedingChair = 20, ButterflyLamp = 21, Harp = 22, PinkCouch = 23, YellowCouch = 24, CloudBed = 25, CarriageBed = 26, CastleBed = 27,
    SingingStage = 28, Swings = 29, MagicalPlant = 30, MagicalBookshelf = 31, Sink = 32, Bathtub = 33, ShootingTarget = 34, DragonPet = 35,
    Fountain = 36, HotAirBaloon = 37, TeaTimeTable = 38, FoodTray = 39, FlyingCarpet = 40, EatingTable = 41,
}
