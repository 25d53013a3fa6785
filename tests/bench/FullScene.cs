/*
 * Measures a frame of a scene with many objects and little to do. The row first builds 500 parents
 * with nine children each, then returns an action that steps the loop, draws and ends the frame.
 * Only the one Busy on each parent has work, a counter; Quiet overrides nothing.
 */
namespace Bench;

/// <summary>What the engine itself costs when a scene is full of things that mostly do nothing.</summary>
public static class FullScene
{
    private sealed class Quiet : Component;

    private sealed class Busy : Component
    {
        public int steps;
        public override void OnFrame() => steps++;
    }

    public static IEnumerable<Row> Rows =>
    [
        new("20,000 components on 5,000 objects, 500 step", 0.2, static () =>
        {
            for (int i = 0; i < 500; i++)
            {
                SceneObject parent = new($"Parent {i}");
                parent.AddComponent<Busy>();
                for (int j = 0; j < 9; j++) new SceneObject($"Child {j}", parent.Transform);
                // Brings each object to four components. A parent already has its Transform and
                // Busy, so it gets two more; a child has only its Transform and gets three. 500
                // times 10 objects times 4 makes 20,000.
                foreach (Transform thing in parent.GetComponentsInChildren<Transform>())
                    for (int k = thing == parent.Transform ? 2 : 1; k < 4; k++) thing.AddComponent<Quiet>();
            }
            return static () =>
            {
                GameLoop.Step(1d / 60);
                Drawing.DrawFrame();
                GameLoop.End();
            };
        }),
    ];
}
