/// <summary>The food and the wand at the lower edge of the screen.</summary>
public abstract class FoodItemsManager : Component
{
    /// <param name="force">Also while nobody is there to eat.</param>
    public abstract void ActivateFoodBoxUIElements(bool force);
    public abstract void ActivateWandUI();
    public abstract void ActivateNoDecorateGroup();
    public abstract void DeactivateNoDecorateGroup();
}
