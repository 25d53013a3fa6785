/*
 * Turns a named sound or a clip into a running one. Flat sounds that don't loop share one source,
 * while spatial and looping ones each take a pooled source, which is listed until OnFrame finds it
 * finished. ValidAwake must have built the tables and the pool before anything is played. Around a
 * scene change FadeOutSFX comes first and blocks new sounds until FadeInSFX. Loudness has two
 * layers: a global factor on the sources, moved by fades and the switch, and a mixer parameter
 * that mutes the scene as a whole.
 */
using KamoKIDS.Indicators;
using KamoKIDS.Subscription;
using KamoKIDS.Subscription.Views;
using Utility;

/// <summary>Plays every sound effect of the game, fades them around scene changes and obeys the parents' sound switch.</summary>
public sealed partial class SoundController : Singleton<SoundController>
{
    public const float DEFAULT_SOUND_DISTANCE = 20;
    public const string SFX_MIXER_VOLUME_TAG = AudioMixer.EFFECTS;
    public const float MIN_SFX_MIXER_VOLUME = -80, MAX_SFX_MIXER_VOLUME = 0;
    /// <summary>
    /// How many pooled sources are made at the start and how many are kept at a scene change. It is
    /// no upper limit: TakeSource adds more when all are busy.
    /// </summary>
    public const int AUDIO_SOURCES_POOL_SIZE = 8;
    /// <summary>
    /// The fade's timer runs from 0 to 1 at this rate, so a fade takes half a second.
    /// </summary>
    private const float DEPTH = -5.5f, FADES_PER_SECOND = 2;

    /// <summary>All sounds that stand nowhere share it.</summary>
    public AudioSource source = null!;
    public SoundSource soundTemplate = null!;
    public Transform sourcesParent = null!;
    public PrincessSoundListData princessSoundsList = null!;
    public HorseSoundListDataSo mainHorseSoundsList = null!, minigameHorseSoundsList = null!;
    public InteractionSoundListData interactionSoundsList = null!;
    public MainRoomSoundListData mainRoomSoundsList = null!;
    public SecondRoomSoundListData secondRoomSoundsList = null!;
    public MinigameSoundListData minigameSoundsList = null!;
    public ActivitiesSoundListData activitiesSoundList = null!;
    public UISoundListData uiSoundsList = null!;
    public KMCCatSoundListData kMCCatSoundList = null!;

    /// <summary>The scene transition covers the screen: only sounds that say so start. Whoever covers it sets this.</summary>
    [NotData] public Func<bool> isSceneCovered = static () => false;
    /// <summary>An activity runs in the room. The room's activities set this.</summary>
    [NotData] public Func<bool> isActivityRunning = static () => false;

    /// <summary>
    /// The first list holds each pooled source, busy or idle; the second those handed out and not
    /// yet collected. An idle one is known by its inactive object.
    /// </summary>
    private readonly List<SoundSource> pooledSoundSources = [], playingSounds = [];
    private IReadOnlyDictionary<PrincessSounds, IReadOnlyList<AudioClip>> princessSounds = null!;
    private IReadOnlyDictionary<HorseRanchSoundType, IReadOnlyList<AudioClip>> mainHorseSounds = null!, minigameHorseSounds = null!;
    private IReadOnlyDictionary<InteractionSounds, IReadOnlyList<AudioClip>> interactionSounds = null!;
    private IReadOnlyDictionary<MainRoomToysSounds, IReadOnlyList<AudioClip>> mainRoomToysSounds = null!;
    private IReadOnlyDictionary<SecondRoomToysSounds, IReadOnlyList<AudioClip>> secondRoomToysSounds = null!;
    private IReadOnlyDictionary<MinigameSounds, IReadOnlyList<AudioClip>> minigameSounds = null!;
    private IReadOnlyDictionary<ActivitySound, IReadOnlyList<AudioClip>> activitySounds = null!;
    private IReadOnlyDictionary<UISounds, IReadOnlyList<AudioClip>> uiSounds = null!;
    private IReadOnlyDictionary<KMCCatSounds, IReadOnlyList<AudioClip>> kMCCatSounds = null!;
    /// <summary>
    /// Written by the switch and by FadeSounds. Sources don't follow it by themselves;
    /// AdjustPlaying has to carry it to those already playing.
    /// </summary>
    private float globalAudioVolume = 1;
    /// <summary>Whether the scene may be heard, and whether a page of the hub hides it: then it is not.</summary>
    private bool isSceneHeard = true, isSceneHidden;
    private Routine? fadeSoundRoutine;
    /// <summary>
    /// The latest delayed or shortened sound on the shared source, kept so that the next such sound
    /// can end it.
    /// </summary>
    private SoundTicket timed;

