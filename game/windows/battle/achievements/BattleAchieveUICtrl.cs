using Engine.Assets;

namespace Kilnheart;

public sealed class BattleAchieveMediator() : MediatorBase("BattleAchieveUIPanel");

public sealed class BattleAchieveExample() : RunExample(WindowID.WindowID_BattleAchieve);

/// <summary>The chapter's achievements over a paused run. A tap on an open one starts a new run for it.</summary>
public sealed class BattleAchieveUICtrl : MediatorCtrlBase
{
    public Node Rows = null!;
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;

    /// <summary>
    /// Only within a chapter run: its keys pay for the trial that takes its place. A newcomer learns to walk first.
    /// </summary>
    public static bool IsOffered =>
        GameLogic.BattleData.GetMode() == GameMode.eLevel && !GameLogic.Hold.Guide.IsTutorialRun() && Trials.Count > 0;

    static List<int> Trials =>
        LocalModelManager.Instance.Achieve_Achieve.GetStageList(BattleModuleData.Level_CurrentStage, haveglobal: false);

    public override void OnInit()
    {
        Button_Close.onClick = Leave;
        Button_Shadow.onClick = Leave;
    }

    public override void OnLanguageChange()
    {
        GameTools.DestroyChildren(Rows);
        foreach (int id in Trials.OrderBy(LocalSave.Instance.Achieve_IsFinish).ThenBy(id => id))
            Template.Make("UIPanel/BattleUI/AchieveRow", Rows)!.Get<BattleAchieveOneCtrl>()!.Init(id, AskToPlayFor);
    }

    static void Leave() => WindowUI.CloseWindow(WindowID.WindowID_BattleAchieve);

    static void AskToPlayFor(int id) =>
        WindowUI.ShowPopWindowUI(Say("Achieve_Title"), Say("Achieve_LeaveRun"), () => PlayFor(id));

    static void PlayFor(int id)
    {
        WindowUI.ShowLoading(StartRun, end1: null, end2: null, BattleLoadProxy.LoadingType.eMiss);

        void StartRun()
        {
            LocalSave.Instance.BattleIn_DeInit(); // a run that has just been taken up would go on as the trial
            WindowUI.ShowWindow(WindowID.WindowID_Main);
            GameLogic.BattleData.Challenge_MainUpdateMode(id);
            WindowUI.ShowWindow(WindowID.WindowID_Battle);
            RunClock.Start();
        }
    }
}
