/// <summary>Kitchen, bathroom and laundry. Tables and saved scenes hold these names.</summary>
public enum SecondRoomToysSounds
{
    /// <summary>
    /// There is no None in this family, and an unset field means OctopusJump. Who wants to say that
    /// nothing sounds needs a nullable value.
    /// </summary>
    OctopusJump, VacuumCleanerON, VacuumCleanerActive, KitchenCooking, KitchenLidOpen, KitchenLidClose, KitchenLidOpenSmoke, KitchenTurnActive,
    KitchenTurnInactive, OvenOpen, OvenClose, CabinetLeftOpen, CabinetLeftClose, CabinetRightOpen, CabinetRightClose, SmoothieMakerButton,
    SmoothieMakerBlending, SmoothieMakerFilling, WashingMachineOpen, WashingMachineClose, WashingMachineStart, WashingMachineComplete,
    WashingMachineAddClothes, WashingMachineWorking, WashingMachineWorkingIntense, MermaidBedOpen, ToiletOpen, ToiletClose, ToiletNewspaper,
    ToiletFlush, BathSplashIn, BathSplashOut, BathShower, BathBubbles, BathSplashes, ClothesBasketAppear, ClothesBasketDisappear,
    ClothesBasketEmptying, SmoothieMakerFruitAppear, SmoothieMakerFruitPlaced, SmoothieMakerDrink, TeaTableDrink, TeaTablePutDownCup,
    /// <summary>
    /// TeaTablePotJump closes the list; adding names behind it keeps the numbers of those before,
    /// while inserting them further up shifts the rest.
    /// </summary>
    TeaTablePickUpCup, TeaTablePotJump,
}
