/// <summary>What the jumper's ways up are made of.</summary>
public sealed class JumperPresetData : PlaceData;
