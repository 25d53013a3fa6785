/// <summary>What the second room can be given.</summary>
public enum SecondRoomUnlockableItemType { VacuumCleaner = 0, Octopus = 1, TeaTable = 2, SmoothieMaker = 3, WashingMachine = 4, Toilet = 5, Bath = 6 }
