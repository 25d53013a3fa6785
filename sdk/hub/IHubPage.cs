namespace KamoKIDS.Subscription;

/// <summary>A view or a popup of the hub.</summary>
public interface IHubPage : IDestroyable
{
    bool IsClosing { get; }
}