    public static bool IsSFXEnabled => IndicatorManager.GetController(IndicatorType.Sounds).Value;

    /// <summary>Factor of every sound effect, from 0 to 1.</summary>
    public float GlobalAudioVolume => Math.Clamp(globalAudioVolume, 0, 1);
    /// <summary>
    /// Stays true after the fade itself is over, until FadeInSFX, so nothing starts in between.
    /// </summary>
    public bool IsFadingOut { get; private set; }
    public IReadOnlyDictionary<PrincessSounds, IReadOnlyList<AudioClip>> PrincessSounds => princessSounds;
    public IReadOnlyDictionary<SecondRoomToysSounds, IReadOnlyList<AudioClip>> SecondRoomToysSounds => secondRoomToysSounds;

    protected override void ValidAwake()
    {
        Object.SurviveScenes();
        princessSounds = Table<PrincessSounds, AnimalSound>(princessSoundsList);
        mainHorseSounds = Table<HorseRanchSoundType, HorseRanchSound>(mainHorseSoundsList);
        minigameHorseSounds = Table<HorseRanchSoundType, HorseRanchSound>(minigameHorseSoundsList);
        interactionSounds = Table<InteractionSounds, InteractionSound>(interactionSoundsList);
        mainRoomToysSounds = Table<MainRoomToysSounds, MainRoomToySound>(mainRoomSoundsList);
        secondRoomToysSounds = Table<SecondRoomToysSounds, SecondRoomToySound>(secondRoomSoundsList);
        minigameSounds = Table<MinigameSounds, MinigameSound>(minigameSoundsList);
        activitySounds = Table<ActivitySound, ActivitiesSound>(activitiesSoundList);
        uiSounds = Table<UISounds, UISound>(uiSoundsList);
        kMCCatSounds = Table<KMCCatSounds, KMCCatSound>(kMCCatSoundList);
        // Inactive means free to TakeSource, so new sources are put to sleep at once.
        for (int i = 0; i < AUDIO_SOURCES_POOL_SIZE; i++) AddSource().Object.Active = false;
        SetSFXEnabled(IsSFXEnabled);
        // Comes last because it walks through the tables from beside the main thread; they must be
        // complete by then.
        MainThread.RunBeside(ReadSounds);

        // Each name may stand in a list only once; a second entry of the same type makes
        // ToDictionary throw.
        static IReadOnlyDictionary<T, IReadOnlyList<AudioClip>> Table<T, TSound>(SoundListData<TSound> list) where T : struct, Enum where TSound : SoundBase<T> =>
            list.Sounds.ToDictionary(static sound => sound.Type, static sound => sound.Clips);
    }

    /// <summary>Most sounds are heard at any moment, and no frame should have to read a file for it.</summary>
    private void ReadSounds()
    {
        // The length is thrown away; asking for it brings the clip in. Horses and activities are
        // not among these tables, so their clips are left until they are needed.
        foreach (IReadOnlyList<AudioClip> clips in princessSounds.Values.Concat(mainRoomToysSounds.Values).Concat(secondRoomToysSounds.Values).Concat(kMCCatSounds.Values)
            .Concat(minigameSounds.Values).Concat(interactionSounds.Values).Concat(uiSounds.Values))
            foreach (AudioClip clip in clips) _ = clip.Length;
    }

