using System.Numerics;
using Engine.Clay;
using Engine.Platform;

namespace Engine.Drawing;

/// <summary>Keeps the picture of everything that stands still in step with what stands there.</summary>
public static class StillRoom
{
    const int Steady = 10; // pictures without zoom before a sharp one is worth its time

    static readonly List<Still> all = [];
    static Area gone = Area.None; // where things were that are no longer there
    static float lastScale;
    static int calm;
    internal static bool Changed;

    static StillRoom() => Bodies.Join();

    /// <summary>
    /// The camera size at which a zoom that is under way will end; none without one. The picture is made for that size
    /// from the start, and so only once.
    /// </summary>
    public static float? ZoomEnd { get; set; }

    internal static RoomPicture? Picture { get; private set; }

    internal static void Add(Still one)
    {
        all.Add(one);
        one.Dirty = Changed = true;
    }

    internal static void Remove(Still one)
    {
        all.Remove(one);
        gone = gone.With(one.Drawn);
        one.Drawn = Area.None;
        Changed = true;
    }

    /// <summary>How much sun the floor gets here, 0 to 1, so that whoever walks into a shadow dims.</summary>
    public static float SunAt(Vector3 place) => Picture?.SunAt(place) ?? 1;

    /// <summary>Draws what has changed now instead of when it is next shown: behind a closed door, say.</summary>
    public static void Prepare()
    {
        if (Camera.Main is not { } camera)
            return;
        int width = Drawing.Picture.WorldWidth;
        Update(
            camera
                .ViewOf(width, (int)MathF.Round(width * Drawing.Picture.Layout.Y / Drawing.Picture.Layout.X))
                .OnWholePixels()
        );
    }

    /// <summary>
    /// Makes the picture fit the view. The answer is the same view, with its depth counted as the picture's.
    /// </summary>
    internal static View Update(in View view)
    {
        if (Gpu.Ready)
            Renew(view);
        return Picture == null ? view : view.WithDepthFrom(Picture.Middle);
    }

    static void Renew(in View view)
    {
        if (all.Count == 0)
        {
            Picture?.Release();
            Picture = null;
            Changed = false;
            gone = Area.None;
            return;
        }
        // While the camera zooms, the old picture is stretched; once it rests, a sharp one is made.
        float scale = view.PixelsPerUnit * (Camera.Main?.Size / ZoomEnd ?? 1);
        calm = MathF.Abs(scale - lastScale) < .001f ? calm + 1 : 0;
        lastScale = scale;
        bool angled = Picture == null || Vector3.Distance(Picture.Eye, view.Eye) > .001f;
        bool anew =
            angled || calm >= Steady && MathF.Abs(Picture!.Scale - RoomPicture.Fitting(scale, Picture.Room)) > .001f;
        if (!Changed && !anew)
            return;

        Model.Prepare(all.Where(one => one.Dirty).Select(one => one.Model).Distinct(), Detail.Still);
        var room = Area.None;
        var dirty = gone;
        foreach (var one in all)
        {
            if (one.Dirty || angled)
            {
                dirty = dirty.With(one.Drawn);
                one.Drawn = RoomPicture.Covered(one, view);
                dirty = dirty.With(one.Drawn);
                one.Dirty = false;
            }
            room = room.With(one.Drawn);
        }
        if (anew || !Picture!.Room.Holds(room))
        {
            Picture?.Release();
            Picture = new(room, view, scale);
            dirty = room;
        }
        Picture.Bake(all, dirty);
        Changed = false;
        gone = Area.None;
    }
}

/// <summary>Part of the picture plane, in world units: x, and how far up the picture something lies.</summary>
readonly record struct Area(Vector2 Low, Vector2 High)
{
    public static readonly Area None = new(new(float.MaxValue), new(float.MinValue));

    public Vector2 Size => High - Low;

    public Area With(Area other) => new(Vector2.Min(Low, other.Low), Vector2.Max(High, other.High));

    public Area With(Vector2 point) => new(Vector2.Min(Low, point), Vector2.Max(High, point));

    public bool Touches(Area a) => a.Low.X < High.X && Low.X < a.High.X && a.Low.Y < High.Y && Low.Y < a.High.Y;

    public bool Holds(Area a) => a.Low.X >= Low.X && a.Low.Y >= Low.Y && a.High.X <= High.X && a.High.Y <= High.Y;
}
