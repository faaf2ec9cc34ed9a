using Engine.Interface;
using static TableTool.Drop_DropModel;

namespace Kilnheart;

/// <summary>The result of the guard fight and of a challenge. All that it shows is granted as it opens.</summary>
public sealed class GameOverChallengeCtrl : GameOverModeCtrlBase
{
    public const int ContributionGood = 16;
    internal const int LeastContributionPerWave = 50;
    internal const int MostContributionPerWave = 99;

    public Label Text_Content = null!;
    public Label Text_Wave = null!;
    public Label Text_Time = null!;
    public Node Cheer = null!;
    public Node Empty = null!;
    public RewardGrid Rewards = null!;
    public ButtonCtrl Button_Close = null!;

    bool won;
    int waves;
    int seconds;

    static BattleModuleData Run => GameLogic.BattleData;
    static LocalSave Save => LocalSave.Instance;
    static bool IsGuardFight => Run.GetMode() == GameMode.eChallenge103;

    public override void OnInit() => Button_Close.onClick = GameOverModuleMediator.ReturnToMenu;

    public override void OnOpen()
    {
        won = Run.Win;
        waves = IsGuardFight ? Save.BattleIn_GetWaveId() : 0;
        seconds = IsGuardFight ? Run.Challenge_UseTime() : Run.GetGameTime();
        var rewards = Settle();
        Cheer.Active = won;
        Empty.Active = rewards.Count == 0;
        Rewards.Show(rewards);
    }

    public override void OnLanguageChange()
    {
        Text_Content.Text = Say(
            !won ? "You loss."
            : IsGuardFight ? "守卫成功"
            : "You win!"
        );
        Text_Wave.Text = IsGuardFight ? SayValue("守卫波数", waves) : Run.Challenge_GetGoal();
        Text_Time.Text = SayValue("消耗时间", Utils.GetSecond2String(seconds));
    }

    List<DropData> Settle()
    {
        var result = new RunResult();
        if (won && Run.ActiveID == Save.Challenge_GetID())
        {
            result.AddGold(Run.Challenge_GetRewardGold());
            Save.ChallengeSucceed();
        }
        int contribution = waves * GameLogic.Random(LeastContributionPerWave, MostContributionPerWave + 1);
        if (contribution > 0)
            result.Rewards.Insert(result.Gold > 0 ? 1 : 0, new(PropType.eCamp, ContributionGood, contribution));
        result.SettleChallenge();
        return result.Rewards;
    }
}
