/// <summary>One of several seats of a toy. It stands on the floor where she goes to get in.</summary>
public sealed class SeatBase : PlainToy
{
    /// <summary>Where her back ends, in drawing order, and how near to the viewer all backs are.</summary>
    private const string FRONT = "legL";
    private const float BACKS_DEPTH = -0.2f;

    public MultipleSeatsToy toy = null!;
    /// <summary>Neighbours sit close, each a little nearer than the one to her left. Wings and long hair are behind them all, or they would hide faces.</summary>
    public bool isCramped;
    /// <summary>Each time she sits in one of these ways, if there are any.</summary>
    public List<SpineAni> choices = [];
    /// <summary>How she gets down to that: only then her skirt becomes a lap.</summary>
    public SpineAni? down;

    /// <summary>Of all but her back.</summary>
    private float depth;

    public SeatBase() => transferAnimalTouch = false;

    public override void OnCreated()
    {
        base.OnCreated();
        depth = animalPosOffset.Z;
    }

    public override bool IsFree => base.IsFree && !toy.IsInCompany;
    /// <summary>The seat is taken.</summary>
    public bool HasCreature => state is EquippableMapObjectState.Equipping or EquippableMapObjectState.Equipped;

    public override bool GivesWay => !HasCreature;

    /// <param name="equippedByMovingPrincess">The toy has called her here.</param>
    public override bool EquipToy(PrincessBehaviour princess, bool selfEquipped = false, bool equippedByMovingPrincess = false,
        bool fixPrincessYPositionInToy = false, bool equippedByDraggingPrincess = false)
    {
        if (!equippedByMovingPrincess && !toy.GetIfAbleToEquip(princess)) return false;
        SeatBase seat = equippedByMovingPrincess ? this : toy.ChooseSeat(this);
        if (!ReferenceEquals(seat, this)) return seat.EquipToy(princess, selfEquipped, equippedByMovingPrincess: false, fixPrincessYPositionInToy, equippedByDraggingPrincess);
        if (!base.EquipToy(princess)) return false;
        if (!equippedByMovingPrincess) toy.CallOthers();
        return true;
    }

    protected override void EndEquip()
    {
        base.EndEquip();
        if (isCramped)
        {
            animalPosOffset.Z = BACKS_DEPTH + depth / 10;
            princess!.skeletonAnimation.parts = [new SkeletonPart { slot = FRONT, nearer = animalPosOffset.Z - depth }];
            princess.SetSortingGroup(false);
        }
        if (down is not null)
        {
            princess!.PlayAnimation(down, loop: false);
            princess.AddToPlaySequence(Chance.Pick(choices), loop: true);
        }
        if (!toy.IsInCompany) princess!.SetMultipleSeatsInteractionCooldownForCommunication(toy.toyCooldown);
        toy.SeatEquipped();
    }

    protected override void EndRemove()
    {
        if (isCramped && Princess is { } guest) guest.skeletonAnimation.parts = [];
        base.EndRemove();
    }

    /// <summary>In company nobody leaves before the show is over.</summary>
    protected override void EquipedUpdate()
    {
        if (!toy.IsInCompany) base.EquipedUpdate();
    }
}
