using System.Numerics;
using Engine.Clay;
using Engine.Platform;

namespace Engine.Drawing;

/// <summary>
/// A whole room drawn once with all the care it deserves: soft shadows, four samples a pixel. Its opacity says how high
/// something stands there (below .875) or how much sun the floor gets (above), so that later pictures know what hides
/// whom.
/// </summary>
sealed class RoomPicture
{
    const float Tall = 4;
    const int Band = 4096,
        Largest = 8192,
        Coarse = 8,
        SunMap = 4096,
        SunScale = 80;
    const float Softness = .016f; // between two looks at the shadow map

    /// <summary>vec4 room(vec2 share): what the room's picture has at this share of the view's.</summary>
    public const string Lookup = """
        uniform sampler2D picture; uniform vec4 map;
        vec4 room(vec2 share) { return texture(picture, share * map.zw + map.xy); }

        """;

    /// <summary>vec4 texel(picture, at), counted from the lower left.</summary>
    static string Texel =>
        "vec4 texel(sampler2D t, ivec2 at) { return texelFetch(t, "
        + (Gpu.UpperRowFirst ? "ivec2(at.x, textureSize(t, 0).y - 1 - at.y)" : "at")
        + ", 0); }\n";
    const string Nearness =
        "uniform vec3 depth; float near(float row, float code) { return code>.875?1.:.5-.5*(depth.x+depth.y*row+depth.z*code); }\n";
    const string Over =
        "layout(location=0) in vec3 p; out vec2 share; void main(){ share=p.xy*.5+.5; gl_Position=vec4(p.xy,0,1); }";

