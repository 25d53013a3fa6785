/*
 * Reads and writes the system's clipboard through SDL while there is a window, and otherwise a
 * text kept for the current run.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What other programs copied and paste. Without a window it belongs to the game alone.</summary>
public static unsafe partial class Clipboard
{
    private sealed class State
    {
        public string Text = "";
    }

    private static readonly PerRun<State> state = new();

    public static string Text
    {
        get
        {
            if (WindowHost.Current is null || !Run.Options.HasWindow) return state.Value.Text;
            byte* text = GetText();
            // SDL hands out memory that the caller must release, so the text is copied into a
            // string before Free.
            string copy = Marshal.PtrToStringUTF8((nint)text) ?? "";
            Free(text);
            return copy;
        }
        set
        {
            // Kept with a window too, though the getter then asks the system.
            state.Value.Text = value;
            if (WindowHost.Current is not null && Run.Options.HasWindow) _ = SetText(value);
        }
    }

    /// <summary>
    /// Returns the raw pointer, since Free needs it afterwards.
    /// </summary>
    [LibraryImport("SDL2", EntryPoint = "SDL_GetClipboardText")]
    private static partial byte* GetText();

    [LibraryImport("SDL2", EntryPoint = "SDL_SetClipboardText", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetText(string text);

    [LibraryImport("SDL2", EntryPoint = "SDL_free")]
    private static partial void Free(void* memory);
}
