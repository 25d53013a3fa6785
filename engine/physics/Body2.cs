namespace Engine;

/// <summary>Lets its object fall and fly in the flat world, with all colliders on and below it. It never turns.</summary>
public sealed class Body2 : Body
{
    public float gravityScale = 1;
    /// <summary>It only rises and falls.</summary>
    public bool keepsX;

    private Vector2 force;

    public Vector2 Velocity { get; set; }

    /// <summary>Acts for one fixed step.</summary>
    public void AddForce(Vector2 force) => this.force += force;

    public override void OnEnabled() => World2.Flat.Join(this);

    public override void OnDisabled()
    {
        World2.Flat.Leave(this);
        Stop();
    }

    private void Stop()
    {
        Velocity = force = default;
        Moved = default;
    }

    internal void GoOn(float seconds)
    {
        if (isKinematic)
        {
            Stop();
            return;
        }
        Vector2 speed = Velocity + (World2.Gravity * gravityScale + force / mass) * seconds;
        speed *= MathF.Max(0, 1 - damping * seconds);
        if (keepsX) speed.X = 0;
        Velocity = speed;
        force = default;
        Move(new Vector3(speed * seconds, 0));
    }
}
