/*
 * Keeps one current track and moves between the pieces of places, which share one source, and the
 * music of rooms, which MainGameMusic fades on its own. PlayMusic is the way in: it waits for the
 * asset bundles if need be, then SwitchTrack picks the fades, the clip and the start time. The
 * party layers run beside the room's piece and are lined up with its time when a celebration
 * starts. Fades are tweens bound to their source, so a new fade on a source replaces the old one
 * together with its completion step.
 */
using KamoKIDS.Indicators;
using Utility;

/// <summary>Plays the music of every place, and a party's over that of the room.</summary>
public sealed class MusicController : Singleton<MusicController>
{
    public const string MUSIC_MIXER_VOLUME_TAG = AudioMixer.MUSIC;
    public const float FADE_EFFECT_DURATION = 0.7f, BIRTHDAY_MUSIC_VOLUME = 0.6f;
    public const string BDAY_AUDIO_RESOURCES_FOLDER = "Birthday/";
    /// <summary>Seconds until the music for make-up begins.</summary>
    public const float MAKE_UP_DELAY = 0.5f;
    /// <summary>
    /// The room's piece is lowered to this while a party layer rises to BIRTHDAY_MUSIC_VOLUME, so
    /// both are heard together.
    /// </summary>
    private const float ROOM_VOLUME_AT_PARTIES = 0.43f;
    /// <summary>Beats a minute in room.score.</summary>
    private const double ROOM_TEMPO = 88;

    public AudioLoadData audioLoadData = null!;
    public MainGameMusic mainMusic = null!;
    public AudioSource sourceMusic = null!, birthdayMusic = null!, xmasPartyMusic = null!;

    /// <summary>
    /// True from the start of the closing fade until it completes. Meanwhile celebrations can
    /// neither start nor fade, so they can't cancel the tween that clears this flag.
    /// </summary>
    private bool isCelebMusicFadingOut;
    /// <summary>
    /// What plays or, while the bundles load, what is wished for.
    /// </summary>
    private Track track;

    public static bool IsMusicEnabled => IndicatorManager.GetController(IndicatorType.Music).Value;
    public MainGameMusic MainMusic => mainMusic;

    protected override void ValidAwake()
    {
        Object.SurviveScenes();
        mainMusic.AddSources();
        // The room's music sleeps until SwitchTrack wakes it for Main or HorseRanch.
        mainMusic.Object.Active = false;
    }

    /// <summary>Before the music itself has come, only the latest wish counts, and is granted then.</summary>
    public void PlayMusic(Track _track)
    {
        // Asking again for the running track must not start it anew. None gets past this check.
        if (track != Track.None && track == _track) return;
        if (AssetBundleLoader.Instance is { InitComplete: false } loader)
        {
            // Taken off before it is added, so several wishes during loading still lead to one
            // call of Begin.
            loader.onInitComplete -= Begin;
            loader.onInitComplete += Begin;
            track = _track;
        }
        else SwitchTrack(_track);
    }

    private void Begin()
    {
        // A stop during loading leaves None here, and then nothing is started.
        if (track != Track.None) SwitchTrack(track);
    }

    public void StopCurrentTrack() => SwitchTrack(Track.None);

    public void SetMusicEnabled(bool _isEnabled)
    {
        // Only the mixer is turned down or up; the track runs on and is heard at its current place
        // when music is switched on again.
        if (SoundController.Instance.IsAlive) SoundController.Instance.ToggleMixerParameter(MUSIC_MIXER_VOLUME_TAG, _isEnabled);
    }

    public void PlayCelebrationMusic(CelebrationTypes _type)
    {
        if (isCelebMusicFadingOut) return;
        if (track == Track.Main) PrepareParty(); // its cake may have come since the room began
        AudioSource layer = LayerOf(_type);
        layer.Time = mainMusic.roomMusic.sources[0].Time; // the same bar of the same chords
        FadeAudioSource(layer, 0, BIRTHDAY_MUSIC_VOLUME);
        mainMusic.SetMusicVolume(WorldTypeMusic.Room, ROOM_VOLUME_AT_PARTIES);
    }

    public void FadeOutCelebrationMusic(CelebrationTypes _type)
    {
        if (isCelebMusicFadingOut) return;
        FadeAudioSource(LayerOf(_type), LayerOf(_type).Volume, 0);
        // The party's source keeps its clip and runs on silently; only the room gets its usual
        // volume back.
        mainMusic.ResetMusicVolume(WorldTypeMusic.Room);
    }

