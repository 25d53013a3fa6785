/*
 * Samples a moving position into an inline buffer: Follow gathers time until one step has passed,
 * then shifts older places back and fills the front.
 */
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Where a particle has been lately, newest first.</summary>
internal struct Trail(Vector3 start)
{
    public const int LENGTH = 12;

    [InlineArray(LENGTH)]
    private struct Places
    {
        private Vector3 first;
    }

    private Places places;
    private Vector3 latest = start;
    private float since;

    public int Count { get; private set; }

    public readonly Vector3 this[int index] => places[index];

    public void Follow(Vector3 position, float seconds, float length)
    {
        since += seconds;
        float step = length / LENGTH;
        if (Count > 0 && since < step) return;
        // With length 1.2 and 0.25 gathered, step is 0.1 and passed 2: position and its midpoint
        // to latest go in.
        int passed = Math.Clamp((int)(since / step), 1, LENGTH);
        // Runs from the end, so no place is overwritten before it is copied.
        for (int i = LENGTH - 1; i >= passed; i--) places[i] = places[i - passed];
        for (int i = 0; i < passed; i++) places[i] = Vector3.Lerp(position, latest, (float)i / passed);
        Count = Math.Min(LENGTH, Count + passed);
        latest = position;
        since = 0;
    }
}
