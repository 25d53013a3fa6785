/// <summary>Things of a room that come in ways of their own.</summary>
public enum SpecialUnlockableItems { DemaskingMachine = 0, PortalToy = 1, ChristmasTree = 2, MermaidBed = 3, KitchenDoor = 4, Kitchen = 5, Easel = 6, HorseRanchDoor = 7 }
