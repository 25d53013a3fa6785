/*
 * Hands out the item released last, or a new one when none is idle; nothing here locks, so threads
 * must not share a pool unguarded.
 */
namespace KamoKIDS.Utils;

/// <summary>Keeps idle objects of one kind for later.</summary>
public sealed class ObjectPool<T>
{
    private const int SMALLEST_ROOM = 4;

    private readonly Stack<T> pool;
    private readonly Func<T> objectFactory;
    private readonly Action<T>? onGet, onRelease;
    private readonly int maxCount;

    public ObjectPool(Func<T> _objectFactory, Action<T>? _onGet = null, Action<T>? _onRelease = null, int _initialCapacity = 0, int _maxCount = int.MaxValue)
    {
        ArgumentNullException.ThrowIfNull(_objectFactory);
        (objectFactory, onGet, onRelease, maxCount) = (_objectFactory, _onGet, _onRelease, _maxCount);
        pool = new Stack<T>(_initialCapacity > 0 ? _initialCapacity : SMALLEST_ROOM);
        for (int i = 0; i < _initialCapacity; i++) pool.Push(objectFactory());
    }

    public int Count => pool.Count;

    public T Get()
    {
        T item = pool.TryPop(out T? idle) ? idle : objectFactory();
        onGet?.Invoke(item);
        return item;
    }

    /// <summary>
    /// Release an item only once, or two later Get calls may return the same one. onRelease also
    /// runs for an item that a full pool then drops.
    /// </summary>
    public void Release(T _item)
    {
        ArgumentNullException.ThrowIfNull(_item);
        onRelease?.Invoke(_item);
        if (pool.Count < maxCount) pool.Push(_item);
    }

    public void Clear() => pool.Clear();
}
