using System.Numerics;
using Engine.Objects;

namespace Engine.Assets;

/// <summary>One node of a template, ready to be made.</summary>
sealed class NodePlan(string name, Entry source)
{
    public string Name = name;
    public Entry Source = source;
    public bool Active = true;
    public int? Layer;
    public string Tag = "";
    public Vector3 Place;
    public Vector3 Turn;
    public Vector3 Scale = Vector3.One;
    public RectPlacement? Spot;

    /// <summary>A bone of a body stands where its model says, also on a page.</summary>
    public bool IsBone;
    public NodePlan? Parent;
    public readonly List<PartPlan> Parts = [];
    public readonly List<NodePlan> Children = [];

    /// <summary>Place in the finished template; -1 while it belongs to none.</summary>
    public int Index = -1;

    public void Add(NodePlan child)
    {
        child.Parent = this;
        Children.Add(child);
    }

    public NodePlan? Find(string path)
    {
        var node = this;
        foreach (var step in path.Split('/'))
            if (step != "" && (node = node.Children.Find(plan => plan.Name == step)) == null)
                return null;
        return node;
    }

    /// <summary>The node at this path, or the nearest below with this name.</summary>
    public NodePlan? Reach(string path) => Find(path) ?? (path.Contains('/') ? null : FindBelow(path));

    /// <summary>The nearest below with this name; letter case counts only where both spellings exist.</summary>
    public NodePlan? FindBelow(string name) =>
        Below(name, StringComparison.Ordinal) ?? Below(name, StringComparison.OrdinalIgnoreCase);

    NodePlan? Below(string name, StringComparison how)
    {
        List<NodePlan> parents = [this];
        for (int i = 0; i < parents.Count; i++)
            foreach (var child in parents[i].Children)
            {
                if (child.Name.Equals(name, how))
                    return child;
                if (child.Children.Count > 0)
                    parents.Add(child);
            }
        return null;
    }

    /// <summary>Itself and all below it, each before its children.</summary>
    public List<NodePlan> All()
    {
        List<NodePlan> all = [];
        Collect(all);
        return all;
    }

    void Collect(List<NodePlan> all)
    {
        all.Add(this);
        foreach (var child in Children)
            child.Collect(all);
    }

    /// <summary>An independent copy whose references point into itself.</summary>
    public NodePlan Copy()
    {
        var twins = new Dictionary<object, object>();
        var copy = CopyTree(twins);
        foreach (var part in copy.All().SelectMany(plan => plan.Parts))
        foreach (var value in part.Values)
            value.Targets = value.Targets?.Select(t => twins.GetValueOrDefault(t, t)).ToArray();
        return copy;
    }

    NodePlan CopyTree(Dictionary<object, object> twins)
    {
        var copy = new NodePlan(Name, Source)
        {
            Active = Active,
            Layer = Layer,
            Tag = Tag,
            Place = Place,
            Turn = Turn,
            Scale = Scale,
            Spot = Spot,
            IsBone = IsBone,
        };
        twins[this] = copy;
        foreach (var part in Parts)
        {
            var twin = part.Copy(copy);
            twins[part] = twin;
            copy.Parts.Add(twin);
        }
        foreach (var child in Children)
            copy.Add(child.CopyTree(twins));
        return copy;
    }
}

/// <summary>One component of a template.</summary>
sealed class PartPlan(Type type, NodePlan node, Entry source)
{
    public readonly Type Type = type;
    public readonly NodePlan Node = node;
    public readonly Entry Source = source;
    public readonly List<ValuePlan> Values = [];
    public bool On = true;

    /// <summary>Came with a used template and wasn't changed yet.</summary>
    public bool Inherited;
    public int Index = -1;

    public void Set(ValuePlan value)
    {
        Values.RemoveAll(plan => plan.Member == value.Member);
        Values.Add(value);
    }

    public PartPlan Copy(NodePlan to)
    {
        var copy = new PartPlan(Type, to, Source) { On = On, Inherited = true };
        copy.Values.AddRange(
            Values.Select(plan => new ValuePlan(plan.Member) { Constant = plan.Constant, Targets = plan.Targets })
        );
        return copy;
    }
}

/// <summary>A stored value: either a constant, or plans of nodes and components of the same template.</summary>
sealed class ValuePlan(StoredMember member)
{
    public readonly StoredMember Member = member;
    public object? Constant;
    public object[]? Targets;

    public void Apply(Component component, Node[] nodes, Component[] parts)
    {
        if (Targets == null)
        {
            Member.Set(component, StoredValues.Fresh(Constant));
            return;
        }
        if (StoredMember.ElementOf(Member.Type) is not { } element)
        {
            Member.Set(component, Targets is [var one] ? Made(one, Member.Type) : null);
            return;
        }
        var items = new object?[Targets.Length];
        for (int i = 0; i < items.Length; i++)
            items[i] = Made(Targets[i], element);
        Member.Set(component, StoredValues.MakeList(Member.Type, element, items));

        object? Made(object target, Type type) =>
            target switch
            {
                NodePlan { Index: >= 0 } plan => type == typeof(Rect)
                    ? nodes[plan.Index].MakeRect()
                    : nodes[plan.Index],
                PartPlan { Index: >= 0 } plan => parts[plan.Index],
                _ => null,
            };
    }
}
