namespace Engine;

/// <summary>Moves the bodies of one world on by a fixed step and tells what touched. The transforms alone say where everything is.</summary>
internal abstract class World<TCollider, TBody> : IFrameSystem where TCollider : Collider where TBody : Body
{
    public readonly List<TCollider> Colliders = [];
    public readonly List<TBody> Bodies = [];
    protected readonly ContactLog Log;
    private int lastNumber, knownOrder;
    private bool hasOtherBodies;

    protected World(Touching trigger, int order)
    {
        Log = new ContactLog(trigger);
        Order = order;
        GameLoop.AddAfterFixedStep(this);
    }

    public int Order { get; }
    /// <summary>Grows when a collider comes or goes.</summary>
    protected int Changes { get; private set; }

    public void Join(TCollider collider)
    {
        if (collider.Number == 0) collider.Number = ++lastNumber;
        collider.Epoch++;
        collider.FindBody();
        Colliders.Add(collider);
        Changes++;
    }

    public void Leave(TCollider collider)
    {
        Colliders.Remove(collider);
        Changes++;
    }

    public void Join(TBody body)
    {
        Bodies.Add(body);
        hasOtherBodies = true;
    }

    public void Leave(TBody body)
    {
        Bodies.Remove(body);
        hasOtherBodies = true;
    }

    public void Step()
    {
        int order = SceneTree.Order;
        if (order != knownOrder || hasOtherBodies) // colliders may hang elsewhere now, bodies may have come or gone
            foreach (TCollider collider in Colliders) collider.FindBody();
        (knownOrder, hasOtherBodies) = (order, false);
        Log.Begin();
        GoOn(Clock.FIXED_STEP);
        Log.Tell();
    }

    protected abstract void GoOn(float seconds);
}
