/// <summary>A pair of lengths as saved games hold it.</summary>
public sealed class SerializableVector2(float x, float y)
{
    public float x = x, y = y;

    public SerializableVector2() : this(0, 0) { }
}
