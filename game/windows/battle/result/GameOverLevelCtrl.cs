using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>The result of a run through rooms: it settles the run at once, and then shows piece by piece what it earned.</summary>
public sealed class GameOverLevelCtrl : GameOverModeCtrlBase
{
    const float PopSeconds = .2f;
    const float PopStartScale = .3f;
    const float BeatSeconds = .1f;
    const float TitleSeconds = .4f;
    const float SecondsBeforeClose = 1;
    const int CellsInRow = 5;
    const float SingleRowDrop = 56;
    const int InterstitialPlace = 2;

    public Node Image_Title = null!;
    public Node Image_BG = null!;
    public Node Image_NewBest = null!;

    /// <summary>On the banner of a chapter that was won.</summary>
    public Node Cleared = null!;
    public HeroFigure Hero = null!;
    public Node stageparent = null!;
    public Node bestparent = null!;
    public Node getparent = null!;
    public Node getparents = null!;
    public Node Empty = null!;
    public Label Text_Stage = null!;
    public Label Text_Layer = null!;
    public Label Text_Beat = null!;
    public Label Text_Get = null!;

    /// <summary>On both sides of a short heading.</summary>
    public Node[] Line = [];
    public Image Image_Mutiple = null!;
    public RewardGrid Rewards = null!;
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Ad = null!;
    public ButtonCtrl Button_Hurry = null!;
    public MainUIBattleLevelCtrl mLevelCtrl = null!;
    public GameOver_NoNetCtrl mNoNetCtrl = null!;

    RunResult result = null!;
    int adMultiple;
    bool bShowGot;
    Tween? reveal;

    static BattleModuleData Run => GameLogic.BattleData;

    public override void OnInit()
    {
        Button_Close.onClick = OnClickClose;
        Button_Ad.onClick = OnClickAd;
        Button_Hurry.onClick = Hurry;
    }

    public override void OnOpen()
    {
        result = new RunResult();
        mNoNetCtrl.SetShow(false);
        mLevelCtrl.UpdateLevel();
        result.Settle();
        Image_NewBest.Active = result.IsNewBest;

        Button_Hurry.Node.Active = true;
        reveal = Tweens.Sequence(this).Unscaled().Wait(PopSeconds);
        Pop(reveal, Image_Title, TitleSeconds);
        Pop(reveal, stageparent, TitleSeconds);
        if (result.ClearedChapter)
            Celebrate(reveal);
        Pop(reveal, Image_BG, PopSeconds);
        reveal.Wait(BeatSeconds);
        if (result.Exp > 0)
            mLevelCtrl.AddExpAnimation(result.Exp, reveal);
        Pop(reveal, bestparent, PopSeconds);
        reveal.Wait(BeatSeconds);
        Pop(reveal, getparent, PopSeconds);
        reveal.Call(PlayGet);
    }

    public override void OnLanguageChange()
    {
        var activity = Run.mEnterSource == BattleSource.eActivity ? Run.ActiveData : null;
        Text_Stage.Text =
            activity == null ? Say("ChapterIndex_x", result.Chapter) : Say("难度:{0}", activity.Difficult);
        Text_Layer.Text = result.Room.ToString();
        string bonus = RunResult.BonusOf(Run.GetRewardType());
        Text_Get.Text = bonus == "" ? Say("GameOver_Items") : SayValue("GameTurn_Title", bonus);
        foreach (var line in Line)
            line.Active = bonus == "";
        mNoNetCtrl.OnLanguageUpdate();
        Text_Beat.Text =
            activity != null ? SayValue("消耗时间", Utils.GetSecond2String(Run.GetGameTime()))
            : Run.Challenge_ismainchallenge ? TrialVerdict()
            : ShareOfBeaten();
    }

    string ShareOfBeaten()
    {
        string share = LocalModelManager.Instance.Beat_beat.GetBeat(result.TotalRoom);
        return Say("击败", $"<color=#e06a10>{share}</color>");
    }

    /// <summary>Whether the run has met the achievement for which it was started, and what that asked for.</summary>
    static string TrialVerdict()
    {
        var trial = LocalSave.Instance.Achieve_Get(Run.ActiveID);
        string verdict = Say(trial.isfinish ? "You win!" : "You loss.");
        return $"<color=#e06a10>{verdict}</color> {trial.mCondition?.GetConditionString()}";
    }

    void Celebrate(Tween reveal)
    {
        Image_Title.Get<Image>()!.Sprite = Resources.Load<Sprite>("UI/ribbon-yellow");
        Hero.Clips?.Play("Cheer");
        Pop(reveal, Cleared, TitleSeconds);
    }

    static void Pop(Tween reveal, Node node, float seconds)
    {
        node.Active = false;
        node.LocalScale = new(PopStartScale);
        reveal.Call(() => node.Active = true).Then(node.ScaleTo(1, seconds).Ease(Ease.BackOut));
    }

    public bool HaveReward() => result.Rewards.Count > 0;

    /// <summary>Reveals the rewards, once.</summary>
    public void PlayGet()
    {
        if (bShowGot)
            return;
        bShowGot = true;
        Empty.Active = !HaveReward();
        if (result.Rewards.Count <= CellsInRow)
            getparents.MakeRect().Place -= new Vector2(0, SingleRowDrop);
        Rewards.Show(result.Rewards, AnimationEnd);
    }

    void AnimationEnd()
    {
        reveal = Tweens.Sequence(this).Unscaled().Wait(PopSeconds);
        if (result.Gold > 0 && VideoPlace.MoreGold.IsOffered())
        {
            adMultiple = DrawMultiple();
            Image_Mutiple.Sprite = SpriteManager.GetCharUI($"CoinMutiple_{adMultiple}");
            Pop(reveal, Button_Ad.Node, PopSeconds);
            reveal.Wait(SecondsBeforeClose - PopSeconds);
        }
        else
            CentreCloseButton();
        reveal.Call(() => Button_Hurry.Node.Active = false);
        Pop(reveal, Button_Close.Node, PopSeconds);
    }

    void Hurry()
    {
        reveal?.Finish();
        // Before the rewards it may have stopped for the window of a new level.
        if (!bShowGot)
            return;
        Rewards.Finish();
        reveal?.Finish();
    }

    static int DrawMultiple() => MultipleOf(GameLogic.Random(0, 100));

    /// <param name="roll">From 0 to 99.</param>
    internal static int MultipleOf(int roll) =>
        roll switch
        {
            >= 90 => 4,
            >= 70 => 3,
            _ => 2,
        };

    void OnClickAd()
    {
        if (!Button_Ad.Node.Active)
            return;
        Button_Ad.Node.Active = false;
        CentreCloseButton();
        VideoPlace.MoreGold.Play(() =>
        {
            result.MultiplyGold(adMultiple);
            Rewards.Shown.FirstOrDefault()?.InitCurrency((int)CurrencyType.Gold, result.Gold);
            TipsUIManager.Instance.Show(Say("金币加倍"));
        });
    }

    /// <summary>For when it stands alone.</summary>
    void CentreCloseButton() => Button_Close.Node.MakeRect().Place = Vector2.Zero;

    void OnClickClose()
    {
        if (!LocalSave.Instance.isVip)
            LocalSave.Instance.ShowThirdVideo(InterstitialPlace);
        WindowUI.ShowLoading(OpenMenu, end1: null, end2: null, BattleLoadProxy.LoadingType.eMiss);
    }

    void OpenMenu()
    {
        WindowUI.ShowWindow(WindowID.WindowID_Main);
        if (result.Gold > 0)
            Facade.Instance.SendNotification(NotifyConst.MainUI.GetGold, result.Gold);
    }
}
