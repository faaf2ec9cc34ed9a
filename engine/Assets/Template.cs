using System.Numerics;
using System.Text.RegularExpressions;
using Engine.Objects;
using Engine.Steps;

namespace Engine.Assets;

/// <summary>
/// A tree of nodes with components and values, written as text below content/templates and made as often as wanted.
/// </summary>
public sealed partial class Template
{
    static readonly HashSet<string> reading = [];

    readonly NodePlan[] nodes;
    readonly PartPlan[] parts;
    bool told;

    const string Folder = "templates";
    const string Extension = ".txt";
    const string AnyNumber = "{n}";

    static Template()
    {
        Resources.Source(Find, Paths);
        Resources.Placeholder(Assets.Placeholder.For);
    }

    Template(NodePlan root, List<Flaw> missing)
    {
        Root = root;
        Missing = missing;
        nodes = [.. root.All()];
        parts = [.. nodes.SelectMany(plan => plan.Parts)];
        for (int i = 0; i < nodes.Length; i++)
        {
            nodes[i].Index = i;
            nodes[i].Layer ??= nodes[i].Parent?.Layer;
        }
        for (int i = 0; i < parts.Length; i++)
            parts[i].Index = i;
    }

    internal NodePlan Root { get; }
    public string Name => Root.Name;

    /// <summary>Belongs on a canvas.</summary>
    public bool IsInterface => Root.Spot != null;

    /// <summary>
    /// What its components want and don't find among the children. Checks refuse it; play goes on without.
    /// </summary>
    public IReadOnlyList<Flaw> Missing { get; }

    public static Template Parse(string text, string file = "text") => Of(Entry.Parse(text, file), file);

    /// <summary>A new tree from the template at this path; none if there is none.</summary>
    public static Node? Make(string path, Node? parent = null) => Resources.Load<Template>(path)?.Make(parent);

    /// <summary>
    /// A new tree. All of it exists with its values before the first hook runs; then it wakes, if the template is
    /// active.
    /// </summary>
    public Node Make(Node? parent = null)
    {
        if (!told)
        {
            told = true;
            foreach (var flaw in Missing)
                Log.Warning(flaw.Message);
        }
        var made = new Node[nodes.Length];
        var components = new Component[parts.Length];
        for (int i = 0; i < made.Length; i++)
            made[i] = MakeNode(nodes[i], i == 0 ? parent : made[nodes[i].Parent!.Index], i == 0);
        for (int i = 0; i < parts.Length; i++)
            components[i] = MakePart(parts[i], made[parts[i].Node.Index]);
        for (int i = 0; i < parts.Length; i++)
            SetValues(parts[i], components[i], made, components);
        for (int i = 0; i < made.Length; i++)
            nodes[i].Spot?.Fit(made[i]);
        made[0].Active = Root.Active;
        return made[0];
    }

    static Node MakeNode(NodePlan plan, Node? parent, bool asleep)
    {
        var node = new Node(plan.Name, parent)
        {
            Active = !asleep && plan.Active,
            Layer = plan.Layer ?? 0,
            Tag = plan.Tag,
        };
        if (plan.Spot == null)
            node.LocalPosition = plan.Place;
        else
        {
            plan.Spot.Apply(node.MakeRect());
            if (plan.Place.Z != 0)
                node.LocalPosition = node.LocalPosition with { Z = plan.Place.Z };
        }
        if (plan.Turn != default)
            node.LocalAngles = plan.Turn;
        if (plan.Scale != Vector3.One)
            node.LocalScale = plan.Scale;
        return node;
    }

    static Component MakePart(PartPlan plan, Node node)
    {
        var component = (Component)Names.Make(plan.Type);
        component.On = plan.On;
        return node.Add(component);
    }

    static void SetValues(PartPlan plan, Component component, Node[] made, Component[] components)
    {
        try
        {
            foreach (var value in plan.Values)
                value.Apply(component, made, components);
        }
        catch (Exception e)
        {
            Log.Fault(e.InnerException ?? e, component);
        }
    }

    static Template Of(List<Entry> entries, string file)
    {
        if (entries.Count != 1)
            throw new Flaw(
                file,
                entries.Count > 1 ? entries[1].Line : 1,
                "A template has one node at the top; indent the others."
            );
        if (!reading.Add(file))
            throw new Flaw(file, entries[0].Line, "This template uses itself.");
        try
        {
            var reader = new TemplateReader();
            return new(reader.Read(entries[0]), reader.Missing);
        }
        finally
        {
            reading.Remove(file);
        }
    }

    static Template? Find(string path) =>
        path.EndsWith(AnyNumber) ? null
        : ContentFiles.Find(Folder, path, Extension) is { } file ? Of(Entry.Read(file), file)
        : Numbered(path);

    // Bullet{n}.txt serves Bullet1001, Bullet1002 and all others that have no file of their own, with the first of its
    // trees that is for that number.
    static Template? Numbered(string path)
    {
        var number = LastDigits().Match(path).Value;
        if (number == "" || ContentFiles.Find(Folder, path[..^number.Length] + AnyNumber, Extension) is not { } file)
            return null;
        var tree = Entry.Read(file).Find(top => !top.Has("numbers") || Rows.Items(top, "numbers").Contains(number));
        return tree == null ? null : Of([tree.With(text => Rows.Fill(text, "n", number))], file);
    }

    static IEnumerable<string> Paths()
    {
        foreach (var path in ContentFiles.In(Folder, Extension))
            if (!path.EndsWith(AnyNumber))
                yield return path;
            else
                foreach (
                    var top in Entry.Read(ContentFiles.Find(Folder, path, Extension)!).Where(top => top.Has("numbers"))
                )
                foreach (var number in Rows.Items(top, "numbers"))
                    yield return path[..^AnyNumber.Length] + number;
    }

    [GeneratedRegex(@"\d+$")]
    private static partial Regex LastDigits();
}
