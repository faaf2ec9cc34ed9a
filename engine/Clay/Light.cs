using System.Numerics;

namespace Engine.Clay;

/// <summary>
/// The clay look: a warm key light that wraps round, cool shade, a warm seam between them, a soft pale rim and a broad
/// dull shine. <see cref="Code"/> is for the graphics card, <see cref="On"/> for pictures made without one. Both take
/// their numbers from here; a change to one formula belongs into the other.
/// </summary>
public static class Light
{
    /// <summary>
    /// Towards the sun: from the upper left, a little to our side, so that faces turned to us are never dull.
    /// </summary>
    public static readonly Vector3 Sun = Vector3.Normalize(new(-.5f, 1, -.4f));

    /// <summary>The same sun, lower and nearer to us, for large pictures seen from the front.</summary>
    public static readonly Vector3 FrontSun = Vector3.Normalize(new(-.55f, .8f, -.75f));

    /// <summary>The floor in shadow against the floor in light.</summary>
    public static readonly Vector3 Shadow = new(.50f, .56f, .80f);

    static readonly Vector3 shade = new(.50f, .54f, .74f);
    static readonly Vector3 key = new(1.08f, 1.02f, .92f);
    static readonly Vector3 seam = new(.30f, .06f, 0);
    static readonly Vector3 rim = new Vector3(.9f, .95f, 1) * .28f;

    // Shade turns into light between these cosines of the angle to the sun.
    const float ShadeEnds = -.12f;
    const float LightBegins = .35f;

    // The way from shade to key light: most of it by being lit, the rest by facing the sun.
    const float ByBeingLit = .85f;
    const float ByFacingSun = .075f;

    const float OwnLight = 1.12f;
    const float RimFromBelow = .4f;
    const float Shine = .16f;

    /// <summary>
    /// vec3 clay(vec3 normal, vec3 colour, float sun), where a sun above 1 means that the clay shines by itself.
    /// Needs the uniforms sun, eye (towards them) and mid (halfway between).
    /// </summary>
    public static readonly string Code = $$"""
        uniform vec3 sun, eye, mid;
        vec3 clay(vec3 n, vec3 c, float reach) {
          float own = max(reach - 1., 0.), k = min(reach, 1.);
          float d = dot(n, sun), lit = smoothstep({{Glsl(ShadeEnds)}}, {{Glsl(LightBegins)}}, d) * k;
          float r = 1. - max(dot(n, eye), 0.), s = max(dot(n, mid), 0.);
          s *= s; s *= s; s *= s; s *= s; s *= s;
          vec3 l = mix({{Glsl(shade)}}, {{Glsl(key)}}, lit * {{Glsl(ByBeingLit)}} + (d + 1.) * {{Glsl(ByFacingSun)}});
          return c * (mix(l, vec3({{Glsl(OwnLight)}}), own) + (lit - lit * lit) * {{Glsl(seam)}})
               + r * r * r * {{Glsl(rim)}} * mix({{Glsl(RimFromBelow)}}, 1., max(n.y, 0.)) + s * {{Glsl(Shine)}} * k;
        }

        """;

    public static Vector3 On(Vector3 normal, Vector3 colour, float reach, Vector3 sun, Vector3 eye, Vector3 half)
    {
        float own = MathF.Max(reach - 1, 0);
        float sunlight = MathF.Min(reach, 1);
        float facing = Vector3.Dot(normal, sun);
        float step = Math.Clamp((facing - ShadeEnds) / (LightBegins - ShadeEnds), 0, 1);
        float lit = step * step * (3 - 2 * step) * sunlight;
        float grazing = 1 - MathF.Max(Vector3.Dot(normal, eye), 0);
        float gloss = MathF.Max(Vector3.Dot(normal, half), 0);
        gloss *= gloss;
        gloss *= gloss;
        gloss *= gloss;
        gloss *= gloss;
        gloss *= gloss;
        var light = Vector3.Lerp(shade, key, lit * ByBeingLit + (facing + 1) * ByFacingSun);
        return colour * (Vector3.Lerp(light, new(OwnLight), own) + (lit - lit * lit) * seam)
            + rim * (grazing * grazing * grazing * float.Lerp(RimFromBelow, 1, MathF.Max(normal.Y, 0)))
            + new Vector3(gloss * Shine * sunlight);
    }

    static string Glsl(float number) => FormattableString.Invariant($"{number:0.0####}");

    static string Glsl(Vector3 vector) => $"vec3({Glsl(vector.X)}, {Glsl(vector.Y)}, {Glsl(vector.Z)})";
}
