using Engine;


namespace ContentBuild.Sound;

/// <summary>Makes the takes of an effect from its recipe.</summary>
/// <param name="blocks">Building blocks by name: each is a further kind of layer.</param>
public sealed class EffectRenderer(IReadOnlyDictionary<string, Effect> blocks)
{
    private const double LONGEST_EFFECT = 12;
    private const double ROOM_SECONDS = 0.7;

    /// <summary>Renders one take; the same recipe and number always give the same samples.</summary>
    public Sound Render(Effect effect, int take)
    {
        SeededRandom random = new($"{effect.Name} {take}");
        bool loops = effect.Loop > 0;
        int loop = Sound.FramesIn(effect.Loop), tail = loops ? 0 : Sound.FramesIn(ROOM_SECONDS);
        List<Placed> layers = [];
        AddLayers(layers, effect, loop, 1, take, random);
        Sound sound = new(loops ? loop : Length(layers));
        foreach (Placed layer in layers) sound.Add(layer.Samples, layer.At, layer.Gain, layer.Pan, wrap: loops);
        if (!loops) sound = sound.Slice(0, Math.Min(Sound.FramesIn(LONGEST_EFFECT), End(sound.Left, sound.Right) + tail));
        if (effect.Room > 0)
        {
            Sound toRoom = sound.Slice(0, sound.Frames);
            toRoom.Scale(effect.Room);
            sound.Add(new Reverb(ROOM_SECONDS).Process(toRoom, loops), 1);
        }
        if (!loops) sound = TrimEnd(sound);
        if (!effect.IsWide) sound.MakeMono();
        sound.Scale(Sound.Gain(effect.Level - Loudness.OfEffect(sound)));
        sound.SoftLimit();
        return sound;
    }

    /// <summary>One layer's samples, or one of its repetitions, at its place in the whole.</summary>
    private readonly record struct Placed(float[] Samples, int At, double Gain, double Pan);

    private static int Length(List<Placed> layers) =>
        layers.Count == 0 ? 0 : Math.Min(Sound.FramesIn(LONGEST_EFFECT), layers.Max(static layer => layer.At + layer.Samples.Length));

    private void AddLayers(List<Placed> layers, Effect effect, int loop, double shift, int take, SeededRandom random)
    {
        foreach (Layer layer in effect.Layers)
        {
            try
            {
                AddLayer(layers, layer, loop, shift, take, random);
            }
            catch (FormatException mistake)
            {
                throw new ContentError(effect.File, layer.Line, $"{effect.Name}: {mistake.Message}");
            }
        }
    }

    private void AddLayer(List<Placed> layers, Layer layer, int loop, double shift, int take, SeededRandom random)
    {
        Settings settings = new(layer.WordsOf(take));
        double at = settings.Draw("at", 0, random);
        int times = (int)Math.Round(settings.Draw("times", settings.Text("every", "") == "" ? 1 : 10000, random));
        double step = settings.Number("step", 1), fall = settings.Number("fall", 0);
        int end = loop > 0 ? loop : Sound.FramesIn(LONGEST_EFFECT);
        for (int i = 0; i < times && Sound.FramesIn(at) < end; i++)
        {
            double pitch = shift * Math.Pow(step, i);
            float[] made = blocks.TryGetValue(layer.Kind, out Effect? block)
                ? PlayBlock(block, pitch * settings.Draw("pitch", 1, random), take, random)
                : LayerSounds.Make(layer.Kind, settings, random, pitch);
            Filter(made, settings.Draw("below", 0, random), settings.Draw("above", 0, random));
            Damp(made, settings.Draw("until", 0, random));
            if (loop > 0 && made.Length > loop) FadeEnds(made, loop);

            // What runs over a loop's end goes on at its beginning.
            double volume = settings.Draw("volume", 0, random) - fall * i;
            layers.Add(new Placed(made, Sound.FramesIn(at), Sound.Gain(volume), settings.Draw("pan", 0, random)));
            at += settings.Draw("every", 1, random);
        }
        settings.RejectUnknown();
    }

