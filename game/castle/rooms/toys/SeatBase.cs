/// <summary>One of several seats of a toy. It stands on the floor where she goes to get in.</summary>
public sealed class SeatBase : PlainToy
{
    /// <summary>From there to her left, wings hide the face of whoever sits beside her.</summary>
    private const float WIDE_WINGS = 1.4f;
    /// <summary>Behind all who have none.</summary>
    private const float WINGS_DEPTH = -0.2f;

    public MultipleSeatsToy toy = null!;
    /// <summary>Neighbours sit close, each a little nearer than the one to her left.</summary>
    public bool isCramped;
    /// <summary>Each time she sits in one of these ways, if there are any.</summary>
    public List<SpineAni> choices = [];
    /// <summary>How she gets down to that: only then her skirt becomes a lap.</summary>
    public SpineAni? down;

    /// <summary>Of whoever sits here without wide wings.</summary>
    private float depth;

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
        if (isCramped) animalPosOffset.Z = -princess!.skeletonAnimation.ShownArea.Min.X < WIDE_WINGS ? depth : WINGS_DEPTH + depth / 10;
        if (down is not null)
        {
            princess!.PlayAnimation(down, loop: false);
            princess.AddToPlaySequence(Chance.Pick(choices), loop: true);
        }
        if (!toy.IsInCompany) princess!.SetMultipleSeatsInteractionCooldownForCommunication(toy.toyCooldown);
        toy.SeatEquipped();
    }

    /// <summary>In company nobody leaves before the show is over.</summary>
    protected override void EquipedUpdate()
    {
        if (!toy.IsInCompany) base.EquipedUpdate();
    }
}
