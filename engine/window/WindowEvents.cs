using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Listens to what the system tells the window: fingers, mouse, focus and minimising in one order. The window library itself
/// reports no fingers and misses quick taps.
/// </summary>
internal static unsafe partial class WindowEvents
{
    private const uint WINDOW = 0x200, SYSTEM = 0x201, MOUSE_MOVED = 0x400, MOUSE_DOWN = 0x401, MOUSE_UP = 0x402, MOUSE_WHEEL = 0x403, FINGER_DOWN = 0x700, FINGER_UP = 0x701, FINGER_MOVED = 0x702;
    private const byte SHOWN = 1, HIDDEN = 2, MINIMISED = 7, MAXIMISED = 8, RESTORED = 9, FOCUS_GAINED = 12, FOCUS_LOST = 13;
    private const uint CALL = 0, COVERED = 1, UNCOVERED = 2; // the system has none with these numbers
    private const long MOUSE = -1;
    private const int ENABLE = 1, WINDOWS = 1, SESSION_ENDS = 0x16;
    private const uint FAILURE = 0x10;

    private struct DisplayMode
    {
        public uint Format;
        public int Width, Height, PicturesPerSecond;
        public nint Driver;
    }

    /// <summary>What Windows tells a window.</summary>
    [StructLayout(LayoutKind.Explicit)]
    private struct Message
    {
        [FieldOffset(4)] public int System;
        [FieldOffset(16)] public int Type;
        [FieldOffset(24)] public nint IsCertain;
    }

    private readonly record struct News(uint Type, long Finger, Vector2 Position);

    [OutlivesRuns] private static readonly ConcurrentQueue<News> arriving = new();
    [OutlivesRuns] private static bool isWatching;

    static WindowEvents() => NativeLibrary.SetDllImportResolver(typeof(WindowEvents).Assembly, Find);

    public static void Watch()
    {
        if (isWatching) return;
        isWatching = true;
        AddEventWatch(&OnEvent, null);
        _ = SetHint("SDL_MOUSE_FOCUS_CLICKTHROUGH", "1"); // the tap that brings the window to the front counts already
        if (OperatingSystem.IsWindows()) HearSystem();
    }

    /// <summary>What the system tells a window comes along from now on, also what the window library has no word for.</summary>
    public static void HearSystem() => _ = SetEventState(SYSTEM, ENABLE);

    /// <summary>Tells the person in a small window of the system, also where the game can have none.</summary>
    public static void Tell(string title, string text) => _ = ShowMessage(FAILURE, title, text, 0);

    /// <summary>From any thread: the window is shown above all others with the next frame, even while the game stands still.</summary>
    public static void ComeToFront() => arriving.Enqueue(new News(CALL, MOUSE, default));

    /// <summary>Before a frame: hands everything on in the order in which it happened.</summary>
    public static void HandOver()
    {
        while (arriving.TryDequeue(out News news))
        {
            Vector2 place = Screen.FromWindow(news.Finger == MOUSE ? news.Position : news.Position * Screen.Size);
            switch (news.Type)
            {
                case MOUSE_WHEEL:
                    int x, y;
                    GetMouseState(&x, &y);
                    Touches.Turn(news.Position, Screen.FromWindow(new Vector2(x, y)));
                    break;
                case CALL when WindowHost.Current is { } host:
                    RestoreWindow(host.Window.Handle);
                    RaiseWindow(host.Window.Handle);
                    break;
                case WINDOW | MINIMISED or WINDOW | HIDDEN: GameLoop.SetMinimised(true); break;
                case WINDOW | RESTORED or WINDOW | SHOWN or WINDOW | MAXIMISED: GameLoop.SetMinimised(false); break;
                case COVERED or UNCOVERED: Drawing.IsCovered = news.Type == COVERED; break;
                case WINDOW | FOCUS_GAINED: GameLoop.SetFocus(true); break;
                case WINDOW | FOCUS_LOST: GameLoop.SetFocus(false); break;
                case MOUSE_DOWN or FINGER_DOWN: Touches.Press(news.Finger, place); break;
                case MOUSE_MOVED or FINGER_MOVED: Touches.Move(news.Finger, place); break;
                case MOUSE_UP or FINGER_UP: Touches.Release(news.Finger, place); break;
            }
        }
    }

    /// <summary>The window library has found no screen, and would draw where nobody looks. A play without one asks for that.</summary>
    public static bool IsScreenMissing => Environment.GetEnvironmentVariable("SDL_VIDEODRIVER") is null && Marshal.PtrToStringUTF8(GetVideoDriver()) == "offscreen";

    /// <summary>Points per inch of the first display.</summary>
    public static float Dpi
    {
        get
        {
            float all = 0;
            return GetDisplayDpi(0, &all, null, null) == 0 && all > 0 ? all : 96;
        }
    }

    /// <summary>How often the first display shows a new picture in a second.</summary>
    public static int PicturesPerSecond
    {
        get
        {
            DisplayMode mode;
            return GetDisplayMode(0, &mode) == 0 && mode.PicturesPerSecond > 0 ? mode.PicturesPerSecond : 60;
        }
    }

