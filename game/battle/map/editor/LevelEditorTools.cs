/*
 * Builds the room editor's palette and picks from it by tag. FromTables filters the goods and
 * character tables, turns rows into entries through EntriesOf and EntryOf, and puts goods before
 * actors. GetGoodsByTag keeps that order within each tag; without tags it returns the palette's
 * own list, so changing the result changes the palette.
 */
namespace Kilnheart;

public enum GoodsTag
{
    Obstacle = 1,
    Trap,
    Monster,
    Boss,
    Melee,
    Ranged,
}

/// <summary>An entry of the editor's palette.</summary>
public sealed record GoodsIdConfig(string name, int id, IReadOnlyList<GoodsTag> tags);

/// <summary>The palette of the room editor.</summary>
public sealed class LevelEditorTools(List<GoodsIdConfig> goodsList)
{
    /// <summary>All that the tables know.</summary>
    public static LevelEditorTools FromTables()
    {
        var tables = LocalModelManager.Instance;
        // Ids from RailTop to RailRight, both ends included, get no entry.
        var goods = tables
            .Goods_goods.GetAllBeans()
            .Where(row => row.GoodID is < GoodsId.RailTop or > GoodsId.RailRight);
        var actors = tables.Character_Char.GetAllBeans().Where(row => MapCreator.IsMonster(row.CharID));
        return new([.. goods.SelectMany(EntriesOf), .. actors.Select(EntryOf)]);
    }

    /// <summary>The entries of the first tag, then those of the next that are not listed yet. Without tags, all.</summary>
    public List<GoodsIdConfig> GetGoodsByTag(IReadOnlyList<GoodsTag>? tags) =>
        tags is { Count: > 0 }
            ? [.. tags.SelectMany(tag => goodsList.Where(entry => entry.tags.Contains(tag))).Distinct()]
            : goodsList;

    static IEnumerable<GoodsIdConfig> EntriesOf(Goods_goods row)
    {
        // Goods of other parent types stay untagged, so they are listed only when no tags are
        // asked for.
        GoodsTag[] tags = new TMXGoodsData(row.GoodID, row.GoodsType).ParentType switch
        {
            TMXGoodsParentType.Obstacle_GroundUp or TMXGoodsParentType.Obstacle_GroundDown => [GoodsTag.Obstacle],
            TMXGoodsParentType.Through_Trap => [GoodsTag.Trap],
            _ => [],
        };
        // A roller's row gives two entries with the same tags: its own id, then that id plus 1.
        yield return new(row.Notes, row.GoodID, tags);
        if (row.GoodID is >= GoodsId.RollerUp and <= GoodsId.RollerRight)
            yield return new($"{row.Notes}: where it turns", row.GoodID + 1, tags);
    }

    /// <summary>
    /// Ordinary monsters carry two tags: WeaponID 0 gives Monster and Melee, any other Monster and
    /// Ranged. A boss has only Boss, so asking for Monster leaves it out.
    /// </summary>
    static GoodsIdConfig EntryOf(Character_Char row) =>
        new(
            MapCreator.GetGoodType(row.CharID) == MapCreator.MapGoodType.Tower
                ? "tower"
                : Say($"monstername{row.CharID}"),
            row.CharID,
            MapCreator.GetGoodType(row.CharID) switch
            {
                MapCreator.MapGoodType.Boss => [GoodsTag.Boss],
                MapCreator.MapGoodType.Tower => [GoodsTag.Trap],
                _ => [GoodsTag.Monster, row.WeaponID == 0 ? GoodsTag.Melee : GoodsTag.Ranged],
            }
        );
}
