using ContentBuild.Checks;
using Engine;

namespace ContentBuild.Sound;

/// <summary>Every sound and every piece of music that the game can name has something to be heard.</summary>
public sealed class SoundTableCheck : IContentCheck
{
    public IEnumerable<Gap> Find(ContentTree tree) =>
    [
        .. Missing<UISounds, UISound>(tree, Assets.Load<UISoundListData>("ui/interface")),
        .. Missing<InteractionSounds, InteractionSound>(tree, Assets.Load<InteractionSoundListData>("ui/interaction")),
        .. Missing<PrincessSounds, AnimalSound>(tree, Assets.Load<PrincessSoundListData>("princesses/princess")),
        .. Missing<KMCCatSounds, KMCCatSound>(tree, Assets.Load<KMCCatSoundListData>("rooms/cat")),
        .. Missing<MainRoomToysSounds, MainRoomToySound>(tree, Assets.Load<MainRoomSoundListData>("rooms/mainroom")),
        .. Missing<SecondRoomToysSounds, SecondRoomToySound>(tree, Assets.Load<SecondRoomSoundListData>("rooms/secondroom")),
        .. Missing<HorseRanchSoundType, HorseRanchSound>(tree, Assets.Load<HorseSoundListDataSo>("ranch/horse")),
        .. Missing<MinigameSounds, MinigameSound>(tree, Assets.Load<MinigameSoundListData>("minigames/minigame")),
        .. Missing<ActivitySound, ActivitiesSound>(tree, Assets.Load<ActivitiesSoundListData>("minigames/activity")),
        .. MissingMusic(tree),
    ];

    private static IEnumerable<Gap> Missing<TMember, TSound>(ContentTree tree, SoundListData<TSound>? list) where TMember : struct, Enum where TSound : SoundBase<TMember> =>
        Gaps(tree, (list?.Sounds ?? []).Where(static sound => sound.Clips.Count > 0 && sound.Clips.All(static clip => clip.IsAlive)).Select(static sound => sound.Type), "sound");

    private static IEnumerable<Gap> MissingMusic(ContentTree tree)
    {
        AudioLoadData? table = Assets.Load<AudioLoadData>("music/music");
        AudioData[] entries = table is null ? [] : [table.intro, .. table.roomAudio, .. table.minigamesAudio];
        return Gaps(tree, entries.Where(static entry => Assets.Load<AudioClip>($"music/{entry.Path}").IsAlive).Select(static entry => entry.Track), "music");
    }

    private static IEnumerable<Gap> Gaps<TMember>(ContentTree tree, IEnumerable<TMember> present, string what) where TMember : struct, Enum
    {
        foreach (TMember member in Enum.GetValues<TMember>().Except(present))
        {
            if (member.ToString() == "None") continue;
            (string file, int line) = Code.Find(tree, typeof(TMember), member.ToString());
            yield return new Gap($"{typeof(TMember).Name}.{member}", file, line, $"{typeof(TMember).Name}.{member} has no {what}");
        }
    }
}
