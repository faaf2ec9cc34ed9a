using System.Numerics;
using Engine.Clay;
using Engine.Platform;

namespace Engine.Drawing;

/// <summary>How far the sun's light gets on its way to a piece of ground.</summary>
sealed class SunMap
{
    const float TexelsPerUnit = 80;
    const int MostTexels = 4096;

    /// <summary>World units: how far along the light things may reach from the ground.</summary>
    const float Headroom = 10;

    /// <summary>World units between two looks at the map, and by which a surface may err.</summary>
    const float Softness = .016f;
    const float Bias = .01f;

    static Shader? shader;

    readonly Target target;
    readonly Matrix4x4 toClip;
    readonly Vector3 reach;

    public SunMap(Vector3 groundLow, Vector3 groundHigh)
    {
        var side = Vector3.Normalize(Vector3.Cross(Light.Sun, Vector3.UnitZ));
        var up = Vector3.Cross(Light.Sun, side);
        float Span(Vector3 axis) => Vector3.Dot(Vector3.Abs(axis), groundHigh - groundLow);
        reach = new(Span(side), Span(up), Span(Light.Sun) + 2 * Headroom);
        toClip =
            Matrix4x4.CreateTranslation(-(groundLow + groundHigh) / 2)
            * Matrix4x4.Transpose(Matrix4x4.Create(new(side, 0), new(up, 0), new(-Light.Sun, 0), Vector4.UnitW))
            * Matrix4x4.CreateScale(new Vector3(2) / reach);
        target = new(Texels(reach.X), Texels(reach.Y), withColour: false, smooth: false);
    }

    public void Clear()
    {
        target.Use();
        Gpu.Begin();
        Gpu.Clear();
    }

    /// <summary>Adds the shadows of these things.</summary>
    public void Draw(IEnumerable<StillClay> things, StillMeshes meshes)
    {
        shader ??= new(
            StageLight.Attributes + "uniform mat4 clip; void main(){ gl_Position=clip*vec4(p,1); }",
            "void main(){}"
        );
        target.Use();
        Gpu.Begin();
        Gpu.Depth(test: true, write: true); // with the faces turned away: lumps are open where they sit on others
        shader.Use();
        foreach (var thing in things)
        {
            shader.Set("clip", thing.World * toClip);
            meshes.Draw(thing.Shape);
        }
    }

    /// <summary>Sets the uniforms light, shadow, soft and bias.</summary>
    public void HandTo(Shader lit)
    {
        lit.Set("light", Gpu.UpperRowFirst ? toClip * Matrix4x4.CreateScale(1, -1, 1) : toClip);
        lit.Set("shadow", 0, target.Texture!);
        lit.Set("soft", new Vector2(Softness / reach.X, Softness / reach.Y));
        lit.Set("bias", Bias / reach.Z);
    }

    public void Release() => target.Release();

    static int Texels(float units) => Math.Clamp((int)(units * TexelsPerUnit), 1, MostTexels);
}
