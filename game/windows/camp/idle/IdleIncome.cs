using static TableTool.Drop_DropModel;

namespace Kilnheart;

/// <summary>What the heroes at home have earned since the last collection, whether the game ran or not.</summary>
public static class IdleIncome
{
    public const int MostSeconds = 12 * 3600;
    public const int LeastMinutes = 10;

    /// <summary>A gem of the first stage; the next drop ids are those of the next stages.</summary>
    public const int GemDrop = 30001;

    /// <summary>The drops of equipment are numbered by chapter: 4000101, 4000201 and so on.</summary>
    const int EquipmentDrop = 4000001;
    const int EquipmentDropsPerChapter = 100;

    const int GoldPerChapter = 2;
    const int HoursPerChest = 2;
    const int Flower = 13;
    const int Beer = 15;

    extension(HangUpManager)
    {
        /// <summary>Grants a reward code, and returns what it gave.</summary>
        public static List<DropData> CheckStr(string code) => RewardCode.Redeem(code, RewardCode.GiftChapterCap);

        /// <summary>Grants a reward code, and shows what it gave.</summary>
        public static void OnClickExChange(string code) => WindowUI.ShowRewardSimple(HangUpManager.CheckStr(code));
    }

    public static long Seconds =>
        Math.Clamp(Utils.GetTimeStamp() - HangUpManager.Instance.GetHangUpChapterTime(), 0, MostSeconds);

    public static int Minutes => (int)(Seconds / 60);
    public static int ExpPerMinute => Rates.Exp + (Save.ChapterReached - 1);
    public static int GoldPerMinute => Rates.Gold + GoldPerChapter * (Save.ChapterReached - 1);

    /// <summary>Experience is worth nothing any more.</summary>
    public static bool IsAtLastLevel => Save.GetLevel() >= LocalModelManager.Instance.Character_Level.GetMaxLevel();

    static IdleSettings.Rates Rates => IdleSettings.Instance.Income;
    static LocalSave Save => LocalSave.Instance;

    /// <summary>
    /// Grants everything and begins anew; begun minutes and hours go on. The list leaves out the experience.
    /// </summary>
    public static List<DropData> Collect()
    {
        int minutes = Minutes;
        int begun = HangUpManager.Instance.BegunFindMinutes;
        HangUpManager.Instance.RestartAccrual(Utils.GetTimeStamp() - Seconds % 60);
        HangUpManager.Instance.BegunFindMinutes = (begun + minutes) % (HoursPerChest * 60);
        return Grant(minutes, begun);
    }

    /// <param name="begun">Minutes of earlier collections that count for finds only.</param>
    public static List<DropData> Grant(int minutes, int begun = 0)
    {
        var levelRewards = GainExp(minutes * ExpPerMinute);
        var rewards = RewardsFor(minutes, begun);
        Rewards.Grant(rewards);
        levelRewards.ForEach(currency => Join(rewards, currency));
        return rewards;
    }

    static void Join(List<DropData> rewards, DropData more)
    {
        int same = rewards.FindIndex(reward => reward.type == more.type && reward.id == more.id);
        if (same < 0)
            rewards.Add(more);
        else
            rewards[same] = new(more.type, more.id, rewards[same].count + more.count);
    }

    public static List<DropData> RewardsFor(int minutes, int begun = 0)
    {
        int hours = FullHours(1);
        List<DropData> rewards =
        [
            new(PropType.eCurrency, (int)CurrencyType.Gold, minutes * GoldPerMinute),
            .. HangUpManager.Roll(
                EquipmentDrop + EquipmentDropsPerChapter * Save.ChapterReached,
                hours * Rates.Equipment
            ),
            .. HangUpManager
                .Roll(GemDrop, hours * Rates.Gems)
                .GroupBy(static gem => gem.id)
                .Select(static gems => new DropData(PropType.eGem, gems.Key, gems.Sum(static gem => gem.count))),
            new(PropType.eCamp, Beer, hours * Rates.Beer),
            new(PropType.eCamp, Flower, hours * Rates.Flowers),
            new(PropType.eCurrency, (int)CurrencyType.DiamondBoxNormal, FullHours(HoursPerChest) * Rates.Chests),
        ];
        return rewards.FindAll(static reward => reward.count > 0);

        int FullHours(int each) => (begun + minutes) / (each * 60) - begun / (each * 60);
    }

    /// <returns>The currencies that new levels have paid, as they would after a run.</returns>
    static List<DropData> GainExp(int exp)
    {
        List<DropData> paid = [];
        int lastLevel = LocalModelManager.Instance.Character_Level.GetMaxLevel();
        if (Save.GetLevel() >= lastLevel)
            return paid;

        Save.Modify_Exp(exp, updateui: true);
        while (Save.GetCanLevelUp() && Save.GetLevel() < lastLevel)
        {
            Save.LevelUp();
            paid.AddRange(LevelUpUICtrl.GrantRewards(Save.GetLevel()));
        }
        Facade.Instance.SendNotification(NotifyConst.MainUI.UpdatePage); // a level may have opened tabs
        return paid;
    }
}
