using Engine.Clay;
using Engine.Drawing;
using Engine.Objects;

namespace Engine.Assets;

/// <summary>Turns the text of a template into plans. content/templates/README.md tells how to write it.</summary>
sealed class TemplateReader
{
    static readonly string[] nodeKeys =
    [
        .. RectPlacement.Keys,
        "turn",
        "scale",
        "layer",
        "tag",
        "use",
        "repeat",
        "numbers",
    ];
    readonly List<(PartPlan Part, StoredMember Member, Entry Entry, string[] Paths)> references = [];

    /// <summary>What a component wants and no child bears the name of.</summary>
    public readonly List<Flaw> Missing = [];

    public NodePlan Read(Entry top)
    {
        var root = Node(top, null);
        foreach (var (part, member, entry, paths) in references)
            part.Set(new(member) { Targets = [.. paths.SelectMany(p => Targets(part, member, entry, p, root))] });
        var all = root.All().SelectMany(n => (IEnumerable<object>)[n, .. n.Parts]).ToHashSet();
        foreach (var part in all.OfType<PartPlan>())
        {
            part.Values.RemoveAll(v => v.Targets != null && !v.Targets.All(all.Contains)); // what they meant was taken out
            Bind(part);
        }
        return root;
    }

    // ---- nodes

    NodePlan Node(Entry e, NodePlan? parent)
    {
        if (e.Name == "" || e.Name[0] is '+' or '.')
            throw e.Wrong($"\"{e.Name}\" can't stand here: a node's name is wanted.");
        NodePlan node;
        if (e.Text("use") is { } path)
        {
            node = Used(e, path);
            node.Name = e.Name;
            if (parent?.Spot != null)
                OnCanvas(node);
        }
        else
            node = new(e.Name, e);
        parent?.Add(node);
        Fill(node, e);
        return node;
    }

    static NodePlan Used(Entry e, string path)
    {
        try
        {
            return ((Template)Resources.Need(typeof(Template), path)).Root.Copy();
        }
        catch (FileNotFoundException)
        {
            throw e.Wrong($"use={path}: there is no such template.");
        }
    }

    static void OnCanvas(NodePlan node)
    {
        node.Spot ??= new(node.Source, null);
        foreach (var child in node.Children)
            if (!child.IsBone)
                OnCanvas(child);
    }

    // Also for a node that a used template brought: what stands here goes before what stands there.
    void Fill(NodePlan node, Entry e)
    {
        bool placed = RectPlacement.Keys.Any(k => k != "place" && e.Has(k));
        if (placed || node.Spot != null || node.Parent?.Spot != null && !node.IsBone)
            node.Spot = new(e, node.Spot);
        bool flat = node.Spot != null;
        if (e.Numbers("place") is { Length: > 0 } p)
            node.Place =
                p.Length == 3 ? new(p[0], p[1], p[2])
                : flat && p.Length == 2 ? new(p[0], p[1], 0)
                : throw e.Wrong("place takes three numbers, such as place=0,1,0.");
        if (e.Numbers("turn") is { Length: > 0 } t)
            node.Turn =
                t.Length == 1
                    ? flat
                        ? new(0, 0, t[0])
                        : new(0, t[0], 0)
                    : e.Vector("turn");
        if (e.Numbers("scale") is { Length: > 0 } s)
            node.Scale = flat && s.Length == 2 ? new(s[0], s[1], 1) : e.Vector("scale");
        if (e.Text("layer") is { } layer)
            node.Layer = Layers.Number(layer) is >= 0 and var n ? n : throw e.Wrong($"There is no layer \"{layer}\".");
        node.Tag = e.Text("tag", node.Tag);

        foreach (var word in e.Words.Skip(1))
            if (word[0] == '+')
                Part(node, e, word);
            else if (word is "off" or "on")
                node.Active = word == "on";
            else
                throw e.Wrong($"\"{word}\" means nothing here. Components begin with +; a node can be off.");
        foreach (var (key, text) in e.Values)
            if (!nodeKeys.Contains(key))
                SetSomewhere(node, e, key, text);
        foreach (var line in e.Children)
            if (line.Name.StartsWith('+'))
                PartLine(node, line);
        AddBones(node, e);
        foreach (var line in e.Children)
            if (!line.Name.StartsWith('+'))
                Child(node, line);
    }

