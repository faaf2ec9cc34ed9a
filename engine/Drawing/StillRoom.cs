using System.Collections;
using System.Diagnostics;
using System.Numerics;
using Engine.Clay;
using Engine.Platform;

namespace Engine.Drawing;

/// <summary>Keeps the picture of everything that stands still in step with what stands there.</summary>
public static class StillRoom
{
    const int Steady = 10; // pictures without zoom before a sharp one is worth its time

    /// <summary>What a picture gives to a room that is drawn gradually, beside the time of the driver's threads.</summary>
    static readonly TimeSpan GradualTime = TimeSpan.FromMilliseconds(2);

    /// <summary>The same behind a curtain, where nobody plays and all wait for the room.</summary>
    static readonly TimeSpan CurtainTime = TimeSpan.FromMilliseconds(40);

    static readonly List<Still> all = [];

    /// <summary>Where the picture no longer shows what stands there.</summary>
    static readonly List<Area> outdated = [];
    static RoomBaker? baker;

    /// <summary>What is left to do of a drawing that is under way.</summary>
    static IEnumerator? steps;
    static float lastScale;
    static int calm;
    static bool isSingle;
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

    /// <summary>
    /// The room is not to be seen yet: see <see cref="DrawGradually"/> and <see cref="DrawBehindCurtain"/>.
    /// </summary>
    public static bool IsUnfinished { get; private set; }

    /// <summary>
    /// For a single room that is set up behind a moving page: it is drawn bit by bit, over some twenty pictures. Only
    /// where pictures are short of time.
    /// </summary>
    public static void DrawGradually() => IsUnfinished = isSingle = Gpu.Ready && FrameBudget.IsInForce;

    /// <summary>
    /// For rooms that take each other's place behind a curtain, which is to stay shut until the new one is finished: so no
    /// single picture takes long, even on a slow machine.
    /// </summary>
    public static void DrawBehindCurtain()
    {
        IsUnfinished = App.App.IsPlaying;
        isSingle = false;
    }

    /// <summary>
    /// Some of it is still made beside the running game. Counts it all: each question has that clay made, and Any would ask
    /// only for the first.
    /// </summary>
    internal static bool LacksClay =>
        FrameBudget.IsInForce && all.Count(static one => !Model.Get(one.Model).HasMesh(Detail.Still)) > 0;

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
        if (all.Count == 0 && IsUnfinished)
            Forget();
    }

    /// <summary>How much sun the floor gets here, 0 to 1, so that whoever walks into a shadow dims.</summary>
    public static float SunAt(Vector3 place) => Picture?.SunAt(place) ?? 1;

    /// <summary>Draws what has changed now instead of when it is next shown: behind a closed door, say.</summary>
    public static void Prepare()
    {
        if (all.Count == 0)
            Forget(); // also in the menu, which has no camera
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
            Forget();
            return;
        }
        if (steps == null && Changed && LacksClay)
            return; // the old picture stays until all is there
        steps ??= Plan(view);
        long start = Stopwatch.GetTimestamp();
        while (steps?.MoveNext() == true)
            if (IsUnfinished && Stopwatch.GetElapsedTime(start) > Portion)
                return;
        steps = null;
        IsUnfinished = false;
    }

    static TimeSpan Portion =>
        !isSingle ? CurtainTime
        : FrameBudget.IsMachineSlow ? TimeSpan.MaxValue
        : GradualTime;

    /// <summary>None while the picture is up to date.</summary>
    static IEnumerator? Plan(in View view)
    {
        // While the camera zooms, the old picture is stretched; once it rests, a sharp one is made.
        float scale = view.PixelsPerUnit * (Camera.Main?.Size / ZoomEnd ?? 1);
        calm = MathF.Abs(scale - lastScale) < .001f ? calm + 1 : 0;
        lastScale = scale;
        bool angled = Picture == null || Vector3.Distance(Picture.Eye, view.Eye) > .001f;
        bool anew =
            angled || calm >= Steady && MathF.Abs(Picture!.Scale - RoomPicture.Fitting(scale, Picture.Room)) > .001f;
        return Changed || anew ? Redraw(view, scale, angled, anew) : null;
    }

    static IEnumerator Redraw(View view, float scale, bool angled, bool anew)
    {
        string[] models = [.. Outdated(angled).Select(one => one.Model).Distinct()];
        var reading = Task.Run(() => Model.Prepare(models, Detail.Still));
        while (!reading.Wait(GradualTime))
            yield return null;

        Changed = false;
        var room = Survey(view.Up, angled);
        List<StillClay> things = [.. all.Select(one => one.Drawn!)];
        List<Area> changes = [.. outdated];
        outdated.Clear();
        if (anew || !Picture!.Room.Holds(room))
        {
            room = room.With(
                !anew ? Picture!.Room
                : IsUnfinished && isSingle ? Area.None
                : ReservedArea(view)
            );
            Release();
            TextureCache.DropStale();
            yield return null;
            Picture = new(room, view, scale);
            yield return null;
            Picture.Target.AddDepth();
            yield return null;
            changes = [Picture.Room];
        }
        if (changes.Count == 0)
            yield break;
        baker ??= new(Picture);
        foreach (var step in baker.Bake(things, changes))
            yield return step;
        if (!IsUnfinished || !isSingle)
            yield break;
        yield return null;
        ReleaseBaker(); // no other room follows a single one
        EffectPictures.Sheet.Preload(); // the room's first picture needs all three
        yield return null;
        Shadows.Prepare();
        yield return null;
        Bodies.Prepare();
        yield return null;
    }

    static List<Still> Outdated(bool angled) => all.FindAll(one => angled || one.Drawn?.Matches(one) != true);

    static Area ReservedArea(in View view) =>
        Reserved is var (low, high) ? new(new(low.X, low.Z * view.Up.Z), new(high.X, high.Z * view.Up.Z)) : Area.None;

    /// <summary>Notes where things have changed. The answer is what all of them cover.</summary>
    static Area Survey(Vector3 up, bool angled)
    {
        foreach (var one in Outdated(angled))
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

    static void Forget()
    {
        if (Picture != null)
            Model.ForgetMeshes(Detail.Still);
        Release();
        outdated.Clear();
        steps = null;
        IsUnfinished = false;
    }

    static void Release()
    {
        Picture?.Release();
        Picture = null;
        ReleaseBaker();
    }

    static void ReleaseBaker()
    {
        baker?.Release();
        baker = null;
    }
}
