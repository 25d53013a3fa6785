namespace Engine;

/// <summary>What solid colliders of two layers do to each other.</summary>
public enum Response : byte
{
    /// <summary>They bump.</summary>
    Solid,
    /// <summary>They notice each other and go on.</summary>
    Report,
    Ignore,
}

/// <summary>What the layers of objects do to each other, in both worlds. They bump unless something else is said.</summary>
public static class Responses
{
    private const int LAYERS = 32;

    private sealed class State
    {
        public readonly Response[] Table = new Response[LAYERS * LAYERS];
    }

    private static readonly PerRun<State> state = new();

    /// <param name="one">A member of an enumeration of layers.</param>
    /// <param name="other">A member of an enumeration of layers.</param>
    public static void Set(Enum one, Enum other, Response response)
    {
        int a = Convert.ToInt32(one, null), b = Convert.ToInt32(other, null);
        state.Value.Table[a * LAYERS + b] = state.Value.Table[b * LAYERS + a] = response;
    }

    public static Response Between(int layer, int other) => state.Value.Table[layer * LAYERS + other];
}
