/// <summary>What a toy and whoever uses it sound like.</summary>
public sealed class ToySounds
{
    /// <summary>Heard as she gets on, and as she gets off.</summary>
    public MainRoomToysSounds on = MainRoomToysSounds.None, off = MainRoomToysSounds.None;
    /// <summary>Go on for as long as she stays.</summary>
    public List<MainRoomToysSounds> meanwhile = [];
    /// <summary>What she has to say about it, once or all the time.</summary>
    public PrincessSounds voice = PrincessSounds.None, longVoice = PrincessSounds.None;
    /// <summary>Heard when the toy's clips reach an event of this name while it is used.</summary>
    public List<ToyEventSound> events = [];

    /// <summary>Heard as she gets "on" or "off", all the time she does "stay", or at an event of the toy's clips.</summary>
    public List<HouseholdSound> household = [];

    private readonly List<PlayedSound> lasting = new(4);
    private Tracks? heard;
    private bool isUsed;

    public void Begin(float x)
    {
        End();
        isUsed = true;
        if (SoundController.Instance.OrNone is not { } sound) return;
        Play(on, x);
        foreach (MainRoomToysSounds each in meanwhile) Keep(sound.PlayMainRoomToySound(each, 1, true, x, _isLooping: true));
        if (voice != PrincessSounds.None) voice.PlayAt(x);
        // Whoever slept when the room was left is back in bed before the cover opens.
        if (longVoice != PrincessSounds.None) Keep(sound.PlayPrincessSound(longVoice, 1, true, x, _isLooping: true, _ignoreSceneTransitionMuting: true));
        PlayHousehold(HouseholdSound.ON, x);
        PlayHousehold(HouseholdSound.STAY, x);
    }

    private void Keep(PlayedSound? played)
    {
        if (played is { } one) lasting.Add(one);
    }

    public void Leave(float x)
    {
        End();
        Play(off, x);
        PlayHousehold(HouseholdSound.OFF, x);
    }

    public void End()
    {
        foreach (PlayedSound each in lasting) SoundController.Instance.OrNone?.StopAudioSource(each);
        lasting.Clear();
        isUsed = false;
    }

    public void Listen(Tracks clips, Transform toy)
    {
        if (events.Count + household.Count == 0 || heard == clips) return;
        heard = clips;
        clips.Happened += name => Hear(name, toy.WorldPosition.X);
    }

    private void Hear(string moment, float x)
    {
        if (!isUsed) return;
        foreach (ToyEventSound each in events)
            if (each.at == moment) Play(each.sound, x);
        PlayHousehold(moment, x);
    }

    private void PlayHousehold(string moment, float x)
    {
        foreach (HouseholdSound each in household)
        {
            if (each.at != moment) continue;
            bool isLasting = each.isLasting || moment == HouseholdSound.STAY;
            PlayedSound? played = each.clips.Count > 0 ? SoundController.Instance.OrNone?.PlayAudioClip(Chance.Pick(each.clips), 1, true, x, _isLooping: isLasting)
                : SoundController.Instance.OrNone?.PlaySecondRoomToySound(each.sound, 1, true, x, _isLooping: isLasting);
            if (moment != HouseholdSound.OFF) Keep(played); // it ends with her stay
        }
    }

    private static void Play(MainRoomToysSounds sound, float x)
    {
        if (sound != MainRoomToysSounds.None) sound.PlayAt(x);
    }
}

public sealed class ToyEventSound
{
    public string at = "";
    public MainRoomToysSounds sound;
}

public sealed class HouseholdSound
{
    public const string ON = "on", STAY = "stay", OFF = "off";

    public string at = "";
    /// <summary>From the second room's table.</summary>
    public SecondRoomToysSounds sound;
    /// <summary>Where that table has none: each time one of these.</summary>
    public List<AudioClip> clips = [];
    /// <summary>From then on it is heard for as long as she stays.</summary>
    public bool isLasting;
}
