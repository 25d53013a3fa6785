/// <summary>Switches the test network on and off, and what is offered for ads with it.</summary>
public sealed class GalleryAds : Component
{
    public void Switch(bool isOn) => AdServices.UsesTestNetwork = isOn;
}
