using Engine.Assets;
using Kilnheart;
using Workshop.Derive;

namespace Workshop;

/// <summary>Experience and finds are reckoned by how full a chapter's rooms are; the rooms must keep to it.</summary>
public sealed class CrowdCheck : Check
{
    const double Leeway = .25;

    public override IEnumerable<string> Troubles()
    {
        foreach (var chapter in new Design().Chapters)
        {
            var folder = Path.Combine(Content.Folder, "rooms", "eLevel", $"Main{chapter.Number}");
            if (!Directory.Exists(folder))
                continue;
            // What newcomers see once is left out.
            var plans = Directory
                .GetFiles(folder, "Level_M*.room")
                .Where(file => !file.Contains("_0_"))
                .SelectMany(file => Plans(file, chapter))
                .ToList();
            double crowd =
                plans.Average(plan => plan.All().Count(thing => thing.Id is >= 3000 and < 5000))
                * Math.Max(1, chapter.Waves.FirstOrDefault());
            if (Math.Abs(crowd / chapter.Crowd - 1) > Leeway)
                yield return FormattableString.Invariant(
                    $"{folder}: These rooms hold {crowd:0.0} monsters on average, content/design/curves.txt says crowd={chapter.Crowd}. Write {crowd:0} there and ./kiln derive, or change the rooms."
                );
        }
    }

    // In wave rooms the first plan is the room itself.
    static IEnumerable<RoomPlan.Layer> Plans(string file, Design.Chapter chapter) =>
        RoomPlan.Read(file).Layers.Skip(chapter.Waves.Length > 0 ? 1 : 0);
}
