/// <summary>All clips of one sound; a play picks one of them.</summary>
public abstract class SoundBase<T> where T : struct, Enum
{
    public string name = "";
    public List<AudioClip> clips = [];

    /// <summary>
    /// The same list under a read-only type, not a copy: a clip added to the field later shows up
    /// here too.
    /// </summary>
    public IReadOnlyList<AudioClip> Clips => clips;
    public abstract T Type { get; }
}

/// <summary>A sound that stands in one of the lists.</summary>
public abstract class ListedSound<T> : SoundBase<T> where T : struct, Enum
{
    /// <summary>
    /// Unless it is set it holds the enum's zero value, which can be a real sound: a UISound left
    /// alone counts as ButtonClick.
    /// </summary>
    public T type;
    public override T Type => type;
}

/// <summary>The sounds of one family. Their recipes fill it when the content is built.</summary>
public abstract class SoundListData<TSound> : Asset
{
    public List<TSound> soundList = [];

    /// <summary>
    /// Nothing here refuses an empty list or two entries of one type, so whoever reads it must
    /// expect both.
    /// </summary>
    public IReadOnlyList<TSound> Sounds => soundList;
}

/// <summary>
/// These classes add no members. Each binds the base to one enum, so that the compiler refuses a
/// key from another family.
/// </summary>
public sealed class AnimalSound : ListedSound<PrincessSounds>;
public sealed class HorseRanchSound : ListedSound<HorseRanchSoundType>;
public sealed class InteractionSound : ListedSound<InteractionSounds>;
public sealed class MainRoomToySound : ListedSound<MainRoomToysSounds>;
public sealed class SecondRoomToySound : ListedSound<SecondRoomToysSounds>;
public sealed class MinigameSound : ListedSound<MinigameSounds>;
public sealed class ActivitiesSound : ListedSound<ActivitySound>;
public sealed class UISound : ListedSound<UISounds>;
public sealed class KMCCatSound : ListedSound<KMCCatSounds>;

/// <summary>
/// A list is bound to the sound class and not to its enum: the entries here are AnimalSound, and
/// their keys are PrincessSounds.
/// </summary>
public sealed class PrincessSoundListData : SoundListData<AnimalSound>;
public sealed class HorseSoundListDataSo : SoundListData<HorseRanchSound>;
public sealed class InteractionSoundListData : SoundListData<InteractionSound>;
public sealed class MainRoomSoundListData : SoundListData<MainRoomToySound>;
public sealed class SecondRoomSoundListData : SoundListData<SecondRoomToySound>;
public sealed class MinigameSoundListData : SoundListData<MinigameSound>;
public sealed class ActivitiesSoundListData : SoundListData<ActivitiesSound>;
public sealed class UISoundListData : SoundListData<UISound>;
public sealed class KMCCatSoundListData : SoundListData<KMCCatSound>;
