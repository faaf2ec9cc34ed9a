using static TableTool.Drop_DropModel;

namespace Kilnheart;

/// <summary>How talks and gifts win a person's favour, and what the first talk of a day pays.</summary>
public static class CampFavour
{
    const int TopRank = 5;
    const int FavourPerLikedGift = 40;
    const int FavourPerOtherGift = 20;
    const int DiamondChancePercent = 20;

    /// <summary>Flowers, chicken legs and beer.</summary>
    public static readonly int[] Gifts = [13, 14, 15];

    // By rank of favour.
    static readonly int[] firstTalkGold = [100, 200, 300, 400, 600, 800];
    static readonly int[] firstTalkDiamonds = [5, 10, 20, 30, 30, 30];

    /// <summary>Says why the person won't talk now; null if they will.</summary>
    public static string? TalkRefusal(LocalSave.CampRoleOne person)
    {
        if (person.isFavorMax)
            return Say("Filling_Enough");
        if (person.TodayGet >= person.FavDayAddValue)
            return Say("Today_Filling_Enough");
        if (person.TodayTalkTime >= person.TalkLimit)
            return Say("Camp_Talk_Enough");
        return (Clock.UtcNow - person.lastTalkTime).TotalMinutes < person.TalkCD
            ? Say("Talk_CD_tips", person.TalkCD)
            : null;
    }

    /// <summary>A talk that goes especially well gives more favour, and the day's talks begin anew.</summary>
    public static void Talk(LocalSave.CampRoleOne person)
    {
        person.TodayTalkTime++;
        person.lastTalkTime = Clock.UtcNow;
        int gain = person.CommonTalkAdd;
        if (person.TodayTalkTime == person.RandTalkTime)
        {
            gain = person.CritAdd;
            person.TodayTalkTime = 0;
            person.RandTalkTime = 0;
        }
        person.TodayGet += gain;
        RefreshValue(person, gain);
    }

    /// <summary>However many things are handed over, they count as one gift of the day.</summary>
    public static void Give(LocalSave.CampRoleOne person, int good, int count)
    {
        person.TodayGiftTime++;
        Camps.Goods.AddNum(good, -count);
        RefreshValue(person, count * (good == person.GiftType ? FavourPerLikedGift : FavourPerOtherGift));
    }

    /// <summary>Rank by rank, so that a large gain pays for every rank that it passes.</summary>
    public static void RefreshValue(LocalSave.CampRoleOne person, int gain)
    {
        while (person.FavoriteIndex <= TopRank && !person.isFavorMax)
        {
            int threshold = person.FavoriteUpValue;
            int missing = Math.Max(0, threshold - person.Favorability);
            if (gain < missing)
                break;
            gain -= missing;
            person.AddFavNum(missing - threshold);
            person.UpFavoriteName();
        }
        person.AddFavNum(gain);
    }

    /// <summary>Ranks beyond the table's last are paid like that one.</summary>
    public static DropData RollFirstTalkReward(LocalSave.CampRoleOne person)
    {
        int rank = Math.Min(person.FavoriteIndex, TopRank);
        return GameLogic.Roll(DiamondChancePercent / 100f)
            ? new DropData(PropType.eCurrency, (int)CurrencyType.Diamond, firstTalkDiamonds[rank])
            : new DropData(PropType.eCurrency, (int)CurrencyType.Gold, firstTalkGold[rank]);
    }
}
