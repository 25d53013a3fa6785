/*
 * Builds small content folders with the real makers and checks, and looks at the mistakes
 * reported, the files built and what the game makes of them. A test writes its sources with Write
 * or one of the two larger helpers, then calls Build, which returns the mistakes as text, or
 * nothing if all is well. Tests that play go on with Begin, load a scene and call Step for each
 * frame. Begin reads the built folder, so a build must come first. The sources, and the built
 * folder within them, lie in one temporary folder for each test case.
 */
using ContentBuild;
using ContentBuild.Checks;
using ContentBuild.Pictures;
using ContentBuild.Scenes;
using ContentBuild.Skeletons;

namespace Tests;

public sealed class WorkshopTests : IDisposable
{
    public enum Flower { Rose, Tulip }
    /// <summary>
    /// Content may write a bed with its member names or as a list in the order of the parameters,
    /// and the garden has one of each. As a record it is compared by value.
    /// </summary>
    public sealed record Bed(Flower Flower, int Count);
    public sealed class GardenPlan : Asset
    {
        public required IReadOnlyList<Bed> Beds { get; init; }
        public TextAsset? Song { get; init; }
    }

    /// <summary>Stands in for the room with its list of toys, and for the table with its row of dishes.</summary>
    public sealed class Lists : Component
    {
        /// <summary>
        /// The field names are the keys used in the scene and template texts, so renaming a field
        /// here means changing those texts, too.
        /// </summary>
        public List<ToyDataBase> toys = [];
        public List<FeedingItemData> dishes = [];
    }

    public sealed class Gardener : Component
    {
        /// <summary>
        /// The template gives the plan and the scene gives the steps, so a loaded gardener shows
        /// that both were put together.
        /// </summary>
        public int steps;
        public GardenPlan plan = null!;
    }

    private readonly string content = Directory.CreateTempSubdirectory("content").FullName;

    public void Dispose() => Directory.Delete(content, recursive: true);

