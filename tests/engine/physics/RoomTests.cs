/*
 * Plays short scenes through the physics engine and checks where bodies end up and what contacts,
 * triggers, rays and springs report. A test builds its scene from Wall and Ball, lets time go by
 * with Pass, then reads positions or the lines that a Diary component wrote down. The play field
 * is started anew for each test and disposed after it, so objects belong to the play that is
 * running when they are made. Rascal instead changes the scene from inside its own callbacks, to
 * check that equal seeds lead to equal ends.
 */
namespace Tests;

/// <summary>The room's world: a floor that rises to the back, two walls, and what lives between them.</summary>
public sealed class RoomTests : IDisposable
{
    /// <summary>
    /// A unit normal 20 degrees off upright, since 1 / 2.7475 is the tangent of 20 degrees. A wall
    /// through the origin with this normal has its surface at y = 0.364 z.
    /// </summary>
    private static readonly Vector3 Slope = Vector3.Normalize(new Vector3(0, 2.7475f, -1));
    private GamePlay play = Start();

    private static GamePlay Start() => GamePlay.Start(seed: 5, framesPerSecond: 50, begin: static () => { });
    public void Dispose() => play.Dispose();

    /// <summary>
    /// Turns seconds into whole steps at the 50 a second that Start asks for: 0.02 is one step, 1.4
    /// is 70. Without the rounding, a product just below a whole number would lose a step.
    /// </summary>
    private void Pass(float seconds) => play.Step((int)MathF.Round(seconds * 50));

