/// <summary>Sits on a button that takes a bubble away.</summary>
public sealed class UIButtonClosePopupOnClick : Component
{
    public PopupBase popup = null!;

    public void Close()
    {
        popup.Hide();
        UISounds.ButtonExit.Play();
    }
}
