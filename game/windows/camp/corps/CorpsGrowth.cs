using Engine.Files;

namespace Kilnheart;

/// <summary>How the corps rises from level to level.</summary>
public static class CorpsGrowth
{
    static LocalSave.UserInfo User => LocalSave.Instance.GetUserInfo();
    static long NeedExp =>
        LocalModelManager.Instance.Mercenary_MercenaryModel.GetBeanById(User.MercenaryLevel)?.needExp ?? long.MaxValue;
    static string BreakKey => "NeedBreak" + User.MercenaryLevel / CorpsLevels.LevelsPerRank;

    extension(LocalSave save)
    {
        /// <summary>Adds experience. Raises the corps by one level at most; every tenth needs a break-through.</summary>
        public void AddUserMercenaryExp(long num)
        {
            User.MercenaryExp += num;
            if (User.MercenaryExp >= NeedExp && !save.CheckNeedBreak())
            {
                WindowUI.ShowWindow(WindowID.WindowID_MercenaryLevelUp);
                User.MercenaryExp -= NeedExp;
                User.MercenaryLevel++;
            }
            save.SaveUserInfo(updateui: true);
        }

        public bool CheckNeedBreak() =>
            User.MercenaryLevel % CorpsLevels.LevelsPerRank == 0
            && User.MercenaryExp >= NeedExp
            && Preferences.Get(BreakKey, 0) == 0;

        public void MercenaryBreak()
        {
            Preferences.Set(BreakKey, 1);
            save.AddUserMercenaryExp(0);
        }
    }
}
