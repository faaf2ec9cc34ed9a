using System.Collections;
using System.Numerics;
using Engine.Clay;
using Engine.Platform;

namespace Engine.Drawing;

/// <summary>
/// Draws clay into the room's picture with all the care it deserves: soft shadows, four samples a pixel. It works band by
/// band and keeps its small targets from room to room, since fresh memory costs a software driver more than the drawing.
/// </summary>
sealed class RoomBaker(RoomPicture picture)
{
    const int BandRows = 128;
    const int ShadowsPerStep = 40;

    /// <summary>A band is drawn so many times as wide and as high as it is shown.</summary>
    const int Fineness = 2;

    static Shader? lit;
    static Shader? join;

    readonly StillMeshes meshes = new();
    readonly SunMap sun = new(picture.GroundAt(picture.Room.Low), picture.GroundAt(picture.Room.High));
    Target? band;

    /// <summary>Draws the changed areas anew. Between two of its steps other things may be drawn.</summary>
    public IEnumerable Bake(List<StillClay> all, List<Area> changed)
    {
        var patches = Patches(changed);
        // Tall things come first, so that most of the floor beneath them is never shaded.
        var things = all.Where(thing => patches.Exists(patch => patch.Area.Touches(thing.Covered)))
            .OrderByDescending(thing => thing.Top)
            .ToList();
        yield return null;
        band ??= new(picture.Target.Width * Fineness, BandRows * Fineness, withDepth: true, smooth: false);
        sun.Clear();
        foreach (var some in things.FindAll(thing => thing.CastsShadow).Chunk(ShadowsPerStep))
        {
            yield return null;
            sun.Draw(some, meshes);
        }
        foreach (var patch in patches)
        {
            yield return null;
            DrawFinely(patch, things);
            yield return null;
            Join(patch);
        }
        yield return null;
        picture.ReadSun();
    }

    public void Release()
    {
        meshes.Release();
        sun.Release();
        band?.Release();
    }

    /// <summary>For each band in which something has changed, one patch around it.</summary>
    List<Patch> Patches(List<Area> changed)
    {
        List<Patch> patches = [];
        for (int row = 0; row < picture.Target.Height; row += BandRows)
        {
            var rows = picture.PatchOf(0, row, picture.Target.Width, BandRows);
            var area = changed.Where(rows.Area.Touches).Aggregate(Area.None, (sum, one) => sum.With(one));
            if (!area.IsEmpty)
                patches.Add(picture.PatchAround(area, within: rows));
        }
        return patches;
    }

    void DrawFinely(Patch patch, List<StillClay> things)
    {
        band!.Use();
        Gpu.Begin();
        Gpu.Depth(test: true, write: true);
        Gpu.BackFaces(false);
        Gpu.Clip(0, 0, patch.Width * Fineness, patch.Height * Fineness);
        Gpu.Clear();
        lit ??= MakeLit();
        lit.Use();
        lit.Set("clip", picture.ClipOf(patch.Area.Low, new(picture.Target.Width, BandRows)));
        StageLight.Aim(lit, picture.Eye, Light.Sun);
        sun.HandTo(lit);
        foreach (var thing in things)
        {
            if (!thing.Seen.Touches(patch.Area))
                continue;
            lit.Set("world", thing.World);
            lit.Set("upright", thing.Upright);
            lit.Set("tint", thing.Tint);
            meshes.Draw(thing.Shape);
        }
    }

    /// <summary>Four samples of the band become one pixel of the picture, with its depth.</summary>
    void Join(Patch patch)
    {
        picture.Target.Use();
        Gpu.Begin();
        Gpu.Clip(patch.Left, patch.Low, patch.Width, patch.Height);
        Gpu.Depth(test: true, write: true);
        Gpu.Clear();
        join ??= MakeJoin();
        join.Use();
        join.Set("depth", picture.Depth);
        join.Set("size", new Vector2(picture.Target.Width, picture.Target.Height));
        join.Set("fine", 0, band!.Texture!);
        join.Set("from", new Vector2(patch.Left, patch.Low));
        StageLight.Whole.Draw(0, 3);
    }

    static Shader MakeLit() =>
        new(
            StageLight.Attributes
                + """
                uniform mat4 world, upright, clip, light; uniform vec3 tint; out vec4 normal; out vec3 colour, inLight; out float height;
                void main(){
                  vec4 at=world*vec4(p,1); normal=vec4(normalize(mat3(upright)*n.xyz),n.w); colour=min(c.rgb*tint,1.); height=at.y;
                  // From just above the surface, or it would shade itself.
                  inLight=(light*(at+vec4(normal.xyz*.04,0))).xyz*.5+.5;
                  gl_Position=clip*at;
                }
                """,
            Light.Code
                + FormattableString.Invariant(
                    $$"""
                    in vec4 normal; in vec3 colour, inLight; in float height; uniform sampler2D shadow; uniform vec2 soft; uniform float bias; out vec4 o;
                    void main(){
                      // Each of a pixel's four samples looks at other places of the shadow map; together they cover a soft spot.
                      vec2 odd=mod(floor(gl_FragCoord.xy),2.)-1.5; float s=0.;
                      for(int i=0;i<2;i++) for(int j=0;j<2;j++) s+=texture(shadow,inLight.xy+(odd+vec2(i,j)*2.)*soft).r<inLight.z-bias?0.:.25;
                      float code=height>.06?min(height/{{RoomPicture.Tall:F1}},.99)*.87:.88+.12*s;
                      o=vec4(clay(normalize(normal.xyz),colour,max(s,normal.w)),code);
                    }
                    """
                )
        );

    static Shader MakeJoin() =>
        new(
            RoomPicture.Over,
            RoomPicture.Nearness
                + RoomPicture.Texel
                + """
                in vec2 share; uniform sampler2D fine; uniform vec2 size, from; out vec4 o;
                void main(){
                  ivec2 at=(ivec2(share*size)-ivec2(from))*2; vec4 sum=vec4(0); vec2 high=vec2(0), floor_=vec2(0);
                  for(int i=0;i<4;i++){ vec4 c=texel(fine,at+ivec2(i&1,i>>1)); sum+=c; if(c.a<.875) high+=vec2(c.a,1); else floor_+=vec2(c.a,1); }
                  o=vec4(sum.rgb/4., high.y>=2.?high.x/high.y:floor_.x/floor_.y);
                  gl_FragDepth=near(share.y*size.y,o.a);
                }
                """
        );
}
