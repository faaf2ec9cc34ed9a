/*
 * Drives the nodes and values below one root from whichever clip is current. ChangeTo binds a clip
 * the first time it is used, turning child names, members and event methods into targets, and
 * makes it current. Show computes each node's pose for a time, mixes it with the pose kept at the
 * last change and writes it, while CallEvents makes the calls that fall in a span of time. The
 * clips bound here share their node and value targets, so they agree on one rest state.
 */
using System.Numerics;
using Engine.Objects;
using Engine.Steps;

namespace Engine.Animation;

/// <summary>
/// A node with its children as clips move them: finds them once a clip, keeps their rest poses, and fades from one clip
/// to the next.
/// </summary>
sealed class AnimatedTree(Node root)
{
    /// <summary>A clip together with the nodes, values and methods that its tracks and events mean in this tree.</summary>
    sealed class BoundClip
    {
        public required Clip Clip;
        public required (Track Track, AnimatedNode Target)[] NodeTracks;
        public required (Track Track, AnimatedValue Target)[] ValueTracks;
        public required (ClipEvent Event, Action<int> Method)[] Events;
    }

    /// <summary>
    /// Grows with every clip that is bound and never shrinks, so Show also reaches nodes that only
    /// earlier clips moved.
    /// </summary>
    readonly List<AnimatedNode> nodes = [];
    /// <summary>
    /// A null is kept as well: a child found to lack the value is not searched or logged again.
    /// </summary>
    readonly Dictionary<(Node, Property, string), AnimatedValue?> values = [];
    readonly Dictionary<Clip, BoundClip> boundClips = [];
    BoundClip? current;

    /// <summary>How things are now is how they shall be without a clip.</summary>
    public void StoreRestPose()
    {
        foreach (var node in nodes)
            node.StoreRestPose();
        foreach (var value in values.Values)
            value?.StoreRestValue();
    }

    public void RestoreRestPose()
    {
        foreach (var node in nodes)
        {
            node.Now = Pose.Rest;
            node.Before = Pose.Rest;
            // A node that is gone still has its poses reset, but nothing is written to it.
            if (!node.Node.Gone)
                node.Apply(Pose.Rest, 1);
        }
        // The values of the current clip are enough, since ChangeTo has already restored those
        // that earlier clips left behind.
        if (current != null)
            foreach (var (_, value) in current.ValueTracks)
                value.RestoreRestValue();
        current = null;
    }

    /// <summary>Fades start from the pose in which the last clip stands.</summary>
    public void ChangeTo(Clip clip)
    {
        // Comes before the check for the same clip, so that a clip shown anew from another time
        // can fade from its present pose too.
        foreach (var node in nodes)
            node.Before = node.Now;
        if (current?.Clip == clip)
            return;
        if (!boundClips.TryGetValue(clip, out var next))
            boundClips[clip] = next = Bind(clip);
        // Values do not fade: those that the next clip leaves alone jump back to rest here, and
        // those it also sets are left for its first Show.
        if (current != null)
            foreach (var (_, value) in current.ValueTracks)
                if (!Array.Exists(next.ValueTracks, track => track.Target == value))
                    value.RestoreRestValue();
        current = next;
    }

    /// <summary>share: how far the fade from the last clip has come.</summary>
    public void Show(float time, float share, float reach)
    {
        if (current == null)
            return;
        // Covers nodes without a track in this clip too; they get the rest pose as their goal and
        // so fade out of the last clip.
        foreach (var node in nodes)
            node.Now = Pose.Rest;
        // Several tracks may act on one node: moves and turns add up, sizes multiply, so sizes of
        // 2 and 1.5 give 3.
        foreach (var (track, node) in current.NodeTracks)
        {
            var value = track.At(time, current.Clip).AsVector3();
            if (track.Property == Property.Move)
                node.Now.Move += value;
            else if (track.Property == Property.Turn)
                node.Now.Turn += value;
            else if (track.Property == Property.Size)
                node.Now.Size *= value;
            else
                node.Now.Size *= Stretched(value.X);
        }
        foreach (var node in nodes)
        {
            // The mix replaces Now, so a change in the middle of a fade starts from the pose that
            // is seen, not from the one aimed at.
            if (share < 1)
                node.Now = Pose.Mix(node.Before, node.Now, share);
            node.Apply(node.Now, reach);
        }
        foreach (var (track, value) in current.ValueTracks)
            value.Show(track, time, current.Clip);
    }