    /// <summary>A building block as one layer; its <c>pitch</c> is a factor.</summary>
    private float[] PlayBlock(Effect block, double shift, int take, SeededRandom random)
    {
        List<Placed> layers = [];
        AddLayers(layers, block, 0, shift, take, random);
        float[] sound = new float[Length(layers)];
        foreach (Placed layer in layers)
        {
            int count = Math.Min(layer.Samples.Length, sound.Length - layer.At);
            for (int i = 0; i < count; i++) sound[layer.At + i] += layer.Samples[i] * (float)layer.Gain;
        }
        return sound[..End(sound, sound)];
    }

    private static void Filter(float[] sound, double below, double above)
    {
        (BandFilter lowPass, BandFilter highPass) = (default(BandFilter), default(BandFilter));
        for (int i = 0; i < sound.Length && (below > 0 || above > 0); i++)
        {
            if (below > 0)
            {
                lowPass.Next(sound[i], below, 1.4);
                sound[i] = (float)lowPass.Low;
            }

            if (above > 0)
            {
                highPass.Next(sound[i], above, 1.4);
                sound[i] = (float)highPass.High;
            }
        }
    }

    /// <summary>A hand laid on the sound: it is silent after <paramref name="seconds"/>.</summary>
    private static void Damp(float[] sound, double seconds)
    {
        for (int i = 0; i < sound.Length && seconds > 0; i++)
        {
            double left = Math.Max(0, 1 - i / (seconds * Sound.RATE));
            sound[i] *= (float)(left * left);
        }
    }

    /// <summary>
    /// Fades the ends of a sound that is longer than its loop: where they overlap, they add up to an even
    /// loudness, whether their waves run in step (a motor's hum) or not (water).
    /// </summary>
    private static void FadeEnds(float[] sound, int loop)
    {
        int overlap = sound.Length - loop;
        double inStep = 0, power = 1e-12;
        for (int i = 0; i < overlap; i++)
        {
            inStep += sound[i] * sound[loop + i];
            power += (sound[i] * sound[i] + sound[loop + i] * sound[loop + i]) / 2;
        }

        for (int i = 0; i < overlap; i++)
        {
            (double fadeIn, double fadeOut) = Math.SinCos(i / (double)overlap * Math.PI / 2);
            double even = 1 / Math.Sqrt(Math.Max(0.1, 1 + 2 * fadeIn * fadeOut * inStep / power));
            sound[i] *= (float)(fadeIn * even);
            sound[loop + i] *= (float)(fadeOut * even);
        }
    }

    /// <summary>Cuts the silence at the end. What remains begins and ends without a click.</summary>
    private static Sound TrimEnd(Sound sound)
    {
        Sound trimmed = sound.Slice(0, End(sound.Left, sound.Right));
        foreach (float[] channel in new[] { trimmed.Left, trimmed.Right })
        {
            int rise = Math.Min(channel.Length, Sound.FramesIn(0.0005)), fall = Math.Min(channel.Length, Sound.FramesIn(0.02));
            for (int i = 0; i < rise; i++) channel[i] *= i / (float)rise;
            for (int i = 0; i < fall; i++) channel[^(i + 1)] *= i / (float)fall;
        }
        return trimmed;
    }

    /// <summary>The frame after the last one that can be heard (54 dB below the loudest).</summary>
    private static int End(ReadOnlySpan<float> left, ReadOnlySpan<float> right)
    {
        float audible = 0;
        for (int i = 0; i < left.Length; i++) audible = Math.Max(audible, Math.Max(MathF.Abs(left[i]), MathF.Abs(right[i])));
        audible *= 0.002f;
        int end = left.Length;
        while (end > 1 && MathF.Abs(left[end - 1]) < audible && MathF.Abs(right[end - 1]) < audible) end--;
        return end;
    }
}
