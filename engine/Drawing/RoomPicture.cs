using System.Numerics;
using Engine.Platform;

namespace Engine.Drawing;

/// <summary>
/// A whole room, as the <see cref="RoomBaker"/> has drawn it. Its opacity says how high something stands there (below
/// .875) or how much sun the floor gets (above), so that later pictures know what hides whom.
/// </summary>
sealed class RoomPicture
{
    /// <summary>The greatest height that the opacity can tell, in world units.</summary>
    public const float Tall = 4;
    const int Largest = 8192;
    const int Coarse = 8;

    /// <summary>vec4 room(vec2 share): what the room's picture has at this share of the view's.</summary>
    public const string Lookup = """
        uniform sampler2D picture; uniform vec4 map;
        vec4 room(vec2 share) { return texture(picture, share * map.zw + map.xy); }

        """;

    /// <summary>vec4 texel(picture, at), counted from the lower left.</summary>
    public static string Texel =>
        "vec4 texel(sampler2D t, ivec2 at) { return texelFetch(t, "
        + (Gpu.UpperRowFirst ? "ivec2(at.x, textureSize(t, 0).y - 1 - at.y)" : "at")
        + ", 0); }\n";

    /// <summary>float near(row, opacity): the depth of a pixel. Needs the uniform depth.</summary>
    public const string Nearness =
        "uniform vec3 depth; float near(float row, float code) { return code>.875?1.:.5-.5*(depth.x+depth.y*row+depth.z*code); }\n";

    /// <summary>The vertex shader for a triangle that covers the target.</summary>
    public const string Over =
        "layout(location=0) in vec3 p; out vec2 share; void main(){ share=p.xy*.5+.5; gl_Position=vec4(p.xy,0,1); }";

    static Shader? shrink;
    static Shader? show;
    readonly Target coarse;
    readonly Vector3 up;
    byte[] sun = [];

    public Target Target { get; }
    public Area Room { get; }
    public float Scale { get; }
    public Vector3 Eye { get; }

    /// <summary>From here its depth is counted.</summary>
    public Vector3 Middle { get; }

    public RoomPicture(Area room, in View view, float pixelsPerUnit)
    {
        Scale = Fitting(pixelsPerUnit, room);
        Eye = view.Eye;
        up = view.Up;
        float left = MathF.Floor(room.Low.X * Scale);
        float low = MathF.Floor(room.Low.Y * Scale);
        int width = Math.Max(Coarse, (int)(MathF.Ceiling(room.High.X * Scale) - left));
        int height = Math.Max(Coarse, (int)(MathF.Ceiling(room.High.Y * Scale) - low));
        Room = new(new Vector2(left, low) / Scale, new Vector2(left + width, low + height) / Scale);
        Middle = GroundAt((Room.Low + Room.High) / 2);
        Target = new(width, height, smooth: false);
        coarse = new(width / Coarse, height / Coarse, smooth: false);
    }

    public void Release()
    {
        Target.Release();
        coarse.Release();
    }

    /// <summary>The scale wanted, or the largest at which the room fits on a texture.</summary>
    public static float Fitting(float wanted, Area room) =>
        MathF.Min(wanted, (Largest - 8) / MathF.Max(room.Size.X * 2, room.Size.Y));

    /// <summary>The ground that lies under a point of the picture plane.</summary>
    public Vector3 GroundAt(Vector2 point) => new(point.X, 0, point.Y / up.Z);

    /// <summary>These pixels, as far as the picture has them.</summary>
    public Patch PatchOf(int left, int low, int width, int height)
    {
        Vector2 size = new(Math.Min(width, Target.Width - left), Math.Min(height, Target.Height - low));
        var corner = Room.Low + new Vector2(left, low) / Scale;
        return new(left, low, (int)size.X, (int)size.Y, new(corner, corner + size / Scale));
    }

    /// <summary>The pixels of a larger patch that an area touches.</summary>
    public Patch PatchAround(Area area, Patch within)
    {
        var from = (area.Low - Room.Low) * Scale;
        var to = (area.High - Room.Low) * Scale;
        int left = Math.Max(within.Left, (int)from.X - 1);
        int low = Math.Max(within.Low, (int)from.Y - 1);
        int right = Math.Min(within.Left + within.Width, (int)to.X + 2);
        int high = Math.Min(within.Low + within.Height, (int)to.Y + 2);
        return PatchOf(left, low, right - left, high - low);
    }

    /// <summary>From the world to the clip space of a target that shows so many pixels from this corner on.</summary>
    public Matrix4x4 ClipOf(Vector2 corner, Vector2 pixels)
    {
        var scale = new Vector3(new Vector2(2 * Scale) / pixels, -1 / View.Reach);
        var facingEye = Matrix4x4.Transpose(Matrix4x4.Create(Vector4.UnitX, new(up, 0), new(Eye, 0), Vector4.UnitW));
        return facingEye
            * Matrix4x4.CreateTranslation(-new Vector3(corner, Vector3.Dot(Middle, Eye)))
            * Matrix4x4.CreateScale(scale)
            * Matrix4x4.CreateTranslation(-1, -1, 0);
    }

