using TableTool;
using static TableTool.Drop_DropModel;

namespace Workshop.Simulate;

/// <summary>So many of a good; of what is drawn by lot, so many on average.</summary>
public readonly record struct Amount(Good Good, double Count)
{
    public static Amount Of(DropData reward) => reward.count * new Good(reward.type, reward.id);

    public static IEnumerable<Amount> Of(IEnumerable<DropData> rewards) => rewards.Select(Of);

    /// <summary>What so many rolls of a drop bring. A range counts as its most.</summary>
    public static IEnumerable<Amount> Drawn(int dropId, double rolls = 1)
    {
        var row = LocalModelManager.Instance.Drop_Drop.GetBeanById(dropId)!;
        var drawn = row.Slots.SelectMany(slot =>
        {
            var entries = Array.ConvertAll(slot, GetDropOne);
            double weights = entries.Sum(entry => entry.weight);
            return entries.Select(entry => Most(entry, rolls * entry.weight / weights));
        });
        return drawn.Concat(row.Fixed.Select(text => Most(GetDropOne(text), rolls)));
    }

    static Amount Most(DropSaveOneData entry, double times) =>
        times * entry.max * Good.Of((PropType)entry.type, entry.id);
}
