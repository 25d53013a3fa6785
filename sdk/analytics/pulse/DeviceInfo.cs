/*
 * Sorts the device into desktop, tablet or phone from its model name, screen and handheld flag.
 */
namespace KamoKIDS.KamoPulsePackage;

/// <summary>What kind of device the service is told of.</summary>
public static class DeviceInfo
{
    private const float SMALLEST_TABLET = 6.5f; // inches

    private static readonly string[] emulators = ["sdk", "emulator", "genymotion"];

    public static DeviceType GetDeviceType() => GetDeviceType(Device.Model, Screen.Width, Screen.Height, Device.Dpi, Device.IsHandheld);

    /// <summary>
    /// The order matters: emulators count as desktop whatever their size. Otherwise the diagonal
    /// decides: 1200 by 2000 at 300 dpi is about 7.8 inches, a tablet.
    /// </summary>
    internal static DeviceType GetDeviceType(string model, float width, float height, float dpi, bool isHandheld) =>
        !isHandheld || emulators.Any(name => model.Contains(name, StringComparison.OrdinalIgnoreCase)) ? DeviceType.desktop
        : MathF.Sqrt(width * width + height * height) / dpi > SMALLEST_TABLET ? DeviceType.tablet
        : DeviceType.phone;
}
