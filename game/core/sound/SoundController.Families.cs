/// <summary>The sounds of each family by their names: what the rest of the game calls.</summary>
public sealed partial class SoundController
{
    /// <summary>
    /// The frame in which each sound last began through PlayOnceInFrame or was left out. There is
    /// one entry for a sound, overwritten each time, so it needs no clearing.
    /// </summary>
    private readonly Dictionary<UISounds, long> lastFrames = [];

    /// <summary>
    /// Like its neighbours, it packs its wishes into a Wish and looks the name up in its own table.
    /// Zero stands for the usual: the whole clip, no fade, the default distance and a pitch chosen
    /// for the clip. Null comes back if nothing was started, so callers must be ready for it.
    /// </summary>
    public PlayedSound? PlayPrincessSound(PrincessSounds _type, float _volume = 1, bool _isSpatial = false, float _positionX = 0, float _delay = 0, float _customClipDuration = 0,
        float _customPitch = 0, float _fadeDuration = 0, bool _isLooping = false, bool _ignoreSceneTransitionMuting = false, int _index = -1, float _maxSoundDistance = 0) =>
        Play(princessSounds, _type, _index, new(_volume, _isSpatial, _positionX, _delay, _customClipDuration, _customPitch, _fadeDuration, _isLooping, _ignoreSceneTransitionMuting, _maxSoundDistance));

    /// <summary>
    /// The two horse families share one enum but have a table each, so the same name can give
    /// different clips here and in PlayMinigameHorseSound.
    /// </summary>
    public PlayedSound? PlayMainHorseSound(HorseRanchSoundType _type, float _volume = 1, bool _isSpatial = false, float _positionX = 0, float _delay = 0, float _customClipDuration = 0,
        float _customPitch = 0, float _fadeDuration = 0, bool _isLooping = false, bool _ignoreSceneTransitionMuting = false, int _index = -1, float _maxSoundDistance = 0) =>
        Play(mainHorseSounds, _type, _index, new(_volume, _isSpatial, _positionX, _delay, _customClipDuration, _customPitch, _fadeDuration, _isLooping, _ignoreSceneTransitionMuting, _maxSoundDistance));

    /// <summary>
    /// Reads the minigame's horse table. A name that only the main table holds is logged as an
    /// error and gives null.
    /// </summary>
    public PlayedSound? PlayMinigameHorseSound(HorseRanchSoundType _type, float _volume = 1, bool _isSpatial = false, float _positionX = 0, float _delay = 0, float _customClipDuration = 0,
        float _customPitch = 0, float _fadeDuration = 0, bool _isLooping = false, bool _ignoreSceneTransitionMuting = false, int _index = -1, float _maxSoundDistance = 0) =>
        Play(minigameHorseSounds, _type, _index, new(_volume, _isSpatial, _positionX, _delay, _customClipDuration, _customPitch, _fadeDuration, _isLooping, _ignoreSceneTransitionMuting, _maxSoundDistance));

    /// <summary>
    /// With the default index of -1 a clip is drawn by chance. An index beyond the list does the
    /// same: of three clips, 0 to 2 are fixed choices and 3 is a draw.
    /// </summary>
    public PlayedSound? PlayCatSound(KMCCatSounds _type, float _volume = 1, bool _isSpatial = false, float _positionX = 0, float _delay = 0, float _customClipDuration = 0,
        float _customPitch = 0, float _fadeDuration = 0, bool _isLooping = false, bool _ignoreSceneTransitionMuting = false, int _index = -1, float _maxSoundDistance = 0) =>
        Play(kMCCatSounds, _type, _index, new(_volume, _isSpatial, _positionX, _delay, _customClipDuration, _customPitch, _fadeDuration, _isLooping, _ignoreSceneTransitionMuting, _maxSoundDistance));

