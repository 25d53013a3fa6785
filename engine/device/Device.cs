using System.Diagnostics;
using System.Globalization;
using System.Net.NetworkInformation;
using System.Runtime.InteropServices;

namespace Engine;

public enum ScreenOrientation { Portrait = 1, PortraitUpsideDown = 2, LandscapeLeft = 3, LandscapeRight = 4 }

/// <summary>
/// The machine the game runs on, as the game's services know it: a player on Android, whatever the system. A stepped run always
/// finds the same machine.
/// </summary>
public static class Device
{
    private const int MEGABYTE = 1024 * 1024;

    /// <summary>Languages in the order of the numbers by which the game's services know them.</summary>
    private static readonly string[] languages =
    [
        "af", "ar", "eu", "be", "bg", "ca", "zh", "cs", "da", "nl", "en", "et", "fo", "fi", "fr", "de", "el", "he", "hu", "is",
        "id", "it", "ja", "ko", "lv", "lt", "no", "pl", "pt", "ro", "ru", "sr", "sk", "sl", "es", "sv", "th", "tr", "uk", "vi",
    ];

    private sealed class State
    {
        public string? Link = Run.Options.Link;
        public Action<string>? LinkOpened;
        public string Clipboard = "";
        public double NextLook;
        public bool HasNetwork;
    }

    private static readonly PerRun<State> state = new();

    public static string AppId => "com.kamokids.app.crownlings";
    /// <summary>Three numbers, as in 1.0.0.</summary>
    public static string AppVersion => typeof(Device).Assembly.GetName().Version!.ToString(3);
    public static string Platform => "Android";
    public static bool IsHandheld => false;
    public static string Model => "Desktop computer";

    /// <summary>Folder for everything the game saves as files. It exists, unless the system lets nobody write there.</summary>
    public static string FilesFolder => SafeFile.MakeFolder(Path.Combine(Run.Options.DataFolder, "files"));

    // ---- language

    /// <summary>For example <c>en-US</c>.</summary>
    public static string LanguageTag => Run.Options.Language;
    /// <summary>The two letters of the language; "en" for one that the game's services do not know.</summary>
    public static string LanguageCode => LanguageNumber < languages.Length ? languages[LanguageNumber] : "en";
    /// <summary>From 0 (Afrikaans) to 39 (Vietnamese); 42 for any other, such as the Chinese of one country: only the language as such has a number.</summary>
    public static int LanguageNumber
    {
        get
        {
            string[] parts = LanguageTag.Split('-', '_');
            string code = parts[0].ToLowerInvariant();
            int number = code == "zh" && parts.Length > 1 ? -1 : Array.IndexOf(languages, code is "nb" or "nn" ? "no" : code is "hr" or "bs" ? "sr" : code is "iw" ? "he" : code);
            return number < 0 ? 42 : number;
        }
    }

    // ---- machine

    /// <summary>Of the whole machine, in megabytes.</summary>
    public static int Memory => Run.Options.IsStepped ? 8192 : (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / MEGABYTE);
    /// <summary>What the game's own objects take, in whole megabytes.</summary>
    public static int UsedMemory => Run.Options.IsStepped ? 256 : (int)(GC.GetTotalMemory(false) / MEGABYTE);
    public static string Processor => Run.Options.IsStepped ? "X64" : RuntimeInformation.ProcessArchitecture.ToString();
    public static int ProcessorCount => Run.Options.IsStepped ? 4 : Environment.ProcessorCount;
    public static string GraphicsName => HasScreen ? Drawing.Device.Adapter.Description : "None";
    public static string GraphicsInterface => "OpenGL";

    // ---- screen

    /// <summary>Points per inch.</summary>
    public static float Dpi => HasScreen ? WindowEvents.Dpi : 96;
    public static ScreenOrientation Orientation => Screen.Width >= Screen.Height ? ScreenOrientation.LandscapeLeft : ScreenOrientation.Portrait;

    /// <summary>The part of the screen without notches and rounded corners, in pixels. Desktop windows have none; the setting <c>screen.notches</c> makes some.</summary>
    public static Rect SafeArea
    {
        get
        {
            string[] sides = Settings.Text("screen.notches").Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (sides.Length != 4) return new Rect(0, 0, Screen.Width, Screen.Height);
            float left = Side(0), bottom = Side(1), right = Side(2), top = Side(3);
            return new Rect(left, bottom, Screen.Width - left - right, Screen.Height - bottom - top);

            float Side(int number) => float.Parse(sides[number], CultureInfo.InvariantCulture);
        }
    }

    // ---- the world outside

    /// <summary>There is a network. Whether anybody answers is another question.</summary>
    public static bool IsOnline => Run.Options.Services != "none" && (Run.Options.IsStepped || HasNetwork);

    /// <summary>At most a second old: the system takes a millisecond to answer, and some ask in every frame.</summary>
    private static bool HasNetwork
    {
        get
        {
            State now = state.Value;
            if (Clock.RealTime >= now.NextLook) (now.NextLook, now.HasNetwork) = (Clock.RealTime + 1, NetworkInterface.GetIsNetworkAvailable());
            return now.HasNetwork;
        }
    }

    /// <summary>The link that opened the game, or the last one that was opened while it ran.</summary>
    public static string? Link => state.Value.Link;

    /// <summary>A link was opened while the game runs.</summary>
    public static event Action<string> LinkOpened
    {
        add => state.Value.LinkOpened += value;
        remove => state.Value.LinkOpened -= value;
    }

    internal static void OpenLink(string link)
    {
        state.Value.Link = link;
        state.Value.LinkOpened?.Invoke(link);
    }

    /// <summary>Hands an address to the system's browser or shop. Only web and mail addresses go out.</summary>
    public static bool OpenOutside(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out Uri? link) || link.Scheme is not ("https" or "http" or "mailto"))
        {
            Log.Warning("Only web and mail addresses can be opened outside");
            return false;
        }
        EventLog.Write("outside", ("address", address));
        if (Run.Options.IsStepped) return true;
        try
        {
            using Process? browser = Process.Start(new ProcessStartInfo(link.AbsoluteUri) { UseShellExecute = true });
            return true;
        }
        catch (Exception exception) when (exception is System.ComponentModel.Win32Exception or FileNotFoundException)
        {
            Log.Warning($"No browser could be opened: {exception.Message}");
            return false;
        }
    }

    /// <summary>The text that was copied last, in any program. A stepped run has a clipboard of its own.</summary>
    public static string Clipboard
    {
        get => HasScreen ? WindowEvents.Clipboard : state.Value.Clipboard;
        set
        {
            if (HasScreen) WindowEvents.Clipboard = value;
            else state.Value.Clipboard = value;
        }
    }

    private static bool HasScreen => Run.Options is { HasWindow: true, IsStepped: false };
}
