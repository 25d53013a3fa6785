/*
 * Turns the words of the command line into one record. Read starts from defaults taken from the
 * machine, then walks the words once from left to right, its local Value and Number fetching and
 * checking what follows an option. Changes to the run gather in a local RunOptions, and only the
 * return joins them, the settings and the services to the rest. TrySize and TryTime report failure
 * by their result, which Read turns into an exception with an example.
 */
using System.Globalization;

namespace Engine;

/// <summary>What the program was started with, as told by its options.</summary>
public sealed record StartOptions
{
    public required RunOptions Run { get; init; }
    /// <summary>File with the lines to play, <c>-</c> for standard input.</summary>
    public string? Script { get; init; }
    public int FramesPerSecond { get; init; } = 60;
    /// <summary>Go to this scene at once, without logo and menu.</summary>
    public string? Scene { get; init; }
    public string? Log { get; init; }

    /// <summary>Reads the options of the command line; a mistake throws a <see cref="FormatException"/> that says what is wrong.</summary>
    [OutsideGame]
    public static StartOptions Read(IReadOnlyList<string> words)
    {
        // The invariant culture has an empty name, hence the fallback language. DoNotVerify
        // returns the folder's path even if it doesn't exist yet; otherwise the result would be
        // empty and DataFolder a relative path.
        RunOptions run = new()
        {
            HasWindow = true,
            Seed = Environment.TickCount,
            Start = DateTimeOffset.Now,
            Language = CultureInfo.CurrentUICulture.Name is { Length: > 0 } tag ? tag : "en-US",
            DataFolder = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Crownlings"),
        };
        // Run is required, so it is set here already, but the loop changes only the local run; the
        // return must put that one in.
        StartOptions options = new() { Run = run };
        Dictionary<string, string> settings = [];
        // Stays null until --services is read, so that the return can tell "not given" from
        // "none".
        string? services = null;
        int next = 0;
        while (next < words.Count)
        {
            string option = words[next++];
            switch (option)
            {
                case "--data": run = run with { DataFolder = Path.GetFullPath(Value()) }; break;
                case "--script":
                    string script = Value();
                    // A dash means standard input, so it skips the check for a file.
                    if (script != "-" && !File.Exists(script)) throw new FormatException($"--script {script}: there is no such file");
                    options = options with { Script = script };
                    break;
                case "--stepped": run = run with { IsStepped = true }; break;
                case "--fps": options = options with { FramesPerSecond = Number(1, 1000) }; break;
                case "--window":
                    string size = Value();
                    if (size == "none") run = run with { HasWindow = false };
                    else if (TrySize(size, out int width, out int height)) run = run with { Width = width, Height = height };
                    else throw new FormatException($"--window {size}: write a size such as 1280x720, or none");
                    break;
                case "--seed": run = run with { Seed = Number(int.MinValue, int.MaxValue) }; break;
                case "--now":
                    string time = Value();
                    if (!TryTime(time, out DateTimeOffset start)) throw new FormatException($"--now {time}: write a time such as 2026-06-01T10:00:00+02:00");
                    run = run with { Start = start };
                    break;
                case "--language": run = run with { Language = Value() }; break;
                case "--services":
                    services = Value();
                    // A bare word such as local is no absolute address and ends up in the
                    // exception too.
                    if (services != "none" && !(Uri.TryCreate(services, UriKind.Absolute, out Uri? address) && address.Scheme is "http" or "https"))
                        throw new FormatException($"--services {services}: write an address such as http://127.0.0.1:8080/, or none. Only ./play starts them itself for 'local'; elsewhere dotnet run --project services does, and names their address");
                    break;
                case "--scene": options = options with { Scene = Value() }; break;
                case "--link": run = run with { Link = Value() }; break;
                case "--record": run = run with { Recording = Path.GetFullPath(Value()) }; break;
                case "--log": options = options with { Log = Value() }; break;
                case "--set":
                    string setting = Value();
                    int sign = setting.IndexOf('=');
                    // Refuses both a missing sign (-1) and one with no key before it (0).
                    if (sign < 1) throw new FormatException($"--set {setting}: write KEY=VALUE");
                    // Only the first sign divides: a=b=c sets a to b=c. A repeated key keeps its
                    // last value, and the value may be empty.
                    settings[setting[..sign].Trim()] = setting[(sign + 1)..].Trim();
                    break;
                default: throw new FormatException($"{option} is no option. There are: --data --script --stepped --fps --window --seed --now --language --services --scene --link --record --log --set");
            }

            // Moves next past the value, so call it once per value. An empty word counts as
            // missing. Words that begin with a dash are accepted, which --script - and --seed -5
            // need.
            string Value() => next < words.Count && words[next] != "" ? words[next++] : throw new FormatException($"{option} needs a value");

            int Number(int least, int most)
            {
                string text = Value();
                // Both bounds are allowed. The invariant culture and the narrow style refuse
                // spaces and group separators. The message names the range only if there is a
                // lower bound, so --seed shows none.
                return int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number) && number >= least && number <= most
                    ? number
                    : throw new FormatException($"{option} {text}: write a whole number{(least > int.MinValue ? $" from {least} to {most}" : "")}");
            }
        }
        // Decided after the loop, so that --stepped and --services work in either order: a given
        // value wins, otherwise a stepped run gets "none" and any other null.
        return options with { Run = run with { Settings = settings, Services = services ?? (run.IsStepped ? "none" : null) } };
    }

    /// <summary>
    /// Takes digits only, without signs or spaces, and sides from 1 to 8192. On false, width and
    /// height may still hold what was read so far.
    /// </summary>
    internal static bool TrySize(string text, out int width, out int height)
    {
        // The second parse is skipped when an earlier test fails, yet an out parameter must be set
        // on every path.
        height = 0;
        string[] sides = text.Split('x');
        // Counting the sides before reading sides[1] keeps a text without an x from going out of
        // bounds; 1x2x3 fails here as well.
        return int.TryParse(sides[0], NumberStyles.None, CultureInfo.InvariantCulture, out width) && sides.Length == 2
            && int.TryParse(sides[1], NumberStyles.None, CultureInfo.InvariantCulture, out height)
            && width is > 0 and <= 8192 && height is > 0 and <= 8192;
    }

    /// <summary>
    /// A time written without an offset is taken in the machine's own time zone.
    /// </summary>
    internal static bool TryTime(string text, out DateTimeOffset time) =>
        DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal, out time);
}
