using Engine.Animation;
using Engine.Assets;

namespace Workshop;

/// <summary>
/// The clips of a file in some moments each, one row a clip: --model PATH, --clips NAME,NAME, --moments COUNT,
/// --heading DEGREES.
/// </summary>
public sealed class ClipSheets : Exhibit
{
    public override string Kind => "clips";
    public override IEnumerable<string> Names => Resources.Paths<ClipSet>();

    public override void Save(string name, string file, int width, int height, Arguments arguments)
    {
        var set = (ClipSet)Resources.Need(typeof(ClipSet), name);
        var wanted = arguments.Option("clips")?.Split(',');
        var clips = set
            .Clips.Where(c => wanted == null || wanted.Contains(c.Name, StringComparer.OrdinalIgnoreCase))
            .ToList();
        if (clips.Count == 0)
            throw new WrongArgument("--clips", $"{name} has {string.Join(", ", set.Clips)}.");
        ContactSheet.Save(
            arguments.Option("model", "heroes/1001"),
            file,
            clips,
            arguments.Whole("moments", 10),
            height > 0 ? height : 130,
            arguments.Number("heading", 145)
        );
    }
}
