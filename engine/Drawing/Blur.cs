using System.Numerics;
using Engine.Platform;

namespace Engine.Drawing;

/// <summary>
/// Makes a soft picture of what a target shows: an eighth as large, spread sideways, then up and down.
/// </summary>
static class Blur
{
    const int Smaller = 8;
    static Target? small;
    static Target? other;
    static Shader? shrink;
    static Shader? spread;
    static Shader? plain;

    /// <summary>strength: 0 to 4 and more; shade: laid over it. The picture holds until the next call.</summary>
    public static Target Of(Target from, float strength, Colour shade)
    {
        int width = Math.Max(1, from.Width / Smaller);
        int height = Math.Max(1, from.Height / Smaller);
        if (small?.Width != width || small.Height != height)
        {
            small?.Release();
            other?.Release();
            small = new(width, height);
            other = new(width, height);
        }
        MakeShaders();
        Gpu.Begin();
        Pass(shrink!, from, small, new Vector2(2) / new Vector2(from.Width, from.Height), default);
        float step = MathF.Min(strength, 6) * .22f * width / 90;
        for (int i = 1; i <= 2; i++) // twice, which rounds off what is left of the steps
        {
            Pass(spread!, small, other!, new(step * i / width, 0), default);
            Pass(spread!, other!, small, new(0, step * i / height), i == 2 ? shade : Colour.Clear);
        }
        from.Use();
        return small;
    }

    /// <summary>Fills a target with the last soft picture.</summary>
    public static void Show(Target onto)
    {
        Gpu.Begin();
        Pass(plain!, small!, onto, default, default);
    }

    static void Pass(Shader way, Target from, Target onto, Vector2 far, Colour shade)
    {
        onto.Use();
        way.Use();
        way.Set("far", far);
        way.Set("picture", 0, from.Texture!);
        way.Set("shade", new Vector4(shade.R * shade.A, shade.G * shade.A, shade.B * shade.A, shade.A));
        StageLight.Whole.Draw(0, 3);
    }

    static void MakeShaders()
    {
        if (shrink != null)
            return;
        var place =
            "layout(location=0) in vec3 p; out vec2 uv; void main(){ uv=p.xy*vec2(.5,"
            + (Gpu.UpperRowFirst ? "-.5" : ".5")
            + ")+.5; gl_Position=vec4(p.xy,0,1); }";
        const string start =
            "in vec2 uv; uniform sampler2D picture; uniform vec2 far; uniform vec4 shade; out vec4 o;\n";
        // Four looks between pixels see sixteen of the sixty-four; the spreading hides that it's not all.
        shrink = new(
            place,
            start
                + "void main(){ o=vec4((texture(picture,uv+far)+texture(picture,uv-far)+texture(picture,uv+far*vec2(1,-1))+texture(picture,uv-far*vec2(1,-1))).rgb*.25,1); }"
        );
        plain = new(place, "in vec2 uv; uniform sampler2D picture; out vec4 o; void main(){ o=texture(picture,uv); }");
        spread = new(
            place,
            start
                + """
                void main(){
                  vec4 c=texture(picture,uv)*.227+(texture(picture,uv+far*1.385)+texture(picture,uv-far*1.385))*.316+(texture(picture,uv+far*3.231)+texture(picture,uv-far*3.231))*.0705;
                  o=c*(1.-shade.a)+shade;
                }
                """
        );
    }
}
