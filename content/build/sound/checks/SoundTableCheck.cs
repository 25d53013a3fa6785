/*
 * Compares the enumerations by which the game asks for sounds and music with the lists that hold
 * their clips, and reports each member left without one. Find loads the sound player and the music
 * table, then sends each list through Missing or MissingMusic to Gaps, which does the comparing.
 * On the way Gaps adds to the two counters that Scope reports, so Scope is only meaningful after
 * Find.
 */
using ContentBuild.Checks;
using Engine;

namespace ContentBuild.Sound;

/// <summary>Every sound and every piece of music that the game can name has something to be heard, in the tables of whoever plays it.</summary>
public sealed class SoundTableCheck : IContentCheck
{
    /// <summary>
    /// Find sets both to zero first, so a second run doesn't add to the first.
    /// </summary>
    private int sounds, pieces;

    public IEnumerable<string> Scope => [$"{sounds} sounds", $"{pieces} pieces of music"];

    public IEnumerable<Gap> Find(ContentTree tree)
    {
        (sounds, pieces) = (0, 0);
        // If either asset cannot be had, the result is empty and both counters stay at zero.
        if (Assets.Load<Template>("ui/SoundPlayer").OrNone?.Root.GetComponent<SoundController>() is not { } player || Assets.Load<AudioLoadData>("music/music") is not { } music) return [];
        return
        [
            .. Missing<PrincessSounds, AnimalSound>(tree, player.princessSoundsList),
            .. Missing<HorseRanchSoundType, HorseRanchSound>(tree, player.mainHorseSoundsList),
            .. Missing<HorseRanchSoundType, HorseRanchSound>(tree, player.minigameHorseSoundsList),
            .. Missing<InteractionSounds, InteractionSound>(tree, player.interactionSoundsList),
            .. Missing<MainRoomToysSounds, MainRoomToySound>(tree, player.mainRoomSoundsList),
            .. Missing<SecondRoomToysSounds, SecondRoomToySound>(tree, player.secondRoomSoundsList),
            .. Missing<MinigameSounds, MinigameSound>(tree, player.minigameSoundsList),
            .. Missing<ActivitySound, ActivitiesSound>(tree, player.activitiesSoundList),
            .. Missing<UISounds, UISound>(tree, player.uiSoundsList),
            .. Missing<KMCCatSounds, KMCCatSound>(tree, player.kMCCatSoundList),
            .. MissingMusic(tree, music),
        ];
    }

    /// <summary>
    /// An entry counts only if it has clips and all are alive. The test for Count is needed because
    /// All is true for an empty list.
    /// </summary>
    private IEnumerable<Gap> Missing<TMember, TSound>(ContentTree tree, SoundListData<TSound> list) where TMember : struct, Enum where TSound : SoundBase<TMember> =>
        Gaps(tree, list.Sounds.Where(static sound => sound.Clips.Count > 0 && sound.Clips.All(static clip => clip.IsAlive)).Select(static sound => sound.Type), "sound", ref sounds);

    /// <summary>
    /// The celebration pieces belong to no enumeration member here, so they are checked by path and
    /// added to the count separately.
    /// </summary>
    private IEnumerable<Gap> MissingMusic(ContentTree tree, AudioLoadData music)
    {
        string[] celebrations = ["music/christmas", $"music/Birthday/{music.BdayPartyAudioData.Path}"];
        AudioData[] entries = [music.IntroAudioData, .. music.roomAudio, .. music.minigamesAudio];
        IEnumerable<Gap> gaps = Gaps(tree, entries.Where(static entry => Assets.Load<AudioClip>($"music/{entry.Path}").IsAlive).Select(static entry => entry.Track), "music", ref pieces);
        pieces += celebrations.Length;
        return gaps.Concat(celebrations.Where(static path => !Assets.Load<AudioClip>(path).IsAlive)
            .Select(static path => new Gap("content/music/music.data", 1, $"there is no music '{path}' to celebrate with")));
    }

    private static List<Gap> Gaps<TMember>(ContentTree tree, IEnumerable<TMember> present, string what, ref int all) where TMember : struct, Enum
    {
        // A member called None asks for no sound, so it is neither counted nor missed.
        TMember[] wanted = [.. Enum.GetValues<TMember>().Where(static member => member.ToString() != "None")];
        all += wanted.Length;
        // Except works on sets: one good entry is enough for a member, however many others name
        // it.
        return [.. wanted.Except(present).Select(member =>
        {
            (string file, int line) = Code.Find(tree, typeof(TMember), member.ToString());
            return new Gap(file, line, $"{typeof(TMember).Name}.{member} has no {what}");
        })];
    }
}
