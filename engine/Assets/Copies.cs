using Engine.Objects;
using Engine.Steps;

namespace Engine.Assets;

/// <summary>Copies of live trees.</summary>
public static class Copies
{
    /// <summary>
    /// A copy of the node and all below it, with stored values only; references inside the tree point into the copy.
    /// Like a template it exists as a whole before its first hook runs, and is active or not as its source is.
    /// </summary>
    public static Node Copy(this Node source, Node? parent = null)
    {
        var twins = new Dictionary<object, object>();
        var copy = CopyNode(source, parent, twins);
        foreach (var (from, to) in twins)
            if (from is Component component)
                CopyValues(component, (Component)to, twins);
        copy.Active = source.Active;
        return copy;
    }

    static Node CopyNode(Node from, Node? parent, Dictionary<object, object> twins, bool top = true)
    {
        var to = new Node(from.Name, parent)
        {
            Active = !top && from.Active,
            Layer = from.Layer,
            Tag = from.Tag,
        };
        twins[from] = to;
        if (from.Rect is { } rect)
        {
            var other = to.MakeRect();
            other.AnchorMin = rect.AnchorMin;
            other.AnchorMax = rect.AnchorMax;
            other.Pivot = rect.Pivot;
            other.Extra = rect.Extra;
            other.Place = rect.Place;
            twins[rect] = other;
            if (from.LocalPosition.Z is not 0 and var z)
                to.LocalPosition = to.LocalPosition with { Z = z };
        }
        else
            to.LocalPosition = from.LocalPosition;
        to.LocalRotation = from.LocalRotation;
        to.LocalScale = from.LocalScale;
        foreach (var component in from.Components)
        {
            if (component.Gone || component.doomed)
                continue;
            var twin = (Component)Names.Make(component.GetType());
            twin.On = component.On;
            twins[component] = to.Add(twin);
        }
        foreach (var child in from.Children)
            if (!child.Doomed)
                CopyNode(child, to, twins, false);
        return to;
    }

    static void CopyValues(Component from, Component to, Dictionary<object, object> twins)
    {
        try
        {
            foreach (var member in StoredMember.Of(from.GetType()))
            {
                if (!member.Copied)
                    continue;
                var value = Twin(member.Get(from), member.Type, twins);
                if (!Equals(value, member.Get(to)))
                    member.Set(to, value); // what follows from a style goes on following it
            }
        }
        catch (Exception e)
        {
            Log.Fault(e.InnerException ?? e, to);
        }
    }

    static object? Twin(object? value, Type type, Dictionary<object, object> twins)
    {
        if (value == null)
            return null;
        if (StoredMember.ElementOf(type) is not { } element || !StoredMember.IsReference(element))
            return StoredMember.IsReference(type) ? twins.GetValueOrDefault(value, value) : StoredValues.Fresh(value);
        return StoredValues.MakeList(
            type,
            element,
            [
                .. ((System.Collections.IEnumerable)value)
                    .Cast<object?>()
                    .Select(v => v == null ? null : twins.GetValueOrDefault(v, v)),
            ]
        );
    }
}
