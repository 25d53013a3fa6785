using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Moves the bodies of the flat world on by one fixed step after another.</summary>
internal sealed class Flat() : World<Collider2, Body2>(Touching.FlatTrigger, order: 10)
{
    /// <summary>A body this far inside the ground, and by what it fell in a step, still stands on it. Seams between ground boxes are never felt.</summary>
    private const float STEP_UP = 0.05f;
    /// <summary>What stands stays this far in the ground, so that it keeps touching.</summary>
    private const float SLACK = 0.001f;

    public readonly FlatShape Probe = new();
    private readonly List<Collider2> sorted = [];
    private int sortedAt;

    protected override void GoOn(float seconds)
    {
        foreach (Body2 body in Bodies) body.GoOn(seconds);
        foreach (Collider2 collider in Colliders) collider.Refresh();
        Span<Collider2> all = SortByPlace();
        for (int i = 0; i < all.Length; i++)
            for (int k = i + 1; k < all.Length && all[k].Left <= all[i].Right; k++) Test(all[i], all[k]);
        Log.Sort();
    }

    /// <summary>From one step to the next few of them change places: those move within the order of the last one.</summary>
    private Span<Collider2> SortByPlace()
    {
        if (sortedAt != Changes)
        {
            sortedAt = Changes;
            sorted.Clear();
            sorted.AddRange(Colliders);
            CollectionsMarshal.AsSpan(sorted).Sort(Collider.ByPlace);
        }
        Span<Collider2> all = CollectionsMarshal.AsSpan(sorted);
        for (int i = 1; i < all.Length; i++)
            for (int at = i; at > 0 && Collider.ByPlace(all[at - 1], all[at]) > 0; at--) (all[at - 1], all[at]) = (all[at], all[at - 1]);
        return all;
    }

    private void Test(Collider2 a, Collider2 b)
    {
        bool isTrigger = a.isTrigger || b.isTrigger;
        if (isTrigger ? ((a.Object.Feels | b.Object.Feels) & Touching.FlatTrigger) == 0 : !a.IsMoving && !b.IsMoving) return;
        if (a.Body.IsAlive && ReferenceEquals(a.Body, b.Body)) return;
        Response response = Responses.Between(a.Object.Layer, b.Object.Layer);
        if (response == Response.Ignore || !a.Shape.Overlaps(b.Shape)) return;

        Vector2 normal = default;
        if (!isTrigger) normal = a.IsMoving ? Stand(a, b, response) : -Stand(b, a, response);
        Vector2 point = (Vector2.Max(a.Shape.Low, b.Shape.Low) + Vector2.Min(a.Shape.High, b.Shape.High)) / 2;
        Log.Note(a, b, isTrigger, new Vector3(normal, 0), new Vector3(point, 0), -1);
    }

    /// <summary>Keeps a moving collider above or below something solid, or out of its side when it may move sideways.</summary>
    /// <returns>Where it is pushed to.</returns>
    private static Vector2 Stand(Collider2 moving, Collider2 solid, Response response)
    {
        Body2 body = moving.Body!;
        FlatShape own = moving.Shape, other = solid.Shape;
        float up = own.RiseOnto(other), down = other.RiseOnto(own);
        Vector2 normal, push;
        if (up <= MathF.Max(0, -body.Moved.Y) + STEP_UP)
        {
            normal = Vector2.UnitY;
            push = normal * MathF.Max(0, up - SLACK);
        }
        else if (down <= MathF.Max(0, body.Moved.Y) + STEP_UP)
        {
            normal = -Vector2.UnitY;
            push = normal * down;
        }
        else
        {
            bool isRight = own.Low.X + own.High.X > other.Low.X + other.High.X;
            normal = isRight ? Vector2.UnitX : -Vector2.UnitX;
            push = body.keepsX ? default : normal * (isRight ? other.High.X - own.Low.X : own.High.X - other.Low.X);
        }
        if (response != Response.Solid) return normal;

        body.Transform.Move(new Vector3(push, 0));
        moving.Refresh();
        float speed = Vector2.Dot(body.Velocity, normal);
        if (speed < 0 && !(body.keepsX && normal.Y == 0)) body.Velocity -= normal * speed;
        return normal;
    }
}
