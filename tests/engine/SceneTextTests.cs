/*
 * Checks scene text from end to end: what a correct text builds, what a wrong one reports and how
 * fast a big one loads. Build sends text through SceneWriter and gets bytes and a list of errors.
 * SceneData makes objects of the bytes when SceneLoader loads the name they were defined under,
 * and the tests take one step of the loop before they look. The theory cases each change one spot
 * of HOUSE, so an edit to that text can move the lines they expect.
 */
namespace Tests;

public sealed class SceneTextTests
{
    public enum Mood { Sleepy, Happy }
    public sealed record Treat(string Food, int Count = 1);
    public sealed class Rule
    {
        public required int Price { get; init => field = value >= 0 ? value : throw new ContentError($"price {value} is below 0"); }
        public Mood Mood { get; init; }
    }

    public sealed class Door : Component
    {
        [Data] public Signal Opened { get; private set; } = new();
        [Data] public Signal<int> Knocked { get; private set; } = new();
        /// <summary>
        /// Must be filled: null in the text is an error here, whereas Right leaves out next and
        /// builds without one.
        /// </summary>
        public Transform handle = null!;
        public Door? next;
    }

    public sealed class Bell : Component
    {
        public float pitch = 1;
        public Color color = Color.White;
        public Vector2 swing;
        public Mood? mood;
        public List<Treat> treats = [];
        public Rule[] rules = [];
        public Dictionary<Mood, string> words = [];
        public Curve curve = Curve.Linear;
        public SceneObject? flower;
        /// <summary>
        /// Stays out of the scene data, so a copied bell starts with an empty list and not with
        /// what its model has heard.
        /// </summary>
        [NotData] public List<string> heard = [];

        /// <summary>
        /// The signal decides the overload: Opened carries nothing and calls this one, while
        /// Knocked carries an int, so Raise(3) is heard as "ring 3".
        /// </summary>
        public void Ring() => heard.Add("ring");
        public void Ring(int times) => heard.Add($"ring {times}");
        public void Cheer(Mood mood) => heard.Add($"{mood}");
    }

    private sealed class Names : IAssetNames
    {
        public IReadOnlyList<Type> ComponentsOf(string template) => [typeof(Transform)];
        public IReadOnlySet<string> Of(Type type) => type == typeof(Template) ? new HashSet<string> { "garden/Flower" } : new HashSet<string>();
    }

    private const string HOUSE = """
        [
          // one half of a double door, which is open
          {
            "template": "Door", "name": "Left", "at": [-1, 0, 2], "turn": 90, "scale": 2,
            "Door": {"next": "Right"},
            "parts": {"Handle/Knob": {"tag": "golden", "active": false}}
          },
          {
            "template": "Door", "name": "Right", "layer": "Interface",
            "children": [{
              "name": "Bell",
              "Bell": {
                "pitch": 1.5, "color": "#FF000080", "swing": [1, 2], "mood": "Happy", "flower": "garden/Flower",
                "treats": [{"Food": "apple", "Count": 3}, ["pear"]],
                "rules": [{"Price": 5, "Mood": "Happy"}],
                "words": {"Sleepy": "yawn"},
                "curve": [[0, 0], [2, 4]],
              }
            }],
            "Door": {
              "Opened": [{"to": "Bell", "do": "Ring"}, {"to": "Bell", "do": "Bell.Cheer", "with": "Happy"}, {"to": "Left/Handle", "do": "Active", "with": false}],
              "Knocked": {"to": "Bell", "do": "Ring"}
            }
          }
        ]
        """;

    /// <summary>
    /// The handle is given by a path from the template's own root. Each door must end up with the
    /// handle of its own copy, although the roots are renamed Left and Right.
    /// </summary>
    private const string DOOR = """{"Door": {"handle": "Door/Handle"}, "children": [{"name": "Handle", "children": [{"name": "Knob"}]}]}""";

    private static (byte[] Built, IReadOnlyList<ContentError> Errors) Build(string text) =>
        SceneWriter.Build("rooms/House.scene", text, path => path == "Door" ? DOOR : null, new Names());

    [Fact]
    public void A_scene_holds_what_its_text_says()
    {
        Run.Begin(new RunOptions { IsStepped = true });
        SceneObject flower = SceneObject.Draft("Flower");
        Assets.Give("garden/Flower", new Template(flower));
        (byte[] built, IReadOnlyList<ContentError> errors) = Build(HOUSE);
        Assert.Empty(errors);

        SceneLoader.Define("House", () => new SceneData(built).Make());
        SceneLoader.Load("House");
        GameLoop.Step(0.02);

        Door left = SceneObject.Find("Left")!.GetComponent<Door>()!, right = SceneObject.Find("Right")!.GetComponent<Door>()!;
        Assert.Same(right, left.next);
        Assert.Equal(("Left", "Right"), (left.handle.Parent!.Name, right.handle.Parent!.Name));
        Assert.Equal((new Vector3(-1, 0, 2), new Vector3(0, 0, 90), new Vector3(2)), (left.Transform.LocalPosition, Vector3.Round(left.Transform.LocalAngles), left.Transform.LocalScale));
        SceneObject knob = left.handle[0].Object;
        // The parts entry changes the knob of Left alone; the knob of Right keeps its empty tag.
        Assert.Equal(("golden", false, "", 5), (knob.Tag, knob.Active, right.handle[0].Object.Tag, right.Object.Layer));

        Bell bell = right.GetComponentInChildren<Bell>()!;
        // Hex 80 is 128, hence the alpha of 128/255, and the curve from (0, 0) to (2, 4) is 2 half
        // way along.
        Assert.Equal((1.5f, new Color(1, 0, 0, 128 / 255f), new Vector2(1, 2), Mood.Happy, 2f), (bell.pitch, bell.color, bell.swing, bell.mood, bell.curve.At(1)));
        Assert.Equal([new Treat("apple", 3), new Treat("pear")], bell.treats);
        Assert.Equal((5, Mood.Happy, "yawn"), (bell.rules[0].Price, bell.rules[0].Mood, bell.words[Mood.Sleepy]));
        Assert.Same(flower, bell.flower);

        right.Opened.Raise();
        right.Knocked.Raise(3);
        Assert.Equal(["ring", "Happy", "ring 3"], bell.heard);
        Assert.False(left.handle.Object.Active);

        // The extra ring lands at index 3 and is removed again, so that the count of 3 at the end
        // can show that the copy's signal left this bell alone. Telling an object that does not
        // exist must pass without an exception.
        SceneObject.Tell("Bell", "Ring");
        SceneObject.Tell("Nobody", "Ring", "now");
        Assert.Equal("ring", bell.heard[^1]);
        bell.heard.RemoveAt(3);

        SceneObject copy = right.Object.Copy(); // the copy's bell rings for the copy's door
        copy.GetComponent<Door>()!.Opened.Raise();
        Assert.Equal(["ring", "Happy"], copy.GetComponentInChildren<Bell>()!.heard);
        Assert.Equal(3, bell.heard.Count);
    }

