/// <summary>Switches the test network on and off, and what is offered for ads with it.</summary>
public sealed class GalleryAds : Component
{
    public CoinsBar coinsBar = null!;

    public void Switch(bool isOn)
    {
        AdServices.UsesTestNetwork = isOn;
        coinsBar.UpdateBarDisplay();
    }
}