    static Vector3 Stretched(float up)
    {
        // For up = 4 both sides become 1 / 2, and 4 * .5 * .5 keeps the volume at 1. The lower
        // bound keeps the root off zero and negative numbers, and so the sides at 10 or less.
        float aside = 1 / MathF.Sqrt(Math.Max(up, .01f));
        return new(aside, up, aside);
    }

    /// <summary>Calls the methods of all events after one time, up to and with another.</summary>
    public void CallEvents(float after, float upTo)
    {
        if (current is not { } playing)
            return; // a call may change which clip is the current one
        // The start is left out and the end counts, so spans that join call an event once: one at
        // .5 belongs to 0 to .5, not to .5 to 1.
        foreach (var (clipEvent, method) in playing.Events)
            if (clipEvent.Time > after && clipEvent.Time <= upTo)
                try
                {
                    method(clipEvent.Argument);
                }
                catch (Exception e)
                {
                    // A call that throws is logged, and the events after it still get their turn.
                    Log.Fault(e, $"{playing.Clip} on \"{root.Path}\"");
                }
    }

    BoundClip Bind(Clip clip)
    {
        var nodeTracks = new List<(Track, AnimatedNode)>();
        var valueTracks = new List<(Track, AnimatedValue)>();
        foreach (var track in clip.Tracks)
        {
            // "." is the root itself. Other names are tried with Find before FindBelow, and a
            // track whose child is missing is dropped without a word.
            if ((track.Child == "." ? root : root.Find(track.Child) ?? root.FindBelow(track.Child)) is not { } node)
                continue;
            // Relies on the order of Property: Move, Turn, Size and Stretch come first and act on
            // the pose.
            if (track.Property <= Property.Stretch)
                nodeTracks.Add((track, NodeFor(node, track.Property)));
            else if (ValueFor(node, track) is { } value)
                valueTracks.Add((track, value));
        }
        var events = new List<(ClipEvent, Action<int>)>();
        foreach (var clipEvent in clip.Events)
            if (FindMethod(clipEvent.Method) is { } method)
                events.Add((clipEvent, method));
        return new()
        {
            Clip = clip,
            NodeTracks = [.. nodeTracks],
            ValueTracks = [.. valueTracks],
            Events = [.. events],
        };
    }

    AnimatedNode NodeFor(Node node, Property property)
    {
        var animated = nodes.Find(known => known.Node == node);
        if (animated == null)
        {
            animated = new(node);
            // The rest pose is taken when the first clip that needs the node is bound; later clips
            // find the node in the list and keep that rest.
            animated.StoreRestPose();
            nodes.Add(animated);
        }
        // Flags are only ever added, because Apply must go on bringing a part back to rest after a
        // clip that moved it has given way.
        animated.Moves |= property == Property.Move;
        animated.Turns |= property == Property.Turn;
        animated.Sizes |= property >= Property.Size;
        return animated;
    }

    AnimatedValue? ValueFor(Node node, Track track)
    {
        var key = (node, track.Property, track.Member);
        if (!values.TryGetValue(key, out var value))
        {
            values[key] = value = AnimatedValue.For(node, track);
            value?.StoreRestValue();
        }
        return value;
    }

    Action<int>? FindMethod(string name)
    {
        // The first component with a public method of that name and an int parameter is called;
        // components further on are not asked.
        foreach (var component in root.Components)
            if (component.GetType().GetMethod(name, [typeof(int)]) is { } method)
                return method.CreateDelegate<Action<int>>(component);
        Log.Once($"\"{root.Path}\" has no method {name}(int) for its clip to call.");
        return null;
    }
}
