using System.Collections.Concurrent;
using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Assets;
using Engine.Drawing;
using Engine.Objects;
using Engine.Steps;

namespace Engine.Clay;

/// <summary>
/// A joint of a model: the point it turns about, in the model's space, and the bone it hangs on (-1: the root).
/// </summary>
public readonly record struct Bone(string Name, int Parent, Vector3 At);

/// <summary>
/// Battle: as fine as the eye sees it at some 60 pixels a unit. Still: finer, for what is drawn only once. Menu: dense
/// and smooth, for large pictures.
/// </summary>
public enum Detail
{
    Battle,
    Still,
    Menu,
}

/// <summary>
/// A thing made of clay, written as text under content/models. It looks along z, the ground lies at y 0.
/// </summary>
public sealed class Model
{
    static readonly ConcurrentDictionary<string, Model> known = new(StringComparer.OrdinalIgnoreCase);
    static Dictionary<string, string>? files;
    static Dictionary<string, string>? colourFiles;

    readonly Lazy<Shape>[] shapes;
    readonly Lazy<Shape>[] passingShapes;
    readonly Task?[] making = new Task?[Enum.GetValues<Detail>().Length];

    /// <summary>Asked in every picture, so the disk is only looked at until a mesh is there.</summary>
    readonly bool[] atHand = new bool[Enum.GetValues<Detail>().Length];

    public string Name { get; }
    public IReadOnlyList<Bone> Bones { get; }
    internal Piece[] Pieces { get; }

    /// <summary>The corners of the box that its clay fills at rest.</summary>
    internal Vector3 Low { get; }
    internal Vector3 High { get; }

    /// <summary>How far its clay reaches along the ground: the mean of half its width and half its depth.</summary>
    public float Reach { get; }

    /// <summary>The colour of its largest piece.</summary>
    public Colour MainColour { get; }

    /// <summary>Changes whenever anything made from this model has to be made anew.</summary>
    internal ReadOnlySpan<byte> Source => MemoryMarshal.AsBytes(Pieces.AsSpan());

    /// <summary>Only the first bones carry clay; the others are places to hang things.</summary>
    internal int ClayBones { get; }

    internal Model(string name, List<Bone> bones, Piece[] pieces)
    {
        Name = name;
        Pieces = pieces;
        ClayBones = bones.Count;
        Bones = AttachmentPoints.Complete(bones, pieces);
        (Low, High) = AttachmentPoints.BoundsOf([.. pieces.Where(piece => piece.Solid)]);
        Reach = (High.X - Low.X + High.Z - Low.Z) / 4;
        var main = pieces.Where(piece => piece.Solid).DefaultIfEmpty().MaxBy(Bulk).Colour;
        MainColour = new(main.X, main.Y, main.Z);
        shapes = [.. Enum.GetValues<Detail>().Select(UnmadeMesh)];
        passingShapes =
        [
            .. Enum.GetValues<Detail>()
                .Select(detail => new Lazy<Shape>(() => Mesher.Make(this, detail, isKept: false))),
        ];
    }

    /// <summary>
    /// The model at a path under content/models, in any case and without its ending. A grey ball stands in for one that
    /// is missing or broken.
    /// </summary>
    public static Model Get(string path) => known.TryGetValue(path, out var model) ? model : known.GetOrAdd(path, Load);

    /// <summary>
    /// The same model in other colours: those that a .colours file names. Without such a file it keeps its own.
    /// </summary>
    public static Model Get(string path, string colours) =>
        colours == "" ? Get(path)
        : known.TryGetValue(path + "|" + colours, out var model) ? model
        : known.GetOrAdd(path + "|" + colours, _ => Load(path, colours));

    public static bool Has(string path) => Files.ContainsKey(path);

    /// <summary>The paths of all models there are.</summary>
    public static IEnumerable<string> All => Files.Keys.Order(StringComparer.Ordinal);

    /// <summary>The paths of all .colours files: that of their model, an underscore and a name.</summary>
    public static IEnumerable<string> AllColours => ColourFiles.Keys;

    /// <summary>Reads the model anew, in its own colours or those of a .colours file. Throws a Flaw where it is wrong.</summary>
    public static Model Read(string path, string colours = "") =>
        ModelReader.Read(Files[path], ColourFiles.GetValueOrDefault(colours));

    /// <summary>
    /// Makes meshes ahead, on all cores: those of the next room, say, or of every model before the game is handed out.
    /// </summary>
    public static void Prepare(IReadOnlyList<string> paths, Detail detail = Detail.Battle) =>
        Cores.Share(paths.Count, number => Get(paths[number]).Mesh(detail));

