using System.Numerics;
using Engine.Platform;

namespace Engine.Drawing;

/// Makes a soft picture of what a target shows: an eighth as large, spread sideways, then up and down.
static class Blur
{
    const int Smaller = 8;
    static Target? half, quarter, small, other;
    static Shader? spread;
    static VertexBuffer<Vector2>? screen;

    /// strength: 0 to 4 and more. The texture holds until the next call.
    public static Texture Of(Target from, float strength)
    {
        int width = Math.Max(1, from.Width / Smaller), height = Math.Max(1, from.Height / Smaller);
        if (small?.Width != width || small.Height != height)
        {
            half?.Release(); quarter?.Release(); small?.Release(); other?.Release();
            (half, quarter, small, other) = (new(width * 4, height * 4), new(width * 2, height * 2), new(width, height), new(width, height));
        }
        spread ??= new("layout(location=0) in vec2 p; out vec2 uv; void main(){ uv=p*.5+.5; gl_Position=vec4(p,0,1); }",
            "in vec2 uv; uniform sampler2D picture; uniform vec2 far; out vec4 o;\n"
            + "void main(){ o=texture(picture,uv)*.227+(texture(picture,uv+far*1.385)+texture(picture,uv-far*1.385))*.316+(texture(picture,uv+far*3.231)+texture(picture,uv-far*3.231))*.0705; }");
        screen ??= new([new(-1, -1), new(3, -1), new(-1, 3)], [0, 1, 2], Part.Pair); // one triangle that covers everything
        half!.Take(from); quarter!.Take(half); small.Take(quarter); // by halves, so that no pixel is left out
        Gpu.Begin();
        float step = MathF.Min(strength, 6) * .22f * width / 90;
        for (int i = 0; i < 2; i++) // twice, which rounds off what is left of the steps
        {
            Pass(small, other!, new(step * (i + 1) / width, 0));
            Pass(other!, small, new(0, step * (i + 1) / height));
        }
        from.Use();
        return small.Texture!;
    }

    static void Pass(Target from, Target onto, Vector2 far)
    {
        onto.Use();
        spread!.Use();
        spread.Set("far", far);
        spread.Set("picture", 0, from.Texture!);
        screen!.Draw(0, 3);
    }
}
