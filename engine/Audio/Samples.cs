namespace Engine.Audio;

/// <summary>One recording: 16 bits, its channels side by side. Empty while it is still being decoded.</summary>
sealed class Samples(int channels, short[]? data = null)
{
    volatile short[]? data = data;

    public int Channels => channels;
    public short[]? Data
    {
        get => data;
        set => data = value;
    }
}
