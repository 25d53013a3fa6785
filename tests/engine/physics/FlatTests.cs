/*
 * Tests flat colliders through point, box and ray queries, through triggers and contacts, and
 * through a body with gravity. Shapes are made by one helper that sets layer and place before the
 * collider is added. Queries are asked between steps and must see changes at once, while triggers
 * and contacts are told to a diary component as the game steps. The game runs at 50 frames a
 * second unless a test replaces it.
 */
namespace Tests;

/// <summary>The flat world: touch areas, tools held in a hand, and the runner.</summary>
public sealed class FlatTests : IDisposable
{
    /// <summary>
    /// The numbers are bit positions, so 1 shifted by one of them gives its mask for queries.
    /// </summary>
    private enum Layer { Runner = 8, Chest = 9 }

    private GamePlay play = Start(50);

    private static GamePlay Start(int framesPerSecond) => GamePlay.Start(framesPerSecond: framesPerSecond, begin: static () => { });
    public void Dispose() => play.Dispose();

    private void Pass(float seconds) => play.Step((int)MathF.Round(seconds * 50));

    private static T Shape<T>(string name, Vector3 at, Layer layer = 0) where T : Collider2, new()
    {
        SceneObject thing = new(name) { Layer = (int)layer };
        thing.Transform.LocalPosition = at;
        return thing.AddComponent<T>();
    }

    private static string Touched(Vector2 at)
    {
        // The query fills this buffer and returns how many it found; only that many entries may be
        // read. The mask -1 takes in all layers.
        Collider2[] found = new Collider2[10];
        return string.Join(' ', found.Take(World2.QueryPoint(at, -1, found)).Select(static collider => collider.Name));
    }

    [Fact]
    public void The_finger_finds_the_foremost_first_and_everything_where_it_is_now()
    {
        List<CircleCollider> row = [];
        foreach ((string name, float depth) in new[] { ("Back", 3f), ("Front", -2f), ("Middle", 1f), ("Newer", 1f), ("Drawn", 1f) })
            row.Add(Shape<CircleCollider>(name, new Vector3(0, 0, depth)));
        row[4].AddComponent<SpriteRenderer>().sortingOrder = 2;
        row.Add(Shape<CircleCollider>("Last", new Vector3(0, 0, 1)));
        // Smaller z comes first. At equal depth the higher sorting order wins, and after it the
        // collider made later.
        Assert.Equal("Front Drawn Last Newer Middle Back", Touched(default));
        Assert.Equal("Front", World2.At(default).OrNone?.Name);

        // No step follows these changes. One circle is off, one moved away, one destroyed, and the
        // one scaled to a tenth no longer reaches 0.2.
        row[1].Enabled = false;
        row[4].Position = new Vector3(9, 0, 0);
        row[3].Transform.LocalScale = new Vector3(0.1f);
        row[5].Object.DestroyNow();
        Assert.Equal("Middle Back", Touched(new Vector2(0.2f, 0)));
        row[1].Enabled = true;
        Assert.Equal("Front Middle Back", Touched(new Vector2(0.2f, 0)));
    }

    [Fact]
    public void A_notch_is_not_touched_even_when_mirrored_and_turned()
    {
        PolygonCollider arrow = Shape<PolygonCollider>("Arrow", new Vector3(5, 0, 0));
        // The last point dents the left side, so the notch lies between x 3 and 4 in the world.
        arrow.Points = [new(-2, -1), new(2, 0), new(-2, 1), new(-1, 0)];
        Assert.True(arrow.Contains(new Vector2(5, 0)));
        Assert.False(arrow.Contains(new Vector2(3.5f, 0)));
        // Mirrored, the notch lies between 6 and 7. The z scale of 0 must have no effect on a flat
        // shape.
        arrow.Transform.LocalScale = new Vector3(-1, 1, 0);
        Assert.False(arrow.Contains(new Vector2(6.5f, 0)));
        arrow.Transform.LocalAngles = new Vector3(0, 0, 90);
        // After the quarter turn the notch opens upwards and the tip points down to y -2.
        Assert.False(arrow.Contains(new Vector2(5, 1.5f)));
        Assert.True(arrow.Contains(new Vector2(5, -1.5f)));
        Assert.Equal(-2, arrow.Bounds.Y, 1e-4f);

        Collider2[] found = new Collider2[10];
        Assert.Equal(1, World2.QueryBox(new Vector2(5, -2), new Vector2(0.5f), -1, found));
        // This box lies inside the bounds but wholly within the notch, so testing bounds alone
        // would find it wrongly.
        Assert.Equal(0, World2.QueryBox(new Vector2(5, 1.75f), new Vector2(0.3f), -1, found));
    }