    /// <summary>
    /// The text to replace should occur once in HOUSE. The comma after the first Ring, for example,
    /// keeps the Knocked line out of the match.
    /// </summary>
    [Theory]
    [InlineData("\"pitch\": 1.5", "\"pich\": 1.5", 13, "Bell has no 'pich'. Did you mean 'pitch'?")]
    [InlineData("\"next\": \"Right\"", "\"next\": \"Rihgt\"", 5, "there is no object or template 'Rihgt'. Did you mean 'Right'?")]
    [InlineData("\"next\": \"Right\"", "\"next\": \"Bell\"", 5, "'Bell' has no Door, only Transform, Bell")]
    [InlineData("\"to\": \"Bell\", \"do\": \"Ring\"}, ", "\"to\": \"Bell\", \"do\": \"Rnig\"}, ", 21, "nothing on 'Bell' can do 'Rnig'. Did you mean 'Ring'?")]
    [InlineData("garden/Flower", "garden/Flour", 13, "there is no object or template 'garden/Flour'. Did you mean 'garden/Flower'?")]
    [InlineData("\"Price\": 5", "\"Price\": -5", 15, "price -5 is below 0")]
    [InlineData("\"mood\": \"Happy\"", "\"mood\": \"Hapy\"", 13, "there is no Mood 'Hapy'. Did you mean 'Happy'?")]
    [InlineData("Handle/Knob", "Handle/Nob", 6, "'Left' has no part 'Handle/Nob'. Did you mean 'Handle/Knob'?")]
    [InlineData("\"Bell\": {\n", "\"Bel\": {\n", 12, "there is no component 'Bel'. Did you mean 'Bell'?")]
    [InlineData("\"layer\": \"Interface\"", "\"Layer\": \"Interface\"", 9, "there is no component 'Layer'.")]
    [InlineData("\"Door\": {\"next\": \"Right\"},", "\"Door\": {\"handle\": null},", 5, "Door on 'Left' needs 'handle' (a Transform)")]
    public void A_mistake_is_named_with_its_place_and_what_was_meant(string right, string wrong, int line, string sentence)
    {
        // Stops a case whose text no longer occurs in HOUSE, as Replace would then change nothing.
        // Line endings are made alike first because one case spans a line break.
        Assert.Contains(right, HOUSE.ReplaceLineEndings("\n"));
        ContentError error = Assert.Single(Build(HOUSE.ReplaceLineEndings("\n").Replace(right, wrong)).Errors);
        Assert.Equal(("rooms/House.scene", line), (error.File, error.Line));
        Assert.Contains(sentence, error.Message);
    }

    [Fact]
    public void A_scene_of_5000_objects_is_there_within_milliseconds()
    {
        Run.Begin(new RunOptions { IsStepped = true });
        // Two entries under Bell put two components on one object: 500 rooms with 9 bells make 500
        // * 10 = 5000 objects and 500 * 9 * 2 = 9000 Bell components.
        const string BELL = """
            {"name": "Bell %", "tag": "bell", "at": [0, 3, 1], "scale": 2, "Bell": [{"pitch": 1.5, "swing": [1, 2]}, {"color": "#FF8800"}],
             "Door": {"handle": "Bell %", "Opened": {"do": "Ring"}}}
            """;
        string bells = string.Join(',', Enumerable.Range(0, 9).Select(static i => BELL.Replace("%", $"{i}")));
        string objects = string.Join(',', Enumerable.Range(0, 500).Select(i => $"{{\"name\": \"Room {i}\", \"at\": [{i}, 2, 0], \"children\": [{bells}]}}"));
        (byte[] built, IReadOnlyList<ContentError> errors) = Build($"[{objects}]");
        Assert.Empty(errors);

        double best = double.MaxValue;
        // The best of eight rounds counts, in processor time and not by the clock, so warming up
        // and other programs weigh little. Finding 9000 after each round also shows that a load
        // clears away the scene before it.
        for (int i = 0; i < 8; i++)
        {
            TimeSpan start = Environment.CpuUsage.TotalTime;
            SceneLoader.Define("Big", () => new SceneData(built).Make());
            SceneLoader.Load("Big");
            GameLoop.Step(0.02);
            best = Math.Min(best, (Environment.CpuUsage.TotalTime - start).TotalMilliseconds);
            Assert.Equal(9000, SceneObject.FindAll<Bell>().Count);
        }
        Assert.True(best < 200, $"{best:0} ms");
    }
}
