namespace Kilnheart;

/// <summary>What the camp page and the camps' windows share: prestige, the way from one to another, and their words.</summary>
public static class Camps
{
    /// <summary>The camp good that all five camps pay and charge.</summary>
    public const int PrestigeId = 10;

    public static LocalSave.TreasureCurrencyData Goods => LocalSave.Instance.GetTreasureCurrencyInfo();
    public static int Prestige => Goods.GetCurrencyNum(PrestigeId);
    public static string PrestigeCaption => Caption("Camp_Prestige", Digits.Grouped(Prestige));
    public static GuideManager.GuideCamps Tutorial => GameLogic.Hold.Guide.mCamps;

    /// <param name="amount">Negative for what is spent.</param>
    public static void AddPrestige(int amount)
    {
        Goods.AddNum(PrestigeId, amount);
        Facade.Instance.SendNotification(NotifyConst.CampUI.ReputationChange);
    }

    /// <summary>The first of them leads the camp and teaches.</summary>
    public static List<LocalSave.CampRoleOne> PeopleOf(LocalSave.CampOne camp) =>
        LocalSave.Instance.mCampRoleData.GetCampRoleOnes(camp.Id);

    /// <summary>Null for a function that has no window of its own.</summary>
    public static WindowID? WindowOf(CampFunctionType function) =>
        function switch
        {
            CampFunctionType.CampFunDonate => WindowID.WindowID_CampDonate,
            CampFunctionType.CampFunExchange => WindowID.WindowID_CampExchange,
            CampFunctionType.CampFunPromotion => WindowID.WindowID_CampPromotion,
            CampFunctionType.CampFunLearn => WindowID.WindowID_CampSkillLearn,
            CampFunctionType.CampFunMission => WindowID.WindowID_CampMission,
            CampFunctionType.CampFunDefine => WindowID.WindowID_CampGuard,
            _ => null,
        };

    /// <summary>Opens a window for this camp. It takes the place of a person's window.</summary>
    public static void Open(WindowID window, LocalSave.CampOne camp, LocalSave.CampRoleOne? person = null)
    {
        Facade.Instance.RegisterProxy(new CampRoleProxy(new() { CampOne = camp, CampRoleOne = person }));
        if (WindowUI.IsWindowOpened(WindowID.WindowID_CampRoleDetail))
            WindowUI.CloseWindow(WindowID.WindowID_CampRoleDetail);
        WindowUI.ShowWindow(window);
    }

    public static string RankCaption(LocalSave.CampOne camp) => Caption("当前职务", Say(camp.NowPositionName));

    /// <summary>A word, and its value in gold letters.</summary>
    public static string Caption(string tid, object value) => SayValue(tid, $"<color=#FFDA63>{value}</color>");

    public static void Tip(string tid) => TipsUIManager.Instance.ShowText(tid);
}