    /// <summary>Models changed on disk are read anew when next asked for.</summary>
    public static void Forget()
    {
        known.Clear();
        files = colourFiles = null;
    }

    /// <summary>The triangles, made at the first call and kept on disk.</summary>
    public Shape Mesh(Detail detail) => shapes[(int)detail].Value;

    /// <summary>Whether it can be had at once. If not, it is made meanwhile, beside the game.</summary>
    internal bool HasMesh(Detail detail)
    {
        ref bool isAtHand = ref atHand[(int)detail];
        isAtHand = isAtHand || shapes[(int)detail].IsValueCreated || Mesher.IsMade(this, detail);
        if (!isAtHand)
            PrepareMesh(detail);
        return isAtHand;
    }

    /// <summary>Reads or makes it beside the game, so that bodies that appear together don't wait for one another.</summary>
    internal void PrepareMesh(Detail detail)
    {
        var shape = shapes[(int)detail];
        if (!shape.IsValueCreated && making[(int)detail] is not { IsCompleted: false })
            making[(int)detail] = Task.Run(() => shape.Value);
    }

    /// <summary>
    /// For a picture that is kept itself: once that is taken nobody needs the mesh, so it is not written to the disk.
    /// </summary>
    internal Shape MeshForPicture(Detail detail) =>
        shapes[(int)detail].IsValueCreated ? Mesh(detail) : passingShapes[(int)detail].Value;

    /// <summary>They are read from the disk again when next asked for.</summary>
    internal static void ForgetMeshes(Detail detail)
    {
        foreach (var model in known.Values)
            if (model.shapes[(int)detail].IsValueCreated)
                model.shapes[(int)detail] = model.UnmadeMesh(detail);
    }

    Lazy<Shape> UnmadeMesh(Detail detail) => new(() => Mesher.Make(this, detail));

    public int BoneNumber(string name)
    {
        for (int i = 0; i < Bones.Count; i++)
            if (Bones[i].Name == name)
                return i;
        return -1;
    }

    /// <summary>
    /// One node for each bone, below the parent; those already there are taken over. Returns the node "Root", where a
    /// clip player belongs: from there the path of a node is the names of its bones, such as "Body/ArmL".
    /// </summary>
    public Node MakeBones(Node parent)
    {
        var nodes = new Node[Bones.Count];
        MakeBones(parent, nodes);
        return nodes[AttachmentPoints.Root];
    }

    /// <summary>rest: nodes already there go to this model's places.</summary>
    internal void MakeBones(Node parent, Node[] nodes, bool rest = false)
    {
        for (int i = 0; i < nodes.Length; i++)
        {
            var (name, above, at) = Bones[i];
            var under = above < 0 ? parent : nodes[above];
            var place = at - (above < 0 ? default : Bones[above].At);
            if (under.Find(name) is not { } known)
                nodes[i] = new Node(name, under) { LocalPosition = place, Layer = parent.Layer };
            else
            {
                nodes[i] = known;
                if (rest)
                    known.LocalPosition = place;
            }
        }
    }

    internal static Dictionary<string, string> Files => files ??= List("*.clay");
    internal static Dictionary<string, string> ColourFiles => colourFiles ??= List("*.colours");

    static Dictionary<string, string> List(string pattern)
    {
        var found = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        var folder = Path.Combine(Content.Folder, "models");
        if (!Directory.Exists(folder))
            return found;
        foreach (var file in Directory.EnumerateFiles(folder, pattern, SearchOption.AllDirectories))
            found[Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/')] = file;
        return found;
    }

    static float Bulk(Piece piece)
    {
        var size = piece.Bounds.High - piece.Bounds.Low;
        return size.X * size.Y * size.Z;
    }

    static Model Load(string path) => Load(path, "");

    static Model Load(string path, string colours)
    {
        if (path == Missing)
            return Placeholder.Value;
        try
        {
            if (Files.TryGetValue(path, out var file))
                return ModelReader.Read(file, ColourFiles.GetValueOrDefault(colours));
            Log.Once($"There is no clay model \"{path}\"; a grey ball stands in.");
        }
        catch (Flaw flaw)
        {
            Log.Once(flaw.Message);
            if (colours != "")
                return Get(path);
        }
        return Placeholder.Value;
    }

    /// <summary>The path of the grey ball itself.</summary>
    internal const string Missing = "?";
    static readonly Lazy<Model> Placeholder = new(() =>
        ModelReader.Parse("ball at=0,.3,0 size=.3 colour=#9a9a9a", "ball")
    );

    public override string ToString() => Name;
}
