using Engine.Interface;

namespace Kilnheart;

/// <summary>Rank and bonuses of a corps level, beside those that the next one raises. Its children are the lines.</summary>
public sealed class CorpsBonuses : Component
{
    /// <param name="next">None at the top level.</param>
    public void Show(Mercenary_Mercenary now, Mercenary_Mercenary? next)
    {
        var before = Column(now);
        var after = next == null ? [] : Column(next);
        foreach (var (index, line) in Node.Children.Index())
        {
            string current = before.ElementAtOrDefault(index) ?? "";
            string raised = after.ElementAtOrDefault(index) ?? "";
            bool isRaised = raised != "" && raised != current;
            line.Active = index < before.Count;
            var reached = line.Find("Text_Now")!.Get<Label>()!;
            var ahead = line.Find("Text_Next")!.Get<Label>()!;
            reached.Text = current;
            ahead.Text = isRaised ? raised : "";
            // Its column is narrower. A rank shrinks a little there, rather than take a line more than once it is reached.
            ahead.Wrap = reached.Wrap == true && ahead.PreferredWidth > reached.Rect.Width;
            line.Find("Arrow")!.Active = isRaised;
        }
    }

    static List<string> Column(Mercenary_Mercenary row) => [CorpsLevels.Title(row), .. CorpsLevels.Bonuses(row)];
}
