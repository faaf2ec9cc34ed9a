/*
 * Opens font files and turns their glyphs into Skia paths through HarfBuzz's drawing functions.
 * Outline sets the path, scales and shift of the current thread; DrawGlyph then calls back into
 * Move, Line, Quadratic, Cubic and Close, which read those fields and add to the path. The pen
 * that holds these callbacks is made once and serves every thread. Open keeps the files in a plain
 * dictionary, so calls to it must not overlap.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using HarfBuzzSharp;
using SkiaSharp;

namespace Engine.Text;

/// <summary>
/// A font file, opened once however many faces use it. Its outlines come from HarfBuzz too: asking the picture library
/// for them would make it read every font of the system first.
/// </summary>
sealed unsafe partial class FontFile
{
    /// <summary>
    /// SetScale makes HarfBuzz count in this many units to the em, so advances and outlines must be
    /// divided by it. At size 32 a coordinate of 32768 becomes 16 pixels.
    /// </summary>
    internal const int Em = 1 << 16;
    static readonly Dictionary<string, FontFile> open = [];
    static readonly nint pen = MakePen();

    /// <summary>
    /// The callbacks are static and find their target here, one for each thread so that outlines do
    /// not mix. An initializer would run on one thread only, so Outline creates it where it is
    /// still null.
    /// </summary>
    [ThreadStatic]
    static SKPathBuilder? path;

    [ThreadStatic]
    static float scaleX;

    [ThreadStatic]
    static float scaleY;

    [ThreadStatic]
    static float shift;

    /// <summary>
    /// The blob points into this memory without copying it, so the field must keep it alive as long
    /// as Font is used.
    /// </summary>
    readonly SKData data; // the file stays where it is; only what is looked at comes into memory
    internal readonly HarfBuzzSharp.Font Font;

    FontFile(string file)
    {
        data = SKData.Create(file) ?? throw new FileNotFoundException($"The font {file} cannot be read.", file);
        Font = new(new HarfBuzzSharp.Face(new Blob(data.Data, (int)data.Size, MemoryMode.ReadOnly), 0));
        Font.SetScale(Em, Em);
    }

    /// <summary>
    /// The key is the path as written, so two spellings of one path open the file twice. If opening
    /// throws, nothing is stored and the next call tries again.
    /// </summary>
    internal static FontFile Open(string file) =>
        open.TryGetValue(file, out var known) ? known : open[file] = new(file);

    /// <summary>
    /// The outline of a glyph in pixels, y down, moved to the right by x. May be asked for on any thread.
    /// </summary>
    internal SKPath Outline(ushort glyph, float size, float narrow, float x)
    {
        path ??= new();
        // Only the width is narrowed. The minus below turns HarfBuzz's upward y into Skia's
        // downward one.
        scaleX = size * narrow / Em;
        scaleY = -size / Em;
        shift = x;
        DrawGlyph(Font.Handle, glyph, pen, 0);
        // Detach hands the path over to the caller, who disposes of it, and leaves the builder
        // empty for the next glyph. A glyph without contours, such as a space, gives an empty
        // path.
        return path.Detach();
    }

    /// <summary>
    /// The zeros mean that no user data and no clean-up function go with a callback, as all state
    /// is in the thread's fields.
    /// </summary>
    static nint MakePen()
    {
        nint made = CreatePen();
        SetMove(made, &Move, 0, 0);
        SetLine(made, &Line, 0, 0);
        SetQuadratic(made, &Quadratic, 0, 0);
        SetCubic(made, &Cubic, 0, 0);
        SetClose(made, &Close, 0, 0);
        return made;
    }

    /// <summary>
    /// Native code calls this by its address; C# cannot call it directly. An exception must not
    /// leave it, since it would end the process.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Move(nint pen, nint data, nint state, float x, float y, nint user) =>
        path!.MoveTo(x * scaleX + shift, y * scaleY);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Line(nint pen, nint data, nint state, float x, float y, nint user) =>
        path!.LineTo(x * scaleX + shift, y * scaleY);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Quadratic(nint pen, nint data, nint state, float ax, float ay, float x, float y, nint user) =>
        path!.QuadTo(ax * scaleX + shift, ay * scaleY, x * scaleX + shift, y * scaleY);

    /// <summary>
    /// a and b are the control points and x, y is the end. Scaling and shifting all three moves the
    /// curve exactly, without cutting it into lines.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Cubic(
        nint pen,
        nint data,
        nint state,
        float ax,
        float ay,
        float bx,
        float by,
        float x,
        float y,
        nint user
    ) =>
        path!.CubicTo(
            ax * scaleX + shift,
            ay * scaleY,
            bx * scaleX + shift,
            by * scaleY,
            x * scaleX + shift,
            y * scaleY
        );

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Close(nint pen, nint data, nint state, nint user) => path!.Close();

    /// <summary>
    /// This must be the library that HarfBuzzSharp itself loads, because Font.Handle points to an
    /// object made there.
    /// </summary>
    const string Library = "libHarfBuzzSharp";

    [LibraryImport(Library, EntryPoint = "hb_draw_funcs_create")]
    private static partial nint CreatePen();

    [LibraryImport(Library, EntryPoint = "hb_font_draw_glyph")]
    private static partial void DrawGlyph(nint font, uint glyph, nint pen, nint data);

    /// <summary>
    /// The pointer's parameters and calling convention must match both the callback and HarfBuzz's
    /// own declaration. The compiler checks only the former.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "hb_draw_funcs_set_move_to_func")]
    private static partial void SetMove(
        nint pen,
        delegate* unmanaged[Cdecl]<nint, nint, nint, float, float, nint, void> call,
        nint user,
        nint destroy
    );

    [LibraryImport(Library, EntryPoint = "hb_draw_funcs_set_line_to_func")]
    private static partial void SetLine(
        nint pen,
        delegate* unmanaged[Cdecl]<nint, nint, nint, float, float, nint, void> call,
        nint user,
        nint destroy
    );

    [LibraryImport(Library, EntryPoint = "hb_draw_funcs_set_quadratic_to_func")]
    private static partial void SetQuadratic(
        nint pen,
        delegate* unmanaged[Cdecl]<nint, nint, nint, float, float, float, float, nint, void> call,
        nint user,
        nint destroy
    );

    [LibraryImport(Library, EntryPoint = "hb_draw_funcs_set_cubic_to_func")]
    private static partial void SetCubic(
        nint pen,
        delegate* unmanaged[Cdecl]<nint, nint, nint, float, float, float, float, float, float, nint, void> call,
        nint user,
        nint destroy
    );

    [LibraryImport(Library, EntryPoint = "hb_draw_funcs_set_close_path_func")]
    private static partial void SetClose(
        nint pen,
        delegate* unmanaged[Cdecl]<nint, nint, nint, nint, void> call,
        nint user,
        nint destroy
    );
}
