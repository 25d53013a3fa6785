/// <summary>A speaker with a button: it answers to every press.</summary>
public sealed class ItemSpeaker : ItemBehaviour
{
    public Signal onClick = new();
    /// <summary>Has the button.</summary>
    public SkeletonRenderer btn = null!;
    public ClipReference clicked = null!;

    public override void OnTouch(KamoTouch touch)
    {
        btn.Tracks.Loop(clicked);
        onClick.Raise();
        base.OnTouch(touch);
        UISounds.ButtonClick.Play();
    }

    public override void OnTouchEnd(bool force)
    {
        activeTouch = null;
        btn.Tracks.Loop(clicked.Clip.Track, null);
    }

    /// <summary>It stays where it stands.</summary>
    public override void OnFrame()
    {
        if (activeTouch is { Active: false }) OnTouchEnd(force: false);
    }
}
