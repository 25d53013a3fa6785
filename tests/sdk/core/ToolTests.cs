/*
 * Checks the SDK's helpers for files, dates and numbers, zip archives, sound switches, consent,
 * language codes and version codes. Apart from the pure version conversion, each test runs inside
 * a game that GamePlay starts and that ends with its using block. File calls answer through
 * callbacks, so those answers are compared only after play.Step has let frames pass. Where a
 * setting must outlive a game, two games are started one after the other on the same data folder,
 * which the test then deletes itself.
 */
using System.Globalization;
using System.IO.Compression;
using KamoKIDS;
using KamoKIDS.DeepLinking;
using KamoKIDS.Indicators;
using KamoKIDS.Utils;

namespace Tests;

public sealed class ToolTests
{
    private static GamePlay Start(string? data = null) => GamePlay.Start(data: data, begin: static () => new SceneObject("KamoKIDS").AddComponent<SdkRoot>());

    /// <summary>
    /// The first five calls are made without a frame between them, so the answers show that jobs on
    /// one path run in the order they were asked for. Eight calls give seven answers because the
    /// append has no callback.
    /// </summary>
    [Fact]
    public void Work_on_one_file_keeps_its_order()
    {
        using GamePlay play = Start();
        string path = Path.Combine(play.DataFolder, "note.txt"), missing = Path.Combine(play.DataFolder, "none", "none.txt");
        List<string> answers = [];
        FileWrapper.WriteFileAsync(path, "first", code => answers.Add($"{code}"));
        FileWrapper.WriteFileAsync(path, "second", code => answers.Add($"{code}"));
        // This job fails, yet the read that follows finds "second line": a failed job neither
        // spoils the text already written nor holds up the queue.
        FileWrapper.Serialize(path, typeof(int), code => answers.Add($"{code}"));
        FileWrapper.AppendFileAsync(path, " line", null);
        FileWrapper.ReadFileAsync(path, (code, text) => answers.Add($"{code} {text}"));
        play.Step(10);
        // The folder "none" does not exist. Reading there answers FileNotFound with no text, while
        // writing and appending answer Error.
        FileWrapper.ReadFileAsync(missing, (code, text) => answers.Add($"{code} {text}"));
        FileWrapper.WriteFileAsync(missing, "text", code => answers.Add($"{code}"));
        FileWrapper.AppendFileAsync(missing, "text", code => answers.Add($"{code}"));
        play.Step(10);
        Assert.Equal(["Success", "Success", "Error", "Success second line", "FileNotFound ", "Error", "Error"], answers);
    }

    /// <summary>
    /// Thai and Persian cultures bring other calendars (the Thai year 2025 is 1482), and German
    /// takes the dot for a group separator, so that "1.5" could turn into 15.
    /// </summary>
    [Theory, InlineData("th-TH"), InlineData("fa-IR"), InlineData("de-DE")]
    public void What_services_write_reads_the_same_on_every_device(string language)
    {
        using GamePlay play = Start();
        CultureInfo before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new CultureInfo(language);
        try
        {
            Assert.Equal(new DateTime(2025, 12, 27, 10, 0, 0), SystemUtils.DateTimeParse("2025-12-27 10:00:00"));
            // The culture belongs to the thread, so it is put back in finally even when an
            // assertion throws.
            Assert.Equal(1.5f, DeepLinkingManager.ConvertParameter("1.5", typeof(float)));
        }
        finally { CultureInfo.CurrentCulture = before; }
    }

    /// <summary>
    /// The first name would climb out of "inside" into the data folder, which is where the last
    /// assertion looks. The second holds a null character, which no path may have; Extract has to
    /// answer false instead of throwing.
    /// </summary>
    [Theory, InlineData("../outside.txt"), InlineData("out\0side.txt")]
    public void An_archive_with_a_bad_name_is_refused_and_writes_nothing_outside_its_folder(string name)
    {
        using GamePlay play = Start();
        using MemoryStream archive = new();
        // Disposing the ZipArchive writes the archive's directory, so the block must end before
        // the stream is rewound, and leaveOpen keeps the stream usable after that.
        using (ZipArchive zip = new(archive, ZipArchiveMode.Create, leaveOpen: true))
            using (StreamWriter entry = new(zip.CreateEntry(name).Open())) entry.Write("here I am");
        archive.Position = 0;
        Assert.False(ZipUtils.Extract(archive, Path.Combine(play.DataFolder, "inside")));
        Assert.False(File.Exists(Path.Combine(play.DataFolder, "outside.txt")));
    }