    public override void OnFrame()
    {
        // True only in the frame in which a page opens or closes, so the mixer isn't set in each
        // frame.
        if (isSceneHidden != (SubscriptionRoot.CurrentlyOpenTab != ContentTabType.None || SubscriptionView.IsPageOpen))
        {
            isSceneHidden = !isSceneHidden;
            // Hands back its own remembered value: the wish stays the same, but it is applied anew
            // with the changed isSceneHidden.
            LetSceneBeHeard(isSceneHeard);
        }
        for (int i = 0; i < playingSounds.Count; i++)
        {
            // A source stays listed while it plays, and also while its object is switched off. The
            // others are finished or destroyed.
            if (playingSounds[i].IsAlive && (playingSounds[i].source.IsPlaying || !playingSounds[i].Object.Active)) continue;
            if (playingSounds[i].IsAlive) playingSounds[i].Stop();
            // The next entry slides into this place, so the index steps back to look at it too.
            playingSounds.RemoveAt(i--);
        }
    }

    /// <summary>Plays a clip that the caller holds.</summary>
    public PlayedSound? PlayAudioClip(AudioClip _clip, float _volume = 1, bool _isSpatial = false, float _positionX = 0, float _delay = 0, float _customClipDuration = 0,
        float _customPitch = 0, float _fadeDuration = 0, bool _isLooping = false, bool _ignoreSceneTransitionMuting = false, float _maxSoundDistance = 0, double _scheduledPlayTime = -1) =>
        Play(_clip, new(_volume, _isSpatial, _positionX, _delay, _customClipDuration, _customPitch, _fadeDuration, _isLooping, _ignoreSceneTransitionMuting, _maxSoundDistance, _scheduledPlayTime), null);

    public void PlaySpatialAudioClipOnce(AudioClip _clip, float _volume = 1, float _positionX = 0, float _delay = 0, float _customClipDuration = 0,
        float _customPitch = 0, bool _ignoreSceneTransitionMuting = false)
    {
        if (!IsSpatialAudioClipPlaying(_clip))
            PlayAudioClip(_clip, _volume, true, _positionX, _delay, _customClipDuration, _customPitch, _ignoreSceneTransitionMuting: _ignoreSceneTransitionMuting);
    }

    public bool IsSpatialAudioClipPlaying(AudioClip _clip)
    {
        // Looks through the pooled sounds only, which includes looping ones that aren't spatial.
        foreach (SoundSource playing in playingSounds)
            if (playing.IsAlive && playing.source.Clip == _clip && playing.source.IsPlaying) return true;
        return false;
    }

    public void StopAudioSource(PlayedSound? _playingSource)
    {
        if (_playingSource?.Source is not { } source) return;
        // Runs backwards, so that removing an entry doesn't shift those still to be checked.
        for (int i = playingSounds.Count - 1; i >= 0; i--)
        {
            // Sounds of the shared source are never listed here, so a handle to one of them ends
            // nothing and leaves the others on that source alone.
            if (playingSounds[i].source != source) continue;
            if (playingSounds[i].IsAlive) playingSounds[i].Stop();
            playingSounds.RemoveAt(i);
        }
    }

    public void StopSpatialAudioSource(PlayedSound? _playingSource) => StopAudioSource(_playingSource);

    public void StopAudioSourceWithFade(PlayedSound? _playingSource, float _fadeDuration)
    {
        // Without a duration the call sets the volume to 0 and returns null, so the sound is
        // stopped at once by the other branch.
        if (_playingSource?.Source is { } source && LeanAudioSourceVolume(source, 0, _fadeDuration) is { } fade) fade.OnComplete(() => StopAudioSource(_playingSource));
        else StopAudioSource(_playingSource);
    }