    /// <summary>After a change: finds out how much sun the floor gets where.</summary>
    public void ReadSun()
    {
        MakeShaders();
        coarse.Use();
        Gpu.Begin();
        shrink!.Use();
        shrink.Set("size", new Vector2(coarse.Width, coarse.Height));
        shrink.Set("picture", 0, Target.Texture!);
        StageLight.Whole.Draw(0, 3);
        sun = coarse.Read();
    }

    /// <summary>Where the view lies on the picture, for the shaders' "map".</summary>
    public Vector4 Map(in View view)
    {
        var at = Place(view) / new Vector4(Target.Width, Target.Height, Target.Width, Target.Height);
        return Gpu.UpperRowFirst ? at with { Y = 1 - at.Y, W = -at.W } : at;
    }

    /// <summary>The view's lower left corner and its size in the picture's pixels.</summary>
    Vector4 Place(in View view)
    {
        float ratio = Scale / view.PixelsPerUnit;
        float width = view.Width * ratio;
        float height = view.Height * ratio;
        float x = (view.Centre.X - Room.Low.X) * Scale - width / 2;
        float y = (Vector3.Dot(view.Centre, up) - Room.Low.Y) * Scale - height / 2;
        return MathF.Abs(ratio - 1) < 1e-4f
            ? new(MathF.Round(x), MathF.Round(y), width, height)
            : new(x, y, width, height);
    }

    /// <summary>
    /// How near to the eye something lies: on the ground at the picture's lower edge, more for each row, and for the
    /// greatest height.
    /// </summary>
    public Vector3 Depth =>
        new Vector3(-Room.Low.Y * up.Y - Vector3.Dot(Middle, Eye) * Eye.Y, -up.Y / Scale, Tall / .87f)
        / (Eye.Y * View.Reach);

    /// <summary>
    /// Colours and depth of the whole view: a plain copy, unless the view is larger or smaller, or looks beyond the
    /// room.
    /// </summary>
    public void Draw(in View view, Target onto)
    {
        Gpu.Begin();
        var place = Place(view);
        if (
            place.Z == onto.Width
            && place.W == onto.Height
            && place.X >= 0
            && place.Y >= 0
            && place.X + place.Z <= Target.Width
            && place.Y + place.W <= Target.Height
        )
        {
            onto.TakePart(Target, (int)place.X, (int)place.Y);
            return;
        }
        Gpu.Clear();
        Gpu.Depth(test: true, write: true);
        show!.Use();
        show.Set("picture", 0, Target.Texture!);
        show.Set("map", Map(view));
        var depth = Depth;
        // For shares of the view instead of rows.
        show.Set("depth", depth with { X = depth.X + depth.Y * place.Y, Y = depth.Y * place.W });
        StageLight.Whole.Draw(0, 3);
    }

    public Texture Texture => Target.Texture!;

    public float SunAt(Vector3 place)
    {
        if (sun.Length == 0)
            return 1;
        float x = (place.X - Room.Low.X) * Scale / Coarse - .5f;
        float y = (place.Z * up.Z - Room.Low.Y) * Scale / Coarse - .5f;
        int u = (int)MathF.Floor(x);
        int v = (int)MathF.Floor(y);
        float a = float.Lerp(At(u, v), At(u + 1, v), x - u);
        float b = float.Lerp(At(u, v + 1), At(u + 1, v + 1), x - u);
        return float.Lerp(a, b, y - v);

        float At(int x, int y) =>
            sun[
                (
                    (coarse.Height - 1 - Math.Clamp(y, 0, coarse.Height - 1)) * coarse.Width
                    + Math.Clamp(x, 0, coarse.Width - 1)
                ) * 4
            ] / 255f;
    }

    static void MakeShaders()
    {
        if (show != null)
            return;
        shrink = new(
            Over,
            Texel
                + $$"""
                in vec2 share; uniform sampler2D picture; uniform vec2 size; out vec4 o;
                void main(){
                  ivec2 at=ivec2(share*size)*{{Coarse}}; vec2 sum=vec2(0);
                  for(int y=1;y<{{Coarse}};y+=3) for(int x=1;x<{{Coarse}};x+=3){ float a=texel(picture,at+ivec2(x,y)).a; if(a>.875) sum+=vec2((a-.88)/.12,1); }
                  o=vec4(sum.y>0.?sum.x/sum.y:1.);
                }
                """
        );
        show = new(
            Over,
            Lookup
                + Nearness
                + """
                in vec2 share; out vec4 o;
                void main(){ o=room(share); gl_FragDepth=near(share.y,o.a); }
                """
        );
    }
}
