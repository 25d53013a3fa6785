/// <summary>Food or a drink for whoever is hungry.</summary>
public sealed class UIFoodItemBox : ItemBehaviour
{
    /// <summary>
    /// Set anew in each frame of dragging, then kept after feeding as the one whose meal holds the
    /// food back.
    /// </summary>
    private PrincessBehaviour? animal;

    public override void OnTouch(KamoTouch touch)
    {
        base.OnTouch(touch);
        SetEggColliders(false);
    }

    public override void CancelInteraction(bool force)
    {
        if (state == ItemState.Hidden) return; // she is still eating
        base.CancelInteraction(force);
        SetEggColliders(true);
    }

    public override void OnFrame()
    {
        base.OnFrame();
        // Checked each frame, so the food returns whether the meal ends, is cut short by another
        // state or she is destroyed.
        if (state == ItemState.Hidden && animal is not { IsDestroyed: false, State: CreatureState.Eating }) PutBack();
    }

    protected override void Drag(bool isReleased)
    {
        animal = FindEater();
        if (!isReleased) return;
        if (animal.IsAlive) Feed(animal);
        else Refuse();
    }

    private void Feed(PrincessBehaviour princess)
    {
        // Comes before the change of state, since entering Eating reads her FoodType to choose the
        // animation.
        princess.SetFoodItem(itemType);
        princess.SetState(CreatureState.Eating);
        (activeTouch, state) = (null, ItemState.Hidden);
        MoveToSlot();
        // Shrunk to nothing instead of deactivated, so that OnFrame still runs and can notice the
        // end of the meal.
        Transform.LocalScale = Vector3.Zero;
        SetEggColliders(true);
    }

    private void PutBack()
    {
        (animal, state) = (null, ItemState.None);
        Tween.Scale(Transform, 1, 0.3f).With(Ease.OutBack);
    }
}
