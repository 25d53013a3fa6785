using KamoKIDS.Utils;

namespace KamoKIDS.PerformanceMonitor;

/// <summary>Shows how many frames a second the game makes and how much memory it takes. It must not cost either itself: digits are written over each other.</summary>
public sealed class PerformancePopUp : KamoDragableUI
{
    /// <summary>Seconds between two questions about the memory.</summary>
    private const float MEMORY_PAUSE = 0.25f;

    public Indicator frameIndicator = null!, memoryIndicator = null!;

    private readonly char[] frameData = "FPS: ___".ToCharArray(), memoryData = "Memory: _____ MB / _____ MB (__._ %)".ToCharArray();
    private int totalMemory;
    private double memoryAskedAt = double.NegativeInfinity;

    public override void OnStarted()
    {
        totalMemory = Math.Max(0, KamoTools.GetTotalAvailableMemory());
        WriteNumber(memoryData.AsSpan(19, 5), totalMemory, blanks: 4);
    }

    public override void OnFrame()
    {
        int fps = TimeUtils.FramesPerSecond;
        WriteNumber(frameData.AsSpan(5, 3), fps, blanks: 1);
        frameIndicator.SetValue(frameData, fps);

        if (Clock.RealTime - memoryAskedAt < MEMORY_PAUSE) return;
        memoryAskedAt = Clock.RealTime;
        ShowMemory(Math.Max(0, KamoTools.GetCurrentlyUsedMemory()));
    }

    private void ShowMemory(int used)
    {
        float percent = totalMemory > 0 ? (float)used / totalMemory : 0;
        WriteNumber(memoryData.AsSpan(8, 5), used, blanks: 4);
        Span<char> share = stackalloc char[3];
        WriteNumber(share, (int)(percent * 1000), blanks: 1);
        (memoryData[29], memoryData[30], memoryData[32]) = (share[0], share[1], share[2]);
        memoryIndicator.SetValue(memoryData, percent * 100);
    }

    /// <summary>Writes the last digits of a number into their places.</summary>
    /// <param name="blanks">So many places from the left stay empty rather than showing a leading 0.</param>
    internal static void WriteNumber(Span<char> places, int number, int blanks)
    {
        for (int i = places.Length - 1; i >= 0; i--, number /= 10) places[i] = (char)('0' + number % 10);
        for (int i = 0; i < blanks && places[i] == '0'; i++) places[i] = ' ';
    }

    protected override void OnExpand()
    {
        frameIndicator.Expand();
        memoryIndicator.Expand();
    }

    protected override void OnCollapse()
    {
        frameIndicator.Collapse();
        memoryIndicator.Collapse();
    }
}
