/// <summary>Creatures notice each other and walk on: solid ones would block each other's way for ever.</summary>
[ObjectLayers]
public enum CreatureLayer { Creature = 8 }