    private sealed class Diary : Component
    {
        public List<string> heard = [];

        public override void OnTriggerEntered(Collider2 other) => heard.Add($"enter {other.Name}");
        public override void OnTriggerStayed(Collider2 other) => heard.Add("stay");
        public override void OnTriggerLeft(Collider2 other) => heard.Add($"leave {other.Name}");
        public override void OnContactBegun(Contact contact) => heard.Add($"bump {contact.Other.Name}");
    }

    [Fact]
    public void A_tool_moved_by_hand_feels_what_it_is_held_to_in_every_step()
    {
        Diary brush = Shape<CircleCollider>("Brush", default).AddComponent<Diary>();
        CircleCollider cheek = Shape<CircleCollider>("Cheek", new Vector3(3, 0, 0));
        cheek.isTrigger = true;
        Pass(0.1f);
        brush.Position = new Vector3(2.5f, 0, 0);
        // Moving by hand tells nothing yet; touches are found in the next step.
        Assert.Empty(brush.heard);
        Pass(0.1f);
        cheek.Object.Active = false;
        Pass(0.1f);
        // 0.1 seconds are five steps: one to enter and four to stay. Switching the cheek off is
        // then told as leaving.
        Assert.Equal(["enter Cheek", "stay", "stay", "stay", "stay", "leave Cheek"], brush.heard);
        Assert.Empty(play.Messages);
    }

    /// <summary>
    /// Six tiles of width 4 make a floor from x -4 to 20 with its top at 0. The body is given 150
    /// frames to come to rest, so that callers can measure from the ground.
    /// </summary>
    private Body2 Runner()
    {
        for (int i = 0; i < 6; i++) Shape<RectCollider>("Ground", new Vector3(i * 4 - 2, -0.5f, 0)).Size = new Vector2(4, 1);
        RectCollider shape = Shape<RectCollider>("Runner", new Vector3(0, 0.5f, 0), Layer.Runner);
        Body2 body = shape.AddComponent<Body2>();
        body.gravityScale = 1.5f;
        play.Step(150);
        return body;
    }

    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void The_runner_jumps_equally_high_at_every_frame_rate(int framesPerSecond)
    {
        play.Dispose();
        play = Start(framesPerSecond);
        Body2 runner = Runner();
        runner.keepsX = true;
        float ground = runner.Position.Y, top = 0;
        // The push is given once, so its effect must not depend on how long a frame lasts.
        runner.AddForce(new Vector2(0, 450));
        for (int i = 0; i < framesPerSecond; i++)
        {
            play.Step();
            top = MathF.Max(top, runner.Position.Y);
        }
        Assert.Equal(2.66f, top - ground, 0.03f);
    }

    [Fact]
    public void The_runner_feels_no_seams_and_passes_the_chest()
    {
        // With this response the two layers pass through each other, but the contact is still
        // told.
        Responses.Set(Layer.Runner, Layer.Chest, Response.Report);
        Body2 runner = Runner();
        Diary diary = runner.AddComponent<Diary>();
        Shape<RectCollider>("Chest", new Vector3(10, 0.5f, 0), Layer.Chest);
        float ground = runner.Position.Y;
        while (runner.Position.X < 17)
        {
            runner.Velocity = new Vector2(8, runner.Velocity.Y);
            Pass(0.02f);
            // The runner crosses the seams at 4, 8, 12 and 16; catching on one would show as
            // upward speed.
            Assert.Equal(0, runner.Velocity.Y);
            Assert.Equal(ground, runner.Position.Y, 1e-3f);
        }
        Assert.Equal(1, diary.heard.Count(static line => line == "bump Chest"));
        // The ray starts 0.01 below the floor's top, inside the tile, so the distance is 0. The
        // shift binds before the exclusive or, which leaves all layers but the runner's.
        Assert.Equal("Ground", World2.CastRay(new Vector2(10, 0.5f) - new Vector2(0, 0.51f), new Vector2(0, -0.1f), -1 ^ 1 << (int)Layer.Runner, out float distance).OrNone?.Name);
        Assert.Equal(0, distance);
        Assert.Empty(play.Messages);
    }
}
