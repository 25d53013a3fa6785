/// <summary>Lets a part of the interface that cannot be used now say so when it is tapped.</summary>
public sealed class UIClickDisabled : Component, IPointerClick
{
    /// <summary>Answers in its place, if there is one.</summary>
    public Button? answering;

    private CanvasGroup group = null!;

    public override void OnCreated() => group = GetComponent<CanvasGroup>()!;

    public void OnPointerClick(Pointer pointer)
    {
        if (group.interactable) return;
        if (answering.IsAlive) answering.Click();
        else UISounds.NotEnough.Play();
    }
}
