using static TableTool.Drop_DropModel;

namespace Kilnheart;

/// <summary>Reads, checks and grants the rewards that come as texts: in mails, codes and gifts.</summary>
public static class Rewards
{
    /// <summary>Of pieces of equipment or gems: each is an entry of its own in the bag.</summary>
    public const int MostPieces = 999;

    /// <summary>The first three whole numbers of "1_2_100"; null if it has no such three.</summary>
    public static (int Kind, int First, int Second)? Numbers(string text) =>
        text.Split('_') is [var kind, var first, var second, ..]
        && int.TryParse(kind, out int a)
        && int.TryParse(first, out int b)
        && int.TryParse(second, out int c)
            ? (a, b, c)
            : null;

    /// <summary>Kind, id and count; null for a text that names nothing that can be granted.</summary>
    public static DropData? Parse(string text) =>
        Numbers(text) is var (kind, id, count) && CanGrant((PropType)kind, id, count)
            ? new DropData((PropType)kind, id, count)
            : null;

    /// <summary>The same for a text that ought to be a reward: one that is refused is reported.</summary>
    public static DropData? Read(string text)
    {
        var reward = Parse(text);
        if (reward == null)
            SdkManager.Bugly_Report(nameof(Rewards), $"\"{text}\" is no reward.");
        return reward;
    }

    /// <summary>Entries with commas between them. Empty and refused ones are left out.</summary>
    public static List<DropData> ReadList(string? text) =>
        [.. (text ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries).Select(Read).OfType<DropData>()];

    /// <summary>Puts them into the save; the currency bar shows them at once.</summary>
    public static void Grant(List<DropData> rewards)
    {
        // One by one: a request's sums are narrower than the save's.
        foreach (var reward in rewards)
            NetManager.GetItemPacket([reward], addequipmust: true).AddCurrency(isShow: true);
    }

    public static void GrantAndShow(List<DropData> rewards)
    {
        Grant(rewards);
        WindowUI.ShowRewardSimple(rewards);
    }

    /// <summary>Fills a row with the signs and amounts of currencies.</summary>
    public static void ShowAmounts(Node row, IReadOnlyList<DropData> currencies)
    {
        var amounts = row.Fill<GoldTextCtrl>("UIPanel/SelectChapterUI/Amount", currencies.Count);
        foreach (var (amount, currency) in amounts.Zip(currencies))
        {
            amount.SetCurrencyType(currency.id);
            amount.SetValue(Digits.Grouped(currency.count));
        }
    }

    static bool CanGrant(PropType kind, int id, int count)
    {
        var tables = LocalModelManager.Instance;
        return count > 0
            && kind switch
            {
                PropType.eCurrency => count <= MostOf((CurrencyType)id),
                PropType.eEquip => count <= MostPieces && tables.Equip_equip.GetBeanById(id) != null,
                PropType.eGem => count <= MostPieces && tables.Gem_gem.GetBeanById(id) != null,
                PropType.eCamp => tables.TreasureCurrency_TreasureCurrencyModel.GetBeanById(id) != null,
                _ => false,
            };
    }

    /// <summary>What a request can carry of it; 0 for a currency that is no reward.</summary>
    static int MostOf(CurrencyType currency) =>
        currency switch
        {
            CurrencyType.Gold or CurrencyType.Diamond => int.MaxValue,
            CurrencyType.Key or CurrencyType.Reborn => ushort.MaxValue,
            CurrencyType.DiamondBoxNormal or CurrencyType.DiamondBoxLarge => ushort.MaxValue,
            _ => 0,
        };
}