    /// <summary>Moves a source's volume; at once without a duration, and then there is no tween.</summary>
    public Tween? LeanAudioSourceVolume(AudioSource _source, float _volumeTo, float _duration, float _delay = 0)
    {
        if (_duration <= 0)
        {
            _source.Volume = GlobalAudioVolume * _volumeTo;
            return null;
        }
        // One tween for a source at a time; two would pull its volume to and fro.
        Tween.CancelAll(_source);
        return Tween.Value(_source.Volume, _volumeTo, _duration, volume =>
        {
            // While the screen is being covered, FadeSounds sets the volumes, and a tween still
            // running must not raise them again.
            if (!IsFadingOut) _source.Volume = volume;
        }, _source).After(_delay);
    }

    /// <summary>The screen is being covered: everything dies away and nothing new starts.</summary>
    public void FadeOutSFX()
    {
        StopFade();
        // The shared source sinks from the volume it has now. With effects switched off there is
        // nothing to hear, so the stop comes without a fade.
        if (IsSFXEnabled) fadeSoundRoutine = StartRoutine(FadeSounds(1, 0, source.Volume, SetAllSoundsToStop));
        else SetAllSoundsToStop();
        IsFadingOut = true;
    }

    /// <summary>The new scene is ready.</summary>
    public void FadeInSFX()
    {
        if (IsSFXEnabled)
        {
            StopFade();
            // If the fade-out was cut short, its completion step never ran, so the stop is made up
            // for here.
            SetAllSoundsToStop();
            fadeSoundRoutine = StartRoutine(FadeSounds(0, 1, 1, null));
            // Must follow SetAllSoundsToStop, which has just muted the scene in the mixer.
            LetSceneBeHeard(true);
        }
        IsFadingOut = false;
    }

    /// <summary>Ends all pooled sounds and lets go of their sources, also of those that hang on objects.</summary>
    public void ClearPools()
    {
        StopPooled();
        // Nothing is left in the pool; the next pooled sound makes a new source through
        // TakeSource.
        Shrink(0);
    }

    public void SetSFXEnabled(bool _isEnabled)
    {
        globalAudioVolume = _isEnabled ? 1 : 0;
        AdjustPlaying(); // what goes round and round may have begun in silence
        LetSceneBeHeard(_isEnabled);
        // The cover sounds on while the scene beneath it falls silent, but not against the parents' wish.
        ToggleMixerParameter(AudioMixer.COVER, _isEnabled);
    }

    private void LetSceneBeHeard(bool isHeard)
    {
        isSceneHeard = isHeard;
        // Remembered and applied are two things: if the new scene fades in under an open hub page,
        // the wish is kept as true but the parameter stays at the minimum until OnFrame sees the
        // page closed.
        ToggleMixerParameter(SFX_MIXER_VOLUME_TAG, isHeard && !isSceneHidden);
    }

    public void ToggleMixerParameter(string _parameterTag, bool _isEnabled) =>
        AudioMixer.Main.SetParameter(_parameterTag, _isEnabled ? MAX_SFX_MIXER_VOLUME : MIN_SFX_MIXER_VOLUME);

    private bool IsPlayingAny<T>(IReadOnlyDictionary<T, IReadOnlyList<AudioClip>> table, T type)
    {
        // An unknown name just counts as not playing; the error is logged when Play looks for it.
        if (!table.TryGetValue(type, out IReadOnlyList<AudioClip>? clips)) return false;
        for (int i = 0; i < clips.Count; i++)
            if (IsSpatialAudioClipPlaying(clips[i])) return true;
        return false;
    }

    private PlayedSound? Play<T>(IReadOnlyDictionary<T, IReadOnlyList<AudioClip>> table, T type, int index, in Wish wish, Transform? parent = null) where T : struct, Enum
    {
        // None gets no special treatment: without an entry in the table it is logged like any
        // other missing name.
        if (!table.TryGetValue(type, out IReadOnlyList<AudioClip>? clips))
        {
            Log.Error($"{type} sound was not found in dictionary!", this);
            return null;
        }
        // An empty list gives null without a message.
        return clips.Count == 0 ? null : Play(index >= 0 && index < clips.Count ? clips[index] : Chance.Pick(clips), wish, parent);
    }