    static Shader? deep,
        lit,
        join,
        shrink,
        show;
    readonly Target picture,
        coarse;
    readonly Vector3 up;
    byte[] sun = [];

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
        float left = MathF.Floor(room.Low.X * Scale),
            low = MathF.Floor(room.Low.Y * Scale);
        int width = Math.Max(Coarse, (int)(MathF.Ceiling(room.High.X * Scale) - left)),
            height = Math.Max(Coarse, (int)(MathF.Ceiling(room.High.Y * Scale) - low));
        Room = new(new Vector2(left, low) / Scale, new Vector2(left + width, low + height) / Scale);
        var centre = (Room.Low + Room.High) / 2;
        Middle = new Vector3(centre.X, 0, centre.Y / up.Z);
        picture = new(width, height, withDepth: true, smooth: false);
        coarse = new(width / Coarse, height / Coarse, smooth: false);
    }

    public void Release()
    {
        picture.Release();
        coarse.Release();
    }

    /// <summary>The scale wanted, or the largest at which the room fits on a texture.</summary>
    public static float Fitting(float wanted, Area room) =>
        MathF.Min(wanted, (Largest - 8) / MathF.Max(room.Size.X * 2, room.Size.Y));

    /// <summary>What a thing and its shadow cover.</summary>
    public static Area Covered(Still one, in View view)
    {
        var (low, high) = (one.Shape.Low, one.Shape.High);
        var world = one.Node.ToWorld;
        var area = Area.None;
        for (int i = 0; i < 8; i++)
        {
            var p = Vector3.Transform(
                new((i & 1) == 0 ? low.X : high.X, (i & 2) == 0 ? low.Y : high.Y, (i & 4) == 0 ? low.Z : high.Z),
                world
            );
            area = area.With(new Vector2(p.X, Vector3.Dot(p, view.Up)));
            if (p.Y <= .1f)
                continue;
            p -= Light.Sun * (p.Y / Light.Sun.Y);
            area = area.With(new Vector2(p.X, Vector3.Dot(p, view.Up)));
        }
        return area;
    }

    /// <summary>Draws the changed part anew.</summary>
    public void Bake(List<Still> things, Area dirty)
    {
        var before = Target.Current;
        MakeShaders();
        // Whatever shades the changed part covers it too, by its shadow.
        var clay = new StillClay(things.Where(t => t.Drawn.Touches(dirty)));
        var toSun = SunView(clay.Low, clay.High, out var reach, out float depth);
        using var shadows = new DepthMap(Texels(reach.X), Texels(reach.Y));
        Gpu.Begin();
        Gpu.Depth(test: true, write: true); // with the faces turned away: lumps are open where they sit on others
        shadows.Target.Use();
        Gpu.Clear();
        deep!.Use();
        deep.Set("clip", toSun);
        clay.Draw(tall: true);

        int width = picture.Width,
            height = picture.Height;
        int left = Math.Clamp((int)((dirty.Low.X - Room.Low.X) * Scale) - 1, 0, width - 1),
            right = Math.Clamp((int)((dirty.High.X - Room.Low.X) * Scale) + 2, left + 1, width);
        int low = Math.Clamp((int)((dirty.Low.Y - Room.Low.Y) * Scale) - 1, 0, height - 1),
            high = Math.Clamp((int)((dirty.High.Y - Room.Low.Y) * Scale) + 2, low + 1, height);
        int band = Math.Min(high - low, Band);
        var fine = new Target(width * 2, band * 2, withDepth: true, smooth: false);
        for (int y = low; y < high; y += band)
        {
            int rows = Math.Min(band, high - y);
            fine.Use();
            Gpu.Begin();
            Gpu.Depth(test: true, write: true);
            Gpu.BackFaces(false);
            Gpu.Clip(left * 2, 0, (right - left) * 2, rows * 2);
            Gpu.Clear();
            lit!.Use();
            lit.Set("clip", BandView(y, band));
            lit.Set("light", Gpu.UpperRowFirst ? toSun * Matrix4x4.CreateScale(1, -1, 1) : toSun);
            StageLight.Aim(lit, Eye, Light.Sun);
            lit.Set("shadow", 0, shadows.Target.Texture!);
            lit.Set("soft", new Vector2(Softness) / reach);
            lit.Set("bias", .01f / depth);
            clay.Draw();
            picture.Use();
            Gpu.Begin();
            Gpu.Clip(left, y, right - left, rows);
            Gpu.Depth(test: true, write: true);
            Gpu.Clear();
            join!.Use();
            join.Set("depth", Depth);
            join.Set("size", new Vector2(width, height));
            join.Set("fine", 0, fine.Texture!);
            join.Set("from", (float)y);
            StageLight.Whole.Draw(0, 3);
        }
        fine.Release();
        coarse.Use();
        Gpu.Begin();
        shrink!.Use();
        shrink.Set("size", new Vector2(coarse.Width, coarse.Height));
        shrink.Set("picture", 0, picture.Texture!);
        StageLight.Whole.Draw(0, 3);
        sun = coarse.Read();
        clay.Release();
        before.Use();
    }

    /// <summary>The part of the room from this row on, a band high.</summary>
    Matrix4x4 BandView(int row, int band)
    {
        float x = 2 / Room.Size.X,
            y = 2 * Scale / band,
            z = -1 / View.Reach,
            low = Room.Low.Y + row / Scale;
        return new(
            x,
            0,
            0,
            0,
            0,
            up.Y * y,
            Eye.Y * z,
            0,
            0,
            up.Z * y,
            Eye.Z * z,
            0,
            -Room.Low.X * x - 1,
            -low * y - 1,
            -Vector3.Dot(Middle, Eye) * z,
            1
        );
    }

    static int Texels(float units) => Math.Clamp((int)(units * SunScale), 16, SunMap);

    /// <summary>The sun's own parallel view of everything; reach: how wide and high it is.</summary>
    static Matrix4x4 SunView(Vector3 low, Vector3 high, out Vector2 reach, out float depth)
    {
        var side = Vector3.Normalize(Vector3.Cross(Light.Sun, Vector3.UnitZ));
        var up = Vector3.Cross(Light.Sun, side);
        var (centre, half) = ((low + high) / 2, (high - low) / 2);
        float Span(Vector3 axis) => Vector3.Dot(Vector3.Abs(axis), half) + .1f;
        reach = new Vector2(Span(side), Span(up)) * 2;
        depth = Span(Light.Sun) * 2;
        Vector3 x = side / Span(side),
            y = up / Span(up),
            z = -Light.Sun / Span(Light.Sun);
        return new(
            x.X,
            y.X,
            z.X,
            0,
            x.Y,
            y.Y,
            z.Y,
            0,
            x.Z,
            y.Z,
            z.Z,
            0,
            -Vector3.Dot(centre, x),
            -Vector3.Dot(centre, y),
            -Vector3.Dot(centre, z),
            1
        );
    }

    /// <summary>Where the view lies on the picture, for the shaders' "map".</summary>
    public Vector4 Map(in View view)
    {
        var at = Place(view) / new Vector4(picture.Width, picture.Height, picture.Width, picture.Height);
        return Gpu.UpperRowFirst ? at with { Y = 1 - at.Y, W = -at.W } : at;
    }

    /// <summary>The view's lower left corner and its size in the picture's pixels.</summary>
    Vector4 Place(in View view)
    {
        float ratio = Scale / view.PixelsPerUnit,
            width = view.Width * ratio,
            height = view.Height * ratio;
        float x = (view.Centre.X - Room.Low.X) * Scale - width / 2,
            y = (Vector3.Dot(view.Centre, up) - Room.Low.Y) * Scale - height / 2;
        return MathF.Abs(ratio - 1) < 1e-4f
            ? new(MathF.Round(x), MathF.Round(y), width, height)
            : new(x, y, width, height);
    }

    /// <summary>
    /// How near to the eye something lies: on the ground at the picture's lower edge, more for each row, and for the
    /// greatest height.
    /// </summary>
    Vector3 Depth =>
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
            && place.X + place.Z <= picture.Width
            && place.Y + place.W <= picture.Height
        )
        {
            onto.TakePart(picture, (int)place.X, (int)place.Y);
            return;
        }
        Gpu.Clear();
        Gpu.Depth(test: true, write: true);
        show!.Use();
        show.Set("picture", 0, picture.Texture!);
        show.Set("map", Map(view));
        var depth = Depth;
        show.Set("depth", depth with { X = depth.X + depth.Y * place.Y, Y = depth.Y * place.W }); // for shares of the view instead of rows
        StageLight.Whole.Draw(0, 3);
    }

    public Texture Texture => picture.Texture!;

    public float SunAt(Vector3 place)
    {
        if (sun.Length == 0)
            return 1;
        float x = (place.X - Room.Low.X) * Scale / Coarse - .5f,
            y = (place.Z * up.Z - Room.Low.Y) * Scale / Coarse - .5f;
        int u = (int)MathF.Floor(x),
            v = (int)MathF.Floor(y);
        float a = float.Lerp(At(u, v), At(u + 1, v), x - u),
            b = float.Lerp(At(u, v + 1), At(u + 1, v + 1), x - u);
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
        deep = new(
            StageLight.Attributes + "uniform mat4 clip; void main(){ gl_Position=clip*vec4(p,1); }",
            "out vec4 o; void main(){ o=vec4(1); }"
        );
        lit = new(
            StageLight.Attributes
                + """
                uniform mat4 clip, light; out vec4 normal; out vec3 colour, inLight; out float height;
                void main(){ normal=n; colour=c.rgb; height=p.y; inLight=(light*vec4(p+n.xyz*.04,1)).xyz*.5+.5; // from just above the surface, or it would shade itself
                  gl_Position=clip*vec4(p,1); }
                """,
            Light.Code
                + FormattableString.Invariant(
                    $$"""
                    in vec4 normal; in vec3 colour, inLight; in float height; uniform sampler2D shadow; uniform vec2 soft; uniform float bias; out vec4 o;
                    void main(){
                      // Each of a pixel's four samples looks at other places of the shadow map; together they cover a soft spot.
                      vec2 odd=mod(floor(gl_FragCoord.xy),2.)-1.5; float s=0.;
                      for(int i=0;i<2;i++) for(int j=0;j<2;j++) s+=texture(shadow,inLight.xy+(odd+vec2(i,j)*2.)*soft).r<inLight.z-bias?0.:.25;
                      float code=height>.06?min(height/{{Tall:F1}},.99)*.87:.88+.12*s;
                      o=vec4(clay(normalize(normal.xyz),colour,max(s,normal.w)),code);
                    }
                    """
                )
        );
        join = new(
            Over,
            Nearness
                + Texel
                + """
                in vec2 share; uniform sampler2D fine; uniform vec2 size; uniform float from; out vec4 o;
                void main(){
                  ivec2 at=(ivec2(share*size)-ivec2(0,int(from)))*2; vec4 sum=vec4(0); vec2 high=vec2(0), floor_=vec2(0);
                  for(int i=0;i<4;i++){ vec4 c=texel(fine,at+ivec2(i&1,i>>1)); sum+=c; if(c.a<.875) high+=vec2(c.a,1); else floor_+=vec2(c.a,1); }
                  o=vec4(sum.rgb/4., high.y>=2.?high.x/high.y:floor_.x/floor_.y);
                  gl_FragDepth=near(share.y*size.y,o.a);
                }
                """
        );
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

    readonly struct DepthMap(int width, int height) : IDisposable
    {
        public Target Target { get; } = new(width, height, withColour: false, smooth: false);

        public void Dispose() => Target.Release();
    }
}
