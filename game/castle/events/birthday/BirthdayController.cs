/// <summary>Prepares the party when somebody has her birthday.</summary>
public abstract class BirthdayController : Component
{
    public abstract void Initialize();
}