    private static SceneObject Wall(Vector3 at, Vector3 up)
    {
        SceneObject wall = new("Wall");
        wall.Transform.LocalPosition = at;
        // Turns the Y axis onto the wanted normal, about the line at right angles to both. If the
        // normal is UnitY already, the cross product is zero and normalizing it would give NaN, so
        // the wall stays unturned. The normal must have unit length for the arc cosine to give the
        // angle: -UnitX has Y = 0, hence 90 degrees.
        Vector3 axis = Vector3.Cross(Vector3.UnitY, up);
        if (axis != default) wall.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), MathF.Acos(up.Y));
        wall.AddComponent<HalfSpaceCollider>();
        return wall;
    }

    private static Body3 Ball(string name, Vector3 at, float radius = 0.5f, float damping = 0)
    {
        SceneObject ball = new(name);
        ball.Transform.LocalPosition = at;
        ball.AddComponent<SphereCollider>().Radius = radius;
        Body3 body = ball.AddComponent<Body3>();
        body.damping = damping;
        return body;
    }

    private sealed class Diary : Component
    {
        public List<string> heard = [];
        public Vector3 normal;

        public override void OnContactBegun(Contact contact)
        {
            normal = contact.Normal;
            heard.Add($"bump {contact.Other.Name}");
        }

        public override void OnTriggerEntered(Collider3 other) => heard.Add($"enter {other.Name}");
        public override void OnTriggerStayed(Collider3 other) => heard.Add("stay");
        public override void OnTriggerLeft(Collider3 other) => heard.Add($"leave {other.Name}");
    }

    [Fact]
    public void What_lands_on_the_slope_stays_there_and_what_is_thrown_flies_as_far_as_it_should()
    {
        Wall(default, Slope);
        Body3 creature = Ball("Creature", new Vector3(0, 3, 0), damping: 0);
        Diary diary = creature.AddComponent<Diary>();
        Pass(2);
        // A single line after 100 steps: a ball that stays on the slope keeps its contact instead
        // of beginning it again.
        Assert.Equal(["bump Wall"], diary.heard);
        Assert.Equal(0, Vector3.Distance(Slope, diary.normal), 1e-4f);

        // Strong damping gives the ball one second to settle. The 3000 steps after that may move
        // it by a thousandth of a unit at most, so even slow creeping downhill would fail.
        creature.damping = 25;
        Pass(1);
        Vector3 rest = creature.Position;
        Pass(60);
        Assert.Equal(0, Vector3.Distance(rest, creature.Position), 1e-3f);

        // At z = 2 the surface lies at 0.73, and a ball of radius 0.5 touches it with its centre
        // at about 1.26. That is a fall of 2.24, which takes some 0.68 seconds at a gravity of
        // 9.81, and 12 a second carries it about 8.1 along X.
        Body3 thrown = Ball("Thrown", new Vector3(0, 3.5f, 2));
        thrown.Velocity = new Vector3(12, 0, 0);
        Diary landing = thrown.AddComponent<Diary>();
        while (landing.heard.Count == 0) Pass(0.02f);
        Assert.InRange(thrown.Position.X, 7.5f, 10);
        Assert.Empty(play.Messages);
    }

    [Fact]
    public void A_fast_ball_does_not_get_through_a_wall()
    {
        Wall(new Vector3(10, 0, 0), -Vector3.UnitX);
        Body3 ball = Ball("Ball", default);
        ball.usesGravity = false;
        // 600 a second is 12 units in one step, more than the 10 to the wall, so the very first
        // step would carry the ball past the surface.
        ball.Velocity = new Vector3(600, 0, 0);
        Pass(1);
        Assert.InRange(ball.Position.X, 0, 10);
    }

    [Fact]
    public void Triggers_tell_who_enters_stays_and_leaves_however_it_comes_about()
    {
        SceneObject toy = new("Toy");
        BoxCollider area = toy.AddComponent<BoxCollider>();
        area.isTrigger = true;
        area.Size = new Vector3(2);
        Diary diary = toy.AddComponent<Diary>();
        Body3 princess = Ball("Princess", new Vector3(-3, 0, 0));
        princess.usesGravity = false;

        // Seven units in 1.4 seconds, from -3 to 4. The ball overlaps the area, which reaches from
        // -1 to 1, while its centre is between -1.5 and 1.5, so entering and leaving both fall
        // into this time.
        princess.Velocity = new Vector3(5, 0, 0);
        Pass(1.4f);
        Assert.Equal("enter Princess", diary.heard[0]);
        Assert.Equal("leave Princess", diary.heard[^1]);

        Expect(() => princess.Velocity = default);
        princess.isKinematic = true;
        Expect(() => princess.Position = default, "enter Princess");
        // The step in which she entered is already over, so the next 50 steps must give exactly
        // one "stay" each.
        diary.heard.Clear();
        Pass(1);
        Assert.Equal(50, diary.heard.Count(static line => line == "stay"));

        SphereCollider own = princess.GetComponent<SphereCollider>()!;
        Expect(() => own.Enabled = false, "leave Princess");
        Expect(() => own.Enabled = true, "enter Princess");
        // Off and on again between two steps still counts as leaving and entering, in that order,
        // though the overlap looks the same before and after.
        Expect(() =>
        {
            own.Enabled = false;
            own.Enabled = true;
        }, "leave Princess", "enter Princess");
        // A disabled listener hears no farewell, and enabling it again brings no second "enter":
        // the next check expects only the leaving.
        Expect(() => diary.Enabled = false);
        diary.Enabled = true;
        Expect(() => princess.Object.Active = false, "leave Princess");

        // Makes one change, runs one step and compares what was heard in order. The "stay" lines
        // are left out because they come with an overlap that merely goes on; with no news given,
        // nothing else may be heard.
        void Expect(Action change, params string[] news)
        {
            diary.heard.Clear();
            change();
            Pass(0.02f);
            Assert.Equal(news, diary.heard.Where(static line => line != "stay"));
        }
    }

    private sealed class Rascal : Component
    {
        public override void OnContactBegun(Contact contact) => Misbehave(contact.Other);
        public override void OnTriggerEntered(Collider3 other) => Misbehave(other);

        private void Misbehave(Collider other)
        {
            // Numbers above 7 do nothing, so some meetings pass quietly. The others destroy,
            // disable, move, add or reparent objects while the engine is still reporting the
            // contact.
            switch (Chance.Range(0, 12))
            {
                case 0: other.Object.DestroyNow(); break;
                case 1: Object.Destroy(); break;
                case 2: other.Enabled = false; break;
                case 3: Position = new Vector3(Chance.Range(-5f, 5f), 3, 0); break;
                case 4: AddOne(); break;
                case 5: GetComponent<SphereCollider>()!.isTrigger ^= true; break;
                // Only a rascal without children may join one without a living parent. That keeps
                // families two levels deep and rules out a cycle, as the friend cannot already
                // hang below this one.
                case 6 when other.GetComponent<Rascal>() is { } friend && !friend.Transform.Parent.IsAlive && Transform.ChildCount == 0: Transform.SetParent(friend.Transform); break;
                case 7: Transform.SetParent(null); break;
            }
        }

        public static void AddOne() =>
            Ball("Rascal", new Vector3(Chance.Range(-5f, 5f), Chance.Range(1f, 4f), Chance.Range(-1f, 1f))).AddComponent<Rascal>();
    }

    [Fact]
    public void Whatever_handlers_do_to_the_world_it_goes_on_and_does_the_same_again()
    {
        Assert.Equal(Play(), Play());

        string Play()
        {
            // Both rounds start from a fresh play with the same seed; leftovers of the first would
            // change the second.
            play.Dispose();
            play = Start();
            Wall(default, Slope);
            Wall(new Vector3(6, 0, 0), -Vector3.UnitX);
            Wall(new Vector3(-6, 0, 0), Vector3.UnitX);
            for (int i = 0; i < 3000; i++)
            {
                // Destroyed rascals are replaced by at most one a step here, so the crowd keeps
                // changing for all 3000 steps.
                if (SceneObject.FindAll<Rascal>().Count < 40) Rascal.AddOne();
                Pass(0.02f);
            }
            Assert.Empty(play.Messages);
            List<Rascal> left = SceneObject.FindAll<Rascal>();
            Assert.All(left, static rascal => Assert.True(float.IsFinite(rascal.Position.Length())));
            // Compares order as well as positions, so a single rascal that ends elsewhere makes
            // the two rounds differ.
            return string.Join(' ', left.Select(static rascal => rascal.Position));
        }
    }

    [Fact]
    public void A_ball_pit_comes_to_rest_and_allocates_nothing()
    {
        Wall(default, Vector3.UnitY);
        Wall(new Vector3(1.5f, 0, 0), -Vector3.UnitX);
        Wall(new Vector3(-1.5f, 0, 0), Vector3.UnitX);
        Wall(new Vector3(0, 0, 0.6f), -Vector3.UnitZ);
        Wall(new Vector3(0, 0, -0.6f), Vector3.UnitZ);
        List<Body3> balls = [];
        for (int i = 0; i < 60; i++)
        {
            // Three layers of two rows of ten, spaced 0.28 along X, which is just two radii. The
            // small shift by i keeps the layers from standing exactly above each other. Ball 37,
            // for example, starts at (0.66, 0.6, 0.287).
            balls.Add(Ball("Ball", new Vector3(i % 10 * 0.28f - 1.3f, 0.3f + i / 20 * 0.3f, i / 10 % 2 * 0.5f - 0.25f + i * 0.001f), 0.14f, 0.5f));
            balls[^1].isUpright = false;
        }
        Pass(2);
        foreach (Body3 ball in balls) ball.AddForce(new Vector3(Chance.Range(-3f, 3f), 4, 0), ForceKind.VelocityChange);
        Pass(20);
        // The pit has had 20 seconds to settle after the kick, so this measures 1000 steps of a
        // resting heap, on this thread only.
        long before = GC.GetAllocatedBytesForCurrentThread();
        Pass(20);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        for (int i = 0; i < balls.Count; i++)
        {
            Assert.True(balls[i].Velocity.Length() < 0.001f, $"ball {i} still moves at {balls[i].Velocity}");
            // Resting balls may sink into a wall by 0.01 of their radius of 0.14, and into each
            // other by 0.01 of the 0.28 between centres.
            Assert.InRange(balls[i].Position.X, -1.5f + 0.13f, 1.5f - 0.13f);
            Assert.InRange(balls[i].Position.Y, 0.13f, 2);
            for (int k = 0; k < i; k++) Assert.True(Vector3.Distance(balls[i].Position, balls[k].Position) > 0.27f);
        }
        Assert.Empty(play.Messages);
    }

    [Fact]
    public void Rays_and_spheres_find_what_is_solid_where_it_is_now()
    {
        Wall(default, Slope);
        Body3 ball = Ball("Ball", new Vector3(0, 5, 0));
        SceneObject box = new("Box");
        box.AddComponent<BoxCollider>().Size = new Vector3(2, 1, 1);
        box.Transform.LocalPosition = new Vector3(0, 8, 0);
        // Turned by 90 degrees the box is one wide and two high, so its top is at 9 and a ray from
        // 20 meets it after 11. A collider that ignored the turn would give 11.5.
        box.Transform.LocalAngles = new Vector3(0, 0, 90);

        Assert.Equal("Box", World3.CastRay(new Vector3(0, 20, 0), new Vector3(0, -30, 0), -1, out float distance).OrNone?.Name);
        Assert.Equal(11, distance, 1e-4f);
        // No step runs between moving and asking, so the queries have to follow the transforms by
        // themselves. The ball's top at 5.5 is now first, 14.5 below the start.
        box.Transform.LocalPosition = new Vector3(5, 8, 0);
        Assert.Equal("Ball", World3.CastRay(new Vector3(0, 20, 0), new Vector3(0, -30, 0), -1, out distance).OrNone?.Name);
        Assert.Equal(14.5f, distance, 1e-4f);
        // The length of the vector is the reach of the ray: 14 ends at a height of 6, half a unit
        // above the ball.
        Assert.Null(World3.CastRay(new Vector3(0, 20, 0), new Vector3(0, -14, 0), -1, out _));

        Collider3[] found = new Collider3[4];
        Assert.Equal(0, World3.QuerySphere(new Vector3(0, 1, 0), 0.5f, -1, found));
        ball.Position = new Vector3(0, 1, 0);
        Assert.Equal(1, World3.QuerySphere(new Vector3(0, 1, 0), 0.5f, -1, found));
        // From a height of 0.5 the slope is 0.47 away, within the radius, so wall and ball are
        // both found; from a height of 1 it was 0.94 away.
        Assert.Equal(2, World3.QuerySphere(new Vector3(0, 0.5f, 0), 0.5f, -1, found));
        ball.GetComponent<SphereCollider>()!.Enabled = false;
        Assert.Equal("Wall", World3.QuerySphere(new Vector3(0, 0.5f, 0), 0.5f, -1, found) == 1 ? found[0].Name : "");
    }

    [Fact]
    public void A_spring_carries_what_hangs_on_it_to_the_finger()
    {
        SpringJoint finger = new SceneObject("Finger").AddComponent<SpringJoint>();
        finger.Position = new Vector3(3, 4, 0);
        finger.body = Ball("Held", default);
        finger.stiffness = 5000;
        Pass(3);
        // The ball has no damping of its own and gravity stays on, so the joint alone has to stop
        // the swinging and keep the sag below 0.01.
        Assert.Equal(0, Vector3.Distance(finger.Position, finger.body.Position), 0.01f);
    }
}
