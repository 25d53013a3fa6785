/// <summary>What the runner's way is made of.</summary>
public sealed class RunnerLevelGeneratorDataSO : PlaceData;
