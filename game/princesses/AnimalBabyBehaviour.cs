/// <summary>A princess's egg in a room.</summary>
public sealed class AnimalBabyBehaviour : Component
{
    public PrincessType princessType = PrincessType.None;
    /// <summary>Until she hatches.</summary>
    public Timer timer = null!;
    public Transform eggCenterTransform = null!;
}