    /// <summary>
    /// Callers can't choose the clip here; where a name has several, each call draws one.
    /// </summary>
    public PlayedSound? PlayInteractionSound(InteractionSounds _type, float _volume = 1, bool _isSpatial = false, float _positionX = 0, float _delay = 0, float _customClipDuration = 0,
        float _customPitch = 0, float _fadeDuration = 0, bool _isLooping = false, bool _ignoreSceneTransitionMuting = false, float _maxSoundDistance = 0) =>
        Play(interactionSounds, _type, -1, new(_volume, _isSpatial, _positionX, _delay, _customClipDuration, _customPitch, _fadeDuration, _isLooping, _ignoreSceneTransitionMuting, _maxSoundDistance));

    /// <summary>
    /// Unlike the toys of the main room, these are not silenced by a running activity.
    /// </summary>
    public PlayedSound? PlaySecondRoomToySound(SecondRoomToysSounds _type, float _volume = 1, bool _isSpatial = false, float _positionX = 0, float _delay = 0, float _customClipDuration = 0,
        float _customPitch = 0, float _fadeDuration = 0, bool _isLooping = false, bool _ignoreSceneTransitionMuting = false, float _maxSoundDistance = 0) =>
        Play(secondRoomToysSounds, _type, -1, new(_volume, _isSpatial, _positionX, _delay, _customClipDuration, _customPitch, _fadeDuration, _isLooping, _ignoreSceneTransitionMuting, _maxSoundDistance));

    /// <summary>
    /// Draws among the clips of the name. Whoever needs a certain one uses
    /// PlaySpecificMinigameSound, which reads the same table.
    /// </summary>
    public PlayedSound? PlayMinigameSound(MinigameSounds _type, float _volume = 1, bool _isSpatial = false, float _positionX = 0, float _delay = 0, float _customClipDuration = 0,
        float _customPitch = 0, float _fadeDuration = 0, bool _isLooping = false, bool _ignoreSceneTransitionMuting = false, float _maxSoundDistance = 0) =>
        Play(minigameSounds, _type, -1, new(_volume, _isSpatial, _positionX, _delay, _customClipDuration, _customPitch, _fadeDuration, _isLooping, _ignoreSceneTransitionMuting, _maxSoundDistance));

    /// <summary>
    /// The position and the distance count only for a spatial or looping sound; otherwise it goes
    /// through the shared source, which has no place in the scene.
    /// </summary>
    public PlayedSound? PlayActivitySound(ActivitySound _type, float _volume = 1, bool _isSpatial = false, float _positionX = 0, float _delay = 0, float _customClipDuration = 0,
        float _customPitch = 0, float _fadeDuration = 0, bool _isLooping = false, bool _ignoreSceneTransitionMuting = false, float _maxSoundDistance = 0) =>
        Play(activitySounds, _type, -1, new(_volume, _isSpatial, _positionX, _delay, _customClipDuration, _customPitch, _fadeDuration, _isLooping, _ignoreSceneTransitionMuting, _maxSoundDistance));

    /// <summary>
    /// Leaves no mark in lastFrames, so a direct call neither heeds LeaveOutInFrame nor keeps
    /// PlayOnceInFrame from sounding in the same frame.
    /// </summary>
    public PlayedSound? PlayUISound(UISounds _type, float _volume = 1, bool _isSpatial = false, float _positionX = 0, float _delay = 0, float _customClipDuration = 0,
        float _customPitch = 0, float _fadeDuration = 0, bool _isLooping = false, bool _ignoreSceneTransitionMuting = false, float _maxSoundDistance = 0) =>
        Play(uiSounds, _type, -1, new(_volume, _isSpatial, _positionX, _delay, _customClipDuration, _customPitch, _fadeDuration, _isLooping, _ignoreSceneTransitionMuting, _maxSoundDistance));

    /// <summary>Nothing happens where it began in this frame already.</summary>
    public void PlayOnceInFrame(UISounds sound)
    {
        // An entry from an earlier frame doesn't count: a sound marked in frame 120 is refused for
        // the rest of 120 and free again in 121.
        if (lastFrames.TryGetValue(sound, out long frame) && frame == Clock.Frame) return;
        // Marked only if it really started. After a refused attempt, for instance under a scene
        // cover, a later call in the same frame may still try.
        if (PlayUISound(sound) is not null) lastFrames[sound] = Clock.Frame;
    }

