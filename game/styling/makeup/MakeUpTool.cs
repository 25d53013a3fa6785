/// <summary>A tool on the tray. It is taken by a tap, or dragged right to the face.</summary>
public sealed class MakeUpTool : CustomizationItemButton<MakeUpToolData>, IDrag
{
    [NotData] public MakeUpPanelController panel = null!;
    /// <summary>Fly off a tool that was bought, and off those of the second page when they come.</summary>
    public ParticleSystem appearParticles = null!;

    protected override (string Key, NotificationType Type)? Badge => null;

    /// <summary>It is the player's from now on.</summary>
    public void UnlockTool()
    {
        Unlock();
        appearParticles.Emit(12);
    }

    /// <summary>It costs more than there is.</summary>
    public void PlayCoinLockAnimation()
    {
        Transform price = cell.coinButton.Transform;
        Tween.CancelAll(price.Object);
        price.LocalScale = Vector3.One;
        Tween.Scale(price, 0.75f, 0.25f).PingPong(1);
    }

    public void OnDragBegin(Pointer pointer)
    {
        if (!Data.IsAlive) return;
        if (!panel.IsToolUnlocked(Data))
        {
            PlayCoinLockAnimation();
            UISounds.Pop.Play();
            return;
        }
        panel.SelectMakeupTool(this, isUnlocked: true);
        OnDrag(pointer);
    }

    public void OnDrag(Pointer pointer) => panel.brush.MoveTo(pointer.Position);
    public void OnDragEnd(Pointer pointer) => panel.brush.Park();
}
