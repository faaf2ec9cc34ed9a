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
            part.Set(new(member) { Targets = [.. paths.SelectMany(path => Targets(part, member, entry, path, root))] });
        var all = root.All().SelectMany(plan => (IEnumerable<object>)[plan, .. plan.Parts]).ToHashSet();
        foreach (var part in all.OfType<PartPlan>())
        {
            // What they meant was taken out.
            part.Values.RemoveAll(plan => plan.Targets != null && !plan.Targets.All(all.Contains));
            Bind(part);
        }
        return root;
    }

    // ---- nodes

    NodePlan Node(Entry entry, NodePlan? parent)
    {
        if (entry.Name == "" || entry.Name[0] is '+' or '.')
            throw entry.Wrong($"\"{entry.Name}\" can't stand here: a node's name is wanted.");
        NodePlan node;
        if (entry.Text("use") is { } path)
        {
            node = Used(entry, path);
            node.Name = entry.Name;
            if (parent?.Spot != null)
                OnCanvas(node);
        }
        else
            node = new(entry.Name, entry);
        parent?.Add(node);
        Fill(node, entry);
        return node;
    }

    static NodePlan Used(Entry entry, string path)
    {
        try
        {
            return ((Template)Resources.Need(typeof(Template), path)).Root.Copy();
        }
        catch (FileNotFoundException)
        {
            throw entry.Wrong($"use={path}: there is no such template.");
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
    void Fill(NodePlan node, Entry entry)
    {
        bool placed = RectPlacement.Keys.Any(k => k != "place" && entry.Has(k));
        if (placed || node.Spot != null || node.Parent?.Spot != null && !node.IsBone)
            node.Spot = new(entry, node.Spot);
        bool flat = node.Spot != null;
        if (entry.Numbers("place") is { Length: > 0 } place)
            node.Place =
                place.Length == 3 ? new(place[0], place[1], place[2])
                : flat && place.Length == 2 ? new(place[0], place[1], 0)
                : throw entry.Wrong("place takes three numbers, such as place=0,1,0.");
        if (entry.Numbers("turn") is { Length: > 0 } turn)
            node.Turn =
                turn.Length == 1
                    ? flat
                        ? new(0, 0, turn[0])
                        : new(0, turn[0], 0)
                    : entry.Vector("turn");
        if (entry.Numbers("scale") is { Length: > 0 } scale)
            node.Scale = flat && scale.Length == 2 ? new(scale[0], scale[1], 1) : entry.Vector("scale");
        if (entry.Text("layer") is { } layer)
            node.Layer = Layers.Number(layer) is >= 0 and var number
                ? number
                : throw entry.Wrong($"There is no layer \"{layer}\".");
        node.Tag = entry.Text("tag", node.Tag);

        foreach (var word in entry.Words.Skip(1))
            if (word[0] == '+')
                Part(node, entry, word);
            else if (word is "off" or "on")
                node.Active = word == "on";
            else
                throw entry.Wrong($"\"{word}\" means nothing here. Components begin with +; a node can be off.");
        foreach (var (key, text) in entry.Values)
            if (!nodeKeys.Contains(key))
                SetSomewhere(node, entry, key, text);
        foreach (var line in entry.Children)
            if (line.Name.StartsWith('+'))
                PartLine(node, line);
        AddBones(node, entry);
        foreach (var line in entry.Children)
            if (!line.Name.StartsWith('+'))
                Child(node, line);
    }

    void Child(NodePlan node, Entry entry)
    {
        if (entry.Name.StartsWith('.'))
        {
            var known =
                node.Reach(entry.Name[1..])
                ?? throw entry.Wrong(
                    $"\"{node.Name}\" has no child \"{entry.Name[1..]}\" to change. A new child's name has no dot in front."
                );
            if (entry.Words is [_, "gone"])
                known.Parent!.Children.Remove(known);
            else
                Fill(known, entry);
        }
        else
            foreach (var one in Rows.Of(entry))
                Node(one, node);
    }

    // The bones of a body are its children, so that things can hang on them and fields find them.
    void AddBones(NodePlan node, Entry entry)
    {
        if (
            node
                .Parts.Find(partPlan => partPlan.Type == typeof(Body))
                ?.Values.Find(valuePlan => valuePlan.Member.Name == nameof(Body.Model))
                ?.Constant
            is not string { Length: > 0 } path
        )
            return;
        if (!Model.Has(path))
            Missing.Add(entry.Wrong($"There is no clay model \"{path}\"."));
        var bones = Model.Get(path).Bones;
        var plans = new NodePlan[bones.Count];
        for (int i = 0; i < plans.Length; i++)
        {
            var (name, above, at) = bones[i];
            var parent = above < 0 ? node : plans[above];
            if (parent.Find(name) is not { } plan)
                parent.Add(plan = new(name, entry));
            plan.Place = above < 0 ? at : at - bones[above].At;
            plan.IsBone = true;
            plans[i] = plan;
        }
    }

    // ---- components

    PartPlan Part(NodePlan node, Entry entry, string name)
    {
        var type =
            name.TrimStart('+')
                .Split('|')
                .Select(Names.TypeOf)
                .FirstOrDefault(found => found != null && typeof(Component).IsAssignableFrom(found))
            ?? throw entry.Wrong($"There is no component \"{name.TrimStart('+')}\".{Near(name.TrimStart('+'))}");
        var part = node.Parts.Find(plan => plan.Type == type && plan.Inherited);
        if (part == null)
        {
            part = new(type, node, entry);
            // A class that extends an inherited one takes its place, with its values.
            int extended = node.Parts.FindIndex(plan => plan.Inherited && type.IsSubclassOf(plan.Type));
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
            .Select(type => type.Name)
            .Where(n =>
                n.Contains(name, StringComparison.OrdinalIgnoreCase)
                || name.Contains(n, StringComparison.OrdinalIgnoreCase)
            )
            .Take(4)
            .ToArray()
            is { Length: > 0 } near
            ? $" Did you mean {string.Join(" or ", near)}?"
            : "";

    void PartLine(NodePlan node, Entry entry)
    {
        var part = Part(node, entry, entry.Name);
        foreach (var word in entry.Words.Skip(1))
            part.On = word switch
            {
                "off" => false,
                "on" => true,
                _ => throw entry.Wrong($"\"{word}\" means nothing here: write key=value, or off."),
            };
        foreach (var (key, text) in entry.Values)
            Set(part, Member(part, entry, key), entry, key, text);
        foreach (var line in entry.Children)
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

    static StoredMember Member(PartPlan part, Entry entry, string key) =>
        StoredMember.Of(part.Type, key)
        ?? throw entry.Wrong(
            $"{part.Type.Name} has no value \"{key}\". It has: {string.Join(", ", StoredMember.Of(part.Type).Select(member => member.Name).Order())}."
        );

    // A value on a node's own line belongs to the first of its components that has one of this name.
    void SetSomewhere(NodePlan node, Entry entry, string key, string text)
    {
        int dot = key.IndexOf('.');
        foreach (var part in node.Parts)
            if ((dot < 0 || part.Type.Name == key[..dot]) && StoredMember.Of(part.Type, key[(dot + 1)..]) is { } member)
            {
                Set(part, member, entry, key, text);
                return;
            }
        throw entry.Wrong(
            node.Parts.Count == 0
                ? $"A node knows no {key}=. It takes: {string.Join(", ", nodeKeys)}."
                : $"Neither the node nor its {string.Join(", ", node.Parts.Select(plan => plan.Type.Name))} has a value \"{key}\"."
        );
    }

    void Set(PartPlan part, StoredMember member, Entry entry, string key, string text)
    {
        if (StoredMember.ElementOf(member.Type) != null)
            SetItems(part, member, entry, text == "" ? [] : text.Split(','));
        else if (StoredMember.IsReference(member.Type))
            references.Add((part, member, entry, [text]));
        else
            part.Set(new(member) { Constant = Value(entry, key, () => StoredValues.Read(member.Type, text)) });
    }

    void SetItems(PartPlan part, StoredMember member, Entry entry, string[] items)
    {
        if (StoredMember.ElementOf(member.Type) is not { } element)
            Set(part, member, entry, member.Name, string.Join(' ', items));
        else if (StoredMember.IsReference(element))
            references.Add((part, member, entry, items));
        else
            part.Set(
                new(member)
                {
                    Constant = Value(entry, member.Name, () => StoredValues.ReadList(member.Type, element, items)),
                }
            );
    }

    void SetLines(PartPlan part, StoredMember member, Entry lines)
    {
        if (
            StoredMember.ElementOf(member.Type) is not { } element
            || StoredValues.LineParseOf(element) is not { } parse
        )
            throw lines.Wrong($"{member.Name} takes no lines beneath it: write its value behind its name.");
        part.Set(
            new(member) { Constant = StoredValues.MakeList(member.Type, element, [.. lines.Children.Select(parse)]) }
        );
    }

    static object Value(Entry entry, string key, Func<object> read)
    {
        try
        {
            return read();
        }
        catch (Exception x) when (x is FormatException or FileNotFoundException or ArgumentException)
        {
            throw entry.Wrong($"{key}: {x.Message.TrimEnd('.')}.");
        }
    }

    // ---- references

    // From the component's own node, else from the top of the template; "/*" at the end means all children.
    static IEnumerable<object> Targets(PartPlan part, StoredMember member, Entry entry, string path, NodePlan root)
    {
        if (path is "" or "none")
            return [];
        if (path[0] != '@')
            throw entry.Wrong(
                $"{member.Name} refers to a node or component: write @ and its path, such as @Button/Text."
            );
        var type = StoredMember.ElementOf(member.Type) ?? member.Type;
        bool all = path.EndsWith("/*") || path == "@*";
        var plain = all ? path[1..^1] : path[1..];
        var node =
            part.Node.Reach(plain)
            ?? root.Reach(plain)
            ?? throw entry.Wrong($"{member.Name}={path}: there is no such node in this template.");
        return (all ? node.Children : [node]).Select(plan =>
            On(plan, type) ?? throw entry.Wrong($"{member.Name}={path}: \"{plan.Name}\" has no {type.Name}.")
        );
    }

    static object? On(NodePlan node, Type type) =>
        type == typeof(Node) || type == typeof(Rect) ? node : node.Parts.Find(plan => type.IsAssignableFrom(plan.Type));

    // A value that refers to a node or component, and isn't set, is the child that bears its name. Lists take name0, name1 and so on.
    void Bind(PartPlan part)
    {
        foreach (var member in StoredMember.Of(part.Type))
        {
            if (part.Values.Exists(plan => plan.Member == member))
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
