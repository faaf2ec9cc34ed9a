using Engine.Assets;
using Engine.Drawing;
using Kilnheart;

namespace Workshop;

/// <summary>
/// All plans of a room side by side; or of all rooms whose names begin alike, such as Level_M1_1. --style desert,
/// --scale 40: pixels a cell.
/// </summary>
public sealed class Rooms : Exhibit
{
    const int Gap = 12;
    const int Widest = 2400;

    public override string Kind => "rooms";
    public override IEnumerable<string> Names =>
        Files.Keys.Concat(Files.Keys.Select(Group)).Distinct().Order(StringComparer.Ordinal);

    // A room that challenges have in a form of their own is known by its folder too.
    public static Dictionary<string, string> Files
    {
        get
        {
            var found = new Dictionary<string, string>();
            var folder = Path.Combine(Content.Folder, "rooms");
            foreach (
                var file in Directory
                    .EnumerateFiles(folder, "*.room", SearchOption.AllDirectories)
                    .OrderBy(file => !file.Contains("eLevel"))
                    .ThenBy(file => file, StringComparer.Ordinal)
            )
                if (!found.TryAdd("rooms/" + Path.GetFileNameWithoutExtension(file), file))
                    found.Add(
                        "rooms/" + Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/'),
                        file
                    );
            return found;
        }
    }

    static string Group(string name) => name.Contains('_') ? name[..name.LastIndexOf('_')] : name;

    public override void Save(string name, string file, int width, int height, Arguments arguments)
    {
        string[] shown = Files.TryGetValue(name, out var one)
            ? [one]
            :
            [
                .. Files
                    .Where(f => Group(f.Key) == name)
                    .OrderBy(f => f.Key, StringComparer.Ordinal)
                    .Select(f => f.Value),
            ];
        int scale = arguments.Whole("scale", shown.Length > 1 ? 18 : 36);
        var plans = shown
            .SelectMany(path =>
                Plans(RoomPlan.Read(path))
                    .Select(plan => (Things: plan, Style: arguments.Option("style", PlaceOf(path).Name)))
            )
            .ToList();
        var places = Arrange([.. plans.Select(plan => RoomPhoto.Size(plan.Things, scale))], out width, out height);
        var sheet = new byte[width * height * 4];
        sheet.AsSpan().Fill(255);
        for (int i = 0; i < plans.Count; i++)
        {
            var pixels = RoomPhoto.Of(plans[i].Things, plans[i].Style, scale);
            int row = RoomPhoto.Size(plans[i].Things, scale).Width * 4;
            for (int y = 0; y * row < pixels.Length; y++)
                pixels.AsSpan(y * row, row).CopyTo(sheet.AsSpan(((places[i].Y + y) * width + places[i].X) * 4));
        }
        Picture.Save(file, sheet, width, height);
    }

    // Where only the first plan has anything but actors, the others are waves that come into it.
    static IEnumerable<int[,]> Plans(RoomPlan plan)
    {
        var first = plan.Layers[0];
        bool waves =
            !first.All().Any(thing => RoomRules.IsActor(thing.Id))
            && plan.Layers.Skip(1).All(layer => layer.All().All(thing => RoomRules.IsActor(thing.Id)));
        foreach (var layer in plan.Layers)
        {
            var things = (int[,])layer.Things.Clone();
            if (waves)
                foreach (var (x, y, id) in first.All())
                    things[x, y] = id;
            yield return things;
        }
    }

    // From left to right, row under row.
    static (int X, int Y)[] Arrange((int Width, int Height)[] sizes, out int width, out int height)
    {
        var places = new (int X, int Y)[sizes.Length];
        int x = Gap;
        int y = Gap;
        int tallest = 0;
        width = 0;
        for (int i = 0; i < sizes.Length; i++)
        {
            if (x > Gap && x + sizes[i].Width + Gap > Widest)
            {
                x = Gap;
                y = y + tallest + Gap;
                tallest = 0;
            }
            places[i] = (x, y);
            x += sizes[i].Width + Gap;
            (width, tallest) = (Math.Max(width, x), Math.Max(tallest, sizes[i].Height));
        }
        height = y + tallest + Gap;
        return places;
    }

    // Chapters have their mood from the number of their folder; other rooms lie in the meadow.
    public static Place PlaceOf(string path)
    {
        _ = int.TryParse(Path.GetFileName(Path.GetDirectoryName(path))!.Replace("Main", ""), out int chapter);
        return Place.OfStyle(chapter);
    }
}
