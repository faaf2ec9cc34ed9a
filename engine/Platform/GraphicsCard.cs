using System.Runtime.InteropServices;

namespace Engine.Platform;

/// What draws: a card, or the program that stands in for one. Empty without a window.
public static unsafe class GraphicsCard
{
    const uint renderer = 0x1F01;

    public static string Name
    {
        get
        {
            if (!Gpu.Ready) return "";
            var library = OperatingSystem.IsWindows() ? "opengl32" : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL" : "libGL.so.1";
            if (!NativeLibrary.TryLoad(library, out var gl) || !NativeLibrary.TryGetExport(gl, "glGetString", out var ask)) return "";
            return Marshal.PtrToStringUTF8(((delegate* unmanaged<uint, nint>)ask)(renderer)) ?? "";
        }
    }
}
