/*
 * Tests the mixer by its output: sounds are started on emitters, Render pulls samples out of the
 * mixer without a sound device, and the samples or the emitters' state are checked. Time in a
 * mixer moves only as samples are rendered or skipped, so schedules can be checked to the sample.
 * The clips are mostly made here from a 400 Hz wave whose shape is known, which lets SharpestBend
 * tell a click from the tone. The last test goes through the whole game loop and a recording
 * instead.
 */
using Engine;

namespace Tests;

public sealed class MixerTests
{
    /// <summary>
    /// A wave takes 48000 / 400 = 120 samples, so tone holds 400 whole waves and loop holds 100.
    /// </summary>
    private static readonly AudioClip tone = Tone("tone", 1), loop = Tone("loop", 0.25);

    /// <summary>Whole waves that begin and end softly, so that they may be looped.</summary>
    private static AudioClip Tone(string name, double seconds) =>
        AudioClip.FromSamples(name, 1, [.. Enumerable.Range(0, (int)(seconds * 48000)).Select(static i => (short)(4000 - 4000 * Math.Cos(i * Math.Tau * 400 / 48000)))]);

    private static float[] Render(AudioMixer mixer, double seconds)
    {
        // Two floats for each moment, left and right in turn, so index / 2 is the sample's place
        // in time.
        float[] samples = new float[(int)(seconds * 48000) * 2];
        // Has to run before the samples are pulled, since Play itself does not read a clip.
        mixer.OpenStarted();
        mixer.Render(samples);
        return samples;
    }

    /// <summary>How sharply the wave bends at most: a click bends it far more than the tone itself does.</summary>
    private static float SharpestBend(ReadOnlySpan<float> stereo)
    {
        float sharpest = 0;
        // Takes the left channel only and compares three neighbours: a straight line gives 0, a
        // sudden step gives about its own height. The tone at full level bends by some 0.0003,
        // well below the 0.002 that counts as a click.
        for (int i = 0; i + 4 < stereo.Length; i += 2) sharpest = MathF.Max(sharpest, MathF.Abs(stereo[i] - 2 * stereo[i + 2] + stereo[i + 4]));
        return sharpest;
    }

    /// <summary>One emitter and everything that was heard of it.</summary>
    public sealed class Listener
    {
        public readonly AudioMixer Mixer = new(AudioMixer.EFFECTS);
        public readonly AudioEmitter Emitter;
        /// <summary>
        /// Grows with each call of Hear, so a bend across the border of two calls is measured as
        /// well.
        /// </summary>
        public readonly List<float> Heard = [];

        public Listener() => Emitter = new AudioEmitter(Mixer) { Clip = loop };

        public void Hear(double seconds) => Heard.AddRange(Render(Mixer, seconds));
    }

    public static TheoryData<string, Action<Listener>> WhatMustNotClick => new()
    {
        { "a loop's seam", static at => at.Emitter.Loop = true },
        { "a stop", static at => at.Emitter.Stop() },
        { "a jump", static at => at.Emitter.Time = 0.0404 },
        { "a second play", static at => at.Emitter.Play() },
        { "a scheduled end", static at => at.Emitter.SetScheduledEnd(0.1613) },
        { "a sudden volume", static at => at.Emitter.Volume = 0.1f },
        { "silence on its bus", static at => at.Mixer.SetParameter(AudioMixer.EFFECTS, -80) },
        { "a place far away", static at => (at.Emitter.IsSpatial, at.Emitter.X) = (true, -12) },
    };

    [Theory, MemberData(nameof(WhatMustNotClick))]
    public void Nothing_clicks(string what, Action<Listener> act)
    {
        Listener at = new();
        at.Emitter.Play();
        // 0.1013 s is sample 4862, which is 62 into a wave of 120 and so close to its peak. A cut
        // without a fade would be at its loudest here; the scheduled end at 0.1613 s falls on the
        // same spot of a later wave.
        at.Hear(0.1013);
        act(at);
        at.Hear(0.6);
        float sharpest = SharpestBend(at.Heard.ToArray());
        Assert.True(sharpest < 0.002f, $"{what} clicks: {sharpest}");
    }

