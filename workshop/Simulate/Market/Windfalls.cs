using Kilnheart;
using TableTool;
using static TableTool.Drop_DropModel;

namespace Workshop.Simulate;

/// <summary>All that can come without a price, and from where. Each comes once, once a day or by the clock.</summary>
public static class Windfalls
{
    static LocalModelManager Tables => LocalModelManager.Instance;

    public static IEnumerable<(string Source, Good Good)> All()
    {
        (string Source, IEnumerable<Amount> Amounts)[] sources =
        [
            .. Tables.Drop_Drop.GetAllBeans().Select(row => ($"drop {row.DropID}", Amount.Drawn(row.DropID))),
            Listed("a level", Tables.Character_Level.GetAllBeans().SelectMany(row => GetDropDatas(row.Rewards))),
            Listed("a chapter's chest", Tables.Box_ChapterBox.GetAllBeans().SelectMany(InBothDifficulties)),
            Listed("an achievement", Tables.Achieve_Achieve.GetAllBeans().SelectMany(row => row.GetRewards())),
            Listed("a video", Tables.Video_video.GetAllBeans().Select(row => GetDropData(row.Data))),
            Listed("a task", Tables.CampTask_camptask.GetAllBeans().SelectMany(Tables.CampTask_camptask.DropData)),
            Listed("the ladder", IdleSettings.Instance.Ladder.SelectMany(step => Rewards.ReadList(step.RewardCode))),
            Listed("the idle page", IdleIncome.RewardsFor(IdleIncome.MostSeconds / 60)),
            Listed("signing in", Income.SignInGifts),
            ("the harvest", Tables.Drop_harvest.GetAllBeans().SelectMany(row => row.EquipIdAndWeight).Select(Grown)),
            ("the camp's gate", [1 * Good.Camp(GameOverChallengeCtrl.ContributionGood)]),
        ];
        return sources.SelectMany(one => one.Amounts.Select(amount => (one.Source, amount.Good)));
    }

    static (string, IEnumerable<Amount>) Listed(string source, IEnumerable<DropData> rewards) =>
        (source, Amount.Of(rewards));

    static List<DropData> InBothDifficulties(Box_ChapterBox box) => GetDropDatas([.. box.Reward, .. box.RewardHard]);

    static Amount Grown(string idAndWeight)
    {
        int id = Column.Whole(idAndWeight.Split('_')[0]);
        return 1 * new Good(LocalSave.HarvestData.KindOf(id), id);
    }
}
