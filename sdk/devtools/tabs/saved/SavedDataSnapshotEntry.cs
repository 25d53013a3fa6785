/*
 * Shows one snapshot as a row and passes its buttons on: loading starts at once, deleting only
 * after the shared popup is confirmed. The row does not remove itself; the list is rebuilt when
 * the controller reports the deletion.
 */
using System.Globalization;
using KamoKIDS.SavedDataManager;

namespace KamoKIDS;

/// <summary>A kept game.</summary>
public sealed class SavedDataSnapshotEntry : Component
{
    public Label label = null!;

    private ConfirmationDialogPopup confirmation_popup = null!;

    public GameSnapshot Snapshot { get; private set; } = null!;

    public void Init(GameSnapshot _snapshot, ConfirmationDialogPopup _popup)
    {
        (Snapshot, confirmation_popup) = (_snapshot, _popup);
        // Slashes at the ends are cut for display only; Snapshot keeps the full name.
        label.Text = $"{_snapshot.creation_date.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture)} {_snapshot.name.Trim('/')}";
    }

    public void OnClickLoad() => GameSnapshotController.Load(Snapshot);
    public void OnClickDelete() => confirmation_popup.Present($"Delete '{Snapshot.name}' snapshot?", "Cancel", "Delete", null, () => GameSnapshotController.RemoveSnapshot(Snapshot));
}
