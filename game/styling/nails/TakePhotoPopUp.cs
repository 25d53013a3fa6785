/// <summary>Offers a photo to whoever is about to leave with a hand that nobody would remember.</summary>
public sealed class TakePhotoPopUp : PopupController
{
    /// <summary>What the photo would show.</summary>
    public NailImageSetter hand = null!;

    public event Action? OnLeaveButtonClick, OnTakePhotoButtonClick;

    public void LeaveButtonClick()
    {
        Close();
        OnLeaveButtonClick?.Invoke();
    }

    public void TakePhotoClick()
    {
        Close();
        OnTakePhotoButtonClick?.Invoke();
    }
}