    /// <summary>Whatever asks for it in this frame stays silent.</summary>
    public void LeaveOutInFrame(UISounds sound) => lastFrames[sound] = Clock.Frame;

    /// <summary>The room's toys are silent while an activity runs among them.</summary>
    public PlayedSound? PlayMainRoomToySound(MainRoomToysSounds _type, float _volume = 1, bool _isSpatial = false, float _positionX = 0, float _delay = 0, float _customClipDuration = 0,
        float _customPitch = 0, float _fadeDuration = 0, bool _isLooping = false, bool _ignoreSceneTransitionMuting = false, float _maxSoundDistance = 0) =>
        isActivityRunning() ? null : Play(mainRoomToysSounds, _type, -1, new(_volume, _isSpatial, _positionX, _delay, _customClipDuration, _customPitch, _fadeDuration, _isLooping, _ignoreSceneTransitionMuting, _maxSoundDistance));

    /// <summary>
    /// The index is required here, but one outside the list, also a negative one, falls back to a
    /// draw instead of failing.
    /// </summary>
    public PlayedSound? PlaySpecificMinigameSound(MinigameSounds _type, int _index, float _volume = 1, bool _isSpatial = false, float _positionX = 0, float _delay = 0, float _customClipDuration = 0,
        float _customPitch = 0, float _fadeDuration = 0, bool _isLooping = false, bool _ignoreSceneTransitionMuting = false, float _maxSoundDistance = 0) =>
        Play(minigameSounds, _type, _index, new(_volume, _isSpatial, _positionX, _delay, _customClipDuration, _customPitch, _fadeDuration, _isLooping, _ignoreSceneTransitionMuting, _maxSoundDistance));

    /// <summary>Plays a sound that goes where an object goes.</summary>
    public PlayedSound? PlayLoopingMinigameSounds(MinigameSounds _type, Transform _transform, float _volume = 1, bool _isSpatial = true, float _positionX = 0, float _delay = 0, float _customClipDuration = 0,
        float _customPitch = 0, float _fadeDuration = 0, bool _isLooping = false, bool _ignoreSceneTransitionMuting = false, float _maxSoundDistance = 0) =>
        _isSpatial || _isLooping
            ? Play(minigameSounds, _type, -1, new(_volume, _isSpatial, _positionX, _delay, _customClipDuration, _customPitch, _fadeDuration, _isLooping, _ignoreSceneTransitionMuting, _maxSoundDistance), _transform)
            : null;

    /// <summary>
    /// For callers that ask again and again, such as in each frame: the sound isn't laid over
    /// itself. There is no return value, so the caller can't stop it through a handle.
    /// </summary>
    public void PlayPrincessSpatialSoundOnce(PrincessSounds _type, float _volume = 1, float _positionX = 0, float _delay = 0, float _customClipDuration = 0,
        float _customPitch = 0, bool _ignoreSceneTransitionMuting = false, float _maxSoundDistance = 0)
    {
        // The check covers each clip of the name, since the one now playing may be another than
        // the next draw would give. It finds only sounds with a pooled source; one played flat
        // through the shared source doesn't hold this back.
        if (!IsPlayingAny(princessSounds, _type))
            PlayPrincessSound(_type, _volume, true, _positionX, _delay, _customClipDuration, _customPitch, _ignoreSceneTransitionMuting: _ignoreSceneTransitionMuting, _maxSoundDistance: _maxSoundDistance);
    }

    /// <summary>
    /// Takes no distance, so the sound reaches as far as DEFAULT_SOUND_DISTANCE.
    /// </summary>
    public void PlayMinigameSpatialSoundOnce(MinigameSounds _type, float _volume = 1, float _positionX = 0, float _delay = 0, float _customClipDuration = 0,
        float _customPitch = 0, bool _ignoreSceneTransitionMuting = false)
    {
        // What counts is the clip and not the name: if another name uses the same clip and it is
        // playing, this one stays silent too.
        if (!IsPlayingAny(minigameSounds, _type))
            PlayMinigameSound(_type, _volume, true, _positionX, _delay, _customClipDuration, _customPitch, _ignoreSceneTransitionMuting: _ignoreSceneTransitionMuting);
    }
}
