/// <summary>A tab of the salon. The open one stands in light.</summary>
public sealed class NailMinigameButton : Component
{
    public Button button = null!;
    public Image baseImage = null!;
    public Sprite activeBaseSprite = null!, nonActiveBaseSprite = null!;
    public NailActivitySelectableItemType representedItem;

    public event Action<NailActivitySelectableItemType>? OnClick;

    /// <summary>
    /// Added and removed in pairs, so a tab shown again does not answer one click twice.
    /// </summary>
    public override void OnEnabled() => button.Clicked.Add(Choose);
    public override void OnDisabled() => button.Clicked.Remove(Choose);

    public void SetButtonState(bool isChosen)
    {
        // The open tab cannot be pressed, so OnClick comes only from a tab that is not yet chosen.
        button.Interactable = !isChosen;
        baseImage.Sprite = isChosen ? activeBaseSprite : nonActiveBaseSprite;
    }

    private void Choose() => OnClick?.Invoke(representedItem);
}
