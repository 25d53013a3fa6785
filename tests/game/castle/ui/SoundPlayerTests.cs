/*
 * Checks the sound and music controllers, partly by their state and partly by rendering the mixer
 * and measuring what comes out. Start sets up both players without a full scene, while a few tests
 * open a real one to cover the way between scenes. The mixer, SoundController.Instance and
 * MusicController.Instance are shared statics, so the tests reach them directly once a play has
 * started. Rendering moves the mixer on, which makes the order of plays, waits and renders part of
 * each test.
 */
using KamoKIDS;
using KamoKIDS.Indicators;

namespace Tests;

public sealed class SoundPlayerTests
{
    /// <summary>
    /// Loads the music bundle and runs the SDK startup before copying the two player templates into
    /// the scene. Tests use the controllers' Instance without a null check after this.
    /// </summary>
    private static GamePlay Start() => GamePlay.Start(begin: static () =>
    {
        Bundle.Load(Bundle.PathOf(nameof(AssetBundleType.musictracks)));
        SdkStartup.BeforeFirstScene();
        Assets.Load<Template>("ui/SoundPlayer")!.Root.Copy();
        Assets.Load<Template>("ui/MusicPlayer")!.Root.Copy();
    });

    [Fact]
    public void Sounds_share_eight_places_and_fall_silent_around_a_scene_change()
    {
        using GamePlay play = Start();
        SoundController sounds = SoundController.Instance!;
        PlayedSound? first = sounds.PlayPrincessSound(PrincessSounds.AnimalSinging, _isSpatial: true);
        // With the first sound this makes nine, one more than there are places. The ninth gets a
        // source of its own and the first plays on. After the fade eight sources are left.
        for (int i = 1; i < 9; i++) sounds.PlayPrincessSound(PrincessSounds.AnimalSinging, _isSpatial: true, _positionX: i);
        Assert.True(first!.Value.Source!.IsPlaying);
        Assert.Equal(9, SceneObject.FindAll<SoundSource>(withInactive: true).Count);

        sounds.FadeOutSFX();
        // While sounds are faded out, even the flag for ignoring the transition does not help.
        // Further down, with sounds faded in and only the scene covered, it does.
        Assert.Null(sounds.PlayUISound(UISounds.ButtonClick, _ignoreSceneTransitionMuting: true));
        play.Wait(0.7f);
        // A handle whose sound has ended gives no source, so whoever kept it cannot reach a source
        // that has moved on.
        Assert.Null(first.Value.Source);
        Assert.Equal(8, SceneObject.FindAll<SoundSource>(withInactive: true).Count);

        sounds.FadeInSFX();
        sounds.isSceneCovered = static () => true;
        Assert.Null(sounds.PlayUISound(UISounds.ButtonClick));
        Assert.NotNull(sounds.PlayUISound(UISounds.ButtonClick, _ignoreSceneTransitionMuting: true));
    }

    [Fact]
    public void The_cover_is_heard_while_the_scene_falls_silent_but_not_against_the_parents_wish()
    {
        using GamePlay play = Start();
        SoundController sounds = SoundController.Instance!;
        // The bus is read from the transition's own template, so the test plays on the very bus
        // the real cover uses.
        AudioEmitter cover = new(AudioMixer.Main) { Bus = Assets.Load<Template>("core/cover/SceneTransition")!.Root.GetComponent<AudioSource>()!.Bus };
        sounds.FadeOutSFX();
        play.Wait(0.7f);
        cover.PlayOneShot(Assets.Load<AudioClip>("ui/cover/cover/cover-1")!);
        Assert.True(Loudest() > 0.01f);
        // Unlike FadeOutSFX, this must silence the cover's bus too. The first render afterwards
        // may still hold the tail, so only the second has to be exactly 0.
        sounds.SetSFXEnabled(false);
        Loudest(); // it fades
        Assert.Equal(0, Loudest());
    }

    [Fact]
    public void A_game_without_sounds_is_silent_from_its_first_moment()
    {
        string data = Directory.CreateTempSubdirectory("crownlings-").FullName;
        // This play only stores the setting. It is disposed at once, so the next play on the same
        // folder starts with sounds already off.
        using (GamePlay.Start(data: data)) IndicatorManager.GetController(IndicatorType.Sounds).Value = false;
        using (GamePlay play = GamePlay.Start(data: data))
        {
            play.Do("link gamehostdl://mylink?sceneName=MainRoom"); // the cover closes over the maker's logo
            Assert.Equal(0, Loudest());
        }
        Directory.Delete(data, recursive: true);
    }

    /// <summary>What is heard next.</summary>
    internal static float Loudest()
    {
        // Called before every render here, so that sounds begun since the last one are part of it.
        // The peak is taken from absolute values, since samples swing both ways.
        AudioMixer.Main.OpenStarted();
        float[] heard = new float[AudioMixer.SAMPLE_RATE];
        AudioMixer.Main.Render(heard);
        return heard.Max(MathF.Abs);
    }

