/// <summary>Each princess sits down for herself, has her tea and chats with whoever else is there, while the teapot hops and steams.</summary>
public sealed class ToyTeaTable : UnlockableItem
{
    private const float BURST_TIME = 0.15f, SHORTEST_REST = 3, LONGEST_REST = 5, POT_VOLUME = 0.5f;

    public List<TeaTableSeat> tableSeats = [];
    public SkeletonRenderer teapot = null!;
    public ClipReference jump = null!;
    public ParticleSystem teapotParticlesBurst = null!, teapotParticlesContinous = null!;

    private Routine? teapotAnimRoutine;

    public IReadOnlyList<TeaTableSeat> Seats => tableSeats;
    public override IEnumerable<HoverFeedback> Highlights => tableSeats.SelectMany(static seat => seat.Highlights);
    /// <summary>Whose turn it is to talk.</summary>
    public TeaTableSeat? TalkingAnimal { get; set; }

    public int OcuppiedSeats
    {
        get
        {
            int count = 0;
            foreach (TeaTableSeat seat in tableSeats)
                if (seat.Princess.IsAlive) count++;
            return count;
        }
    }

    /// <summary>The chairs are touched, not the table.</summary>
    public override void OnTouch(KamoTouch touch) { }

    /// <summary>Somebody has sat down.</summary>
    public void OnAnimalSit()
    {
        foreach (TeaTableSeat seat in tableSeats) seat.OnOtherAnimalJoin();
        if (teapotAnimRoutine is not null) return;
        teapotAnimRoutine = StartRoutine(TeapotIdleAnimHandle());
        teapotParticlesContinous.Play();
    }

    private IEnumerator<Wait> TeapotIdleAnimHandle()
    {
        while (OcuppiedSeats > 0)
        {
            teapotParticlesBurst.Play();
            yield return Wait.Seconds(BURST_TIME);
            teapot.Tracks.Set(jump.Clip.Track, jump, false);
            SoundController.Instance.OrNone?.PlaySecondRoomToySound(SecondRoomToysSounds.TeaTablePotJump, POT_VOLUME, true, Position.X, _ignoreSceneTransitionMuting: true);
            yield return Wait.Seconds(Chance.Range(SHORTEST_REST, LONGEST_REST));
        }
        teapotParticlesContinous.Stop();
        teapotAnimRoutine = null;
    }
}
