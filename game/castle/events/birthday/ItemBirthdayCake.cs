/// <summary>A cake for whoever has her birthday today: the player chooses who.</summary>
public sealed class ItemBirthdayCake : ItemBehaviour
{
    private const float PULSE_SIZE = 1.45f, PULSE_TIME = 0.85f, PULSE_DELAY = 0.15f;

    /// <summary>There is one a day: whoever is behind her does not get it.</summary>
    private bool IsHeldToSomebodyBusy => FindUnderIt<PrincessBehaviour>(static _ => true) is { } first && !first.CanEat();

    public override void Show()
    {
        base.Show();
        // A pulse that was cut short would leave the cake at some size in between, so it starts
        // again from its normal one.
        Tween.CancelAll(this);
        Transform.LocalScale = Vector3.One;
        Tween.Scale(Transform, new Vector3(PULSE_SIZE, PULSE_SIZE, 1), PULSE_TIME).With(Ease.InBounce).PingPong(1).After(PULSE_DELAY).OnStart(PlayAttentionEffect);
        InteractionSounds.BoxOpen.Play();
    }

    public override void OnTouch(KamoTouch touch)
    {
        Tween.CancelAll(this);
        Transform.LocalScale = Vector3.One;
        base.OnTouch(touch);
        // Stays off while the cake is held; CancelInteraction turns it on again.
        SetEggColliders(false);
    }

    public override void CancelInteraction(bool force)
    {
        base.CancelInteraction(force);
        SetEggColliders(true);
    }

    protected override void Drag(bool isReleased)
    {
        PrincessBehaviour? eater = FindEater();
        if (!isReleased) return;
        // IsAlive comes first, as there may be no eater at all. A running party has to be ruled
        // out here, because StartCelebration would just return and the cake would already be
        // hidden.
        if (!eater.IsAlive || !eater.IsGrounded || IsHeldToSomebodyBusy || RoomBase.Instance.bdayController is not { IsDestroyed: false, IsInProgress: false } birthday)
        {
            Refuse();
            return;
        }
        CancelInteraction(force: true);
        RoomBase.Instance.UiManager.FoodItemsManager.OrNone?.HideItem(itemType);
        birthday.StartCelebration(eater, CelebrationTypes.BirthdayParty);
    }
}