    [Fact]
    public void Starts_and_ends_are_exact_to_the_sample()
    {
        AudioMixer mixer = new(AudioMixer.EFFECTS);
        AudioEmitter first = new(mixer) { Clip = tone }, second = new(mixer) { Clip = tone };
        first.PlayScheduled(0.1);
        // Starts one whole wave later, at sample 4920, and is to end after about five samples. If
        // its end were ignored, it would sound to the end of the half second and move the last
        // heard sample far past 14399.
        second.PlayScheduled(0.1 + 1.0 / 400);
        first.SetScheduledEnd(0.3);
        second.SetScheduledEnd(0.1 + 1.0 / 400 + 0.0001);
        float[] heard = Render(mixer, 0.5);
        int start = Array.FindIndex(heard, static sample => sample != 0) / 2, end = Array.FindLastIndex(heard, static sample => sample != 0) / 2;
        Assert.Equal((4801, 14399), (start, end)); // a sine is 0 on its first sample, and the fade on its last
    }

    [Theory, InlineData(5, true), InlineData(-7, false)]
    public void A_listener_on_a_stage_hears_nothing_from_beyond_it(float x, bool isHeard)
    {
        Listener at = new();
        (at.Mixer.ListenerReach, at.Emitter.IsSpatial, at.Emitter.X) = (6, true, x);
        at.Emitter.Play();
        at.Hear(0.1);
        Assert.Equal(isHeard, at.Heard.Exists(static sample => sample != 0));
    }

    [Fact]
    public void Time_without_samples_leads_to_the_same_state()
    {
        static string Play(Action<AudioMixer, double> pass)
        {
            AudioMixer mixer = new(AudioMixer.EFFECTS);
            // The delay of 0.21 s ends inside a pass of 0.05 s, not on its border. At pitch 0.8
            // the second clip lasts 1.25 s and ends at 1.46 s, within the last of the 30 passes,
            // so the comparison covers its end too, and the loop wraps several times.
            AudioEmitter looping = new(mixer) { Clip = loop, Loop = true, Pitch = 1.3f }, once = new(mixer) { Clip = tone, Pitch = 0.8f };
            looping.Play();
            once.PlayDelayed(0.21);
            List<string> seen = [];
            for (int i = 0; i < 30; i++)
            {
                pass(mixer, 0.05);
                seen.Add($"{looping.Time:F6} {once.Time:F6} {once.IsPlaying}");
            }
            return string.Join('\n', seen);
        }

        Assert.Equal(Play(static (mixer, seconds) => Render(mixer, seconds)), Play(static (mixer, seconds) => mixer.Skip((long)(seconds * 48000))));
    }

