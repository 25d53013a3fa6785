/*
 * Measures bodies in a room, touch shapes in the flat world, and tweens. Each row hands its
 * filling method to Frames, which runs it once and returns the action that steps and ends one
 * frame. Shape makes the objects for both worlds, and Walker and Wobble keep them moving so that
 * there are contacts to work out.
 */
namespace Bench;

/// <summary>What moves: bodies in the room and the flat world, and tweens. A row takes one whole frame with one fixed step.</summary>
public static class Movement
{
    public static IEnumerable<Row> Rows =>
    [
        new("40 walkers, 60 balls and 30 triggers in a room", 0.25, () => Frames(FillRoom)),
        new("300 touch shapes, 60 moved and scaled", 0.1, () => Frames(FillFlat)),
        new("1,000 tweens", 0.2, () => Frames(StartTweens)),
    ];

    private static Action Frames(Action fill)
    {
        fill();
        return static () =>
        {
            GameLoop.Step(Clock.FIXED_STEP);
            GameLoop.End();
        };
    }

    private sealed class Walker : Component
    {
        /// <summary>
        /// The force along X; its sign is the direction.
        /// </summary>
        private float way = 60;

        public override void OnFixedStep()
        {
            // Sets the direction from the side instead of flipping it: at X = 7.5 it becomes -60,
            // at -7.5 it becomes 60. A flip would change it again in each step that the walker
            // spends beyond 7.
            if (MathF.Abs(Position.X) > 7) way = -MathF.CopySign(60, Position.X);
            GetComponent<Body3>()!.AddForce(new Vector3(way, 0, 0));
        }

        public override void OnTriggerEntered(Collider3 other) => way = -way;
    }

    private static T Shape<T>(Vector3 at, Vector3 turn = default) where T : Collider, new()
    {
        SceneObject thing = new(typeof(T).Name);
        thing.Transform.LocalPosition = at;
        thing.Transform.LocalAngles = turn;
        return thing.AddComponent<T>();
    }

    private static void FillRoom()
    {
        // A floor that leans by 20 degrees, then planes at X = 8, X = -8 and Z = -6. The walkers
        // turn at 7, before the side walls.
        Shape<HalfSpaceCollider>(default, new Vector3(-20, 0, 0));
        Shape<HalfSpaceCollider>(new Vector3(8, 0, 0), new Vector3(0, 0, 90));
        Shape<HalfSpaceCollider>(new Vector3(-8, 0, 0), new Vector3(0, 0, -90));
        Shape<HalfSpaceCollider>(new Vector3(0, 0, -6), new Vector3(90, 0, 0));
        for (int i = 0; i < 40; i++)
        {
            // Four layers of ten. The division is one of whole numbers: walker 23 starts at (-2,
            // 4, 1).
            SphereCollider walker = Shape<SphereCollider>(new Vector3(i % 10 - 5, 2 + i / 10, i % 4 - 2));
            walker.AddComponent<Body3>().damping = 25;
            walker.AddComponent<Walker>();
        }
        for (int i = 0; i < 60; i++)
        {
            // Six layers of ten, half a unit apart. The division comes first and drops the rest:
            // ball 25 starts at (2.5, 6, -4.9).
            SphereCollider ball = Shape<SphereCollider>(new Vector3(i % 10 * 0.5f, 5 + i / 10 * 0.5f, i % 3 * 0.1f - 5));
            ball.Radius = 0.2f;
            ball.AddComponent<Body3>().damping = 0.5f;
        }
        // Three rows of ten in the walkers' way; each one entered turns a walker round. Box 15
        // stands at (0.5, 1, -1).
        for (int i = 0; i < 30; i++) Shape<BoxCollider>(new Vector3(i % 10 * 1.5f - 7, 1, i / 10 * 2 - 3)).isTrigger = true;
    }

    private sealed class Wobble : Component
    {
        public override void OnFrame()
        {
            // Runs from -1 to 1, so the scale stays between 0.75 and 1.25. The height is set, not
            // added to, whatever row the shape began in.
            float swing = MathF.Sin(Clock.GameTime * 3);
            Transform.LocalPosition = Transform.LocalPosition with { Y = swing };
            Transform.LocalScale = new Vector3(1 + swing / 4);
        }

        public override void OnTriggerEntered(Collider2 other) { }
    }

    private static void FillFlat()
    {
        for (int i = 0; i < 300; i++)
        {
            // Five rows of 60: shape 125 is at (2.5, 4).
            Vector3 place = new(i % 60 * 0.5f, i / 60 * 2, 0);
            Collider2 shape = i % 3 == 0 ? Shape<PolygonCollider>(place) : i % 3 == 1 ? Shape<CircleCollider>(place) : Shape<RectCollider>(place);
            shape.isTrigger = true;
            // Every fifth shape makes 60 of 300. As the kinds change by threes, 20 of each kind
            // move.
            if (i % 5 == 0) shape.AddComponent<Wobble>();
        }
    }

    private static void StartTweens()
    {
        // The third value grows from 0.5 to 1.499, so no two tweens are alike.
        for (int i = 0; i < 1000; i++) Tween.Scale(new SceneObject("Star").Transform, 2, 0.5f + i / 1000f).With(Ease.InOutSine).PingPong();
    }
}