    void Child(NodePlan node, Entry e)
    {
        if (e.Name.StartsWith('.'))
        {
            var known =
                node.Reach(e.Name[1..])
                ?? throw e.Wrong(
                    $"\"{node.Name}\" has no child \"{e.Name[1..]}\" to change. A new child's name has no dot in front."
                );
            if (e.Words is [_, "gone"])
                known.Parent!.Children.Remove(known);
            else
                Fill(known, e);
        }
        else
            foreach (var one in Rows.Of(e))
                Node(one, node);
    }

    // The bones of a body are its children, so that things can hang on them and fields find them.
    void AddBones(NodePlan node, Entry e)
    {
        if (
            node
                .Parts.Find(p => p.Type == typeof(Body))
                ?.Values.Find(v => v.Member.Name == nameof(Body.Model))
                ?.Constant
            is not string { Length: > 0 } path
        )
            return;
        if (!Model.Has(path))
            Missing.Add(e.Wrong($"There is no clay model \"{path}\"."));
        var bones = Model.Get(path).Bones;
        var plans = new NodePlan[bones.Count];
        for (int i = 0; i < plans.Length; i++)
        {
            var (name, above, at) = bones[i];
            var parent = above < 0 ? node : plans[above];
            if (parent.Find(name) is not { } plan)
                parent.Add(plan = new(name, e));
            plan.Place = above < 0 ? at : at - bones[above].At;
            plan.IsBone = true;
            plans[i] = plan;
        }
    }

    // ---- components

    PartPlan Part(NodePlan node, Entry e, string name)
    {
        var type =
            name.TrimStart('+')
                .Split('|')
                .Select(Names.TypeOf)
                .FirstOrDefault(t => t != null && typeof(Component).IsAssignableFrom(t))
            ?? throw e.Wrong($"There is no component \"{name.TrimStart('+')}\".{Near(name.TrimStart('+'))}");
        var part = node.Parts.Find(p => p.Type == type && p.Inherited);
        if (part == null)
        {
            part = new(type, node, e);
            // A class that extends an inherited one takes its place, with its values.
            int extended = node.Parts.FindIndex(p => p.Inherited && type.IsSubclassOf(p.Type));
            if (extended < 0)
                node.Parts.Add(part);
            else
            {
                part.Values.AddRange(node.Parts[extended].Values);
                node.Parts[extended] = part;
            }
        }
        part.Inherited = false;
        return part;
    }

    static string Near(string name) =>
        Names
            .Of<Component>()
            .Select(t => t.Name)
            .Where(n =>
                n.Contains(name, StringComparison.OrdinalIgnoreCase)
                || name.Contains(n, StringComparison.OrdinalIgnoreCase)
            )
            .Take(4)
            .ToArray()
            is { Length: > 0 } near
            ? $" Did you mean {string.Join(" or ", near)}?"
            : "";

    void PartLine(NodePlan node, Entry e)
    {
        var part = Part(node, e, e.Name);
        foreach (var word in e.Words.Skip(1))
            part.On = word switch
            {
                "off" => false,
                "on" => true,
                _ => throw e.Wrong($"\"{word}\" means nothing here: write key=value, or off."),
            };
        foreach (var (key, text) in e.Values)
            Set(part, Member(part, e, key), e, key, text);
        foreach (var line in e.Children)
        {
            if (line.Values.Count > 0)
                throw line.Wrong(
                    $"\"{line.Name}\" stands under a component: write the name of a value, then the value or the items of a list."
                );
            var member = Member(part, line, line.Name);
            if (line.Children.Count > 0)
                SetLines(part, member, line);
            else
                SetItems(part, member, line, [.. line.Words.Skip(1)]);
        }
    }

    static StoredMember Member(PartPlan part, Entry e, string key) =>
        StoredMember.Of(part.Type, key)
        ?? throw e.Wrong(
            $"{part.Type.Name} has no value \"{key}\". It has: {string.Join(", ", StoredMember.Of(part.Type).Select(m => m.Name).Order())}."
        );

    // A value on a node's own line belongs to the first of its components that has one of this name.
    void SetSomewhere(NodePlan node, Entry e, string key, string text)
    {
        int dot = key.IndexOf('.');
        foreach (var part in node.Parts)
            if ((dot < 0 || part.Type.Name == key[..dot]) && StoredMember.Of(part.Type, key[(dot + 1)..]) is { } member)
            {
                Set(part, member, e, key, text);
                return;
            }
        throw e.Wrong(
            node.Parts.Count == 0
                ? $"A node knows no {key}=. It takes: {string.Join(", ", nodeKeys)}."
                : $"Neither the node nor its {string.Join(", ", node.Parts.Select(p => p.Type.Name))} has a value \"{key}\"."
        );
    }