    [Fact]
    public void An_archive_never_replaces_a_file_and_what_came_out_before_stays()
    {
        using GamePlay play = Start();
        string folder = Directory.CreateDirectory(Path.Combine(play.DataFolder, "inside")).FullName;
        // The clash sits on the middle entry: a.txt is already out when extraction stops, and
        // c.txt is never reached.
        File.WriteAllText(Path.Combine(folder, "b.txt"), "mine");
        using MemoryStream archive = new();
        using (ZipArchive zip = new(archive, ZipArchiveMode.Create, leaveOpen: true))
            foreach (string name in (string[])["a.txt", "b.txt", "c.txt"])
            {
                ZipArchiveEntry entry = zip.CreateEntry(name);
                // The time has to be set before the entry is opened, as ZipArchiveEntry refuses it
                // afterwards.
                entry.LastWriteTime = new DateTime(2020, 2, 2, 12, 0, 0);
                using StreamWriter text = new(entry.Open());
                text.Write("packed");
            }
        archive.Position = 0;
        Assert.False(ZipUtils.Extract(archive, folder));
        Assert.Equal(["a.txt packed", "b.txt mine"], Directory.GetFiles(folder).Order(StringComparer.Ordinal).Select(static file => $"{Path.GetFileName(file)} {File.ReadAllText(file)}"));
        Assert.Equal(new DateTime(2020, 2, 2, 12, 0, 0), File.GetLastWriteTime(Path.Combine(folder, "a.txt")));
    }

    [Fact]
    public void A_switch_tells_its_changes_once_and_keeps_them()
    {
        string data = Directory.CreateTempSubdirectory("crownlings-").FullName;
        using (Start(data))
        {
            List<bool> heard = [];
            IndicatorController music = IndicatorManager.GetController(IndicatorType.Music);
            music.OnValueChanged += heard.Add;
            music.Value = false;
            music.Value = false;
            Assert.Equal([false], heard);
            // The entry reads "1" once music is off, so it marks a switch that is off.
            Assert.Equal("1", SavedData.GetString("KamoIndicator_Music", null));
        }
        using (Start(data)) Assert.Equal((false, true), (IndicatorManager.GetController(IndicatorType.Music).Value, IndicatorManager.GetController(IndicatorType.Sounds).Value));
        Directory.Delete(data, recursive: true);
    }

    [Fact]
    public void A_child_never_counts_as_having_consented()
    {
        using GamePlay play = Start();
        // Consent alone is saved here, without an age. Init then yields false but leaves the saved
        // 1 alone, so the same answer counts once the age is known.
        SavedData.SetInt("gave_consent_to_collect_data", 1);
        PrivacySettings.Init();
        Assert.False(PrivacySettings.consent_to_collect_data);
        Assert.Equal(1, SavedData.GetInt("gave_consent_to_collect_data", 0));
        SavedData.SetInt("age_over_kids_protection_limit", 1);
        PrivacySettings.Init();
        Assert.True(PrivacySettings.consent_to_collect_data);
        PrivacySettings.age_over_kids_protection_limit = false; // the answer was wrong
        Assert.False(PrivacySettings.consent_to_collect_data);
    }

    /// <summary>
    /// A language without a number falls back to "en", as Chinese does here.
    /// </summary>
    [Theory]
    [InlineData("pt-BR", "pt")]
    [InlineData("zh-CN", "en")]
    public void Services_hear_only_of_languages_that_they_number(string language, string expected)
    {
        using GamePlay play = GamePlay.Start(language: language, begin: static () => { });
        Assert.Equal(expected, SystemUtils.GetSystemLanguageISOCode());
    }

    /// <summary>
    /// Three parts become major * 1000000 + minor * 1000 + patch, so 2.10.0 gives 2000000 + 10000 +
    /// 0. Two parts give 0, and a text that is already a number comes back unchanged.
    /// </summary>
    [Theory]
    [InlineData("1.2.3", 1002003)]
    [InlineData("2.10.0", 2010000)]
    [InlineData("1.0", 0)]
    [InlineData("3004025", 3004025)]
    public void A_version_is_a_number_too(string version, int code) => Assert.Equal(code, SystemUtils.ConvertVersionStringToCode(version));
}
