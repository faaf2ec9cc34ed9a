using static TableTool.Drop_DropModel;

namespace Kilnheart;

/// <summary>A kind of thing that a chest may hold, and how likely it is.</summary>
/// <param name="Chance">From 0 to 1.</param>
public sealed record ChestOdds(ChestOdds.Kind Group, float Chance, List<DropData> Things)
{
    /// <param name="Quality">Of equipment that is worn; 0 for all else.</param>
    public readonly record struct Kind(PropType Type, int Quality)
    {
        public static Kind Of(DropData drop) =>
            drop.type == PropType.eEquip
            && LocalModelManager.Instance.Equip_equip.GetBeanById(drop.id) is { Overlying: 0 } row
                ? new Kind(drop.type, row.Quality)
                : new Kind(drop.type, 0);
    }

    /// <summary>Read from the rule that the chest is rolled by; the finest equipment first.</summary>
    public static List<ChestOdds> Of(DiamondChest chest) =>
        [
            .. LocalModelManager
                .Instance.Drop_Drop.GetChances(chest.SingleDrop)
                .GroupBy(static entry => Kind.Of(entry.Drop))
                .Select(static group => new ChestOdds(
                    group.Key,
                    group.Sum(static entry => entry.Chance),
                    [.. group.Select(static entry => entry.Drop).DistinctBy(static drop => drop.id)]
                ))
                .OrderByDescending(static odds => odds.Group.Quality)
                .ThenBy(static odds => odds.Group.Type),
        ];
}