    [Fact]
    public void A_soft_or_high_sound_leaves_those_alone_that_go_on_beside_it()
    {
        // Each call starts a fresh play, so both renders begin from the same state and can be
        // compared sample by sample.
        static float[] Hear(bool withOther)
        {
            using GamePlay play = Start();
            SoundController sounds = SoundController.Instance!;
            sounds.PlayPrincessSound(PrincessSounds.AnimalBirthday);
            if (withOther) sounds.PlayUISound(UISounds.ButtonClick, 0, _customPitch: 2);
            AudioMixer.Main.OpenStarted();
            float[] heard = new float[AudioMixer.SAMPLE_RATE];
            AudioMixer.Main.Render(heard);
            return heard;
        }
        float[] alone = Hear(withOther: false);
        // Without this check two silent renders would be equal as well and the test would prove
        // nothing.
        Assert.True(alone.Max(MathF.Abs) > 0.05f);
        Assert.Equal(alone, Hear(withOther: true));
    }

    [Fact]
    public void A_press_that_closes_one_thing_and_opens_another_clicks_once()
    {
        static float[] Hear(int clicks)
        {
            using GamePlay play = Start();
            // No time passes between the clicks, so all fall into the same moment. Three must then
            // render exactly as one does, not louder.
            for (int i = 0; i < clicks; i++) UISounds.ButtonClick.Play();
            AudioMixer.Main.OpenStarted();
            float[] heard = new float[AudioMixer.SAMPLE_RATE];
            AudioMixer.Main.Render(heard);
            return heard;
        }
        float[] once = Hear(1);
        Assert.True(once.Max(MathF.Abs) > 0.01f);
        Assert.Equal(once, Hear(3));
    }

    [Fact]
    public void What_plays_notes_stays_in_tune_and_all_else_sounds_a_little_different_each_time()
    {
        using GamePlay play = Start();
        Assert.Equal([1], Pitches(PrincessSounds.EggUnlock));
        Assert.True(Pitches(PrincessSounds.AnimalJump).Count > 1);

        // Plays the sound six times and gathers the distinct pitches. A set of just 1 means that
        // it was never varied, and more than one entry means that it was.
        static HashSet<float> Pitches(PrincessSounds sound) =>
            [.. Enumerable.Range(0, 6).Select(_ => SoundController.Instance!.PlayPrincessSound(sound, _isSpatial: true)!.Value.Source!.Pitch)];
    }

    [Fact]
    public void What_goes_round_and_round_is_heard_once_the_parents_allow_it_again()
    {
        using GamePlay play = Start();
        SoundController sounds = SoundController.Instance!;
        sounds.SetSFXEnabled(false);
        // A loop begun while sounds are off still returns a handle. Switching sounds on must bring
        // it to the volume asked for, 0.5, not to full volume.
        PlayedSound? loop = sounds.PlayCatSound(KMCCatSounds.SleepingLoop, 0.5f, _isLooping: true);
        sounds.SetSFXEnabled(true);
        Assert.Equal(0.5f, loop!.Value.Source!.Volume);
    }

    [Fact]
    public void What_only_loops_is_heard_wherever_the_player_looks()
    {
        using GamePlay play = Start();
        AudioMixer.Main.ListenerX = -30;
        SoundController.Instance!.PlayInteractionSound(InteractionSounds.WandHold, _isSpatial: true, _isLooping: true);
        // The silent loop keeps running, so what is heard next comes from the second one, which
        // has no place in the room.
        Assert.Equal(0, Loudest()); // far away, at 0
        SoundController.Instance.PlayInteractionSound(InteractionSounds.WandHold, _isLooping: true);
        Assert.True(Loudest() > 0.01f);
    }

    [Fact]
    public void Whoever_kept_a_sound_cannot_stop_the_next_one_on_its_source()
    {
        using GamePlay play = Start();
        SoundController sounds = SoundController.Instance!;
        PlayedSound? old = sounds.PlayUISound(UISounds.Pop, _isSpatial: true);
        // Two seconds let the short sound end, which frees its source for the loop. The old handle
        // must then stop nothing.
        play.Wait(2);
        PlayedSound? loop = sounds.PlayCatSound(KMCCatSounds.SleepingLoop, _isLooping: true);
        sounds.StopAudioSource(old);
        AudioSource heard = loop!.Value.Source!;
        Assert.True(heard.IsPlaying);
        sounds.ClearPools();
        Assert.Equal((false, null), (heard.IsPlaying, loop.Value.Source));
        // Clearing the pools ends the loop and empties its handle, yet new sounds can be played
        // afterwards.
        Assert.NotNull(sounds.PlayUISound(UISounds.Pop, _isSpatial: true));
    }