    void Set(PartPlan part, StoredMember member, Entry e, string key, string text)
    {
        if (StoredMember.ElementOf(member.Type) != null)
            SetItems(part, member, e, text == "" ? [] : text.Split(','));
        else if (StoredMember.IsReference(member.Type))
            references.Add((part, member, e, [text]));
        else
            part.Set(new(member) { Constant = Value(e, key, () => StoredValues.Read(member.Type, text)) });
    }

    void SetItems(PartPlan part, StoredMember member, Entry e, string[] items)
    {
        if (StoredMember.ElementOf(member.Type) is not { } element)
            Set(part, member, e, member.Name, string.Join(' ', items));
        else if (StoredMember.IsReference(element))
            references.Add((part, member, e, items));
        else
            part.Set(
                new(member)
                {
                    Constant = Value(e, member.Name, () => StoredValues.ReadList(member.Type, element, items)),
                }
            );
    }

    void SetLines(PartPlan part, StoredMember member, Entry e)
    {
        if (
            StoredMember.ElementOf(member.Type) is not { } element
            || StoredValues.LineParseOf(element) is not { } parse
        )
            throw e.Wrong($"{member.Name} takes no lines beneath it: write its value behind its name.");
        part.Set(new(member) { Constant = StoredValues.MakeList(member.Type, element, [.. e.Children.Select(parse)]) });
    }

    static object Value(Entry e, string key, Func<object> read)
    {
        try
        {
            return read();
        }
        catch (Exception x) when (x is FormatException or FileNotFoundException or ArgumentException)
        {
            throw e.Wrong($"{key}: {x.Message.TrimEnd('.')}.");
        }
    }

    // ---- references

    // From the component's own node, else from the top of the template; "/*" at the end means all children.
    static IEnumerable<object> Targets(PartPlan part, StoredMember member, Entry e, string path, NodePlan root)
    {
        if (path is "" or "none")
            return [];
        if (path[0] != '@')
            throw e.Wrong($"{member.Name} refers to a node or component: write @ and its path, such as @Button/Text.");
        var type = StoredMember.ElementOf(member.Type) ?? member.Type;
        bool all = path.EndsWith("/*") || path == "@*";
        var plain = all ? path[1..^1] : path[1..];
        var node =
            part.Node.Reach(plain)
            ?? root.Reach(plain)
            ?? throw e.Wrong($"{member.Name}={path}: there is no such node in this template.");
        return (all ? node.Children : [node]).Select(n =>
            On(n, type) ?? throw e.Wrong($"{member.Name}={path}: \"{n.Name}\" has no {type.Name}.")
        );
    }

    static object? On(NodePlan node, Type type) =>
        type == typeof(Node) || type == typeof(Rect) ? node : node.Parts.Find(p => type.IsAssignableFrom(p.Type));

    // A value that refers to a node or component, and isn't set, is the child that bears its name. Lists take name0, name1 and so on.
    void Bind(PartPlan part)
    {
        foreach (var member in StoredMember.Of(part.Type))
        {
            if (part.Values.Exists(v => v.Member == member))
                continue;
            if (StoredMember.ElementOf(member.Type) is { } element)
            {
                if (StoredMember.IsReference(element))
                    BindList(part, member, element);
            }
            else if (StoredMember.IsReference(member.Type))
            {
                var child = part.Node.FindBelow(member.Name);
                if (child != null && On(child, member.Type) is { } target)
                    part.Set(new(member) { Targets = [target] });
                else if (!member.Optional)
                    Missing.Add(
                        part.Source.Wrong(
                            child == null
                                ? $"{part.Type.Name} on \"{part.Node.Name}\" needs a child \"{member.Name}\"."
                                : $"{part.Type.Name} on \"{part.Node.Name}\" needs a {member.Type.Name} on the child \"{member.Name}\"."
                        )
                    );
            }
        }
    }

    static void BindList(PartPlan part, StoredMember member, Type element)
    {
        var found = new List<object>();
        while (part.Node.FindBelow(member.Name + found.Count) is { } child && On(child, element) is { } target)
            found.Add(target);
        if (found.Count > 0)
            part.Set(new(member) { Targets = [.. found] });
    }
}
