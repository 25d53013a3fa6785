/*
 * Looks up the shared instrument behind a name. The table is built once, and its instruments keep
 * nothing between notes, so callers may use the same one again and again.
 */
namespace ContentBuild.Sound;

/// <summary>Every instrument by the name that scores and effect recipes use.</summary>
public static class Orchestra
{
    /// <summary>
    /// Names are matched exactly, capitals included. Entries are set by index, so a name listed
    /// twice would silently keep the later instrument instead of failing.
    /// </summary>
    private static readonly Dictionary<string, Instrument> Players = new()
    {
        ["musicbox"] = StruckInstrument.MusicBox,
        ["glockenspiel"] = StruckInstrument.Glockenspiel,
        ["xylophone"] = StruckInstrument.Xylophone,
        ["marimba"] = StruckInstrument.Marimba,
        ["kalimba"] = StruckInstrument.Kalimba,
        ["celesta"] = StruckInstrument.Celesta,
        ["bells"] = StruckInstrument.Bells,
        ["epiano"] = StruckInstrument.ElectricPiano,
        ["harp"] = PluckedInstrument.Harp,
        ["ukulele"] = PluckedInstrument.Ukulele,
        ["guitar"] = PluckedInstrument.Guitar,
        ["pizzicato"] = PluckedInstrument.Pizzicato,
        ["bass"] = PluckedInstrument.Bass,
        ["flute"] = BlownInstrument.Flute,
        ["whistle"] = BlownInstrument.Whistle,
        ["clarinet"] = BlownInstrument.Clarinet,
        ["horn"] = BlownInstrument.Horn,
        ["synth"] = BlownInstrument.Synth,
        ["strings"] = StringEnsemble.Strings,
        ["pad"] = StringEnsemble.Pad,
        ["kick"] = Percussion.Kick,
        ["tom"] = Percussion.Tom,
        ["shaker"] = Percussion.Shaker,
        ["brush"] = Percussion.Brush,
        ["snap"] = Percussion.Snap,
        ["clap"] = Percussion.Clap,
        ["tambourine"] = Percussion.Tambourine,
        ["triangle"] = Percussion.Triangle,
        ["woodblock"] = Percussion.WoodBlock,
    };

    /// <summary>
    /// An unknown name stops with a message that lists the known ones, so a typing error in a score
    /// is easy to put right; the result is never null.
    /// </summary>
    public static Instrument Find(string name) =>
        Players.TryGetValue(name, out Instrument? player)
            ? player
            : throw new FormatException($"there is no instrument '{name}'; known are {string.Join(", ", Players.Keys)}");
}