    private PlayedSound? Play(AudioClip? clip, in Wish wish, Transform? parent)
    {
        if (!clip.IsAlive) return null; // its bundle did not come
        // During the fade-out even sounds that ignore the cover are muted; their wish counts only
        // while the scene is covered. Place and looping belong to a whole source, so such sounds
        // can't use the shared one.
        bool isMuted = IsFadingOut || isSceneCovered() && !wish.IgnoresCover, isPooled = wish.IsSpatial || wish.IsLooping;
        // A pooled sound with a set start time is let through even now. Only PlayAudioClip can
        // give such a time; the named sounds leave it at -1.
        if (isMuted && !(isPooled && wish.ScheduledTime >= 0)) return null;
        return isPooled ? PlayPooled(clip, wish, parent) : PlayShared(clip, wish);
    }

    /// <summary>Each has its own volume and pitch, whatever else sounds there. Of those that wait or are cut short, the next ends the last.</summary>
    private PlayedSound PlayShared(AudioClip clip, in Wish wish)
    {
        // SetAllSoundsToStop leaves the shared source at 0, so it is raised before each use. The
        // wished volume goes with the single shot and not into the source, where it would change
        // the others.
        source.Volume = GlobalAudioVolume;
        float pitch = wish.Pitch > 0 ? wish.Pitch : 1;
        if (wish.Duration <= 0 && wish.Delay <= 0) source.PlayOneShot(clip, wish.Volume, pitch);
        else
        {
            timed.Stop();
            // Without a duration the end is set to infinity: a sound with only a delay plays to
            // the end of its clip.
            timed = source.PlayOneShot(clip, wish.Volume, pitch, wish.Delay, wish.Duration > 0 ? wish.Duration : double.PositiveInfinity);
        }
        return new PlayedSound(source);
    }

    private PlayedSound PlayPooled(AudioClip clip, in Wish wish, Transform? parent)
    {
        SoundSource pooled = TakeSource();
        AudioSource place = pooled.source;
        // The source may still carry a fade from its last sound, which would move the new volume
        // or stop the new sound when it completes.
        Tween.CancelAll(place);
        place.IsSpatial = wish.IsSpatial || parent.IsAlive; // what only loops is heard wherever the player looks
        if (parent.IsAlive)
        {
            pooled.Transform.SetParent(parent);
            // On an object the wished X and distance are not used; the sound sits at the object's
            // own place, moved only in depth.
            pooled.Transform.LocalPosition = new Vector3(0, 0, DEPTH);
        }
        else
        {
            pooled.Transform.SetParent(sourcesParent);
            place.MaxDistance = wish.Distance > 0 ? wish.Distance : DEFAULT_SOUND_DISTANCE;
            pooled.Position = new Vector3(wish.X, 0, DEPTH);
        }
        // A varied pitch keeps repeated effects from sounding alike. Tuned clips are left out, as
        // up to 5 percent either way would put them out of tune.
        place.Pitch = wish.Pitch > 0 ? wish.Pitch : clip.IsTuned ? 1 : Chance.Range(0.95f, 1.05f);
        place.Clip = clip;
        place.Volume = wish.Fade > 0 ? 0 : GlobalAudioVolume * wish.Volume;
        place.Loop = wish.IsLooping;
        // Kept without the global factor, so AdjustPlaying can work out the right volume again
        // after each change of that factor.
        pooled.InitialVolume = wish.Volume;
        Start(place, wish);
        // The fade waits as long as the sound does; otherwise it would rise before anything is
        // heard.
        if (wish.Fade > 0) LeanAudioSourceVolume(place, wish.Volume, wish.Fade, wish.Delay);
        playingSounds.Add(pooled);
        return new PlayedSound(pooled);
    }

