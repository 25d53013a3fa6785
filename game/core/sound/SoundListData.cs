/// <summary>All clips of one sound; a play picks one of them.</summary>
public abstract class SoundBase<T> where T : struct, Enum
{
    public string name = "";
    public List<AudioClip> clips = [];

    public IReadOnlyList<AudioClip> Clips => clips;
    public abstract T Type { get; }
}

/// <summary>The sounds of one family. Their recipes fill it when the content is built.</summary>
public abstract class SoundListData<TSound> : Asset
{
    public List<TSound> soundList = [];

    public IReadOnlyList<TSound> Sounds => soundList;
}

public sealed class AnimalSound : SoundBase<PrincessSounds>
{
    public PrincessSounds type;
    public override PrincessSounds Type => type;
}

public sealed class HorseRanchSound : SoundBase<HorseRanchSoundType>
{
    public HorseRanchSoundType type;
    public override HorseRanchSoundType Type => type;
}

public sealed class InteractionSound : SoundBase<InteractionSounds>
{
    public InteractionSounds type;
    public override InteractionSounds Type => type;
}

public sealed class MainRoomToySound : SoundBase<MainRoomToysSounds>
{
    public MainRoomToysSounds type;
    public override MainRoomToysSounds Type => type;
}

public sealed class SecondRoomToySound : SoundBase<SecondRoomToysSounds>
{
    public SecondRoomToysSounds type;
    public override SecondRoomToysSounds Type => type;
}

public sealed class MinigameSound : SoundBase<MinigameSounds>
{
    public MinigameSounds type;
    public override MinigameSounds Type => type;
}

public sealed class ActivitiesSound : SoundBase<ActivitySound>
{
    public ActivitySound type;
    public override ActivitySound Type => type;
}

public sealed class UISound : SoundBase<UISounds>
{
    public UISounds type;
    public override UISounds Type => type;
}

public sealed class KMCCatSound : SoundBase<KMCCatSounds>
{
    public KMCCatSounds type;
    public override KMCCatSounds Type => type;
}

public sealed class PrincessSoundListData : SoundListData<AnimalSound>;
public sealed class HorseSoundListDataSo : SoundListData<HorseRanchSound>;
public sealed class InteractionSoundListData : SoundListData<InteractionSound>;
public sealed class MainRoomSoundListData : SoundListData<MainRoomToySound>;
public sealed class SecondRoomSoundListData : SoundListData<SecondRoomToySound>;
public sealed class MinigameSoundListData : SoundListData<MinigameSound>;
public sealed class ActivitiesSoundListData : SoundListData<ActivitiesSound>;
public sealed class UISoundListData : SoundListData<UISound>;
public sealed class KMCCatSoundListData : SoundListData<KMCCatSound>;
