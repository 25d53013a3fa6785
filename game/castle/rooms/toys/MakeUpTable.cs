/// <summary>A mirror with lamps. Whoever sits down there is made up.</summary>
public sealed class MakeUpTable : ActivityToy
{
    private const int CHANCES = 10, USUAL = 7;

    /// <summary>What its lamps and little things do now and then.</summary>
    public List<ClipReference> idleSpecialAnimations = [];
    public MainRoomToysSounds specialSound = MainRoomToysSounds.None;

    protected override Scenes Activity => Scenes.MakeUp;

    public override void OnEnabled() => StartRoutine(PlayToyIdles());

    private IEnumerator<Wait> PlayToyIdles()
    {
        while (IsFree)
        {
            bool isUsual = Chance.Range(0, CHANCES) < USUAL;
            ClipReference next = isUsual ? free! : Chance.Pick(idleSpecialAnimations);
            if (!isUsual) SoundController.Instance.OrNone?.PlayMainRoomToySound(specialSound, 1, true, Position.X);
            yield return Wait.For(figure!.Tracks.Play(next));
        }
    }

    protected override void EndEquip()
    {
        base.EndEquip();
        GoToActivity();
    }
}
