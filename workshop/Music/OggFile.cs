using Engine.Audio;
using OggVorbisEncoder;

namespace Workshop.Music;

/// <summary>Writes samples, left and right side by side, as Ogg Vorbis.</summary>
public static class OggFile
{
    const float Quality = .2f; // about 96 kbit a second
    const int Lost = 1024; // the encoder needs that many samples to get going, and players never hear them

    /// <summary>loops: the beginning will be heard right after the end, and is encoded to fit there.</summary>
    public static void Write(string file, float[] samples, bool loops, params (string Name, string Text)[] notes)
    {
        samples = [.. loops ? samples[^(Lost * 2)..] : new float[Lost * 2], .. samples];
        var info = VorbisInfo.InitVariableBitRate(2, Sound.Rate, Quality);
        var comments = new Comments();
        foreach (var (name, text) in notes)
            comments.AddTag(name, text);
        var pages = new OggStream(1);
        pages.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        pages.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(comments));
        pages.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        using var output = File.Create(file);
        Flush(pages, output, true);

        var state = ProcessingState.Create(info);
        var channels = new[] { new float[1024], new float[1024] };
        for (int at = 0; at < samples.Length; at += 2048)
        {
            int count = Math.Min(1024, (samples.Length - at) / 2);
            for (int i = 0; i < count; i++)
                (channels[0][i], channels[1][i]) = (samples[at + i * 2], samples[at + i * 2 + 1]);
            state.WriteData(channels, count, 0);
            Drain(state, pages, output);
        }
        state.WriteEndOfStream();
        Drain(state, pages, output);
        Flush(pages, output, true);
    }

    static void Drain(ProcessingState state, OggStream pages, Stream output)
    {
        while (!pages.Finished && state.PacketOut(out var packet))
        {
            pages.PacketIn(packet);
            Flush(pages, output, false);
        }
    }

    static void Flush(OggStream pages, Stream output, bool force)
    {
        while (pages.PageOut(out var page, force))
        {
            output.Write(page.Header);
            output.Write(page.Body);
        }
    }
}
