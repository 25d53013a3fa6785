/// <summary>The short way to be heard: <c>UISounds.ButtonClick.Play()</c>, <c>PrincessSounds.AnimalJump.PlayAt(Position.X)</c>. A scene without sounds stays silent.</summary>
public static class SoundPlays
{
    private const float HUSH_TIME = 0.1f;

    /// <summary>A press may close one thing and open another, which click as well: together they are heard once.</summary>
    public static void Play(this UISounds sound) => SoundController.Instance.OrNone?.PlayOnceInFrame(sound);
    public static void Play(this PrincessSounds sound) => SoundController.Instance.OrNone?.PlayPrincessSound(sound);
    public static void Play(this InteractionSounds sound) => SoundController.Instance.OrNone?.PlayInteractionSound(sound);
    public static void Play(this MinigameSounds sound) => SoundController.Instance.OrNone?.PlayMinigameSound(sound);
    public static void Play(this ActivitySound sound) => SoundController.Instance.OrNone?.PlayActivitySound(sound);
    public static void Play(this MainRoomToysSounds sound) => SoundController.Instance.OrNone?.PlayMainRoomToySound(sound);

    /// <summary>In time with a gesture, and with one voice: what she said before dies away.</summary>
    public static void Say(this PrincessSounds sound, ref PlayedSound? said)
    {
        Hush(ref said);
        if (sound != PrincessSounds.None) said = SoundController.Instance.OrNone?.PlayPrincessSound(sound, _isSpatial: true, _customPitch: 1); // only a source of its own can be stopped
    }

    /// <summary>A horse, too, has but one voice.</summary>
    public static void Say(this HorseRanchSoundType sound, float x, ref PlayedSound? said)
    {
        Hush(ref said);
        said = sound.PlayAt(x);
    }

    /// <summary>What was said dies away.</summary>
    public static void Hush(ref PlayedSound? said)
    {
        if (said is null) return;
        SoundController.Instance.OrNone?.StopAudioSourceWithFade(said, HUSH_TIME);
        said = null;
    }

    /// <summary>From a place in the room.</summary>
    public static void PlayAt(this PrincessSounds sound, float x) => SoundController.Instance.OrNone?.PlayPrincessSound(sound, _isSpatial: true, _positionX: x);
    public static void PlayAt(this MainRoomToysSounds sound, float x) => SoundController.Instance.OrNone?.PlayMainRoomToySound(sound, _isSpatial: true, _positionX: x);
    public static PlayedSound? PlayAt(this HorseRanchSoundType sound, float x) => SoundController.Instance.OrNone?.PlayMainHorseSound(sound, _isSpatial: true, _positionX: x);
    public static void PlayAt(this SecondRoomToysSounds sound, float x) => SoundController.Instance.OrNone?.PlaySecondRoomToySound(sound, _isSpatial: true, _positionX: x);
}
