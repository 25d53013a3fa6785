public enum MakeUpSounds { ToolSelection = 0, PencilDraw = 1, DryBrush = 2, WetBrush = 3, CleanMakeUp = 4, CleanMakeUp2 = 5, IapPageLoop = 6, IapPageFadeIn = 7, IapPageFadeOut = 8 }

/// <summary>What brushes and pads sound like, and the glitter over the music on the second page.</summary>
public sealed class MakeUpSoundController : Component
{
    private const float LOOP_FADE_DURATION = 0.6f;

    /// <summary>In the order of their names.</summary>
    public List<AudioClip> makeUpSounds = [];

    private PlayedSound? iapPageLoop, iapPageChange;
    private bool isPlayingLoop;

    public static MakeUpSounds SoundOf(MakeUpType type) => type switch
    {
        MakeUpType.Eyelash => MakeUpSounds.PencilDraw,
        MakeUpType.Facepaint or MakeUpType.Lips => MakeUpSounds.WetBrush,
        _ => MakeUpSounds.DryBrush,
    };

    /// <summary>On a source of its own, so that it can be stopped.</summary>
    public PlayedSound? PlayMakeUpSound(MakeUpSounds type, float volume = 1, float delay = 0) =>
        SoundController.Instance.OrNone?.PlayAudioClip(makeUpSounds[(int)type], volume, _isSpatial: true, _delay: delay);

    public PlayedSound? PlayMakeUpLoopSound(MakeUpSounds type, float fadeInDuration) =>
        SoundController.Instance.OrNone?.PlayAudioClip(makeUpSounds[(int)type], _fadeDuration: fadeInDuration, _isLooping: true);

    /// <summary>The second page's layer runs in step with the music, silently at first.</summary>
    public void InitIapPageMusic(double scheduledPlayTime) =>
        iapPageLoop = SoundController.Instance.OrNone?.PlayAudioClip(makeUpSounds[(int)MakeUpSounds.IapPageLoop], 0, _isLooping: true, _ignoreSceneTransitionMuting: true, _scheduledPlayTime: scheduledPlayTime);

    public void PlayIapPageMusic() => Change(true, MakeUpSounds.IapPageFadeIn);
    public void StopPlayingIapPageMusic() => Change(false, MakeUpSounds.IapPageFadeOut);

    private void Change(bool isHeard, MakeUpSounds sound)
    {
        if (isPlayingLoop == isHeard) return;
        isPlayingLoop = isHeard;
        SoundController.Instance.OrNone?.StopAudioSource(iapPageChange);
        iapPageChange = PlayMakeUpSound(sound);
        if (iapPageLoop?.Source is { } source) SoundController.Instance.OrNone?.LeanAudioSourceVolume(source, isHeard && MusicController.IsMusicEnabled ? 1 : 0, LOOP_FADE_DURATION);
    }

    public override void OnDisabled() => SoundController.Instance.OrNone?.StopAudioSource(iapPageLoop);
}
