/*
 * Gives AnimatedTree one way to handle what a clip sets besides a node's pose: extra size,
 * opacity, colour, activity or a named member of a component. The factory For picks the kind by
 * the track's property. The tree calls StoreRestValue before the first Show, and RestoreRestValue
 * when the next clip does not set the same value. Unlike a node's pose, the rest here is only read
 * when it is stored, so what others write while a clip plays does not become part of it.
 */
using System.Numerics;
using Engine.Assets;
using Engine.Objects;
using Engine.Steps;

namespace Engine.Animation;

/// <summary>
/// Anything of a child that a clip sets, other than its place, turn and size. Knows the way back to how it was.
/// </summary>
abstract class AnimatedValue
{
    public abstract void Show(Track track, float time, Clip clip);
    public abstract void StoreRestValue();
    public abstract void RestoreRestValue();

    /// <summary>None if the child has nothing of this kind.</summary>
    public static AnimatedValue? For(Node node, Track track) =>
        track.Property switch
        {
            Property.Grow => new ExtraSize(node),
            Property.Alpha when Member.On(node, "Opacity") is { } whole => new Opacity(whole.Owner, whole.Member, 0),
            Property.Alpha when Member.On(node, "Colour") is { } drawn => new Opacity(drawn.Owner, drawn.Member, 3),
            Property.Colour when Member.On(node, "Colour") is { } drawn => new NumberMember(drawn.Owner, drawn.Member),
            Property.Active => new ActiveState(node),
            Property.Number or Property.Stepped => ForMember(node, track),
            _ => null,
        };

    static AnimatedValue? ForMember(Node node, Track track)
    {
        // Cuts at the first dot: "Lamp.Glow" gives the owner "Lamp" and the name "Glow".
        // ClipReader gives these two properties only to names with a dot in them.
        int dot = track.Member.IndexOf('.');
        string owner = track.Member[..dot];
        string name = track.Member[(dot + 1)..];
        foreach (var component in node.Components)
        {
            // Compares the bare class name, with its case and without its namespace; the name of a
            // base class does not match.
            if (component.GetType().Name != owner)
                continue;
            // If the member is not found, the search goes on, as a later component may have the
            // same class name.
            if (track.Property == Property.Number && Member.Of(component.GetType(), name) is { } number)
                return new NumberMember(component, number);
            if (track.Property == Property.Stepped && Member.TypeOf(component.GetType(), name) is { } type)
                return new SteppedMember(component, name, type);
        }
        Log.Once($"\"{node.Path}\" has no {track.Member} that a clip could set.");
        return null;
    }

    /// <summary>
    /// Adds the first two numbers of the track to the rest: a rest of (10, 0) and a value of 5,2
    /// give (15, 2).
    /// </summary>
    sealed class ExtraSize(Node node) : AnimatedValue
    {
        Vector2 rest;

        public override void StoreRestValue() => rest = node.MakeRect().Extra;

        public override void RestoreRestValue() => node.MakeRect().Extra = rest;

        public override void Show(Track track, float time, Clip clip)
        {
            var added = track.At(time, clip);
            node.MakeRect().Extra = rest + new Vector2(added.X, added.Y);
        }
    }

    /// <summary>part: which number of the member is the opacity.</summary>
    sealed class Opacity(Component component, Member member, int part) : AnimatedValue
    {
        float rest;

        public override void StoreRestValue() => rest = member.Get(component)[part];

        public override void RestoreRestValue() => Set(rest);

        public override void Show(Track track, float time, Clip clip) => Set(track.At(time, clip).X);

        void Set(float opacity)
        {
            // The member is read afresh each time and only one of its numbers replaced, so a
            // colour keeps the red, green and blue that it has at the moment.
            var value = member.Get(component);
            value[part] = opacity;
            member.Set(component, value);
        }
    }

    sealed class ActiveState(Node node) : AnimatedValue
    {
        bool rest;

        public override void StoreRestValue() => rest = node.Active;

        public override void RestoreRestValue() => node.Active = rest;

        /// <summary>
        /// Only these exact words switch the child on; any other word, "Yes" included, switches it
        /// off.
        /// </summary>
        public override void Show(Track track, float time, Clip clip) =>
            node.Active = track.WordAt(time, clip) is "yes" or "true" or "1";
    }

    /// <summary>
    /// Replaces all four numbers by those of the track instead of adding to the rest, so a colour
    /// track sets the opacity as well.
    /// </summary>
    sealed class NumberMember(Component component, Member member) : AnimatedValue
    {
        Vector4 rest;

        public override void StoreRestValue() => rest = member.Get(component);

        public override void RestoreRestValue() => member.Set(component, rest);

        public override void Show(Track track, float time, Clip clip) => member.Set(component, track.At(time, clip));
    }

    /// <summary>Pictures and the like by their path; flags and choices by their word.</summary>
    sealed class SteppedMember(Component component, string name, Type type) : AnimatedValue
    {
        /// <summary>
        /// Each word is parsed or loaded once; a null result is stored too and not looked for
        /// again.
        /// </summary>
        readonly Dictionary<string, object?> values = [];
        string? shown;
        object? rest;

        public override void StoreRestValue()
        {
            rest = Read();
            // Forgetting the word makes the next Show write even if it wants the same one.
            // Otherwise a clip with a single word would do nothing when it is played again after a
            // restore.
            shown = null;
        }

        public override void RestoreRestValue()
        {
            Write(rest);
            shown = null;
        }

        public override void Show(Track track, float time, Clip clip)
        {
            var wanted = track.WordAt(time, clip);
            // Writes only when the word changes, which spares the reflection on most frames and
            // lets a value set by others stand until the next change.
            if (wanted == shown)
                return;
            shown = wanted;
            if (!values.TryGetValue(wanted, out var value))
                values[wanted] = value = Find(wanted);
            Write(value);
        }

        /// <summary>
        /// Enum names match in any case, and an unknown one gives the enum's zero value. A type
        /// that is no string, bool or enum is loaded as a resource, with the word as its path.
        /// </summary>
        object? Find(string word) =>
            type == typeof(string) ? word
            : type == typeof(bool) ? word is "yes" or "true" or "1"
            : type.IsEnum
                ? Enum.TryParse(type, word, true, out var one) ? one
                    : Activator.CreateInstance(type)
            : Resources.Load(type, word);

        /// <summary>
        /// A property goes before a field of the same name. The field is taken to exist, since
        /// ForMember makes this object only after it got a type for the name.
        /// </summary>
        object? Read() =>
            component.GetType().GetProperty(name) is { } property
                ? property.GetValue(component)
                : component.GetType().GetField(name)!.GetValue(component);

        /// <summary>
        /// Looks in the same order as Read, so that the rest value goes back to the member it came
        /// from.
        /// </summary>
        void Write(object? value)
        {
            if (component.GetType().GetProperty(name) is { } property)
                property.SetValue(component, value);
            else
                component.GetType().GetField(name)!.SetValue(component, value);
        }
    }
}
