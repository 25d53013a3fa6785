/*
 * Checks that every listed place still opens when a saved game holds damaged values. One whole
 * game is played through all places and saved, then copied several times with random damage, and
 * each copy is toured from place to place. The random numbers are seeded with the game's number,
 * so a failing game can be repeated, and its report lists the drawn changes.
 */
using System.Text.Json;
using System.Text.RegularExpressions;
using KamoKIDS;

namespace Tests;

public sealed partial class DamagedGameTests
{
    /// <summary>
    /// Damage is drawn with repetition, so 25 draws may hit the same value twice and change fewer
    /// than 25 of them.
    /// </summary>
    private const int GAMES = 4, DAMAGED_VALUES = 25;

    private static readonly string[] places =
    [
        "MainRoom", "SecondRoom", "HorseRanch", "DressUp", "Y2kDressUp", "MakeUp", "Drawing", "NailActivity", "AvatarCustomization", "Runner", "Jumper", "PortalJumper",
        "HorseWash", "HorseSalon", "HorseDressUp",
    ];

    [GeneratedRegex("-?[0-9]+(\\.[0-9]+)?")]
    private static partial Regex Numbers { get; }

    /// <summary>
    /// Finds only records with no other record inside: in {"a":{"b":1}} it matches {"b":1}.
    /// </summary>
    [GeneratedRegex("\\{[^{}]*\\}")]
    private static partial Regex Records { get; }

    [Fact]
    public void Every_place_opens_whatever_values_of_a_saved_game_are_damaged()
    {
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName, whole = Path.Combine(folder, "whole");
        // The play must be disposed before the copies are made, since Damage reads the saved file
        // from this folder.
        using (GamePlay play = GamePlay.Start("MainRoom", data: whole))
        {
            play.Do("household 14");
            play.Do("toys 99");
            foreach (string place in places)
            {
                play.Do($"go {place}");
                play.Until($"scene {place}", 40);
            }
            play.Do("go MainRoom");
            play.Until("scene MainRoom", 40);
        }
        List<string> failures = [];
        for (int game = 0; game < GAMES; game++)
        {
            string damaged = Path.Combine(folder, $"{game}");
            string what = Damage(whole, damaged, new Random(game));
            try { Tour(damaged); }
            catch (Exception failure) when (failure is PlayFailed) { failures.Add($"game {game}: {failure.Message}\n{what}"); }
            Directory.Delete(damaged, recursive: true);
        }
        Directory.Delete(folder, recursive: true);
        Assert.True(failures.Count == 0, string.Join("\n\n", failures));
    }

    private static void Tour(string data)
    {
        using GamePlay play = GamePlay.Start(data: data);
        foreach (string place in places)
        {
            // Marks where this place's messages begin, so the report shows up to three errors from
            // here and none from earlier places.
            int before = play.Messages.Count;
            try
            {
                play.Do($"go {place}");
                play.Until($"scene {place}", 40);
                play.Wait(1);
            }
            catch (PlayFailed failure)
            {
                throw new PlayFailed($"{place} does not open: {failure.Message}\n{string.Join('\n', play.Messages.Skip(before).Where(static line => line.Level >= LogLevel.Error).Select(static line => $"{line.Text} {line.Exception}").Take(3))}");
            }
        }
    }

    /// <summary>Copies a saved game and answers what has changed in it.</summary>
    private static string Damage(string from, string to, Random random)
    {
        JsonElement pairs = JsonElement.Parse(File.ReadAllText(Path.Combine(from, "files", "saved_data.json"))).GetProperty("pairs");
        KeyValuePair<string, string>[] values = [.. pairs.EnumerateArray().Select(static pair => KeyValuePair.Create(pair.GetProperty("k").GetString()!, pair.GetProperty("v").GetString()!))];
        List<string> changes = [];
        for (int i = 0; i < DAMAGED_VALUES; i++)
        {
            int at = random.Next(values.Length);
            string damaged = Damage(values[at].Value, random);
            changes.Add($"{values[at].Key}: {values[at].Value} -> {damaged}");
            values[at] = KeyValuePair.Create(values[at].Key, damaged);
        }
        // Added to every damaged game whatever was drawn. The clock's value takes one more draw,
        // after the 25 rounds.
        values = [.. values, new("TrashList", """{"list":[null]}"""), new("PlayerClockAhead", random.Next(2) == 0 ? "NaN" : "1e300"), new("MinigameLevel", "-3")]; // each locked a room once
        Directory.CreateDirectory(Path.Combine(to, "files"));
        File.WriteAllText(Path.Combine(to, "files", "saved_data.json"), SavedData.GenerateJSON(values));
        return string.Join('\n', changes);
    }

    /// <summary>
    /// Picks one of four kinds of damage: a record becomes null, the text is cut short, the whole
    /// value is replaced, or one number is. A kind that does not fit falls through to the numbers:
    /// "5" has no record and is too short to cut, so draws 0, 1 and 3 all replace its number.
    /// </summary>
    private static string Damage(string value, Random random)
    {
        string[] numbers = ["-7", "NaN", "1e300", "2147483647", "-2147483648", "99", "null", "\"x\"", "0"], whole = ["", "null", "{}", "[]", "[null]", "{\"list\":[null]}", "{\"list\":null}", "�", "12:75"];
        Match[] places = [.. Numbers.Matches(value).Cast<Match>()], records = [.. Records.Matches(value).Cast<Match>()];
        return random.Next(4) switch
        {
            0 when records.Length > 0 => Replace(records, "null"),
            1 when value.Length > 2 => value[..random.Next(value.Length)],
            2 => whole[random.Next(whole.Length)],
            _ when places.Length > 0 => Replace(places, numbers[random.Next(numbers.Length)]),
            _ => numbers[random.Next(numbers.Length)],
        };

        // Replaces one match and keeps the rest: in "12:75" the second match starts at 3 with
        // length 2, so "99" gives "12:99".
        string Replace(Match[] all, string with)
        {
            Match one = all[random.Next(all.Length)];
            return value[..one.Index] + with + value[(one.Index + one.Length)..];
        }
    }
}
