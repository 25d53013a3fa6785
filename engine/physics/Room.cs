using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Moves the bodies of the room's world on by one fixed step after another.</summary>
internal sealed class Room() : World<Collider3, Body3>(Touching.RoomTrigger, order: 0)
{
    private const int ROUNDS = 8, ROUNDS_APART = 3;
    /// <summary>Solid things may overlap by this much, so that what rests keeps touching.</summary>
    private const float SLACK = 0.005f;
    /// <summary>Slower bumps do not bounce: a pile comes to rest.</summary>
    private const float QUIET = 0.5f;

    public readonly List<SpringJoint> Springs = [];
    private readonly List<Collider3> sorted = [];
    private readonly List<HalfSpaceCollider> halfSpaces = [];
    private readonly List<Bump> bumps = [];

    protected override void GoOn(float seconds)
    {
        foreach (Body3 body in Bodies) body.TakeSpeed(seconds);
        foreach (SpringJoint spring in Springs) spring.Pull(seconds);
        FindPairs();
        StartFromLastStep();
        for (int i = 0; i < ROUNDS; i++)
            foreach (ref Bump bump in CollectionsMarshal.AsSpan(bumps)) bump.Solve();
        foreach (ref Pair pair in Log.Now)
            if (pair.Bump >= 0) (pair.Push, pair.Grip) = (bumps[pair.Bump].Push, bumps[pair.Bump].Grip);
        foreach (Body3 body in Bodies) body.GoOn(seconds);
        for (int i = 0; i < ROUNDS_APART; i++)
            foreach (ref Bump bump in CollectionsMarshal.AsSpan(bumps)) bump.MoveApart(SLACK);
    }

    private void FindPairs()
    {
        bumps.Clear();
        sorted.Clear();
        halfSpaces.Clear();
        foreach (Collider3 collider in Colliders)
        {
            if (collider.Body is { detectsCollisions: false }) continue;
            collider.Refresh();
            if (collider is HalfSpaceCollider halfSpace) halfSpaces.Add(halfSpace);
            else sorted.Add(collider);
        }
        Span<Collider3> all = CollectionsMarshal.AsSpan(sorted);
        all.Sort(Collider.ByPlace);
        for (int i = 0; i < all.Length; i++)
        {
            if (all[i] is SphereCollider sphere)
                foreach (HalfSpaceCollider halfSpace in halfSpaces) Test(sphere, halfSpace);
            for (int k = i + 1; k < all.Length && all[k].Left <= all[i].Right; k++)
            {
                // The same one comes first in every step, so that the next can start from what this one found.
                if (all[i] is SphereCollider a && (all[k] is not SphereCollider || a.Number < all[k].Number)) Test(a, all[k]);
                else if (all[k] is SphereCollider b) Test(b, all[i]);
            }
        }
        Log.Sort();
    }

    private void Test(SphereCollider sphere, Collider3 other)
    {
        if (ReferenceEquals(sphere.Body, other.Body)) return; // parts of one body, or nothing that moves
        Response response = Responses.Between(sphere.Object.Layer, other.Object.Layer);
        if (response == Response.Ignore) return;
        bool isTrigger = sphere.isTrigger || other.isTrigger;
        if (!isTrigger && !sphere.IsMoving && !other.IsMoving) return;
        if (other.GapTo(sphere.Middle, sphere.Reach, out Vector3 normal) > 0) return;

        bool isSolid = !isTrigger && response == Response.Solid;
        Log.Note(sphere, other, isTrigger, normal, sphere.Middle - normal * sphere.Reach, isSolid ? bumps.Count : -1);
        if (isSolid) bumps.Add(new Bump(sphere, other, normal, QUIET));
    }

    /// <summary>Bumps begin with what held them in the last step. Without that, piles never come to rest.</summary>
    private void StartFromLastStep()
    {
        Span<Bump> all = CollectionsMarshal.AsSpan(bumps);
        ReadOnlySpan<Pair> before = Log.Before;
        int at = 0;
        foreach (ref Pair pair in Log.Now)
        {
            while (at < before.Length && before[at].Key < pair.Key) at++;
            if (at == before.Length) break;
            if (pair.Bump >= 0 && before[at].Key == pair.Key && before[at].Bump >= 0) all[pair.Bump].Start(before[at].Push, before[at].Grip);
        }
    }
}
