namespace KamoKIDS;

/// <summary>Counts taps that follow each other in one invisible place of the screen. Whatever lies there gets them all the same.</summary>
public sealed class ActionButton : Component
{
    private sealed class State
    {
        public int Counted;
    }

    private static readonly PerRun<State> state = new();

    public static int ActionCounted { get => state.Value.Counted; set => state.Value.Counted = value; }

    public override void OnFrame()
    {
        if (Touches.All.Count == 0 || Touches.All[0].Phase != TouchPhase.Began) return;
        ActionCounted = Canvases.PixelsOf((RectTransform)Transform).Contains(Touches.All[0].Position) ? ActionCounted + 1 : 0;
    }
}