    public void StopAndUnloadCelebrationMusic()
    {
        if (!birthdayMusic.IsAlive || !mainMusic.IsAlive) return;
        isCelebMusicFadingOut = true;
        FadeAudioSource(xmasPartyMusic, xmasPartyMusic.Volume, 0);
        FadeAudioSource(birthdayMusic, birthdayMusic.Volume, 0).OnComplete(() =>
        {
            isCelebMusicFadingOut = false;
            // If the player is back in the main room before the fade ends, the clip stays loaded
            // and running for the next party.
            if (track == Track.Main) return;
            Stop(birthdayMusic);
            birthdayMusic.Object.Active = false;
        });
        mainMusic.ResetMusicVolume(WorldTypeMusic.Room);
    }

    /// <summary>How long something of about this length lasts from now on if it is to end on a beat of the room's music. That of parties has the same.</summary>
    public double GetTimeToBeat(double seconds)
    {
        const double BEAT = 60 / ROOM_TEMPO, TO_AND_FRO = 2;
        // A beat lasts 60 / 88, about 0.68 seconds, and the length is rounded to pairs of beats,
        // at least one pair. For 3 seconds asked at time 10: 3 / 1.36 gives 2 pairs, so 4 beats;
        // 10 lies nearest to beat 15, and beat 19 falls at 12.95, so the result is 2.95.
        double now = mainMusic.roomMusic.sources[0].Time, beats = TO_AND_FRO * Math.Max(1, Math.Round(seconds / (TO_AND_FRO * BEAT)));
        return (Math.Round(now / BEAT) + beats) * BEAT - now;
    }

    private void SwitchTrack(Track next)
    {
        Track previous = track;
        track = next;
        switch (next)
        {
            case Track.None when previous == Track.Main:
                mainMusic.FadeOut();
                StopAndUnloadCelebrationMusic();
                break;
            case Track.None:
                FadeAudioSource(sourceMusic, sourceMusic.Volume, 0).OnComplete(() => Stop(sourceMusic));
                break;
            case Track.Intro:
                PlaySoundtrack(Load(audioLoadData.IntroAudioData.Path));
                break;
            case Track.Main or Track.HorseRanch:
                mainMusic.Object.Active = true;
                // The clips are exchanged inside the fade, once the old room's piece is silent;
                // doing it here would cut that piece off.
                mainMusic.FadeIn(() => LoadRoomClips(next));
                if (next == Track.Main) PrepareParty();
                break;
            case Track.MakeUp:
                // Its second layer starts at the same moment, so both need time to get ready.
                PlaySoundtrack(Load(audioLoadData.MinigamesAudioData[next]), AudioMixer.Main.Time + MAKE_UP_DELAY);
                break;
            default:
                PlaySoundtrack(Load(audioLoadData.MinigamesAudioData[next]));
                break;
        }
    }

    private void PlaySoundtrack(AudioClip? audio, double scheduledPlayTime = -1)
    {
        if (mainMusic.IsHeard)
        {
            mainMusic.FadeOut();
            StopAndUnloadCelebrationMusic();
        }
        sourceMusic.Clip = audio;
        if (scheduledPlayTime >= 0) sourceMusic.PlayScheduled(scheduledPlayTime);
        else sourceMusic.Play();
        // This also cancels a fade-out left by StopCurrentTrack, whose last step would take away
        // the clip just set.
        FadeAudioSource(sourceMusic, 0, 1);
    }

    private void LoadRoomClips(Track room)
    {
        AudioClip? clip = audioLoadData.RoomAudioData.TryGetValue(room, out RoomAudioData? entry) ? Load(entry.Path) : null;
        // A room without an entry gets null, which also removes the piece of the room before.
        foreach (MusicAndVolume layer in mainMusic.AllSources.Values) layer.sources[0].Clip = clip;
    }

    private void PrepareParty()
    {
        // A living clip means the party is ready; Stop clears it, so the next visit loads it
        // again.
        if (birthdayMusic.Clip.IsAlive || !PlayerDataManager.Instance.IsBirthdayCakeUnlocked) return;
        birthdayMusic.Object.Active = true;
        birthdayMusic.Clip = Load(BDAY_AUDIO_RESOURCES_FOLDER + audioLoadData.BdayPartyAudioData.Path);
        birthdayMusic.Play();
    }

    private AudioSource LayerOf(CelebrationTypes type) => type == CelebrationTypes.ChristmasParty ? xmasPartyMusic : birthdayMusic;

    /// <summary>Ends whatever fade runs on this source, with all that was to follow it.</summary>
    private static Tween FadeAudioSource(AudioSource source, float initialVolume, float volumeTo)
    {
        Tween.CancelAll(source);
        source.Volume = initialVolume;
        return Tween.Value(initialVolume, volumeTo, FADE_EFFECT_DURATION, volume => source.Volume = volume, source);
    }

    private static void Stop(AudioSource source)
    {
        source.Clip = null;
        source.Volume = 0;
        source.Stop();
    }

    private AudioClip? Load(string name)
    {
        AudioClip? clip = Assets.Load<AudioClip>($"music/{name}");
        if (!clip.IsAlive) Log.Warning($"There is no music '{name}'", this);
        return clip;
    }
}
