using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Whether the window lies wholly behind others. X tells that with every change, and only where it is certain: a desktop that lays the windows
/// together itself may show this one through others or in small, and there it counts as seen. Other systems tell nothing.
/// </summary>
internal static unsafe partial class Covering
{
    private const int X11 = 2, VISIBILITY = 15, FULLY_OBSCURED = 2;
    private const nint VISIBILITY_CHANGES = 1 << 16;

    [StructLayout(LayoutKind.Sequential, Size = 128)]
    private struct WindowInfo
    {
        public byte Major, Minor, Patch;
        public int System;
        public nint Display, Window;
    }

    [StructLayout(LayoutKind.Explicit, Size = 256)]
    private struct Attributes
    {
        [FieldOffset(104)] public nint WantedEvents;
    }

    [StructLayout(LayoutKind.Explicit)]
    private struct Message
    {
        [FieldOffset(4)] public int System;
        [FieldOffset(8)] public int Type;
        [FieldOffset(40)] public nint Window;
        [FieldOffset(48)] public int State;
    }

    /// <summary>On the window's thread. <see cref="WindowEvents"/> then gets what X says.</summary>
    public static void Watch(nint window)
    {
        WindowInfo info = new() { Major = 2 };
        if (!Environment.Is64BitProcess || GetWindowInfo(window, &info) == 0 || info.System != X11) return;
        Attributes now;
        if (GetAttributes(info.Display, info.Window, &now) == 0) return;
        _ = SelectEvents(info.Display, info.Window, now.WantedEvents | VISIBILITY_CHANGES);
        WindowEvents.HearSystem();
    }

    /// <summary>Null if the message is about something else.</summary>
    public static bool? Read(nint message)
    {
        Message* told = (Message*)message;
        return told->System == X11 && told->Type == VISIBILITY ? told->State == FULLY_OBSCURED : null;
    }

    [LibraryImport("SDL2", EntryPoint = "SDL_GetWindowWMInfo")]
    private static partial int GetWindowInfo(nint window, WindowInfo* info);

    [LibraryImport("libX11.so.6", EntryPoint = "XGetWindowAttributes")]
    private static partial int GetAttributes(nint display, nint window, Attributes* attributes);

    [LibraryImport("libX11.so.6", EntryPoint = "XSelectInput")]
    private static partial int SelectEvents(nint display, nint window, nint events);
}
