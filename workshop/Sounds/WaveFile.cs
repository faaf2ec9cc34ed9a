/*
 * Writes 16-bit PCM samples behind a 44-byte header, whose fields must keep this order and these
 * widths.
 */
using System.Runtime.InteropServices;

namespace Workshop.Sounds;

/// <summary>Writes plain WAV files, for ears and for other programs.</summary>
static class WaveFile
{
    public static void Write(string file, ReadOnlySpan<short> samples, int channels)
    {
        using var w = new BinaryWriter(File.Create(file));
        int rate = Engine.Audio.Sound.Rate;
        int bytes = samples.Length * 2;
        w.Write("RIFF"u8);
        // Counts what follows this field, 36 bytes of header and the samples: 100 samples are 200
        // bytes and give 236.
        w.Write(36 + bytes);
        w.Write("WAVEfmt "u8);
        w.Write(16);
        w.Write((short)1);
        w.Write((short)channels);
        w.Write(rate);
        w.Write(rate * channels * 2);
        w.Write((short)(channels * 2));
        w.Write((short)16);
        w.Write("data"u8);
        w.Write(bytes);
        w.Write(MemoryMarshal.AsBytes(samples));
    }
}
