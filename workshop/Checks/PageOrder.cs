/*
 * Compares the canvas order of each page template below UIPanel with that of the FrontEvent layer
 * in Scene.txt, and reports pages that lie level with it or higher. Only one line counts in each
 * page, the first that is no comment. If Scene.txt has no FrontEvent line, or a page has nothing
 * but comments, First throws and the check ends.
 */
using System.Text.RegularExpressions;
using Engine.Assets;

namespace Workshop;

/// <summary>Pages that would hide the pop-ups which open over them.</summary>
public sealed partial class PageOrder : Check
{
    public override IEnumerable<string> Troubles()
    {
        string templates = Path.Combine(Content.Folder, "templates");
        int popUps = OrderOf(File.ReadLines(Path.Combine(templates, "Scene.txt")).First(IsPopUpLayer));
        foreach (
            string file in Directory
                .EnumerateFiles(Path.Combine(templates, "UIPanel"), "*.txt", SearchOption.AllDirectories)
                .Order(StringComparer.Ordinal)
        )
        {
            var (index, root) = File.ReadLines(file).Index().First(static line => !line.Item.StartsWith("//"));
            if (OrderOf(root) >= popUps)
                yield return new Flaw(
                    file,
                    index + 1,
                    $"The page lies above the pop-ups: give its canvas an order below {popUps}."
                ).Message;
        }
    }

    static bool IsPopUpLayer(string line) => line.TrimStart().StartsWith("FrontEvent ");

    /// <summary>
    /// A line without an order counts as 0, so such a page passes if the pop-ups lie above 0.
    /// </summary>
    static int OrderOf(string line) =>
        Order().Match(line) is { Success: true } match ? int.Parse(match.Groups[1].Value) : 0;

    [GeneratedRegex(@"\border=(\d+)")]
    private static partial Regex Order();
}