    private static void Start(AudioSource place, in Wish wish)
    {
        double time = AudioMixer.Main.Time + wish.Delay;
        // The cases exclude each other: a set start time wins and ignores delay and duration.
        // Otherwise, with mixer time 100, delay 0.5 and duration 2, the sound starts at 100.5 and
        // ends at 102.5.
        if (wish.ScheduledTime >= 0) place.PlayScheduled(wish.ScheduledTime);
        else if (wish.Duration > 0)
        {
            place.PlayScheduled(time);
            place.SetScheduledEnd(time + wish.Duration);
        }
        else place.PlayDelayed(wish.Delay);
    }

    private SoundSource TakeSource()
    {
        // Dead entries go first, since the loop below reads the object of each one that is left.
        pooledSoundSources.RemoveAll(static pooled => !pooled.IsAlive); // gone with the object it hung on
        foreach (SoundSource pooled in pooledSoundSources)
        {
            if (pooled.Object.Active || pooled.IsBeingDestroyed) continue;
            pooled.Object.Active = true;
            return pooled;
        }
        // All are busy, so the pool grows instead of dropping the sound or cutting off another.
        SoundSource added = AddSource();
        added.Object.Active = true;
        return added;
    }

    private SoundSource AddSource()
    {
        SoundSource added = soundTemplate.Object.Copy(sourcesParent).GetComponent<SoundSource>()!;
        pooledSoundSources.Add(added);
        return added;
    }

    private void SetAllSoundsToStop()
    {
        StopPooled();
        // Follows StopPooled, so the surplus sources removed here are no longer playing.
        Shrink(AUDIO_SOURCES_POOL_SIZE);
        source.Volume = 0;
        source.Stop();
        source.Clip = null;
        LetSceneBeHeard(false);
    }

    private void StopPooled()
    {
        foreach (SoundSource playing in playingSounds)
            if (playing.IsAlive) playing.Stop();
        playingSounds.Clear();
    }

    private void Shrink(int size)
    {
        while (pooledSoundSources.Count > size)
        {
            // Removes at the same index again and again, so the first ones stay: with 11 sources
            // and a size of 8, the entries at 8, 9 and 10 go.
            SoundSource extra = pooledSoundSources[size];
            pooledSoundSources.RemoveAt(size);
            if (!extra.IsAlive) continue;
            extra.IsBeingDestroyed = true;
            extra.Object.Destroy();
        }
    }

    private void AdjustPlaying()
    {
        // For example, a sound started at 0.6 gets 0.3 when the fade is half done.
        foreach (SoundSource playing in playingSounds)
            if (playing.IsAlive) playing.source.Volume = GlobalAudioVolume * playing.InitialVolume;
    }

    private void StopFade()
    {
        fadeSoundRoutine?.Stop();
        fadeSoundRoutine = null;
    }

    private IEnumerator<Wait> FadeSounds(float from, float to, float sharedVolume, Action? onComplete)
    {
        for (float timer = 0; timer <= 1; timer += FADES_PER_SECOND * Clock.FrameTime)
        {
            // A straight line between both ends: from 1 to 0 with the timer at 0.25 gives 0.75.
            globalAudioVolume = from + Math.Clamp(timer, 0, 1) * (to - from);
            AdjustPlaying();
            source.Volume = GlobalAudioVolume * sharedVolume;
            yield return Wait.NextFrame;
        }
        onComplete?.Invoke();
        fadeSoundRoutine = null;
        // The last step may end just short of the goal, so the factor is set exactly here.
        globalAudioVolume = to;
    }

    /// <summary>How somebody wants a sound to be played.</summary>
    private readonly record struct Wish(float Volume, bool IsSpatial, float X, float Delay, float Duration, float Pitch, float Fade,
        bool IsLooping, bool IgnoresCover, float Distance, double ScheduledTime = -1);
}
