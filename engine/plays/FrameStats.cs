using System.Diagnostics;
using System.Text.Json;

namespace Engine;

/// <summary>What frames cost since the last question.</summary>
[OutsideGame]
public static class FrameStats
{
    private sealed class State
    {
        public readonly List<float> Times = new(16384);
        public long Allocated, Began, AllocatedBefore;
        public bool IsAsked;
    }

    private static readonly PerRun<State> state = new();

    public static int Frames => state.Value.Times.Count;
    /// <summary>The own work of half of all frames took less, in milliseconds.</summary>
    public static float Median => At(0.5f);
    public static float Slowest99 => At(0.99f);
    /// <summary>Bytes that a frame left for the garbage collector, on average.</summary>
    public static double AllocatedBytes => Frames == 0 ? 0 : state.Value.Allocated / (double)Frames;

    public static void Reset()
    {
        state.Value.Times.Clear();
        state.Value.Allocated = 0;
        state.Value.IsAsked = true;
    }

    internal static void Begin()
    {
        State now = state.Value;
        now.IsAsked = false;
        now.AllocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        now.Began = Stopwatch.GetTimestamp();
    }

    internal static void End()
    {
        State now = state.Value;
        if (now.IsAsked) return; // the answer is no work of the game's
        double milliseconds = Stopwatch.GetElapsedTime(now.Began).TotalMilliseconds;
        now.Allocated += GC.GetAllocatedBytesForCurrentThread() - now.AllocatedBefore;
        now.Times.Add((float)milliseconds);
    }

    private static float At(float share)
    {
        if (Frames == 0) return 0;
        float[] sorted = [.. state.Value.Times];
        Array.Sort(sorted);
        return sorted[(int)((sorted.Length - 1) * share)];
    }

    internal static void Write(Utf8JsonWriter writer)
    {
        int objects = 0;
        foreach (Scene scene in SceneTree.Scenes)
            for (int i = 0; i < scene.RootCount; i++) Count(scene.Root(i).Transform);
        writer.WriteStartObject();
        writer.WriteNumber("frames", Frames);
        writer.WriteNumber("medianMs", Math.Round(Median, 3));
        writer.WriteNumber("p99Ms", Math.Round(Slowest99, 3));
        writer.WriteNumber("slowestMs", Math.Round(At(1), 3));
        writer.WriteNumber("allocatedBytes", (long)Math.Round(AllocatedBytes));
        writer.WriteNumber("objects", objects);
        (int textures, long textureBytes) = Drawing.Textures;
        writer.WriteNumber("textures", textures);
        writer.WriteNumber("textureBytes", textureBytes);
        GCMemoryInfo atCover = GC.GetGCMemoryInfo(GCKind.FullBlocking);
        writer.WriteNumber("heapBytes", atCover.HeapSizeBytes - atCover.FragmentedBytes); // what was alive behind the last cover
        writer.WriteEndObject();
        Reset();

        void Count(Transform at)
        {
            objects++;
            for (int i = 0; i < at.ChildCount; i++) Count(at[i]);
        }
    }
}
