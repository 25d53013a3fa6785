/// <summary>Plays a party's sounds where the party is.</summary>
public sealed class CelebrationSoundsController : Component
{
    public sealed class CelebrationSoundEntry : SoundBase<CelebrationSounds>
    {
        public CelebrationSounds soundType;
        public float volume = 1;
        /// <summary>Seconds until it is heard, unless its call says otherwise.</summary>
        public float delay;

        public override CelebrationSounds Type => soundType;
        public float Volume => volume;
        public float Delay => delay;
    }

    public List<CelebrationSoundEntry> birthdaySounds = [];

    private const float HUSH_TIME = 0.15f;

    private readonly List<PlayedSound> played = [];
    private Dictionary<CelebrationSounds, CelebrationSoundEntry> soundEntries = [];

    public override void OnCreated()
    {
        soundEntries = birthdaySounds.ToDictionary(static entry => entry.Type);
        foreach (CelebrationSoundEntry entry in birthdaySounds)
            foreach (AudioClip clip in entry.Clips) _ = clip.Length; // reads its file while the room is covered, and not during the party
    }

    public void PlaySound(CelebrationSounds type, float positionX, float delay = 0, bool playRandom = false)
    {
        if (!soundEntries.TryGetValue(type, out CelebrationSoundEntry? entry)) return;
        AudioClip clip = playRandom ? Chance.Pick(entry.Clips) : entry.Clips[0];
        played.RemoveAll(static one => !one.Source.IsAlive);
        if (SoundController.Instance.OrNone?.PlayAudioClip(clip, entry.Volume, _isSpatial: true, positionX, delay > 0 ? delay : entry.Delay) is { } sound) played.Add(sound);
    }

    /// <summary>Everybody stops shouting and laughing, and what was still to be heard is not.</summary>
    public void Hush()
    {
        foreach (PlayedSound sound in played) SoundController.Instance.OrNone?.StopAudioSourceWithFade(sound, HUSH_TIME);
        played.Clear();
    }
}
