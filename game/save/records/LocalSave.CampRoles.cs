namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>Rewards written as "type_id_count,type_id_count".</summary>
    internal static List<Drop_DropModel.DropData> Rewards(string? text) =>
        [
            .. (text ?? "")
                .Split(',', StringSplitOptions.RemoveEmptyEntries)
                .Select(one => one.Split('_'))
                .Where(parts => parts.Length >= 3)
                .Select(parts => new Drop_DropModel.DropData(
                    (PropType)Column.Whole(parts[0]),
                    Column.Whole(parts[1]),
                    Column.Whole(parts[2])
                )),
        ];

    public void InitCampRole() => mCampRoleData.Init();

    /// <summary>Up to three roles of BestNPC. Once drawn they stay.</summary>
    public List<CampRoleOne> GetNPCReward()
    {
        var best = userInfo.BestNPC.Values.ToList();
        if (best.Count == 0)
            return [];
        if (userInfo.nowNPC.Count > 0 || !isRefeshTime(userInfo.lastNPCRewardTime))
            return userInfo.nowNPC;
        userInfo.lastNPCRewardTime = Utils.CurrentTime;
        userInfo.nowNPC.AddRange(
            best.Count < 4 ? best : GameLogic.RandomIntArray(3, 0, best.Count).Select(i => best[i])
        );
        userInfo.Refresh();
        return userInfo.nowNPC;
    }

    // ---- exchanges left today, for all camps

    public int[] GetCampExchangeNumLst()
    {
        if (NewDay(ref userInfo.lastRefreshExTime))
        {
            userInfo.exchangenum = [.. UserInfo._exchangeNum];
            userInfo.Refresh();
        }
        return userInfo.exchangenum;
    }

    /// <summary>A number above 0 is the new count; a negative one takes from what is left.</summary>
    public void SetCampExchangeNum(int index, int num)
    {
        if (num > 0)
            userInfo.exchangenum[index] = num;
        else if (userInfo.exchangenum[index] > 0)
            userInfo.exchangenum[index] += num;
        userInfo.Refresh();
    }
}
