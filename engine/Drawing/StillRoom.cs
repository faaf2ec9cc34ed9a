using System.Numerics;
using Engine.Clay;
using Engine.Platform;

namespace Engine.Drawing;

/// <summary>Keeps the picture of everything that stands still in step with what stands there.</summary>
public static class StillRoom
{
    const int Steady = 10; // pictures without zoom before a sharp one is worth its time

    static readonly List<Still> all = [];

    /// <summary>Where the picture no longer shows what stands there.</summary>
    static readonly List<Area> outdated = [];
    static RoomBaker? baker;
    static float lastScale;
    static int calm;
    internal static bool Changed;

    static StillRoom() => Bodies.Join();

    /// <summary>
    /// The camera size at which a zoom that is under way will end; none without one. The picture is made for that size
    /// from the start, and so only once.
    /// </summary>
    public static float? ZoomEnd { get; set; }

    /// <summary>
    /// The ground that the largest room to come will cover. The picture is made that large from the start, and serves
    /// them all.
    /// </summary>
    public static (Vector3 Low, Vector3 High)? Reserved { get; set; }

    internal static RoomPicture? Picture { get; private set; }

    internal static void Add(Still one)
    {
        all.Add(one);
        Changed = true;
    }

    internal static void Remove(Still one)
    {
        all.Remove(one);
        Erase(one);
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
            Release();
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

        var room = Survey(view.Up, angled);
        if (anew || !Picture!.Room.Holds(room))
            Begin(room.With(anew ? ReservedArea(view) : Picture!.Room), view, scale);
        if (outdated.Count > 0)
            baker!.Bake(all.Select(one => one.Drawn!), outdated);
        outdated.Clear();
        Changed = false;
    }

    static void Begin(Area room, in View view, float scale)
    {
        Release();
        Picture = new(room, view, scale);
        baker = new(Picture);
        outdated.Add(Picture.Room);
    }

    static Area ReservedArea(in View view) =>
        Reserved is var (low, high) ? new(new(low.X, low.Z * view.Up.Z), new(high.X, high.Z * view.Up.Z)) : Area.None;

    /// <summary>Notes where things have changed. The answer is what all of them cover.</summary>
    static Area Survey(Vector3 up, bool angled)
    {
        var changed = all.FindAll(one => angled || one.Drawn?.Matches(one) != true);
        Model.Prepare(changed.Select(one => one.Model).Distinct(), Detail.Still);
        foreach (var one in changed)
        {
            Erase(one);
            one.Drawn = new(one, up);
            outdated.Add(one.Drawn.Covered);
        }
        return all.Aggregate(Area.None, (room, one) => room.With(one.Drawn!.Covered));
    }

    static void Erase(Still one)
    {
        if (one.Drawn is { } drawn)
            outdated.Add(drawn.Covered);
        one.Drawn = null;
    }

    static void Release()
    {
        Picture?.Release();
        Picture = null;
        baker?.Release();
        baker = null;
        outdated.Clear();
        Changed = false;
    }
}
