namespace Kilnheart;

/// <summary>Ends every run with the result panel of its mode.</summary>
public sealed class GameOverModuleMediator() : ModePanelMediator("GameOverUI")
{
    public const string NAME = nameof(GameOverModuleMediator);

    static BattleModuleData Run => GameLogic.BattleData;

    /// <summary>From a guard fight to the camp in which it was begun.</summary>
    public static void ReturnToMenu()
    {
        bool wasGuardFight = Run.GetMode() == GameMode.eChallenge103;
        WindowUI.ShowLoading(OpenMenu, end1: null, end2: null, BattleLoadProxy.LoadingType.eMiss);

        void OpenMenu()
        {
            WindowUI.ShowWindow(WindowID.WindowID_Main);
            if (wasGuardFight)
                Kilnheart.Facade.Instance.SendNotification(NotifyConst.MainUI.GotoCamp);
        }
    }

    protected override void OnRegisterEvery()
    {
        TipsManager.Instance.Clear(); // one about the last skill would lie over the result
        GameLogic.Sound?.PlayResult(Run.Win ? SoundUIType.eRunWon : SoundUIType.eRunLost);
        var extra = LocalSave.Instance.SaveExtra;
        extra.overopencount++;
        extra.Refresh();
        LocalSave.Instance.Achieve_ExcuteCurrentStage();
        LocalSave.Instance.Achieve_ExcuteGlobal();
        if (LoadPanel(PanelName()))
            mCurrentModeCtrl!.Open();
        else
            WindowUI.ShowWindow(WindowID.WindowID_Main);
    }

    protected override void OnRemoveAfter()
    {
        Run.ActiveID = 0;
        Run.Challenge_DeInit();
        GameLogic.SetInGame(false);
        mCurrentModeCtrl?.Close();
    }

    static string? PanelName() =>
        (Run.mEnterSource, Run.GetMode()) switch
        {
            (BattleSource.eWorld, _) => "GameOverLevel",
            (BattleSource.eMatch, _) or (_, GameMode.eMatchDefenceTime) => "GameOverMatchDefenceTime",
            (_, >= GameMode.eChallenge101 and <= GameMode.eChallenge104) => "GameOverChallenge",
            (_, GameMode.eNone or GameMode.eChallengeHangUp or GameMode.eSurvival) => null,
            _ => "GameOverLevel",
        };
}

public sealed class GameOverExample() : RunExample(WindowID.WindowID_GameOver)
{
    protected override void Prepare(EntityHero hero)
    {
        GameLogic.BattleData.SetLayer(23);
        GameLogic.BattleData.AddGold(1280);
        GameLogic.BattleData.SetRewardType(TurnTableType.Reward_All3);
        // More than the list shows at once: the bonus triples every piece of a long run.
        foreach (int piece in (int[])[1010201, 1030201, 1051201, 1060501])
            GameLogic.BattleData.AddEquip(new() { EquipID = piece, Count = 1 });
    }
}
