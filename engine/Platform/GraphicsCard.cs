using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>What draws: a card, or the program that stands in for one. Empty without a window.</summary>
public static unsafe class GraphicsCard
{
    const uint Renderer = 0x1F01;

    public static string Name
    {
        get
        {
            if (!Gpu.Ready)
                return "";
            var ask = (delegate* unmanaged<uint, nint>)Gpu.Find("glGetString");
            return ask == null ? "" : Marshal.PtrToStringUTF8(ask(Renderer)) ?? "";
        }
    }
}
