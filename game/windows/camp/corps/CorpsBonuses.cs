using Engine.Interface;

namespace Kilnheart;

/// <summary>Rank and bonuses of a corps level beside those of the next. Its children are the lines.</summary>
public sealed class CorpsBonuses : Component
{
    /// <param name="next">None at the top level.</param>
    public void Show(Mercenary_Mercenary now, Mercenary_Mercenary? next)
    {
        var before = Column(now);
        var after = next == null ? [] : Column(next);
        foreach (var (index, line) in Node.Children.Index())
        {
            line.Active = index < before.Count;
            line.Find("Text_Now")!.Get<Label>()!.Text = before.ElementAtOrDefault(index) ?? "";
            line.Find("Text_Next")!.Get<Label>()!.Text = after.ElementAtOrDefault(index) ?? "";
            line.Find("Arrow")!.Active = index < after.Count;
        }
    }

    static List<string> Column(Mercenary_Mercenary row) => [CorpsLevels.Title(row), .. CorpsLevels.Bonuses(row)];
}
