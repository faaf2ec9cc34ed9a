using Kilnheart;
using TableTool;

namespace Workshop.Simulate;

/// <summary>Something to wear, a gem or a thing of the camps.</summary>
public sealed record Find(PropType Type, int Id, int Count)
{
    /// <summary>What the player has, one for each kind.</summary>
    public static List<Find> AllOwned()
    {
        var save = LocalSave.Instance;
        var pieces = save.mEquip.list.Values.Select(piece => (PropType.eEquip, piece.EquipID, piece.Count));
        var gems = save.mGem.list.Values.Select(gem => (PropType.eGem, gem.GemID, Count: 1));
        var goods = save.GetTreasureCurrencyInfo().mList.Select(good => (PropType.eCamp, good.Key, good.Value));
        return
        [
            .. pieces
                .Concat(gems)
                .Concat(goods)
                .GroupBy(one => (one.Item1, one.Item2), one => one.Item3)
                .Select(kind => new Find(kind.Key.Item1, kind.Key.Item2, kind.Sum())),
        ];
    }

    /// <summary>What has come since then.</summary>
    public static List<Find> Since(List<Find> before) =>
        [
            .. AllOwned()
                .Select(now => now with { Count = now.Count - Owned(before, now) })
                .Where(find => find.Count > 0),
        ];

    static int Owned(List<Find> all, Find kind) =>
        all.Find(one => one.Type == kind.Type && one.Id == kind.Id)?.Count ?? 0;
}
