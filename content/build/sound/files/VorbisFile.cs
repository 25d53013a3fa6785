using NVorbis;
using OggVorbisEncoder;

namespace ContentBuild.Sound;

/// <summary>Writes the files that the game ships.</summary>
public static class VorbisFile
{
    /// <summary>Always stereo and never above 0.5: the encoder writes damaged files in its other modes.</summary>
    private const float QUALITY = 0.4f;

    /// <summary>The decoder drops this many frames at the start, so they are written twice: before a loop, its own end.</summary>
    private const int LEAD = 1024;

    private const int BLOCK = 1024;

    public static byte[] Encode(Sound sound, bool loop)
    {
        float[][] samples = new[] { WithLead(sound.Left, loop), WithLead(sound.Right, loop) };
        var info = VorbisInfo.InitVariableBitRate(2, Sound.RATE, QUALITY);
        OggStream stream = new(serialNumber: 1);
        MemoryStream file = new();
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        WritePages(force: true);

        var state = ProcessingState.Create(info);
        for (int at = 0; at < samples[0].Length; at += BLOCK)
        {
            state.WriteData(samples, Math.Min(BLOCK, samples[0].Length - at), at);
            if (at + BLOCK >= samples[0].Length) state.WriteEndOfStream();

            while (!stream.Finished && state.PacketOut(out OggPacket? packet))
            {
                stream.PacketIn(packet);
                WritePages(force: false);
            }
        }

        WritePages(force: true);
        return file.ToArray();

        void WritePages(bool force)
        {
            while (stream.PageOut(out OggPage? page, force))
            {
                file.Write(page.Header);
                file.Write(page.Body);
            }
        }
    }

    private static float[] WithLead(float[] channel, bool loop)
    {
        float[] samples = new float[LEAD + channel.Length];
        channel.CopyTo(samples, LEAD);
        for (int i = 0; loop && i < LEAD; i++) samples[i] = channel[(channel.Length * 2 - LEAD + i) % channel.Length];

        return samples;
    }
}
