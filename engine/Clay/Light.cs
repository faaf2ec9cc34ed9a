using System.Numerics;

namespace Engine.Clay;

/// <summary>
/// The clay look, once for the graphics card and once for pictures made without one: a warm key light that wraps round,
/// cool shade, a warm seam between them, a soft pale rim and a broad dull shine. Keep both alike.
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

    static readonly Vector3 shade = new(.50f, .54f, .74f),
        key = new(1.08f, 1.02f, .92f),
        seam = new(.30f, .06f, 0),
        rim = new(.9f, .95f, 1);

    /// <summary>
    /// vec3 clay(vec3 normal, vec3 colour, float sun), where a sun above 1 means that the clay shines by itself.
    /// Needs the uniforms sun, eye (towards them) and mid (halfway between).
    /// </summary>
    public const string Code = """
        uniform vec3 sun, eye, mid;
        vec3 clay(vec3 n, vec3 c, float reach) {
          float own = max(reach - 1., 0.), k = min(reach, 1.);
          float d = dot(n, sun), lit = smoothstep(-.12, .35, d) * k, r = 1. - max(dot(n, eye), 0.), s = max(dot(n, mid), 0.);
          s *= s; s *= s; s *= s; s *= s; s *= s;
          vec3 l = mix(vec3(.50, .54, .74), vec3(1.08, 1.02, .92), lit * .85 + d * .075 + .075);
          return c * (mix(l, vec3(1.12), own) + (lit - lit * lit) * vec3(.30, .06, 0.))
               + r * r * r * .28 * vec3(.9, .95, 1.) * (.4 + .6 * max(n.y, 0.)) + s * .16 * k;
        }

        """;

    public static Vector3 On(Vector3 n, Vector3 colour, float reach, Vector3 sun, Vector3 eye, Vector3 half)
    {
        float own = MathF.Max(reach - 1, 0),
            k = MathF.Min(reach, 1),
            d = Vector3.Dot(n, sun);
        float step = Math.Clamp((d + .12f) / .47f, 0, 1),
            lit = step * step * (3 - 2 * step) * k;
        float r = 1 - MathF.Max(Vector3.Dot(n, eye), 0),
            s = MathF.Max(Vector3.Dot(n, half), 0);
        s *= s;
        s *= s;
        s *= s;
        s *= s;
        s *= s;
        var light = Vector3.Lerp(Vector3.Lerp(shade, key, lit * .85f + d * .075f + .075f), new(1.12f), own);
        return colour * (light + (lit - lit * lit) * seam)
            + rim * (r * r * r * .28f * (.4f + .6f * MathF.Max(n.Y, 0)))
            + new Vector3(s * .16f * k);
    }
}
