/// <summary>Where everybody stands at a party of one kind.</summary>
public sealed class AnimalsFormation
{
    public CelebrationTypes birthdayType;
    /// <summary>Goes to the princess whose party it is; the places go along.</summary>
    public Transform anchor = null!;
    /// <summary>In the order in which they are taken.</summary>
    public Transform[] animalPositions = [];
    /// <summary>The stretch of the room where a birthday becomes this kind of party.</summary>
    public Vector2 roomBoundaries;

    public CelebrationTypes Type => birthdayType;
    public IReadOnlyList<Transform> AnimalPositions => animalPositions;
    public Vector2 RoomBoundaries => roomBoundaries;

    public void SetAnchorPosition(Vector3 position) => anchor.WorldPosition = position;
}
