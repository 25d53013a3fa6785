/// <summary>Keeps new fingers away from the room for as long as it blocks, as an open popup does.</summary>
public abstract class InputBlocker : Component
{
    public abstract bool IsBlocking { get; }
}
