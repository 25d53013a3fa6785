/// <summary>A ring on wheels. It rolls about the room with whoever walks in it; a tap sends it another way.</summary>
public sealed class ToyWalker : RovingToy
{
    /// <summary>Walks in her place: it comes along with the toy.</summary>
    public FakeAnimal fakeAnimal = null!;
    public ClipReference rollLeft = null!, rollRight = null!;

    /// <summary>Whoever stands behind its ring is seen through it.</summary>
    public override float HidingWidth => 0;

    public override void Init()
    {
        base.Init();
        fakeAnimal.Object.Active = false;
    }

    protected override void EndEquip()
    {
        base.EndEquip();
        SetFakeAnimalActive(true);
        UpdateAction(resetTimer: false);
    }

    private void SetFakeAnimalActive(bool active)
    {
        if (Princess is not { } guest) active = false;
        else guest.Object.Active = !active;
        fakeAnimal.Object.Active = active;
        if (active) fakeAnimal.ActivateWithData(princess!);
    }

    protected override void SetOut(WalkingState way)
    {
        base.SetOut(way);
        bool isRight = way == WalkingState.Right;
        fakeAnimal.PlayAnimation(isRight ? AnimationDirection.Right : AnimationDirection.Left);
        figure!.Tracks.Loop(isRight ? rollRight : rollLeft);
    }

    public override void BeginRemove()
    {
        SetFakeAnimalActive(false); // her jump is her own
        base.BeginRemove();
    }

    protected override void EndRemove()
    {
        SetFakeAnimalActive(false);
        base.EndRemove();
    }
}
