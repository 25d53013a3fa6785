/// <summary>What a toy does for those who are there now. However their stay ends, nothing of it goes on.</summary>
public sealed class ToyShow(Component toy)
{
    private readonly List<Routine> acts = [];
    private readonly List<PlayedSound> sounds = [];

    /// <summary>Several acts can go on side by side.</summary>
    public void Begin(IEnumerator<Wait> act) => acts.Add(toy.StartRoutine(act));

    public void End()
    {
        foreach (Routine act in acts) act.Stop();
        acts.Clear();
        foreach (PlayedSound sound in sounds) SoundController.Instance.OrNone?.StopAudioSource(sound);
        sounds.Clear();
    }

    public void Play(MainRoomToysSounds sound, float delay = 0) =>
        Keep(SoundController.Instance.OrNone?.PlayMainRoomToySound(sound, 1, true, toy.Position.X, delay));

    /// <param name="pitch">Sets apart those who cry out together; otherwise a voice differs a little each time.</param>
    public PlayedSound? Play(PrincessSounds voice, float delay = 0, float pitch = 0) =>
        Keep(SoundController.Instance.OrNone?.PlayPrincessSound(voice, 1, true, toy.Position.X, delay, _customPitch: pitch));

    /// <summary>Heard wherever in the room the player looks.</summary>
    public static void Call(PrincessSounds voice)
    {
        if (!ActivityManager.IsAnyActive) voice.Play(); // its stage hides the room
    }

    /// <summary>Goes on until the show ends or somebody stops it.</summary>
    /// <param name="pitch">1 for what keeps time with others; the rest differs a little each time.</param>
    public PlayedSound? Loop(MainRoomToysSounds sound, float pitch = 0) =>
        Keep(SoundController.Instance.OrNone?.PlayMainRoomToySound(sound, 1, true, toy.Position.X, _customPitch: pitch, _isLooping: true));

    public void Stop(PlayedSound? sound)
    {
        if (sound is not { } one) return;
        SoundController.Instance.OrNone?.StopAudioSource(one);
        sounds.Remove(one);
    }

    private PlayedSound? Keep(PlayedSound? played)
    {
        if (played is { } one) sounds.Add(one);
        return played;
    }
}
