/*
 * Builds a Model from the entries of a clay text. Read and Parse both go through Build, which
 * names the colours first and then hands the other lines in order to Take, which makes bones,
 * clay, scaling or another model out of them. Bones call Take again for their children, and a used
 * model gets a reader of its own, whose result is merged into this one. Later lines depend on the
 * state earlier ones left: the bones and pieces so far, the current colour, and the lumps still
 * open on the right and left.
 */
using System.Numerics;
using Engine.Assets;
using Engine.Drawing;
using Engine.Objects;

namespace Engine.Clay;

/// <summary>
/// Turns the lines of a .clay file into bones and pieces. The whole grammar stands in content/models/README.md.
/// </summary>
sealed partial class ModelReader
{
    const int MostBones = 48;
    /// <summary>
    /// Place has a case for each of these but left, which is its last one; a side added here alone
    /// would be read as left.
    /// </summary>
    static readonly string[] sides = ["front", "back", "top", "bottom", "right", "left"];

    /// <summary>
    /// Pieces and parents refer to bones by their index here, so bones are only added at the end,
    /// never moved or taken out.
    /// </summary>
    readonly List<Bone> bones = AttachmentPoints.First;
    readonly List<Piece> pieces = [];
    readonly Dictionary<string, Colour> colours = [];
    readonly Dictionary<string, Colour> given;
    readonly HashSet<string> named = []; // its own colours and those of the models it uses
    readonly int depth;
    Colour colour = Drawing.Colour.White;
    /// <summary>
    /// The lumps that melting clay and dents join; -1 when none is open. Both hold the same number
    /// after clay in the middle.
    /// </summary>
    int right = -1;
    int left = -1;
    /// <summary>
    /// The next free lump number.
    /// </summary>
    int lumps;

    ModelReader(Dictionary<string, Colour> given, int depth)
    {
        this.given = given;
        this.depth = depth;
    }

    /// <summary>colours: a file with nothing but colours, which go before the model's own.</summary>
    public static Model Read(string file, string? colours = null)
    {
        var given = new Dictionary<string, Colour>();
        var lines = colours == null ? [] : Entry.Read(colours);
        foreach (var line in lines)
        {
            if (line.Name != "colour")
                throw line.Wrong("Only colours can stand here: colour skin=#ff8080");
            foreach (var name in line.Values.Keys)
                given[name] = line.Colour(name);
            line.Finish();
        }
        var read = Build(Entry.Read(file), given, 0);
        // Can only be checked after Build, when the names from used models are known too. It
        // catches colours that would change nothing.
        foreach (var line in lines)
        foreach (var name in line.Values.Keys)
            if (!read.named.Contains(name))
                throw line.Wrong(
                    $"{Path.GetFileName(file)} has no colour {name}; it has {string.Join(", ", read.named.Order())}."
                );
        return Finish(read, Path.GetFileNameWithoutExtension(file));
    }

    public static Model Parse(string text, string name = "text") => Finish(Build(Entry.Parse(text, name), [], 0), name);

    static Model Finish(ModelReader read, string name) => new(name, read.bones, [.. read.pieces]);

    /// <summary>given: colours that the one who uses this model has chosen.</summary>
    static ModelReader Build(List<Entry> lines, Dictionary<string, Colour> given, int depth)
    {
        var reader = new ModelReader(given, depth);
        // Colours go first, so a line may use a name that is declared further down.
        foreach (var line in lines)
            if (line.Name == "colour")
                reader.NameColours(line);
        foreach (var line in lines)
            if (line.Name != "colour")
                reader.Take(line, AttachmentPoints.Root, AttachmentPoints.Root);
        // A text without lines passes unchecked and gives a model without clay; otherwise the last
        // line serves to say where the error is. Used models go through the same checks.
        if (lines.LastOrDefault() is { } last)
        {
            if (reader.pieces.Count == 0)
                throw last.Wrong("There is no clay in this model.");
            // The count includes bones the reader starts with; the message takes 2 off both
            // numbers and so speaks of 46.
            if (reader.bones.Count > MostBones)
                throw last.Wrong($"A model can have {MostBones - 2} bones, this has {reader.bones.Count - 2}.");
        }
        return reader;
    }