    [Fact]
    public void A_party_is_heard_over_the_rooms_music_and_goes_with_it()
    {
        using GamePlay play = Start();
        MusicController music = MusicController.Instance!;
        PlayerDataManager.Instance.IsBirthdayCakeUnlocked = true;
        music.PlayMusic(Track.Main);
        play.Wait(1.2f);
        AudioSource room = music.mainMusic.roomMusic.sources[0];
        // Moved away from the beginning on purpose: a party piece that started at 0 instead of
        // joining at the room's time would fail the comparison below.
        room.Time = 9;
        Assert.Equal(("room", 1f, 0f), (room.Clip!.Name, room.Volume, music.birthdayMusic.Volume));

        music.PlayCelebrationMusic(CelebrationTypes.BirthdayParty);
        play.Wait(0.8f);
        // The room's music is not stopped but lowered to 0.43 beneath the party's 0.6.
        Assert.Equal((0.43f, 0.6f), (room.Volume, music.birthdayMusic.Volume));
        Assert.Equal(room.Time, music.birthdayMusic.Time, 0.01);

        music.PlayCelebrationMusic(CelebrationTypes.ChristmasParty);
        play.Wait(0.8f);
        music.StopCurrentTrack();
        // Asked for after the room's track has been stopped already. Both must end together, and
        // Runner must then start within 0.1 seconds.
        music.FadeOutCelebrationMusic(CelebrationTypes.ChristmasParty); // the room goes, and its party with it
        play.Wait(1.2f);
        Assert.Equal((false, false, 0), (room.IsPlaying, music.birthdayMusic.IsPlaying, music.xmasPartyMusic.Volume));
        music.PlayMusic(Track.Runner);
        play.Wait(0.1f);
        Assert.Equal("runner", music.sourceMusic.Clip!.Name);
    }

    /// <summary>
    /// Rooms play through mainMusic and Intro through sourceMusic. As these are separate sources,
    /// starting one has to silence the other.
    /// </summary>
    [Theory]
    [InlineData(Track.Main)]
    [InlineData(Track.HorseRanch)]
    public void Two_pieces_are_never_heard_at_once(Track room)
    {
        using GamePlay play = Start();
        MusicController music = MusicController.Instance!;
        music.PlayMusic(room);
        play.Wait(1.2f);
        Assert.True(music.mainMusic.IsHeard);
        music.PlayMusic(Track.Intro);
        play.Wait(1.2f);
        Assert.Equal((false, true), (music.mainMusic.IsHeard, music.sourceMusic.IsPlaying));
    }

    [Theory, InlineData("back"), InlineData("link gamehostdl://mylink?sceneName=MainRoom")]
    public void The_music_of_a_game_ends_before_that_of_the_room_begins(string wayOut)
    {
        using GamePlay play = GamePlay.Start(scene: nameof(Scenes.Drawing));
        AudioSource music = MusicController.Instance!.sourceMusic;
        Assert.True(music.IsPlaying);
        play.Do(wayOut);
        while (SceneTree.Active.Name != nameof(Scenes.MainRoom)) play.Step();
        Assert.False(music.IsPlaying);
    }

    [Fact]
    public void On_the_way_between_two_rooms_one_piece_dies_away_before_the_next_begins()
    {
        using GamePlay play = Start();
        MusicController music = MusicController.Instance!;
        AudioSource room = music.mainMusic.roomMusic.sources[0];
        music.PlayMusic(Track.HorseRanch);
        play.Wait(1.2f);
        music.StopCurrentTrack();
        music.PlayMusic(Track.Main);
        play.Wait(0.1f);
        // Both rooms share this source. Shortly after the change it must still hold the old clip,
        // partly faded, and only later the new one at full volume.
        Assert.Equal("ranch", room.Clip!.Name);
        Assert.InRange(room.Volume, 0.5f, 0.9f);
        play.Wait(1.5f);
        Assert.Equal(("room", 1f, true), (room.Clip!.Name, room.Volume, room.IsPlaying));
    }

    [Fact]
    public void Music_that_comes_late_plays_where_the_child_is_by_then()
    {
        using GamePlay play = GamePlay.Start("IntroScene", settings: new Dictionary<string, string> { ["packs.seconds"] = "8" });
        // The setting holds the packs back, so the track is requested before loading is complete.
        // The request must be remembered and take over from the intro's music once the packs are
        // there.
        MusicController music = MusicController.Instance!;
        Assert.False(AssetBundleLoader.Instance!.InitComplete);
        music.PlayMusic(Track.HorseRanch);
        play.Wait(8);
        Assert.Equal(("ranch", true, null), (music.mainMusic.roomMusic.sources[0].Clip.OrNone?.Name, music.mainMusic.IsHeard, music.sourceMusic.Clip));
        Assert.DoesNotContain(play.Messages, static line => line.Text.Contains("There is no music"));
    }
}