    public static string Clipboard
    {
        get
        {
            byte* text = GetClipboardText();
            if (text is null) return "";
            string copy = Marshal.PtrToStringUTF8((nint)text)!;
            Free(text);
            return copy;
        }
        set
        {
            if (SetClipboardText(value) != 0) Log.Warning("The clipboard took no text");
        }
    }

    /// <summary>Gives a window its picture for title bars, lists of windows and the like.</summary>
    /// <param name="pixels">Red, green, blue and opacity, the colours not multiplied with it.</param>
    public static void ShowIcon(nint window, byte[] pixels, int width)
    {
        fixed (byte* first = pixels)
        {
            nint picture = CreatePicture(first, width, pixels.Length / 4 / width, 32, width * 4, 0xFF, 0xFF00, 0xFF0000, 0xFF000000);
            if (picture == 0) return;
            SetWindowIcon(window, picture);
            FreePicture(picture);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int OnEvent(void* data, byte* e)
    {
        uint type = *(uint*)e;
        if (type == WINDOW && e[12] is SHOWN or HIDDEN or MINIMISED or MAXIMISED or RESTORED or FOCUS_GAINED or FOCUS_LOST)
            arriving.Enqueue(new News(WINDOW | e[12], MOUSE, default));
        else if (type is FINGER_DOWN or FINGER_UP or FINGER_MOVED)
            arriving.Enqueue(new News(type, *(long*)(e + 16), new Vector2(*(float*)(e + 24), *(float*)(e + 28))));
        else if (type is MOUSE_MOVED or MOUSE_DOWN or MOUSE_UP
                 && (type == MOUSE_MOVED ? (e[16] & 1) != 0 : e[16] == 1) // the left button
                 && *(uint*)(e + 12) != uint.MaxValue) // otherwise it was made up from a finger
            arriving.Enqueue(new News(type, MOUSE, new Vector2(*(int*)(e + 20), *(int*)(e + 24))));
        else if (type == MOUSE_WHEEL) arriving.Enqueue(new News(type, MOUSE, new Vector2(*(int*)(e + 16), *(int*)(e + 20))));
        else if (type == SYSTEM && **(Message**)(e + 8) is { System: WINDOWS, Type: SESSION_ENDS, IsCertain: not 0 })
        {
            GameLoop.Quit();
            GameLoop.Finish(); // Windows ends the program as soon as this returns
        }
        else if (type == SYSTEM && Covering.Read(*(nint*)(e + 8)) is { } isCovered) arriving.Enqueue(new News(isCovered ? COVERED : UNCOVERED, MOUSE, default));
        return 0;
    }

    private static nint Find(string name, Assembly assembly, DllImportSearchPath? path)
    {
        if (name != "SDL2") return 0;
        string file = OperatingSystem.IsWindows() ? "SDL2.dll" : OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib" : "libSDL2-2.0.so.0";
        return NativeLibrary.Load(file, typeof(Microsoft.Xna.Framework.Game).Assembly, path);
    }

    [LibraryImport("SDL2", EntryPoint = "SDL_ShowSimpleMessageBox", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int ShowMessage(uint kind, string title, string text, nint window);

    [LibraryImport("SDL2", EntryPoint = "SDL_RestoreWindow")]
    private static partial void RestoreWindow(nint window);

    [LibraryImport("SDL2", EntryPoint = "SDL_RaiseWindow")]
    private static partial void RaiseWindow(nint window);

    [LibraryImport("SDL2", EntryPoint = "SDL_CreateRGBSurfaceFrom")]
    private static partial nint CreatePicture(byte* pixels, int width, int height, int bits, int row, uint red, uint green, uint blue, uint opacity);

    [LibraryImport("SDL2", EntryPoint = "SDL_SetWindowIcon")]
    private static partial void SetWindowIcon(nint window, nint picture);

    [LibraryImport("SDL2", EntryPoint = "SDL_FreeSurface")]
    private static partial void FreePicture(nint picture);

    [LibraryImport("SDL2", EntryPoint = "SDL_GetMouseState")]
    private static partial uint GetMouseState(int* x, int* y);

    [LibraryImport("SDL2", EntryPoint = "SDL_AddEventWatch")]
    private static partial void AddEventWatch(delegate* unmanaged[Cdecl]<void*, byte*, int> watch, void* data);

    [LibraryImport("SDL2", EntryPoint = "SDL_SetHint", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetHint(string name, string value);

    [LibraryImport("SDL2", EntryPoint = "SDL_EventState")]
    private static partial byte SetEventState(uint type, int state);

    [LibraryImport("SDL2", EntryPoint = "SDL_GetDisplayDPI")]
    private static partial int GetDisplayDpi(int display, float* diagonal, float* horizontal, float* vertical);

    [LibraryImport("SDL2", EntryPoint = "SDL_GetCurrentVideoDriver")]
    private static partial nint GetVideoDriver();

    [LibraryImport("SDL2", EntryPoint = "SDL_GetCurrentDisplayMode")]
    private static partial int GetDisplayMode(int display, DisplayMode* mode);

    [LibraryImport("SDL2", EntryPoint = "SDL_GetClipboardText")]
    private static partial byte* GetClipboardText();

    [LibraryImport("SDL2", EntryPoint = "SDL_SetClipboardText", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetClipboardText(string text);

    [LibraryImport("SDL2", EntryPoint = "SDL_free")]
    private static partial void Free(void* memory);
}
