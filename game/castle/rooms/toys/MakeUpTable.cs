/// <summary>A mirror with lamps. Whoever sits down there is made up.</summary>
public sealed class MakeUpTable : SceneToy
{
    /// <summary>So often nothing special happens in between.</summary>
    private const int QUIET = 3;

    /// <summary>What its lamps and little things do now and then.</summary>
    public List<ClipReference> idleSpecialAnimations = [];
    public MainRoomToysSounds specialSound = MainRoomToysSounds.None;

    protected override Scenes Destination => Scenes.MakeUp;

    public override void OnEnabled() => StartRoutine(PlayToyIdles());

    private IEnumerator<Wait> PlayToyIdles()
    {
        for (int i = 1; IsFree; i++)
        {
            bool isSpecial = i % QUIET == 0;
            if (isSpecial) SoundController.Instance.OrNone?.PlayMainRoomToySound(specialSound, 1, true, Position.X);
            yield return Wait.For(figure!.Tracks.Play(isSpecial ? idleSpecialAnimations[i / QUIET % idleSpecialAnimations.Count] : free!));
        }
    }

    protected override void EndEquip()
    {
        base.EndEquip();
        Leave();
    }
}