    /// <summary>
    /// Takes a path within the content folder, makes the folders it needs and replaces a file that
    /// is already there.
    /// </summary>
    private void Write(string file, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(content, file))!);
        File.WriteAllText(Path.Combine(content, file), text);
    }

    /// <summary>
    /// Each call makes a new Workshop, so whatever one build knows of the one before must come from
    /// the disk. The function that returns an empty dictionary adds no generated texts.
    /// </summary>
    private string[] Build() => [.. new Workshop(content, static () => new Dictionary<string, WrittenText>(), [new CopyMaker(), new PageMaker(), new SkeletonMaker(), new WardrobeIconMaker()],
        [new EnumerationCheck<Flower, TextAsset>(static flower => $"flowers/{flower}"), new MaterialCheck(), new HubTextCheck(), new TagCheck(), new ListCheck()], [new AnimatorCheck(), new FigureCheck()]).Build()];

    /// <summary>
    /// Can be called again to undo a test's slips: it rewrites the files named here but leaves
    /// others, such as a garden/Old.txt, where they are.
    /// </summary>
    private void WriteGarden()
    {
        Write("garden/Garden.scene", """[{"template": "garden/Gardener", "Gardener": {"steps": 3}}]""");
        Write("garden/Gardener.template", """{"Gardener": {"plan": "garden/Plan"}}""");
        Write("garden/Plan.data", """{"GardenPlan": {"Beds": [{"Flower": "Rose", "Count": 5}, ["Tulip", 2]], "Song": "garden/la.la"}}""");
        // Only the last ending is cut off, so the asset is called garden/la.la.
        Write("garden/la.la.txt", "la la");
        Write("flowers/Rose.txt", "red");
        Write("flowers/Tulip.txt", "yellow");
        Write("flowers.bundle", """["flowers/"]""");
    }

    private void Begin() => Run.Begin(new RunOptions { IsStepped = true, ContentFolder = Path.Combine(content, "built") });

    /// <summary>
    /// Runs one whole frame and returns the gardener, or null as long as no scene has brought one.
    /// </summary>
    private static Gardener? Step()
    {
        GameLoop.Step(0.02);
        GameLoop.End();
        return SceneObject.FindFirst<Gardener>();
    }

    [Fact]
    public void Scenes_tables_and_bundles_go_from_text_into_the_game()
    {
        WriteGarden();
        Assert.Empty(Build());
        Begin();
        // Loading in the background goes on only while frames run, so the loop has to step until
        // it is done.
        SceneOperation loading = SceneLoader.LoadInBackground("Garden");
        while (!loading.IsDone) Step();
        Gardener gardener = SceneObject.FindFirst<Gardener>()!;
        // The 3 comes from the scene, the song from a text file by way of the plan, and the tulips
        // from the bed written as a list.
        Assert.Equal((3, "la la", new Bed(Flower.Tulip, 2)), (gardener.steps, gardener.plan.Song!.Text, gardener.plan.Beds[1]));

        // What belongs to a bundle can't be loaded by its path until the bundle is open, and no
        // longer once it is unloaded.
        Assert.Null(Assets.Load<TextAsset>("flowers/Rose"));
        BundleOperation opening = Bundle.LoadBeside(Bundle.PathOf("flowers"));
        Step();
        Bundle bundle = opening.Bundle!;
        TextAsset rose = Assets.Load<TextAsset>("flowers/Rose")!;
        Assert.Equal("red", rose.Text);
        // The full path and the short name within the bundle lead to the same object, not to two
        // copies.
        Assert.Same(rose, bundle.Load<TextAsset>("Rose"));
        Assert.Equal(["red", "yellow"], bundle.LoadAll<TextAsset>().Select(static text => text.Text));
        // Find takes a part of the name, in capitals or not.
        Assert.Equal(["flowers/Tulip"], bundle.Find("TUL"));
        bundle.Unload();
        Assert.False(rose.IsAlive);
        Assert.Null(Assets.Load<TextAsset>("flowers/Rose"));
    }

    /// <summary>
    /// A missing or cut plan ends the game as failed; a missing song is reported as an error, but
    /// the game goes on.
    /// </summary>
    [Theory]
    [InlineData("garden/Plan.data", true, true), InlineData("garden/Plan.data", false, true), InlineData("garden/la.la.txt", true, false)]
    public void A_missing_or_damaged_file_is_named_and_ends_the_game_if_it_is_needed(string file, bool isMissing, bool isEnd)
    {
        WriteGarden();
        Assert.Empty(Build());
        // The harm is done to the built file after a clean build, so the game has to notice it and
        // not the Workshop.
        string built = Path.Combine(content, "built", file);
        if (isMissing) File.Delete(built);
        else File.WriteAllBytes(built, File.ReadAllBytes(built)[..20]);
        Begin();
        List<string> errors = [];
        // Listens before the scene is loaded, since the first error must already name the file.
        Log.Written += line => { if (line.Level == LogLevel.Error) errors.Add(line.Text); };
        SceneLoader.Load("Garden");
        Step();
        Assert.StartsWith(file, errors[0]);
        Assert.Equal((isEnd, isEnd), (GameLoop.IsQuitting, GameLoop.HasFailed));
    }

    [Fact]
    public void A_saved_scene_is_taken_into_the_running_game()
    {
        WriteGarden();
        Assert.Empty(Build());
        // The game plays from a copy, so the second build can change the built folder without the
        // game seeing it before the test copies the scene over.
        string built = Path.Combine(content, "built"), playing = Directory.CreateTempSubdirectory("playing").FullName;
        foreach (string file in Directory.EnumerateFiles(built, "*", SearchOption.AllDirectories))
        {
            string copy = Path.Combine(playing, Path.GetRelativePath(built, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        Write("garden/Garden.scene", """[{"template": "garden/Gardener", "Gardener": {"steps": 7}}]""");
        Assert.Empty(Build());

        Run.Begin(new RunOptions { IsStepped = true, ContentFolder = playing });
        SceneLoader.Load("Garden");
        // The built folder already says 7, but the game's own folder still says 3.
        Assert.Equal(3, Step()!.steps);
        File.Copy(Path.Combine(built, "garden/Garden.scene"), Path.Combine(playing, "garden/Garden.scene"), overwrite: true);
        // One changed file is enough: the gardener of the next frame has the new number, without
        // another call to load the scene.
        LiveContent.TakeIn();
        Assert.Equal(7, Step()!.steps);
        Directory.Delete(playing, recursive: true);
    }

    [Fact]
    public void Mistakes_name_file_and_line_until_they_are_mended()
    {
        WriteGarden();
        // The line breaks matter: the wrong key stands on the third line, which the message has to
        // name.
        Write("garden/Garden.scene", "[\n  {\"template\": \"garden/Gardener\",\n   \"Gardener\": {\"step\": 3}}\n]");
        Assert.Equal(["content/garden/Garden.scene(3): Gardener has no 'step'. Did you mean 'steps'?"], Build());

        WriteGarden();
        // This file is built once and then deleted from the sources. Its built copy must be gone
        // at the end, although builds with mistakes came in between.
        Write("garden/Old.txt", "");
        Assert.Empty(Build());
        File.Delete(Path.Combine(content, "garden/Old.txt"));
        Write("garden/Plan.data", "{\"GardenPlan\": {\n\"Beds\": [],\n\"Song\": \"garden/la\"}}");
        Assert.Equal(["content/garden/Plan.data(3): there is no TextAsset 'garden/la'. Did you mean 'garden/la.la'?"], Build());

        WriteGarden();
        File.Delete(Path.Combine(content, "flowers/Tulip.txt"));
        File.Delete(Path.Combine(content, "flowers.bundle"));
        // Of the two flowers only the tulip lacks its text, so there must be just this one
        // mistake.
        Assert.Contains("Flower.Tulip has no TextAsset 'flowers/Tulip'", Assert.Single(Build()));
        Write("flowers/Tulip.txt", "yellow");
        Assert.Empty(Build());
        Assert.False(File.Exists(Path.Combine(content, "built/garden/Old.txt")));
    }

    private sealed class PowerCut : IContentCheck
    {
        /// <summary>
        /// The exception leaves Build instead of becoming a mistake in its list, so the build
        /// breaks off.
        /// </summary>
        public IEnumerable<Gap> Find(ContentTree tree) => throw new OperationCanceledException();
    }

    [Fact]
    public void A_change_that_is_taken_back_after_a_broken_off_build_leaves_nothing_behind()
    {
        WriteGarden();
        Assert.Empty(Build());
        Write("flowers/Rose.txt", "blue");
        Assert.Throws<OperationCanceledException>(() => new Workshop(content, static () => new Dictionary<string, WrittenText>(), [new CopyMaker()], [new PowerCut()], []).Build());
        // The source is again what the last finished build saw. A build that compared only with
        // that one would find nothing to do, and a "blue" already written by the broken one would
        // stay.
        Write("flowers/Rose.txt", "red");
        Assert.Empty(Build());
        Assert.Equal("red", File.ReadAllText(Path.Combine(content, "built/flowers/Rose.txt")));
    }

    [Fact]
    public void Changed_code_of_the_tool_is_noticed_in_every_folder()
    {
        string folder = Path.Combine(content, "checkout");
        Write("checkout/Maker.cs", "old");
        // Both fingerprints are taken of the same folder and file name, so only the text can make
        // them differ.
        string before = Fingerprint.OfSources(folder);
        Write("checkout/Maker.cs", "new");
        Assert.NotEqual(before, Fingerprint.OfSources(folder));
    }

    [Fact]
    public void Scenes_name_only_what_is_in_their_figures()
    {
        WriteGarden();
        // The group's id becomes the bone "arm", and the file name of spin.json becomes the clip
        // "spin".
        Write("garden/vane/vane.svg", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40"><g id="arm" data-pivot="20 20"><rect x="4" y="16" width="32" height="8" fill="#cc3344"/></g></svg>""");
        Write("garden/vane/spin.json", """{"track": "Special", "length": 1, "loop": true, "bones": {"arm": {"rotate": [[0, 0], [1, 90]]}}}""");
        Write("garden/Vane.template", """
            {
              "name": "Vane", "SkeletonRenderer": {"data": "garden/vane/vane", "skin": "vane", "clip": "spin"},
              "children": [
                {"name": "Bird", "BoneFollower": {"carrier": "Vane", "bone": "amr"}},
                {"name": "Other", "SkeletonRenderer": {"data": "garden/vane/vane", "skin": "vaen", "clip": "spni"}}
              ]
            }
            """);
        // Both slips of Other are reported, not only the first, and each message gives the path of
        // names down to the object.
        Assert.Equal(
        [
            "content/garden/Vane.template(4): Vane/Bird: there is no bone 'amr'. Did you mean 'arm'?",
            "content/garden/Vane.template(5): Vane/Other: there is no skin 'vaen'. Did you mean 'vane'?",
            "content/garden/Vane.template(5): Vane/Other: there is no clip 'spni'. Did you mean 'spin'?",
        ], Build());

        // what was right is looked at again once something changes that it names
        Write("garden/Vane.template", """{"name": "Vane", "SkeletonRenderer": {"data": "garden/vane/vane", "skin": "vane", "clip": "spin"}}""");
        Assert.Empty(Build());
        // Only the clip is renamed and the template stays untouched, so the mistake appears only
        // if the template is checked again for what it names.
        File.Move(Path.Combine(content, "garden/vane/spin.json"), Path.Combine(content, "garden/vane/turn.json"));
        // The suggestion is cut off, as this test is about the missing clip and not about the name
        // offered instead.
        Assert.Equal(["content/garden/Vane.template(1): Vane: there is no clip 'spin'."], [.. Build().Select(static mistake => mistake.Split(" Did")[0])]);
    }

    [Fact]
    public void Pages_for_parents_take_their_words_from_the_one_record_of_texts()
    {
        WriteGarden();
        Write("hub/Gate.template", """
            {
              "name": "Gate", "Label": {"Text": "Come in"},
              "children": [{"name": "Bell", "Label": {"Text": "2–3"}, "SubscriptionUIBinding": {"bindings": [["Text", "btn_plya"]]}}]
            }
            """);
        // Gate has a text without a key, and Bell has a key that does not exist. The "2–3" of Bell
        // brings no complaint of its own.
        Assert.Equal(
        [
            "content/hub/Gate.template(2): 'Come in' stays as it is in every language: give it a key of the hub's texts",
            "content/hub/Gate.template(3): The hub has no text 'btn_plya'. Did you mean 'btn_play'?",
        ], Build());
    }

    /// <summary>A toy, a dish, a price, a popup and a word for parents: what newcomers add first.</summary>
    private void WriteNewcomersThings()
    {
        // The pieces hang together by name: the group "stick" is turned by beat.json, whose moment
        // "boom" is used in Drum.template. The type Karaoke ties the toy's data to that template
        // in the bundle, and the scene lists the toy. Breaking one of these links must give one
        // mistake.
        WriteGarden();
        Write("rooms/toys/drum/drum.svg", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40"><g id="stick" data-pivot="20 20"><rect x="4" y="16" width="32" height="8" fill="#cc3344"/></g></svg>""");
        // Keep the line breaks of this text: the slips tried later are expected on its first,
        // second or third line.
        Write("rooms/toys/drum/beat.json", """
            {"track": "Special", "length": 1,
            "bones": {"stick": {"rotate": [[0, 0], [1, 90]]}},
            "parts": {"stick": [[0, "all"]]},
            "events": [[0.5, "boom"]]}
            """);
        Write("rooms/toys/Drum.template", """
            {
              "name": "Drum", "SkeletonRenderer": {"data": "rooms/toys/drum/drum", "skin": "drum"},
              "PlainToy": {"toySnapPosition": "Seat", "figure": "Drum", "used": ["rooms/toys/drum/drum/beat"],
                "sounds": {"events": [{"at": "boom", "sound": "Harp_NotePlaying"}]}},
              "children": [{"name": "Seat"}]
            }
            """);
        Write("rooms/main/toys/Drum.data", """{"JumperUnlockableToyData": {"ToyType": "Karaoke", "ToyPosition": [0, 0, 0]}}""");
        Write("rooms/main/MainRoomBundle.data", """{"MainRoomAssetBundleSO": {"ToyPrefabs": [{"UnlockableItemType": "Karaoke", "UnlockableItemPrefab": "rooms/toys/Drum"}]}}""");
        Write("rooms/main/MainRoom.scene", """[{"Lists": {"toys": ["rooms/main/toys/Drum"]}}]""");
        Write("foods/soup.svg", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40"><rect width="40" height="40" fill="#cc3344"/></svg>""");
        Write("foods/foods.page", """{"pictures": ["foods"]}""");
        // The two dishes share a picture and an activity but differ in FoodType, which has to be
        // unique. Only this one has a price.
        Write("foods/Soup.data", """{"FeedingItemData": {"FoodType": "Salad", "Sprite": "foods/soup", "LockType": "Coins", "Price": 20, "EatingActivityBaseItem": "foods/Sip"}}""");
        Write("foods/Tea.data", """{"FeedingItemData": {"FoodType": "BubbleTea", "Sprite": "foods/soup", "EatingActivityBaseItem": "foods/Sip"}}""");
        Write("foods/Sip.template", """{"name": "Sip", "Lists": {}}""");
        Write("rooms/toys/FoodTray.template", """{"name": "Row", "Lists": {"dishes": ["foods/Tea", "foods/Soup"]}}""");
        Write("princesses/kinds.json", """{"defaults": {}, "baseLook": {}, "skins": {}, "kinds": []}""");
        Write("wardrobe/wardrobe.json", """
            {"slots": {}, "bare": {}, "body": [], "sets": [], "items": [
              {"name": "Top1", "type": "Top", "price": 50}
            ]}
            """);
        Write("ui/Letters.template", """
            {"name": "Letters", "PopupsManager": {"popups": [
              {"popupType": "Win", "popup": "Letter"}]}, "children": [{"name": "Letter", "PopupController": {}}]}
            """);
        Write("hub/Bell.template", """{"name": "Bell", "SubscriptionUIBinding": {"bindings": [["Text", "btn_play"]]}}""");
    }

    [Fact]
    public void Whoever_adds_a_toy_a_dish_a_price_a_popup_or_a_word_is_told_of_each_slip_where_it_is_and_how_to_mend_it()
    {
        WriteNewcomersThings();
        // The untouched files must build cleanly first, or a mistake found below might not come
        // from the slip being tried.
        Assert.Empty(Build());
        // Each row names a file, the text to replace, the slip and the one message expected. The
        // message may point to another file than the changed one: with Slide for Karaoke in the
        // bundle, it is the toy's own data that nothing brings any more. Taking the soup from the
        // tray leaves a comma before the closing bracket, which is accepted, so only the unserved
        // dish is reported.
        foreach ((string file, string right, string wrong, string mistake) in new[]
        {
            ("rooms/toys/drum/beat.json", "\"bones\": {\"stick\"", "\"bones\": {\"stcik\"", "rooms/toys/drum/beat.json(2): there is no bone 'stcik'. Did you mean 'stick'?"),
            ("rooms/toys/drum/beat.json", "rotate", "rotat", "rooms/toys/drum/beat.json(2): bones have no 'rotat'. Did you mean 'rotate'?"),
            ("rooms/toys/drum/beat.json", "\"parts\": {\"stick\"", "\"parts\": {\"sticks\"", "rooms/toys/drum/beat.json(3): no drawing has a group 'sticks'. Did you mean 'stick'?"),
            ("rooms/toys/drum/beat.json", "[1, 90]", "[1, 90, \"otu\"]", "rooms/toys/drum/beat.json(2): there is no ease 'otu'. Did you mean 'out'?"),
            ("rooms/toys/drum/beat.json", "[1, 90]", "[\"1\", 90]", "rooms/toys/drum/beat.json(2): the keys of 'stick' are lists: [time, rotate, ease]"),
            ("rooms/toys/drum/beat.json", "90", "\"90\"", "rooms/toys/drum/beat.json(2): 'rotate' of 'stick' takes one number"),
            ("rooms/toys/drum/beat.json", "Special", "Specail", "rooms/toys/drum/beat.json(1): there is no track 'Specail'. Did you mean 'Special'?"),
            ("rooms/toys/Drum.template", "boom", "bom", "rooms/toys/Drum.template(4): Drum: there is no clip with a moment 'bom'. Did you mean 'boom'?"),
            ("rooms/main/MainRoomBundle.data", "Karaoke", "Slide", "rooms/main/toys/Drum.data(1): nothing brings this toy: add Karaoke and its template to rooms/main/MainRoomBundle.data"),
            ("rooms/main/MainRoom.scene", "\"rooms/main/toys/Drum\"", "", "rooms/main/toys/Drum.data(1): no room lists this toy: add it at the end of the list in its room's scene"),
            ("foods/Soup.data", "20", "-20", "foods/Soup.data(1): price -20 is below 0"),
            ("rooms/toys/FoodTray.template", "\"foods/Soup\"", "", "foods/Soup.data(1): nobody is served this dish: add it to the row in rooms/toys/FoodTray.template"),
            ("foods/Tea.data", "BubbleTea", "Salad", "foods/Tea.data(1): foods/Soup is the Salad, too, and the game would take one for the other: give each a FoodType of its own"),
            ("wardrobe/wardrobe.json", "price", "prise", "wardrobe/wardrobe.json(2): Item has no 'prise'. Did you mean 'price'?"),
            ("wardrobe/wardrobe.json", "50", "-50", "wardrobe/wardrobe.json(2): the price -50 of Top1 is below 0"),
            ("ui/Letters.template", "\"Win\"", "\"Wni\"", "ui/Letters.template(2): there is no Popups 'Wni'. Did you mean 'Win'?"),
            ("hub/Bell.template", "btn_play", "btn_plya", "hub/Bell.template(1): The hub has no text 'btn_plya'. Did you mean 'btn_play'?"),
        })
        {
            string text = File.ReadAllText(Path.Combine(content, file));
            // Without this, a row whose text is no longer in the file would change nothing and
            // fail with a misleading message.
            Assert.Contains(right, text);
            Write(file, text.Replace(right, wrong, StringComparison.Ordinal));
            // The whole list is compared, so a slip that also caused further mistakes would fail
            // the test.
            Assert.Equal(["content/" + mistake], Build());
            // Puts the file back, so that the next row starts from clean content again.
            Write(file, text);
        }
    }

    [Fact]
    public void Clips_and_materials_are_asked_whether_they_find_what_they_change()
    {
        WriteGarden();
        Write("garden/Gate.template", """{"name": "Gate", "Animator": {"states": "garden/swing"}, "children": [{"name": "Wing"}]}""");
        // A key names a child and what changes in it, as in "Wing: turn". One child and one
        // following state are misspelt here.
        Write("garden/swing.data", """{"AnimatorStates": {"States": {"Closed": {"Then": "Opne", "Keys": {"Wing: turn": [[0, 0], [1, 90]], "Wnig: scale": [[0, 1]]}}, "Open": {}}}}""");
        Write("garden/glass.data", """{"Material": {"Effect": "Towards", "Numbers": {"_Toward": 1}}}""");
        // The animator's two slips are reported at the template, not at garden/swing.data where
        // they stand: the template is what has the children. The material is reported at its own
        // file.
        Assert.Equal(
        [
            "content/garden/Gate.template(1): The animator of Gate: 'Gate' has no child 'Wnig'",
            "content/garden/Gate.template(1): The animator of Gate: there is no state 'Opne'. Did you mean 'Open'?",
            "content/garden/glass.data(1): The effect Towards reads no '_Toward'. Did you mean '_Towards'?",
        ], Build());
    }
}
