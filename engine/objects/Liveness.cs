using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>Something that can be gone while references to it are still held.</summary>
public interface IDestroyable
{
    bool IsDestroyed { get; }
}

/// <summary>The one test for "is it still there?". A plain null check misses what was destroyed.</summary>
public static class Liveness
{
    extension([NotNullWhen(true)] IDestroyable? reference)
    {
        public bool IsAlive => reference is { IsDestroyed: false };
    }

    extension<T>(T? reference) where T : class, IDestroyable
    {
        /// <summary>The reference itself, or null when what it points to is gone: for <c>?.</c> and <c>??</c>.</summary>
        public T? OrNone => reference is { IsDestroyed: false } ? reference : null;
    }
}
