namespace Engine;

/// <summary>
/// Something with weight. Its transform alone says where it is: whoever moves that needs to tell nobody.
/// </summary>
public abstract class Body : Component
{
    public float mass = 1;
    /// <summary>The share of its speed that it would lose in a second; 50 and more stop it in every step.</summary>
    public float damping;
    /// <summary>Others move it. It still enters triggers and pushes aside what it meets.</summary>
    public bool isKinematic;

    private Vector3 shown, actual;

    /// <summary>How far the last fixed step moved it.</summary>
    public Vector3 Moved { get; private protected set; }

    private protected void Move(Vector3 way)
    {
        Moved = way;
        if (way != default) Transform.Move(way);
    }

    /// <summary>Puts it where it is between its last two steps, so that it moves evenly at every frame rate.</summary>
    /// <param name="part">Of the last step, what has not passed yet.</param>
    internal void ShowBack(float part)
    {
        if (Moved == default) return;
        actual = Transform.LocalPosition;
        Transform.Move(Moved * -part);
        shown = Transform.LocalPosition;
    }

    /// <summary>After drawing, unless somebody moved it meanwhile.</summary>
    internal void PutBack()
    {
        if (Moved != default && Transform.LocalPosition == shown) Transform.LocalPosition = actual;
    }
}

/// <summary>
/// Bodies step 50 times a second, frames come as they like. While a frame is drawn, each body stands where it was between its last two
/// steps; game code always sees the true place.
/// </summary>
internal static class BodyDrawing
{
    public static void Begin()
    {
        float part = 1 - Clock.Unspent / Clock.FIXED_STEP;
        foreach (Body3 body in World3.Room.Bodies) body.ShowBack(part);
        foreach (Body2 body in World2.Flat.Bodies) body.ShowBack(part);
    }

    public static void End()
    {
        foreach (Body3 body in World3.Room.Bodies) body.PutBack();
        foreach (Body2 body in World2.Flat.Bodies) body.PutBack();
    }
}
