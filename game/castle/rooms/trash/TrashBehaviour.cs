/// <summary>A piece of litter. A tap picks it up, and there is a coin under it.</summary>
public sealed class TrashBehaviour : Touchable
{
    /// <summary>How each type looks.</summary>
    public List<string> looks = [];
    public SkeletonRenderer figure = null!;
    public Collider2 touchArea = null!;

    public TrashData TrashData { get; private set; } = null!;
    public override bool CameraMovementAllowed => false;
    public event Action<TrashBehaviour>? OnTrashTaped;

    public void Init(TrashData data)
    {
        TrashData = data;
        // The type byte is the index into looks, so that list must follow the order of TrashType:
        // Paper, 4, wears the skin named in looks[4].
        figure.Wear(figure.data.FindSkin(looks[data.type]));
    }

    public override void OnTouch(KamoTouch touch) => PickUp();

    internal void PickUp()
    {
        // Whatever is not listed here sounds wet, coins included.
        bool isDry = (TrashType)TrashData.type is TrashType.CandyWrapper or TrashType.Ribbon or TrashType.Paper;
        (isDry ? InteractionSounds.PickUpPaperTrash : InteractionSounds.PickUpWetTrash).Play();
        // Listeners run before the piece is destroyed, so they can still read its data and
        // position; TrashManager pays the coins and drops it from the save here.
        OnTrashTaped?.Invoke(this);
        RoomBase room = RoomBase.Instance;
        room.PoofFXPrefab.Copy(Position, Quaternion.Identity, room.GameParent).Destroy(1);
        Object.Destroy();
    }

    /// <summary>
    /// The collider goes with the picture, so a hidden piece takes no taps.
    /// </summary>
    public void SetVisibility(bool isVisible) => figure.Enabled = touchArea.Enabled = isVisible;
}