    void NameColours(Entry line)
    {
        foreach (var name in line.Values.Keys)
        {
            // Read even if a given colour replaces it, so the model's own value still has to be a
            // colour.
            var own = line.Colour(name);
            named.Add(name);
            colours[name] = given.TryGetValue(name, out var other) ? other : own;
        }
        line.Finish();
    }

    /// <summary>
    /// on and twin: the bones on the right and on the left; the same one for what stands in the middle.
    /// </summary>
    void Take(Entry line, int on, int twin)
    {
        switch (line.Name)
        {
            case "bone" or "bone2":
                AddBone(line, on, twin);
                return;
            case "use":
                Use(line, on);
                return;
            case "scale":
                Scale(line);
                return;
        }
        // Under a pair of bones everything is paired, with or without the 2.
        bool pair = on != twin || line.Name.EndsWith('2');
        var only = line.Text("only");
        if (only is not (null or "left" or "right"))
            throw line.Wrong($"only={only}: write left or right.");
        bool patch = line.Name.StartsWith("patch"); // what it lies on is not mirrored, only its outline
        foreach (var piece in Shapes(line, on))
        {
            // A solid piece joins the open lump only if it melts and there is one. So a ball2 with
            // melt after a plain ball puts both its halves into that ball's lump.
            bool fresh = piece.Solid && (piece.Melt <= 0 || right < 0);
            if (!piece.Solid && right < 0)
                throw line.Wrong("A dent needs clay before it.");
            if (fresh)
            {
                // With lumps at 3, a pair gets 3 and 4, while a single piece gets 3 for both
                // sides.
                right = lumps++;
                left = pair && only == null ? lumps++ : right;
            }
            if (only != "left")
                pieces.Add(piece with { Lump = right });
            // A patch2 in the middle lies on clay that spans both sides, so its copied clay stays
            // as it is and only the outline is mirrored. Under paired bones the clay beneath is
            // mirrored as well, and goes to the twin.
            if (only == "left" || pair && only == null)
                pieces.Add(
                    patch && on == twin && piece.Solid
                        ? piece with
                        {
                            Lump = left,
                        }
                        : piece.Mirrored(on == twin ? piece.Bone : twin, left)
                );
        }
        if (line.Children.Count > 0)
            throw line.Children[0].Wrong($"Nothing can stand under \"{line.Name}\"; put it under a bone.");
        line.Finish();
    }

    // ---- bones

    void AddBone(Entry line, int on, int twin)
    {
        var name = line.Words.ElementAtOrDefault(1) ?? throw line.Wrong("A bone needs a name: bone Head at=0,.6,0");
        bool pair = line.Name == "bone2" || on != twin;
        // A pair named Arm becomes ArmR and ArmL; for a single bone both numbers are the same,
        // which tells Take that its children stand in the middle.
        int a = Bone(line, pair ? name + "R" : name, on, false);
        int b = pair ? Bone(line, name + "L", twin, true) : a;
        // Set before the children are taken, so they start with it.
        if (line.Has("colour"))
            colour = ColourOf(line, "colour");
        line.Finish(2);
        foreach (var child in line.Children)
            Take(child, a, b);
    }

    int Bone(Entry line, string name, int above, bool mirrored)
    {
        int number = Number(name);
        // Without at, a known name only gives its number back, and parent is not looked at.
        if (number >= 0 && !line.Has("at"))
            return number; // opened again for more clay
        if (number >= 0)
            throw line.Wrong($"The bone {name} has its place already.");
        // Tries the name as written, then that of the same side: parent=Arm finds ArmR for the
        // right bone and ArmL for the left. With no parent, a bone at the root hangs on Body if
        // there is one, except legs and feet.
        if (line.Text("parent") is { } wanted)
        {
            above = Number(wanted);
            if (above < 0)
                above = Number(wanted + (mirrored ? "L" : "R"));
            if (above < 0)
                throw line.Wrong($"There is no bone {wanted} above this line.");
        }
        else if (above == AttachmentPoints.Root && !name.StartsWith("Leg") && !name.StartsWith("Foot"))
            above = Math.Max(above, Number("Body"));
        var at = line.Vector("at", bones[above].At);
        bones.Add(new(name, above, mirrored ? at with { X = -at.X } : at));
        return bones.Count - 1;
    }

