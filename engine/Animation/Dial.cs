using System.Numerics;
using Engine.Assets;
using Engine.Objects;
using Engine.Steps;

namespace Engine.Animation;

/// <summary>
/// Anything of a child that a clip sets, other than its place, turn and size. Knows the way back to how it was.
/// </summary>
abstract class Dial
{
    public abstract void Show(Track track, float time, Clip clip);
    public abstract void TakeRest();
    public abstract void Rest();

    /// <summary>None if the child has nothing of this kind.</summary>
    public static Dial? For(Node node, Track track) =>
        track.Property switch
        {
            Property.Grow => new Grow(node),
            Property.Alpha when Member.On(node, "Opacity") is { } whole => new Alpha(whole.Owner, whole.Member, 0),
            Property.Alpha when Member.On(node, "Colour") is { } drawn => new Alpha(drawn.Owner, drawn.Member, 3),
            Property.Colour when Member.On(node, "Colour") is { } drawn => new Number(drawn.Owner, drawn.Member),
            Property.Active => new Activity(node),
            Property.Number or Property.Thing => ForMember(node, track),
            _ => null,
        };

    static Dial? ForMember(Node node, Track track)
    {
        var (owner, name) = (
            track.Member[..track.Member.IndexOf('.')],
            track.Member[(track.Member.IndexOf('.') + 1)..]
        );
        foreach (var component in node.Components)
        {
            if (component.GetType().Name != owner)
                continue;
            if (track.Property == Property.Number && Member.Of(component.GetType(), name) is { } number)
                return new Number(component, number);
            if (track.Property == Property.Thing && Member.TypeOf(component.GetType(), name) is { } type)
                return new Thing(component, name, type);
        }
        Log.Once($"\"{node.Path}\" has no {track.Member} that a clip could set.");
        return null;
    }

    sealed class Grow(Node node) : Dial
    {
        Vector2 rest;

        public override void TakeRest() => rest = node.MakeRect().Extra;

        public override void Rest() => node.MakeRect().Extra = rest;

        public override void Show(Track track, float time, Clip clip)
        {
            var v = track.At(time, clip);
            node.MakeRect().Extra = rest + new Vector2(v.X, v.Y);
        }
    }

    /// <summary>part: which number of the member is the opacity.</summary>
    sealed class Alpha(Component component, Member member, int part) : Dial
    {
        float rest;

        public override void TakeRest() => rest = member.Get(component)[part];

        public override void Rest() => Set(rest);

        public override void Show(Track track, float time, Clip clip) => Set(track.At(time, clip).X);

        void Set(float opacity)
        {
            var v = member.Get(component);
            v[part] = opacity;
            member.Set(component, v);
        }
    }

    sealed class Activity(Node node) : Dial
    {
        bool rest;

        public override void TakeRest() => rest = node.Active;

        public override void Rest() => node.Active = rest;

        public override void Show(Track track, float time, Clip clip) =>
            node.Active = track.ThingAt(time, clip) is "yes" or "true" or "1";
    }

    sealed class Number(Component component, Member member) : Dial
    {
        Vector4 rest;

        public override void TakeRest() => rest = member.Get(component);

        public override void Rest() => member.Set(component, rest);

        public override void Show(Track track, float time, Clip clip) => member.Set(component, track.At(time, clip));
    }

    /// <summary>Pictures and the like by their path; flags and choices by their word.</summary>
    sealed class Thing(Component component, string name, Type type) : Dial
    {
        readonly Dictionary<string, object?> things = [];
        string? shown;
        object? rest;

        public override void TakeRest()
        {
            rest = Read();
            shown = null;
        }

        public override void Rest()
        {
            Write(rest);
            shown = null;
        }

        public override void Show(Track track, float time, Clip clip)
        {
            var wanted = track.ThingAt(time, clip);
            if (wanted == shown)
                return;
            shown = wanted;
            if (!things.TryGetValue(wanted, out var thing))
                things[wanted] = thing = Find(wanted);
            Write(thing);
        }

        object? Find(string word) =>
            type == typeof(string) ? word
            : type == typeof(bool) ? word is "yes" or "true" or "1"
            : type.IsEnum
                ? Enum.TryParse(type, word, true, out var one) ? one
                    : Activator.CreateInstance(type)
            : Resources.Load(type, word);

        object? Read() =>
            component.GetType().GetProperty(name) is { } p
                ? p.GetValue(component)
                : component.GetType().GetField(name)!.GetValue(component);

        void Write(object? value)
        {
            if (component.GetType().GetProperty(name) is { } p)
                p.SetValue(component, value);
            else
                component.GetType().GetField(name)!.SetValue(component, value);
        }
    }
}
