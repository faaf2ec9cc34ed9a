using System.Text.Json.Serialization;
using static TableTool.Drop_DropModel;

namespace Kilnheart;

/// <summary>What one slot of a wheel holds.</summary>
/// <param name="value">An amount, or the id of a skill.</param>
/// <param name="quality">Colours the amount.</param>
public sealed record TurnTableData(
    [property: JsonInclude] TurnTableType type,
    [property: JsonInclude] long value = 0,
    [property: JsonInclude] int quality = 1
)
{
    public static readonly TurnTableData Empty = new(TurnTableType.Empty);
    public static readonly TurnTableData Won = new(TurnTableType.Get);

    /// <summary>For the run's record.</summary>
    public TurnTableData()
        : this(TurnTableType.Empty) { }

    /// <summary>The items of an equipment slot. They are rolled ahead, so that the slot shows what it grants.</summary>
    [JsonInclude]
    public List<DropData> Drops { get; private init; } = [];

    /// <summary>An empty slot where there is nothing to give.</summary>
    public static TurnTableData OfItems(TurnTableType type, List<DropData> drops, int quality = 1) =>
        drops.Count == 0 ? Empty : new(type, drops[0].count, quality) { Drops = drops };

    /// <summary>A chapter's prizes, one for each quality. Entries read "1,gold", "2,diamonds" or "equip:drop,count".</summary>
    /// <param name="withItems">Without it, whatever is not gold counts as diamonds.</param>
    public static List<TurnTableData> OfChapter(string[] entries, int[] qualities, bool withItems = false) =>
        [.. qualities.Select((quality, i) => i < entries.Length ? Parse(entries[i], quality, withItems) : Empty)];

    static TurnTableData Parse(string entry, int quality, bool withItems)
    {
        if (entry.Split(',') is not [var kind, var count, ..] || !long.TryParse(count, out long amount) || amount <= 0)
            return Empty;
        _ = int.TryParse(kind.Split(':')[^1], out int code);
        bool isItem = kind.StartsWith("equip:");
        if (!isItem && code == (int)CurrencyType.Gold)
            return new(TurnTableType.Gold, amount, quality);
        if (!isItem && code == (int)CurrencyType.Diamond || !withItems)
            return new(TurnTableType.Diamond, amount, quality);
        return OfItems(TurnTableType.SmallEquip, LocalModelManager.Instance.Drop_Drop.GetDropList(code), quality);
    }
}
