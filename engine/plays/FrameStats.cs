using System.Buffers.Text;
using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Text.Json;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>
/// What frames cost since the last question: the game's own work, and its waiting for what it has itself set going. Where the system
/// tells enough, it leaves out the time in which other programs had the processor, and that in which drawing waits for the driver.
/// </summary>
[OutsideGame]
public static partial class FrameStats
{
    /// <summary>On Linux, of the thread that opens it: nanoseconds on a processor, nanoseconds waiting for one, number of turns.</summary>
    private const string SCHEDULE = "/proc/thread-self/schedstat";

    private const int MOST_FRAMES = 1 << 20;

    private sealed class State
    {
        public readonly List<float> Times = new(16384), Bytes = new(16384);
        public readonly SafeFileHandle? Schedule = File.Exists(SCHEDULE) ? File.OpenHandle(SCHEDULE) : null;
        public long AllocatedBefore;
        public double Began, BeganDrawing, WorkBeforeDrawing, Waited;
        public bool IsAsked;
    }

    private static readonly PerRun<State> state = new();

    public static int Frames => state.Value.Times.Count;
    /// <summary>Half of all frames took less, in milliseconds.</summary>
    public static float Median => At(state.Value.Times, 0.5f);
    public static float Slowest99 => At(state.Value.Times, 0.99f);
    /// <summary>Bytes that a frame left for the garbage collector, on average.</summary>
    public static double AllocatedBytes => Frames == 0 ? 0 : state.Value.Bytes.Average();

    public static void Reset()
    {
        state.Value.Times.Clear();
        state.Value.Bytes.Clear();
        state.Value.IsAsked = true;
    }

    internal static void Begin()
    {
        State now = state.Value;
        now.IsAsked = false;
        now.AllocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        now.Waited = 0;
        now.Began = Present(now);
    }

    internal static void BeginDrawing()
    {
        State now = state.Value;
        (now.BeganDrawing, now.WorkBeforeDrawing) = (Present(now), Work());
    }

    internal static void EndDrawing()
    {
        State now = state.Value;
        if (now.Schedule is not null) now.Waited += Math.Max(0, Present(now) - now.BeganDrawing - (Work() - now.WorkBeforeDrawing));
    }

    /// <summary>A stepped run waits for work beside the game. A player's game does not.</summary>
    internal static bool LeaveOut(Func<bool> wait)
    {
        State now = state.Value;
        double began = Present(now);
        bool result = wait();
        now.Waited += Present(now) - began;
        return result;
    }

    internal static void End()
    {
        State now = state.Value;
        if (now.IsAsked) return; // the answer is no work of the game's
        if (now.Times.Count == MOST_FRAMES)
        {
            now.Times.Clear(); // a player never asks
            now.Bytes.Clear();
        }
        double milliseconds = Present(now) - now.Began - now.Waited;
        now.Bytes.Add(GC.GetAllocatedBytesForCurrentThread() - now.AllocatedBefore);
        now.Times.Add((float)milliseconds);
    }

    /// <summary>Milliseconds on a clock that stands still while this thread waits for a processor.</summary>
    private static double Present(State now)
    {
        double time = Stopwatch.GetTimestamp() * 1e3 / Stopwatch.Frequency;
        if (now.Schedule is null) return time;
        Span<byte> text = stackalloc byte[64];
        text = text[..RandomAccess.Read(now.Schedule, text, 0)];
        return Utf8Parser.TryParse(text[(text.IndexOf((byte)' ') + 1)..], out long queued, out _) ? time - queued / 1e6 : time;
    }

    /// <summary>Milliseconds that this thread has worked, or stood still for the garbage collector.</summary>
    private static double Work()
    {
        const int CLOCK_THREAD_CPUTIME_ID = 3;
        if (!OperatingSystem.IsLinux()) return 0;
        _ = clock_gettime(CLOCK_THREAD_CPUTIME_ID, out TimeSpec worked);
        return worked.Seconds * 1e3 + worked.Nanoseconds / 1e6 + GC.GetTotalPauseDuration().TotalMilliseconds;
    }

    private record struct TimeSpec(nint Seconds, nint Nanoseconds);

    [LibraryImport("libc")]
    private static partial int clock_gettime(int clock, out TimeSpec time);

    private static float At(List<float> all, float share)
    {
        if (all.Count == 0) return 0;
        float[] sorted = [.. all];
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
        writer.WriteNumber("slowestMs", Math.Round(At(state.Value.Times, 1), 3));
        writer.WriteNumber("allocatedBytes", (long)Math.Round(AllocatedBytes));
        writer.WriteNumber("p95AllocatedBytes", (long)At(state.Value.Bytes, 0.95f));
        writer.WriteNumber("objects", objects);
        (int textures, long textureBytes) = Drawing.Textures;
        writer.WriteNumber("textures", textures);
        writer.WriteNumber("textureBytes", textureBytes);
        GC.Collect();
        writer.WriteNumber("heapBytes", GC.GetTotalMemory(forceFullCollection: false));
        writer.WriteEndObject();
        Reset();

        void Count(Transform at)
        {
            objects++;
            for (int i = 0; i < at.ChildCount; i++) Count(at[i]);
        }
    }
}
