using System.Diagnostics.CodeAnalysis;

namespace Kilnheart;

public enum UPayReason
{
    BuyItem = 1,
    UpgradeItem = 4,
}

/// <summary>For what something is paid, and on which page.</summary>
public sealed class ULogData
{
    public int pageName;
    public UPayReason type;
    public int forItemId;
    public int itemCountOrLevel;

    /// <param name="pageName">Below 1: the page that is on top.</param>
    public static ULogData Get(UPayReason type, int forItemId, int count, int pageName) =>
        new()
        {
            type = type,
            forItemId = forItemId,
            itemCountOrLevel = count,
            pageName = pageName < 1 ? ULogPageManager.Instance.TopPageId : pageName,
        };

    /// <summary>Writes to the log what is missing.</summary>
    public static bool IsNullOrEmpty([NotNullWhen(false)] ULogData? data)
    {
        string? missing = data switch
        {
            null => "日志数据为空",
            { type: <= 0 } => "没有设置类型",
            { forItemId: <= 0 } => "没有设置消费/计费是为了什么物品",
            _ => null,
        };
        if (missing != null)
            Log.Note(missing);
        return data == null || missing != null;
    }
}
