using System.Text.Json.Nodes;

namespace Kilnheart;

/// <summary>The names are the publisher's.</summary>
public enum GRewardType
{
    /// <summary>Add an item.</summary>
    添加物品,

    /// <summary>Upgrade an item.</summary>
    升级物品,

    /// <summary>Unlock up to the given level.</summary>
    解锁到指定关卡,

    /// <summary>Unlock the following levels.</summary>
    解锁后面关卡,

    /// <summary>Open all levels.</summary>
    开启全关卡,

    /// <summary>Take an item away.</summary>
    消耗物品,

    /// <summary>Unknown.</summary>
    类型未知,
}

/// <summary>A reward or a deduction from the publisher.</summary>
public sealed record GRewardItem
{
    public int itemId;
    public int count;

    /// <summary>The type as the server numbers it.</summary>
    public int typeId;
    public GRewardType type;

    /// <summary>Reads texts of the form "type_id_count". None if any of them has fewer parts.</summary>
    public static List<GRewardItem>? ParseAll(JsonArray texts)
    {
        List<GRewardItem> items = [];
        foreach (var text in texts)
        {
            int[] numbers = [.. text.AsText().Split('_').Select(part => JsonExtension.ToInt(part) ?? 0)];
            if (numbers is not [var typeId, var id, var count, ..])
                return null;
            items.Add(
                new()
                {
                    typeId = typeId,
                    itemId = id,
                    count = count,
                    type = TypeOf(typeId, id),
                }
            );
        }
        return items;
    }

    static GRewardType TypeOf(int typeId, int id) =>
        (typeId, id) switch
        {
            (3, -1) => GRewardType.开启全关卡,
            (3, 0) => GRewardType.解锁后面关卡,
            (3, 1) => GRewardType.解锁到指定关卡,
            (1 or 3, _) => GRewardType.添加物品,
            (2, _) => GRewardType.升级物品,
            _ => GRewardType.类型未知,
        };
}
