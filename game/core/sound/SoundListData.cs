/// <summary>All clips of one sound; a play picks one of them.</summary>
public abstract class SoundBase<T> where T : struct, Enum
{
    public string name = "";
    public T type;
    public List<AudioClip> clips = [];

    public IReadOnlyList<AudioClip> Clips => clips;
    public T Type => type;
}

/// <summary>The sounds of one family. Their recipes fill it when the content is built.</summary>
public abstract class SoundListData<TSound> : Asset
{
    public List<TSound> soundList = [];

    public IReadOnlyList<TSound> Sounds => soundList;
}

public sealed class AnimalSound : SoundBase<PrincessSounds>;
public sealed class HorseRanchSound : SoundBase<HorseRanchSoundType>;
public sealed class InteractionSound : SoundBase<InteractionSounds>;
public sealed class MainRoomToySound : SoundBase<MainRoomToysSounds>;
public sealed class SecondRoomToySound : SoundBase<SecondRoomToysSounds>;
public sealed class MinigameSound : SoundBase<MinigameSounds>;
public sealed class ActivitiesSound : SoundBase<ActivitySound>;
public sealed class UISound : SoundBase<UISounds>;
public sealed class KMCCatSound : SoundBase<KMCCatSounds>;

public sealed class PrincessSoundListData : SoundListData<AnimalSound>;
public sealed class HorseSoundListDataSo : SoundListData<HorseRanchSound>;
public sealed class InteractionSoundListData : SoundListData<InteractionSound>;
public sealed class MainRoomSoundListData : SoundListData<MainRoomToySound>;
public sealed class SecondRoomSoundListData : SoundListData<SecondRoomToySound>;
public sealed class MinigameSoundListData : SoundListData<MinigameSound>;
public sealed class ActivitiesSoundListData : SoundListData<ActivitiesSound>;
public sealed class UISoundListData : SoundListData<UISound>;
public sealed class KMCCatSoundListData : SoundListData<KMCCatSound>;
