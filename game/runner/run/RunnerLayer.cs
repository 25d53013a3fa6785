/// <summary>Who meets whom in the runner: she stands on the ground, and things notice only her.</summary>
[ObjectLayers]
public enum RunnerLayer { Ground = 9, Princess = 10, Thing = 11, End = 12 }