    [Fact]
    public void A_sound_starts_without_a_look_into_its_file()
    {
        bool isRead = false;
        AudioClip unread = AudioClip.Open("drum", () => { isRead = true; return []; }, isStreamed: false);
        Assert.True(new AudioEmitter(new AudioMixer(AudioMixer.EFFECTS)) { Clip = unread }.Play().IsPlaying);
        Assert.False(isRead, "the frame that starts a sound waits for the disk");
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_sound_that_cannot_be_read_silences_no_other_and_is_tried_again(bool isStreamed)
    {
        byte[] whole = File.ReadAllBytes(Path.Combine(Assets.Folder, "ui/cover/cover/cover-1" + AudioClip.TUNED_ENDING));
        bool isHeld = true;
        // The closure looks at isHeld on each read, so the same clip fails first and can be read
        // once the flag is cleared.
        AudioClip held = AudioClip.Open("held", () => isHeld ? throw new IOException("A scanner holds it") : whole, isStreamed);
        AudioClip damaged = AudioClip.Open("damaged", () => [1, 2, 3], isStreamed);
        AudioMixer mixer = new(AudioMixer.EFFECTS);
        AudioEmitter first = new(mixer) { Clip = damaged, Loop = true }, second = new(mixer) { Clip = held }, third = new(mixer) { Clip = tone };
        first.Play();
        second.Play();
        third.Play();
        Assert.Equal((0, 0), (damaged.Length, held.Length)); // whoever asks goes on, too
        Assert.Contains(Render(mixer, 0.5), static sample => sample != 0);
        Assert.False(first.IsPlaying || second.IsPlaying);
        // With the tone stopped and its fade rendered away, whatever is heard afterwards can only
        // come from the second emitter.
        third.Stop();
        Render(mixer, 0.5);
        isHeld = false;
        second.Play();
        Assert.Contains(Render(mixer, 0.5), static sample => sample != 0);
    }

    [Fact]
    public void Damaged_music_ends_somewhere_and_never_holds_up_the_game()
    {
        byte[] whole = File.ReadAllBytes(Path.Combine(Assets.Folder, "music/Birthday/party" + AudioClip.MUSIC_ENDING));
        for (int seed = 0; seed < 8; seed++)
        {
            Random random = new(seed);
            byte[] damaged = [.. whole];
            // The first 100 bytes stay whole, so the damage hits what comes after them. The seeds
            // make each damaged file the same on every run.
            for (int i = 0; i < 200; i++) damaged[random.Next(100, damaged.Length)] = (byte)random.Next(256);
            AudioMixer mixer = new(AudioMixer.EFFECTS);
            new AudioEmitter(mixer) { Clip = AudioClip.Open("damaged", () => damaged, isStreamed: true), Loop = true }.Play();
            // Nothing is asserted: the test passes if ten seconds of looped, damaged music render
            // without an exception and without hanging.
            Render(mixer, 10);
        }
    }

    [Fact]
    public void A_late_stop_never_silences_the_next_sound()
    {
        AudioMixer mixer = new(AudioMixer.EFFECTS);
        AudioEmitter emitter = new(mixer) { Clip = loop };
        SoundTicket old = emitter.Play();
        // One second is four times the length of the clip, so the first sound has ended by itself
        // and its ticket is out of date.
        mixer.Skip(48000);
        Assert.False(old.IsPlaying);
        SoundTicket next = emitter.Play();
        old.Stop();
        Assert.True(next.IsPlaying && emitter.IsPlaying);
        next.Stop();
        Assert.False(emitter.IsPlaying);
    }

    [Fact]
    public void A_recorded_play_is_the_same_sample_for_sample_in_two_runs()
    {
        static byte[] Play()
        {
            string file = Path.GetTempFileName();
            Run.Begin(new RunOptions { IsStepped = true, Recording = file });
            AudioSource source = new SceneObject("Bird").AddComponent<AudioSource>();
            (source.Clip, source.IsSpatial) = (tone, true);
            for (int frame = 0; frame < 240; frame++)
            {
                // True in frames 0, 37 and so on up to 222, seven times in all. Both runs must
                // draw the same numbers from Chance, or place and pitch would differ and so would
                // the bytes.
                if (frame % 37 == 0)
                {
                    source.Position = new Vector3(Chance.Range(-12f, 12f), 0, 0);
                    source.Pitch = Chance.Range(0.9f, 1.1f);
                    source.PlayOneShot(tone, 0.5f);
                }
                GameLoop.Step(1 / 60.0);
                GameLoop.End();
            }
            // The recording is read only after this, when the run has ended.
            GameLoop.Finish();
            byte[] recorded = File.ReadAllBytes(file);
            File.Delete(file);
            return recorded;
        }

        byte[] once = Play();
        // 240 frames of 1/60 s are 4 s, at 48000 samples a second and 4 bytes for each stereo
        // pair, plus up to 44 bytes in front. The range allows for two pairs fewer.
        Assert.InRange(once.Length, 4 * 48000 * 4 + 36, 4 * 48000 * 4 + 44);
        Assert.Contains(once.Skip(44), static sample => sample > 50);
        Assert.Equal(once, Play());
    }
}