    /// <summary>
    /// Gives -1 if there is no such bone.
    /// </summary>
    int Number(string name) => bones.FindIndex(b => b.Name == name);

    // ---- other models

    /// <summary>Takes over another model: whole, or, under a bone, as clay of that bone.</summary>
    void Use(Entry line, int on)
    {
        var path = line.Words.ElementAtOrDefault(1) ?? throw line.Wrong("Say which model: use creatures/slime");
        if (!Model.Files.TryGetValue(path, out var file))
            throw line.Wrong($"There is no model {path}.");
        // Models that use each other in a circle would be built without end; this stops them once
        // the uses are more than 8 deep.
        if (depth > 8)
            throw line.Wrong($"{path} uses itself.");
        // This model's names go down to the used one, along with given names it does not declare
        // itself.
        var wanted = new Dictionary<string, Colour>(colours);
        foreach (var (name, value) in given)
            wanted[name] = value;
        var other = Build(Entry.Read(file), wanted, depth + 1);
        named.UnionWith(other.named);
        float size = line.Number("scale", 1);
        Vector3 at = line.Vector("at");
        Vector3 degrees = line.Vector("turn");
        var turn = Node.TurnOf(degrees);
        var without = line.Text("without")?.Split(',') ?? [];
        // Stops misspelt names. Only the clay of these bones is left out; the bones themselves are
        // still taken over.
        foreach (var name in without)
            if (other.Number(name) < 0)
                throw line.Wrong($"{path} has no bone {name}.");
        line.Finish(2);
        // Maps the other model's bone numbers to this one's. Under a bone, all clay goes to that
        // bone. Otherwise the numbers up to the root stay, as both readers start with the same
        // bones, and the rest are matched by name.
        int[] place =
        [
            .. other.bones.Select(
                (bone, i) =>
                    on != AttachmentPoints.Root ? on
                    : i <= AttachmentPoints.Root ? i
                    : Take(bone)
            ),
        ];
        foreach (var piece in other.pieces)
        {
            if (without.Contains(other.bones[piece.Bone].Name))
                continue;
            var scaled = piece.Scaled(size);
            bool pill = piece.Long;
            // Scaled first, then turned, then moved. Pills and bows are turned through their Size
            // and Via, so their Turn stays; turning both would turn them twice.
            pieces.Add(
                scaled with
                {
                    At = at + Vector3.Transform(scaled.At, turn),
                    Size = pill ? Vector3.Transform(scaled.Size, turn) : scaled.Size,
                    Via = Vector3.Transform(scaled.Via, turn),
                    Turn = pill || degrees == default ? piece.Turn : turn * piece.Turn,
                    Bone = place[piece.Bone],
                    Lump = piece.Lump + lumps,
                }
            );
        }
        // Only after the loop, which adds the old count to each lump: with 5 lumps here, the
        // other's lump 2 becomes 7.
        lumps += other.lumps;
        // Closes the open lumps, so clay after this line starts a new one and a dent needs new
        // clay first.
        right = left = -1;

        int Take(Bone bone)
        {
            // A bone this model has already keeps its own place, and the used clay moves with it.
            if (Number(bone.Name) is >= 0 and var known)
                return known;
            // Found by name, because the number may differ here. Parents come before their
            // children in the list, so this one has been added by now.
            var above = Number(other.bones[bone.Parent].Name);
            bones.Add(new(bone.Name, above, at + Vector3.Transform(bone.At * size, turn)));
            return bones.Count - 1;
        }
    }

    void Scale(Entry line)
    {
        float by = line.Number("by", 1);
        line.Finish();
        // Changes only what stands above this line; later lines count in the new measure. Bones
        // scale along with the clay, so that it stays in place on them.
        for (int i = 0; i < pieces.Count; i++)
            pieces[i] = pieces[i].Scaled(by);
        for (int i = 0; i < bones.Count; i++)
            bones[i] = bones[i] with { At = bones[i].At * by };
    }
}
