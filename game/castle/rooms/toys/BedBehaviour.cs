/// <summary>A princess sleeps here under a countdown. It goes on while the game is closed, and she is found asleep again.</summary>
public class BedBehaviour : PlainToy
{
    /// <summary>Every bed has room for one.</summary>
    private const int SEAT = 0;
    /// <summary>So long she is not tired enough for the same bed.</summary>
    private const float BED_COOLDOWN = 60;
    private const float MIN_SLEEP_TIME = 10;

    public BedType bedType;
    public Timer timer = null!;
    /// <summary>On a couch with these she reads in place of sleeping.</summary>
    public List<SpineAni> readingAnims = [];

    private DateTime sleepStart, sleepEnd;
    private OtherEachTime? readings;

    private static BedDataManager Beds => BedDataManager.Instance;

    /// <summary>Touched in her sleep, she sighs.</summary>
    protected override PrincessSounds Answer => readingAnims.Count > 0 ? base.Answer : PrincessSounds.AnimalSigh;

    protected override PrincessSounds Landing => PrincessSounds.AnimalDropOnBed;

    public override void Init()
    {
        base.Init();
        timer.Hide(onlyCollider: false);
    }

    /// <summary>The more there is to do in the room, the longer.</summary>
    public static float GetSleepTime()
    {
        int princesses = RoomBase.Instance.PrincessesManager.Princesses.Count;
        return MathF.Max(MIN_SLEEP_TIME, 10 * (princesses * princesses / 10) + 10);
    }

    protected override void BeginEquip(PrincessBehaviour princess)
    {
        base.BeginEquip(princess);
        sleepStart = PlayerClock.Now;
        sleepEnd = default;
    }

    protected override void TakePose()
    {
        if (readingAnims.Count > 0) poses = [readingAnims[(readings ??= new OtherEachTime(readingAnims.Count)).Next()]];
        base.TakePose();
    }

    protected override void EndEquip()
    {
        base.EndEquip();
        PrincessBehaviour sleeper = princess!;
        if (sleepEnd == default)
        {
            sleepEnd = sleepStart.AddSeconds(GetSleepTime());
            BedSeatSaveData seat = Beds.GetBedData(bedType)!.Seats[SEAT];
            (seat.AnimalType, seat.IsActive, seat.IsSelfEquiped) = (sleeper.PrincessType, true, EquipType == EquipType.Auto);
            (seat.SleepStartTime, seat.SleepEndTime) = (SavedDataHelper.DateToString(sleepStart), SavedDataHelper.DateToString(sleepEnd));
            Beds.SaveBedData(bedType);
        }
        timer.Show();
        timer.SetTime(sleepEnd, sleepStart);
        sleeper.SetState(CreatureState.InBed);
    }

    protected override void EquipedUpdate()
    {
        if (timer.IsDone()) BeginRemove();
    }

    protected override void Rest()
    {
        base.Rest();
        timer.Hide(onlyCollider: false);
        Beds.SetIfBedSeatIsActive(bedType, SEAT, false);
    }

    protected override void EndRemove()
    {
        PrincessBehaviour? rested = Princess;
        base.EndRemove();
        rested.OrNone?.CoolDownTimer.StartTimer(Object, BED_COOLDOWN, useGlobalCooldown: true);
    }

    /// <summary>The room has its princesses: whoever slept here when it was left still does, or has woken up.</summary>
    public void TryInitBedWithPrincess()
    {
        BedSeatSaveData seat = Beds.GetBedData(bedType)!.Seats[SEAT];
        if (!seat.IsActive) return;
        bool hasTimes = Beds.TryGetBedStartAndEndTimes(bedType, SEAT, out DateTime start, out DateTime end);
        PrincessBehaviour? sleeper = RoomBase.Instance.PrincessesManager.FindPrincessByType(seat.AnimalType);
        if (hasTimes && sleeper.IsAlive && end > PlayerClock.Now)
        {
            sleeper.UseToy(this);
            BeginEquip(sleeper);
            (sleepStart, sleepEnd) = (start, end);
            sleeper.Position = toySnapPosition.WorldPosition + animalPosOffset;
            TakePose();
            EndEquip();
            return;
        }
        if (!hasTimes) Log.Error($"Error while getting bed seat times. Bed type: {bedType}");
        if (!sleeper.IsAlive) Log.Error($"Error while getting princess for bed. Bed type: {bedType} princess type: {seat.AnimalType}");
        else sleeper.CoolDownTimer.StartTimer(Object, BED_COOLDOWN, useGlobalCooldown: true);
        Beds.SetIfBedSeatIsActive(bedType, SEAT, false);
    }
}
