using ContentBuild;
using ContentBuild.Checks;
using ContentBuild.Scenes;
using ContentBuild.Skeletons;

namespace Tests;

public sealed class WorkshopTests : IDisposable
{
    public enum Flower { Rose, Tulip }
    public sealed record Bed(Flower Flower, int Count);
    public sealed class GardenPlan : Asset
    {
        public required IReadOnlyList<Bed> Beds { get; init; }
        public TextAsset? Song { get; init; }
    }

    public sealed class Gardener : Component
    {
        public int steps;
        public GardenPlan plan = null!;
    }

    private readonly string content = Directory.CreateTempSubdirectory("content").FullName;

    public void Dispose() => Directory.Delete(content, recursive: true);

    private void Write(string file, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(content, file))!);
        File.WriteAllText(Path.Combine(content, file), text);
    }

    private string[] Build() => [.. new Workshop(content, static () => new Dictionary<string, string>(), [new CopyMaker(), new SkeletonMaker()],
        [new EnumerationCheck<Flower, TextAsset>(static flower => $"flowers/{flower}"), new AnimatorCheck(), new FigureCheck(), new MaterialCheck(), new HubTextCheck()]).Build()];

    private void WriteGarden()
    {
        Write("garden/Garden.scene", """[{"template": "garden/Gardener", "Gardener": {"steps": 3}}]""");
        Write("garden/Gardener.template", """{"Gardener": {"plan": "garden/Plan"}}""");
        Write("garden/Plan.data", """{"GardenPlan": {"Beds": [{"Flower": "Rose", "Count": 5}, ["Tulip", 2]], "Song": "garden/la.la"}}""");
        Write("garden/la.la.txt", "la la");
        Write("flowers/Rose.txt", "red");
        Write("flowers/Tulip.txt", "yellow");
        Write("flowers.bundle", """["flowers/"]""");
    }

    private void Begin() => Run.Begin(new RunOptions { IsStepped = true, ContentFolder = Path.Combine(content, "built") });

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
        SceneOperation loading = SceneLoader.LoadInBackground("Garden");
        while (!loading.IsDone) Step();
        Gardener gardener = SceneObject.FindFirst<Gardener>()!;
        Assert.Equal((3, "la la", new Bed(Flower.Tulip, 2)), (gardener.steps, gardener.plan.Song!.Text, gardener.plan.Beds[1]));

        Assert.Null(Assets.Load<TextAsset>("flowers/Rose"));
        BundleOperation opening = Bundle.LoadBeside(Bundle.PathOf("flowers"));
        Step();
        Bundle bundle = opening.Bundle!;
        TextAsset rose = Assets.Load<TextAsset>("flowers/Rose")!;
        Assert.Equal("red", rose.Text);
        Assert.Same(rose, bundle.Load<TextAsset>("Rose"));
        Assert.Equal(["red", "yellow"], bundle.LoadAll<TextAsset>().Select(static text => text.Text));
        Assert.Equal(["flowers/Tulip"], bundle.Find("TUL"));
        bundle.Unload();
        Assert.False(rose.IsAlive);
        Assert.Null(Assets.Load<TextAsset>("flowers/Rose"));
    }

    [Theory]
    [InlineData("garden/Plan.data", true, true), InlineData("garden/Plan.data", false, true), InlineData("garden/la.la.txt", true, false)]
    public void A_missing_or_damaged_file_is_named_and_ends_the_game_if_it_is_needed(string file, bool isMissing, bool isEnd)
    {
        WriteGarden();
        Assert.Empty(Build());
        string built = Path.Combine(content, "built", file);
        if (isMissing) File.Delete(built);
        else File.WriteAllBytes(built, File.ReadAllBytes(built)[..20]);
        Begin();
        List<string> errors = [];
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
        Assert.Equal(3, Step()!.steps);
        File.Copy(Path.Combine(built, "garden/Garden.scene"), Path.Combine(playing, "garden/Garden.scene"), overwrite: true);
        LiveContent.TakeIn();
        Assert.Equal(7, Step()!.steps);
        Directory.Delete(playing, recursive: true);
    }

    [Fact]
    public void Mistakes_name_file_and_line_until_they_are_mended()
    {
        WriteGarden();
        Write("garden/Garden.scene", "[\n  {\"template\": \"garden/Gardener\",\n   \"Gardener\": {\"step\": 3}}\n]");
        Assert.Equal(["content/garden/Garden.scene(3): Gardener has no 'step'. Did you mean 'steps'?"], Build());

        WriteGarden();
        Write("garden/Old.txt", "");
        Assert.Empty(Build());
        File.Delete(Path.Combine(content, "garden/Old.txt"));
        Write("garden/Plan.data", "{\"GardenPlan\": {\n\"Beds\": [],\n\"Song\": \"garden/la\"}}");
        Assert.Equal(["content/garden/Plan.data(3): there is no TextAsset 'garden/la'. Did you mean 'garden/la.la'?"], Build());

        WriteGarden();
        File.Delete(Path.Combine(content, "flowers/Tulip.txt"));
        File.Delete(Path.Combine(content, "flowers.bundle"));
        Assert.Contains("Flower.Tulip has no TextAsset 'flowers/Tulip'", Assert.Single(Build()));
        Write("placeholders.txt", "Flower.*: the second spring\n");
        Assert.Empty(Build());
        Assert.False(File.Exists(Path.Combine(content, "built/garden/Old.txt")));
        Write("flowers/Tulip.txt", "yellow");
        Assert.Equal(["content/placeholders.txt(1): 'Flower.*' is not missing any more: take the line out"], Build());
    }

    [Fact]
    public void Scenes_name_only_what_is_in_their_figures()
    {
        WriteGarden();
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
        Assert.Equal(
        [
            "content/garden/Vane.template(4): Vane/Bird: there is no bone 'amr'. Did you mean 'arm'?",
            "content/garden/Vane.template(5): Vane/Other: there is no skin 'vaen'. Did you mean 'vane'?",
            "content/garden/Vane.template(5): Vane/Other: there is no clip 'spni'. Did you mean 'spin'?",
        ], Build());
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
        Assert.Equal(
        [
            "content/hub/Gate.template(2): 'Come in' stays as it is in every language: give it a key of the hub's texts",
            "content/hub/Gate.template(3): The hub has no text 'btn_plya'. Did you mean 'btn_play'?",
        ], Build());
    }

    [Fact]
    public void Clips_and_materials_are_asked_whether_they_find_what_they_change()
    {
        WriteGarden();
        Write("garden/Gate.template", """{"name": "Gate", "Animator": {"states": "garden/swing"}, "children": [{"name": "Wing"}]}""");
        Write("garden/swing.data", """{"AnimatorStates": {"States": {"Closed": {"Then": "Opne", "Keys": {"Wing: turn": [[0, 0], [1, 90]], "Wnig: scale": [[0, 1]]}}, "Open": {}}}}""");
        Write("garden/glass.data", """{"Material": {"Effect": "Towards", "Numbers": {"_Toward": 1}}}""");
        Assert.Equal(
        [
            "content/garden/Gate.template(1): The animator of Gate: 'Gate' has no child 'Wnig'",
            "content/garden/Gate.template(1): The animator of Gate: there is no state 'Opne'. Did you mean 'Open'?",
            "content/garden/glass.data(1): The effect Towards reads no '_Toward'. Did you mean '_Towards'?",
        ], Build());
    }
}
