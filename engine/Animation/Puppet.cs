using System.Numerics;
using Engine.Objects;
using Engine.Steps;

namespace Engine.Animation;

/// <summary>
/// A node with its children as clips move them: finds them once a clip, keeps their rest poses, and fades from one clip
/// to the next.
/// </summary>
sealed class Puppet(Node root)
{
    sealed class Part
    {
        public required Clip Clip;
        public required (Track Track, Limb Limb)[] Limbs;
        public required (Track Track, Dial Dial)[] Dials;
        public required (Moment Moment, Action<int> Call)[] Moments;
    }

    readonly List<Limb> limbs = [];
    readonly Dictionary<(Node, Property, string), Dial?> dials = [];
    readonly Dictionary<Clip, Part> parts = [];
    Part? shown;

    /// <summary>How things are now is how they shall be without a clip.</summary>
    public void TakeRest()
    {
        foreach (var limb in limbs)
            limb.TakeRest();
        foreach (var dial in dials.Values)
            dial?.TakeRest();
    }

    public void Rest()
    {
        foreach (var limb in limbs)
        {
            limb.Now = limb.Before = Pose.Rest;
            if (!limb.Node.Gone)
                limb.Show(Pose.Rest, 1);
        }
        if (shown != null)
            foreach (var (_, dial) in shown.Dials)
                dial.Rest();
        shown = null;
    }

    /// <summary>Fades start from the pose in which the last clip stands.</summary>
    public void Change(Clip clip)
    {
        foreach (var limb in limbs)
            limb.Before = limb.Now;
        if (shown?.Clip == clip)
            return;
        if (!parts.TryGetValue(clip, out var next))
            parts[clip] = next = Bind(clip);
        if (shown != null)
            foreach (var (_, dial) in shown.Dials)
                if (!Array.Exists(next.Dials, d => d.Dial == dial))
                    dial.Rest();
        shown = next;
    }

    /// <summary>share: how far the fade from the last clip has come.</summary>
    public void Show(float time, float share, float reach)
    {
        if (shown == null)
            return;
        foreach (var limb in limbs)
            limb.Now = Pose.Rest;
        foreach (var (track, limb) in shown.Limbs)
        {
            var v = track.At(time, shown.Clip).AsVector3();
            if (track.Property == Property.Move)
                limb.Now.Move += v;
            else if (track.Property == Property.Turn)
                limb.Now.Turn += v;
            else if (track.Property == Property.Size)
                limb.Now.Size *= v;
            else
                limb.Now.Size *= Stretched(v.X);
        }
        foreach (var limb in limbs)
        {
            if (share < 1)
                limb.Now = Pose.Mix(limb.Before, limb.Now, share);
            limb.Show(limb.Now, reach);
        }
        foreach (var (track, dial) in shown.Dials)
            dial.Show(track, time, shown.Clip);
    }

    static Vector3 Stretched(float up)
    {
        float aside = 1 / MathF.Sqrt(Math.Max(up, .01f));
        return new(aside, up, aside);
    }

    /// <summary>Calls what stands after one time, up to and with another.</summary>
    public void Call(float after, float upTo)
    {
        if (shown is not { } part)
            return; // a call may change what is shown
        foreach (var (moment, call) in part.Moments)
            if (moment.Time > after && moment.Time <= upTo)
                try
                {
                    call(moment.With);
                }
                catch (Exception e)
                {
                    Log.Fault(e, $"{part.Clip} on \"{root.Path}\"");
                }
    }

    Part Bind(Clip clip)
    {
        var moving = new List<(Track, Limb)>();
        var turning = new List<(Track, Dial)>();
        foreach (var track in clip.Tracks)
        {
            if ((track.Child == "." ? root : root.Find(track.Child) ?? root.FindBelow(track.Child)) is not { } node)
                continue;
            if (track.Property <= Property.Stretch)
                moving.Add((track, LimbOf(node, track.Property)));
            else if (DialOf(node, track) is { } dial)
                turning.Add((track, dial));
        }
        var calls = new List<(Moment, Action<int>)>();
        foreach (var moment in clip.Moments)
            if (MethodOf(moment.Method) is { } call)
                calls.Add((moment, call));
        return new()
        {
            Clip = clip,
            Limbs = [.. moving],
            Dials = [.. turning],
            Moments = [.. calls],
        };
    }

    Limb LimbOf(Node node, Property property)
    {
        var limb = limbs.Find(l => l.Node == node);
        if (limb == null)
        {
            limbs.Add(limb = new(node));
            limb.TakeRest();
        }
        limb.Moves |= property == Property.Move;
        limb.Turns |= property == Property.Turn;
        limb.Sizes |= property >= Property.Size;
        return limb;
    }

    Dial? DialOf(Node node, Track track)
    {
        var key = (node, track.Property, track.Member);
        if (!dials.TryGetValue(key, out var dial))
        {
            dials[key] = dial = Dial.For(node, track);
            dial?.TakeRest();
        }
        return dial;
    }

    Action<int>? MethodOf(string name)
    {
        foreach (var component in root.Components)
            if (component.GetType().GetMethod(name, [typeof(int)]) is { } method)
                return method.CreateDelegate<Action<int>>(component);
        Log.Once($"\"{root.Path}\" has no method {name}(int) for its clip to call.");
        return null;
    }
}
