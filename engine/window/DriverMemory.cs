using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Without a graphics card, the driver keeps all textures in the program's own memory. Linux hands that out by 4 kilobytes at first touch,
/// and making room for one large texture takes longer than a frame. Taken by 2 megabytes, beforehand and beside the game, and kept for the
/// next texture, it takes a twentieth.
/// </summary>
[OutsideGame]
internal static unsafe partial class DriverMemory
{
    private const int TRIM_THRESHOLD = -1, MMAP_THRESHOLD = -3, HUGE_PAGES = 14, TOUCH = 23; // as the C library and Linux count them
    /// <summary>
    /// In bytes: what large pages serve from the first touch on, just under the most that the C library keeps; of that, what is touched
    /// beforehand, the textures of two scenes; and a page.
    /// </summary>
    private const nuint ROOM = 15u << 27, TOUCHED = 1 << 30, PAGE = 2 << 20;
    /// <summary>Of the machine's memory, at most one part in so many is taken beforehand.</summary>
    private const int SHARE = 8;

    private static readonly string[] drawnWithoutCard = ["llvmpipe", "softpipe", "swrast", "SwiftShader"];

    [OutlivesRuns] private static nuint first;

    /// <summary>Before the window opens, on its thread. Room that nobody touches costs nothing.</summary>
    public static void Prepare()
    {
        if (!OperatingSystem.IsLinux() || first != 0) return;
        try
        {
            _ = SetOption(MMAP_THRESHOLD, int.MaxValue);
            _ = SetOption(TRIM_THRESHOLD, int.MaxValue);
            void* room = NativeMemory.Alloc(ROOM);
            first = ((nuint)room + PAGE - 1) / PAGE * PAGE;
            _ = Advise(first, ROOM - PAGE, HUGE_PAGES);
            NativeMemory.Free(room);
        }
        catch (Exception exception) when (exception is EntryPointNotFoundException or OutOfMemoryException) { } // then room is made as ever
    }

    /// <summary>Once the window has shown something.</summary>
    public static void Begin(string driver)
    {
        if (first == 0 || !Array.Exists(drawnWithoutCard, name => driver.Contains(name, StringComparison.OrdinalIgnoreCase))) return;
        new Thread(Touch) { IsBackground = true, Name = "driver memory", Priority = ThreadPriority.BelowNormal }.Start();

        static void Touch()
        {
            nuint most = Math.Min(TOUCHED, (nuint)GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / SHARE);
            for (nuint done = 0; done < most && Advise(first + done, PAGE, TOUCH) == 0; done += PAGE) { }
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc", EntryPoint = "madvise")]
    private static partial int Advise(nuint from, nuint length, int how);
}
