using KamoKIDS.Indicators;

namespace KamoKIDS.Subscription.Assets;

public enum SubscriptionSound { ButtonClick = 0, Cheer = 1, Wrong = 2 }

/// <summary>One short sound of the hub.</summary>
public sealed class SoundSO : Asset
{
    public SubscriptionSound sound;
    public required AudioClip audioClip;
    public float volume = 0.5f;

    public void Play() => SubscriptionSoundManager.PlaySound(this);
}

/// <summary>All sounds of the hub.</summary>
public sealed class SubscriptionSoundsList : Asset
{
    public required List<SoundSO> sounds;

    public SoundSO? GetSound(SubscriptionSound soundType) => sounds.Find(one => one.sound == soundType);
}

/// <summary>Plays the hub's sounds, while the parents' switch for sounds is on.</summary>
public static class SubscriptionSoundManager
{
    public const string SOUND_LIST_RESOURCE_PATH = "SubscriptionSoundsList";

    private sealed class State
    {
        public readonly SubscriptionSoundsList? List = HubContent.Load<SubscriptionSoundsList>(SOUND_LIST_RESOURCE_PATH);
        /// <summary>Not among the sounds of the scene, which are silent under a page.</summary>
        public readonly AudioEmitter Emitter = new(AudioMixer.Main) { Bus = AudioMixer.COVER, IsSpatial = true };
        public Transform? CameraTransform;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>Where the sounds are heard from; the main camera unless set.</summary>
    public static Transform? CameraLocation
    {
        get => state.Value.CameraTransform.OrNone ?? Camera.Main.OrNone?.Transform;
        set => state.Value.CameraTransform = value;
    }

    public static void PlaySound(SubscriptionSound sound) => PlaySound(state.Value.List.OrNone?.GetSound(sound));

    public static void PlaySound(SoundSO? soundSO)
    {
        if (!soundSO.IsAlive || AudioMixer.Main.IsPaused || !IndicatorManager.GetController(IndicatorType.Sounds).Value) return;
        AudioEmitter emitter = state.Value.Emitter;
        emitter.X = CameraLocation.OrNone?.WorldPosition.X ?? AudioMixer.Main.ListenerX;
        emitter.PlayOneShot(soundSO.audioClip, soundSO.volume);
    }
}
