/*
 * Copies a component together with its object and child, then checks what became of each field.
 * References into the copied tree must point to the twin, references outside it stay, changeable
 * objects are made anew and unchangeable ones are shared.
 */
namespace Tests;

public sealed class CopyTests
{
    public sealed class Kite : Component
    {
        public int length = 3;
        public Transform? tail;
        public SceneObject? owner;
        public List<SceneObject> ribbons = [];
        /// <summary>
        /// Has a writable field, so the copy needs its own; Plan below has none and can be shared.
        /// </summary>
        public Reel reel = new();
        /// <summary>
        /// Can't be changed either, but it refers to a Transform, so the copy needs a new one that
        /// points to its own tail.
        /// </summary>
        public Knot? knot;
        public Plan plan = new("paper", 2);
        [NotData] public int winds;
        [Data] public string Motto { get; set; } = "";
        public string heard = "";

        /// <summary>
        /// Records what is already in place at creation: the length set by prepare, the remapped
        /// tail and the parent.
        /// </summary>
        public override void OnCreated() => heard = $"{length} {tail.OrNone?.Object.Path}";
    }

    public sealed class Reel { public float line = 10; }
    public sealed record Knot(Transform At);
    public sealed record Plan(string Paper, int Sticks);

    [Fact]
    public void A_copy_lives_at_once_points_into_itself_and_shares_nothing_that_can_change()
    {
        Run.Begin(new RunOptions { IsStepped = true });
        SceneObject hill = new("Hill"), original = SceneObject.Draft("Kite");
        hill.Transform.LocalPosition = new Vector3(10, 0, 0);
        SceneObject tail = SceneObject.Draft("Tail");
        tail.Transform.SetParent(original.Transform);
        tail.Tag = "long";
        tail.Active = false;
        Kite kite = original.AddComponent<Kite>();
        (kite.tail, kite.owner, kite.Motto, kite.winds, kite.knot) = (tail.Transform, hill, "up!", 7, new Knot(tail.Transform));
        kite.ribbons.Add(tail);
        kite.ribbons.Add(hill);

        // Position is given in world space: 12 under a hill at 10 gives a local X of 2. Since
        // prepare runs before OnCreated, the copy hears 5 and not 3.
        Kite copy = kite.Copy(new Vector3(12, 1, 0), Quaternion.Identity, hill.Transform, prepare: made => made.length = 5);

        Assert.Equal("5 Hill/Kite/Tail", copy.heard);
        Assert.Equal("", kite.heard); // no step runs in a template
        Assert.Equal(new Vector3(2, 1, 0), copy.Transform.LocalPosition);
        Transform twin = copy.Transform[0];
        Assert.Equal(("long", false, true), (twin.Object.Tag, twin.Object.Active, copy.Object.ActiveInHierarchy));
        Assert.Same(twin, copy.tail);
        Assert.Same(hill, copy.owner);
        Assert.Equal([twin.Object, hill], copy.ribbons);
        Assert.Same(twin, copy.knot!.At);
        // The marked property is carried over, while the NotData field falls back from 7 to 0.
        Assert.Equal(("up!", 0), (copy.Motto, copy.winds));
        Assert.NotSame(kite.reel, copy.reel);
        Assert.Same(kite.plan, copy.plan);
    }
}
