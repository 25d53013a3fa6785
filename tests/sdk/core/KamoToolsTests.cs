/*
 * Checks the values that KamoTools keeps in shared/tools.json, the encryption of such values, the
 * store's install referrer and the install record. Start sets up SdkRoot, the main thread executor
 * and KamoTools in that order, without the rest of the game. Tests about the file pass their own
 * data folder, so they can damage it before a run or open it again in a second one. Asynchronous
 * answers come in later frames, which is why the tests step before they compare.
 */
using KamoKIDS;
using KamoKIDS.Cryptography;

namespace Tests;

public sealed class KamoToolsTests
{
    private static GamePlay Start(string? folder = null, IReadOnlyDictionary<string, string>? settings = null) => GamePlay.Start(data: folder, settings: settings, begin: () =>
    {
        new SceneObject("KamoKIDS").AddComponent<SdkRoot>();
        MainThreadExecutor.Init();
        new SceneObject("KamoTools").AddComponent<KamoTools>();
    });

    [Fact]
    public void Shared_values_are_encrypted_as_in_the_makers_other_games()
    {
        using GamePlay play = Start();
        AES aes = new();
        // Fixed results pin down key, mode and padding together. A change to one of them would
        // make values unreadable to programs that still use the old way.
        Assert.Equal("ObhHhcWV9f/FeA2U9TvW+A==", aes.Encrypt(""));
        Assert.Equal("u0G1WgsdBmcVMmqcBpP0MA==", aes.Encrypt("player_id"));
        string longText = string.Concat(Enumerable.Repeat("Żółw 👑 ", 700));
        // A "+" in Base64 turns into a space when it passes through a query string, so Decrypt
        // must accept spaces in its place. The long text spans many cipher blocks and has
        // characters of several bytes.
        Assert.Equal(longText, aes.Decrypt(aes.Encrypt(longText).Replace('+', ' ')));
    }

    /// <summary>
    /// The texts are valid JSON of the wrong shape: null for the values, a null entry, a timestamp
    /// that is no number, a key given twice, and a list at the top.
    /// </summary>
    [Theory, InlineData("""{"values":null}"""), InlineData("""{"installs":[null,{"timestamp":"x"},{"target":"a","target":"b"}]}"""), InlineData("[]")]
    public void A_damaged_file_of_shared_values_counts_as_none(string text)
    {
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName;
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "shared")).FullName, "tools.json"), text);
        using (GamePlay play = Start(folder))
        {
            play.Step(10);
            KamoTools.SetValue("name", "new");
            Assert.Equal("new", KamoTools.GetValue("name", "nobody"));
            Assert.DoesNotContain(play.Messages, static line => line.Level == LogLevel.Exception);
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Work_on_one_shared_value_keeps_its_order_and_outlives_the_run()
    {
        List<string> answers = [];
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName;
        using (GamePlay play = Start(folder))
        {
            // Work on the same key runs in the order of the calls, so the read gives "second". The
            // read of "other" may be answered at any point, hence the sorted comparison and the
            // separate check that the first write was answered before that read.
            KamoTools.SetValueAsync("name", "first", done => answers.Add($"set {done}"));
            KamoTools.SetValueAsync("name", "second");
            KamoTools.GetValueAsync("name", answers.Add, "nobody");
            KamoTools.GetValueAsync("other", answers.Add, "nobody");
            play.Step(30);
            Assert.Equal(["nobody", "second", "set True"], answers.Order(StringComparer.Ordinal));
            Assert.True(answers.IndexOf("set True") < answers.IndexOf("second"));
        }
        // A new run in the same folder can know the value just from the disk.
        using (Start(folder))
        {
            Assert.Equal("second", KamoTools.GetValue("name", "nobody"));
            KamoTools.RemoveValue("name");
            Assert.Equal("nobody", KamoTools.GetValue("name", "nobody"));
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// In the second text the whole first piece is encoded and unpacks to source x and medium y.
    /// The first value of a key counts, so the later "z" is ignored, as is "broken", which has no
    /// equals sign.
    /// </summary>
    [Theory]
    [InlineData("utm_source=store&utm_medium=cpc&", "Name: '', medium: 'cpc', source: 'store'")]
    [InlineData("utm_source%3Dx%26utm_medium%3Dy&utm_source=z&broken", "Name: '', medium: 'y', source: 'x'")]
    public void The_stores_referrer_is_asked_for_once_and_remembered(string text, string expected)
    {
        using GamePlay play = Start(settings: new Dictionary<string, string> { ["tools.referrer"] = text });
        List<string> heard = [];
        KamoTools.onReceivedInstallReferer += data => heard.Add(data.ToString());
        KamoTools.RequestInstallReferer();
        play.Step(5);
        KamoTools.RequestInstallReferer(); // answers inside the call now
        Assert.Equal([expected, expected], heard);

        // The remembered answer lies under this key. As it cannot be read, the next request needs
        // steps again before it is answered.
        SavedData.SetString("install_referrer_json", "{"); // damaged: the store is asked again
        KamoTools.RequestInstallReferer();
        play.Step(5);
        Assert.Equal([expected, expected, expected], heard);
    }

    [Fact]
    public void A_value_that_cannot_be_stored_is_answered_and_a_damaged_file_is_kept()
    {
        List<string> answers = [];
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName, file = Path.Combine(folder, "shared", "tools.json");
        // New contents are written to tools.json.new first. A folder of that name blocks this, so
        // the first change is answered with False.
        Directory.CreateDirectory(file + ".new"); // nothing can be written there
        File.WriteAllText(file, "{\"values\":{\"a");
        using (GamePlay play = Start(folder))
        {
            KamoTools.SetValueAsync("name", "first", done => answers.Add($"set {done}"));
            play.Step(20);
            // With the way free the second change succeeds. The unreadable contents must then lie
            // in tools.json.damaged and not be lost under the new file.
            Directory.Delete(file + ".new");
            KamoTools.SetValueAsync("name", "second", done => answers.Add($"set {done}"));
            play.Step(20);
        }
        Assert.Equal(["set False", "set True"], answers);
        Assert.Equal("{\"values\":{\"a", File.ReadAllText(file + ".damaged"));
        using (Start(folder)) Assert.Equal("second", KamoTools.GetValue("name", ""));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void An_install_record_holds_what_the_makers_other_games_read()
    {
        using GamePlay play = Start();
        (ABTesting.test_id, ABTesting.variant_id) = (3, 2);
        // The 3 and 2 at the end of the source are the test and variant set above. The timestamp
        // is in whole Unix seconds and can be compared because the game's clock starts at a fixed
        // moment.
        Assert.Equal("""{"source":"com.kamokids.app.crownlings;1000000;3;2","referrer":"games","keyword":"","target":"com.kamokids.app.hoblinkeeper","timestamp":1780308000}""",
            new InstallTrackerData("", "com.kamokids.app.hoblinkeeper", "games").ToJson());
    }
}
