using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;
using Engine;

namespace ContentBuild.Skeletons;

/// <summary>A rig as it is written down: <c>rig.json</c>.</summary>
/// <param name="HairTops">How far a hair style moves what sits on the head.</param>
sealed record DrawnRig(Dictionary<string, DrawnView> Views, Dictionary<string, float[]> HairTops, Dictionary<string, DrawnFace> Faces);

sealed record DrawnView(DrawnBone[] Bones, DrawnSlot[] Slots, DrawnReach[] Reach);

/// <summary>A bone in the standing pose, where its axes are the figure's; rotation and length only say where it points.</summary>
/// <param name="Turn">What it rests at, like <paramref name="Scale"/>.</param>
/// <param name="Half">A bone that it follows half way: an elbow that keeps its round shape.</param>
sealed record DrawnBone(string Name, string? Parent, float X, float Y, float Rotation = 90, float Length = 0, float Turn = 0, float[]? Scale = null, DrawnSway? Sway = null, string? Half = null);

/// <summary>Makes a bone lag behind. The limit is the largest swing in degrees.</summary>
sealed record DrawnSway(float Stiff = 120, float Damp = 5, float Limit = 35);

/// <summary>A place in the drawing order.</summary>
/// <param name="Art">The folder of its pictures; the slot's name unless given.</param>
/// <param name="Look">The entry of a kind's look that names the picture; the art unless given.</param>
/// <param name="Group">The arm that it is part of, or <c>back</c> for what hangs down the figure's back.</param>
/// <param name="Follows">The slot whose picture it goes with.</param>
/// <param name="Without">The picture of another slot that takes its place: <c>skirt/mermaid</c>.</param>
sealed record DrawnSlot(string Name, string[] Bones, string? Art = null, string? Look = null, string? Part = null,
    bool Mirror = false, float[]? Shift = null, float Soft = 8, string? Tint = null, string? Group = null, string? Follows = null, string? Without = null)
{
    public string ArtName => Art ?? Name;
    public string LookName => Look ?? ArtName;
}

/// <summary>Two bones that always reach a target bone.</summary>
sealed record DrawnReach(string[] Bones, string Target, float Bend = 0);

/// <summary>An expression: pictures for eyes and mouth, and how far the brows lift and tilt.</summary>
sealed record DrawnFace(Dictionary<string, string> Parts, float Lift = 0, float Tilt = 0);

/// <summary>A kind is a style sheet: colours and the names of pictures.</summary>
/// <param name="Direction">What is to be seen, in words, for whoever draws it.</param>
sealed record Kind(string Name, Dictionary<string, string> Colors, Dictionary<string, string> Look, string? Direction = null);

/// <summary>All kinds that share a rig: <c>kinds.json</c>.</summary>
/// <param name="Skins">Skin colours.</param>
sealed record KindSheet(Dictionary<string, string> Defaults, Dictionary<string, string> BaseLook, Dictionary<string, Dictionary<string, string>> Skins, Kind[] Kinds)
{
    public Kind this[string name] => Kinds.First(kind => kind.Name == name);

    public Look LookOf(Kind kind, string? skin = null)
    {
        Palette colors = new(Defaults, kind.Colors, skin is null ? [] : Skins[skin]);
        return entry => (kind.Look.GetValueOrDefault(entry) ?? BaseLook.GetValueOrDefault(entry), colors);
    }
}

/// <summary>Something to put on: <c>wardrobe.json</c>. Its colours are its own, whoever wears it. Without an icon it is in no list.</summary>
sealed record Item(string Name, string Type, string? Icon = null, Dictionary<string, string>? Parts = null, Dictionary<string, string>? Colors = null, string? Kind = null, string? Skin = null, int Price = 0)
{
    /// <summary>In coins. 0 is free.</summary>
    public int Price { get; } = Price >= 0 ? Price : throw new JsonException($"the price {Price} of {Name} is below 0");
}

/// <param name="Slots">Which entries of a look an item of a type takes.</param>
/// <param name="Bare">What they show when nothing is worn.</param>
/// <param name="Body">Entries that are never empty, whatever is worn.</param>
[JsonUnmappedMemberHandling(JsonUnmappedMemberHandling.Skip)] // the tables read the rest
sealed record Wardrobe(Dictionary<string, string[]> Slots, Dictionary<string, string> Bare, string[] Body, Item[] Items);

/// <summary>The picture and the colours that somebody shows for an entry of her look.</summary>
delegate (string? Part, Palette Colors) Look(string entry);

static partial class Json
{
    public static JsonSerializerOptions Options { get; } = new(JsonSerializerDefaults.Web)
    {
        ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true, UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    public static T Read<T>(ContentTree tree, string path)
    {
        try { return JsonSerializer.Deserialize<T>(tree.ReadText(path), Options)!; }
        catch (JsonException error) { throw Mistake(path, error); }
    }

    /// <summary>Names file and line, and for an unknown name the one that was meant.</summary>
    public static ContentError Mistake(string path, JsonException error)
    {
        string sentence = error.Message.Split(" Path: ")[0];
        if (Unknown().Match(sentence) is { Success: true } slip && typeof(Json).Assembly.GetType(slip.Groups[2].Value) is { } type)
        {
            string name = slip.Groups[1].Value;
            sentence = $"{type.Name} has no '{name}'.{Nearest.Hint(name, type.GetProperties().Select(static known => JsonNamingPolicy.CamelCase.ConvertName(known.Name)))}";
        }
        return new ContentError(path, (int)(error.LineNumber ?? 0) + 1, sentence);
    }

    [GeneratedRegex("^The JSON property '(.+)' could not be mapped to any .NET member contained in type '(.+)'")] private static partial Regex Unknown();
}
