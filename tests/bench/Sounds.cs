/*
 * Measures the mixing of 32 looping voices into a buffer for one frame of sound. The clips, voices
 * and buffer are made once, so that the returned frame only restarts a voice and mixes.
 */
namespace Bench;

/// <summary>What a busy room's sound costs. A second of 32 voices may take 2 % of a core.</summary>
public static class Sounds
{
    /// <summary>
    /// 2 % of the 16.7 ms of a frame are 0.33 ms.
    /// </summary>
    public static IEnumerable<Row> Rows =>
    [
        new("32 voices mixed, one of them new in each frame", 0.02 * 1000 / 60, () =>
        {
            AudioMixer mixer = new(AudioMixer.EFFECTS);
            AudioClip mono = Hum(1), stereo = Hum(2);
            // Eight voices are stereo, and pitches run from 0.9 to 1.21.
            AudioEmitter[] emitters = [.. Enumerable.Range(0, 32).Select(i => new AudioEmitter(mixer)
            {
                Clip = i % 4 == 0 ? stereo : mono, Loop = true, Pitch = 0.9f + i * 0.01f, IsSpatial = true, X = i - 16,
            })];
            foreach (AudioEmitter emitter in emitters) emitter.Play();
            float[] heard = new float[AudioMixer.SAMPLE_RATE / 60 * 2];
            int next = 0;
            return () =>
            {
                // Each voice starts again after 32 frames.
                emitters[next++ % emitters.Length].Play();
                mixer.OpenStarted();
                mixer.Render(heard);
            };
        }),
    ];

    private static AudioClip Hum(int channels) =>
        AudioClip.FromSamples("hum", channels, [.. Enumerable.Range(0, 48000 * channels).Select(i => (short)(3000 * MathF.Sin(i * 0.05f)))]);
}
