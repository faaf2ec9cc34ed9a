using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Clay;
using Engine.Platform;

namespace Engine.Drawing;

/// <summary>Sun: how much of it reaches this point; above 1 the clay shines by itself.</summary>
[StructLayout(LayoutKind.Sequential)]
record struct ClayVertex(Vector3 At, Vector3 Normal, float Sun, uint Colour)
{
    public static ReadOnlySpan<Part> Parts => [Part.Vector3, Part.Vector4, Part.Colour];
}

/// <summary>What the shaders of the clay stage share.</summary>
static class StageLight
{
    public const string Attributes =
        "layout(location=0) in vec3 p; layout(location=1) in vec4 n; layout(location=2) in vec4 c;\n";

    static Shader? clay;
    static Shader? edge;
    static VertexBuffer<Vector3>? whole;

    /// <summary>Bodies whose points are in clip space already.</summary>
    public static Shader Clay =>
        clay ??= new(
            Attributes + "out vec4 normal, colour; void main(){ normal=n; colour=c; gl_Position=vec4(p,1); }",
            Light.Code
                + "in vec4 normal, colour; out vec4 o; void main(){ o=vec4(clay(normalize(normal.xyz),colour.rgb,normal.w),colour.a); }"
        );

    /// <summary>
    /// The same for strips that are a pixel wide: nobody sees that their light is taken at the corners only.
    /// </summary>
    public static Shader Edge =>
        edge ??= new(
            Attributes
                + Light.Code
                + "out vec4 colour; void main(){ colour=vec4(clay(normalize(n.xyz),c.rgb,n.w),c.a); gl_Position=vec4(p,1); }",
            "in vec4 colour; out vec4 o; void main(){ o=colour; }"
        );

    /// <summary>One triangle that covers the target.</summary>
    public static VertexBuffer<Vector3> Whole =>
        whole ??= new([new(-1, -1, 0), new(3, -1, 0), new(-1, 3, 0)], [0, 1, 2], Part.Vector3);

    public static void Aim(Shader shader, Vector3 eye, Vector3 sun)
    {
        shader.Set("sun", sun);
        shader.Set("eye", eye);
        shader.Set("mid", Vector3.Normalize(sun + eye));
    }
}
