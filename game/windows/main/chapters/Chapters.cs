namespace Kilnheart;

/// <summary>What the menu's windows share about chapters: the player's progress in them, and starting a run.</summary>
public static class Chapters
{
    /// <summary>The energy is seen leaving the currency bar before the curtain falls.</summary>
    const float StartDelaySeconds = .4f;

    public static Stage_Level_stagechapterModel Table => LocalModelManager.Instance.Stage_Level_stagechapter;

    public static int Count => Table.GetMaxChapter();

    public static bool IsHeroDifficulty => GameLauncher.Instance.curLevelModel == LevelModel.Hero;

    /// <summary>The record of the difficulty that the menu shows.</summary>
    public static LocalSave.Stage Progress =>
        IsHeroDifficulty ? LocalSave.Instance.mHardStage : LocalSave.Instance.mStage;

    /// <summary>The chapter that a run would play in the difficulty that the menu shows.</summary>
    public static int Chosen
    {
        get => BattleModuleData.HardLevel_CurrentStage;
        set => BattleModuleData.HardLevel_CurrentStage = value;
    }

    /// <summary>The player has passed the chosen chapter in normal difficulty. The last one has no next, so its victory counts.</summary>
    static bool IsChosenPassed =>
        LocalSave.Instance.ChapterReached > Chosen
        || Chosen == Count && LocalSave.Instance.mStage.MaxLevel >= Table.GetAllMaxLevel(Count);

    public static int Clamp(int chapter) => Math.Clamp(chapter, 1, Count);

    /// <summary>Starts a run of the chosen chapter, or tells the player why not.</summary>
    public static void OnClickPlay()
    {
        if (IsHeroDifficulty && !IsChosenPassed)
            TipsUIManager.Instance.Show(Say("Chapter_NormalFirst"));
        else if (!USDKUtils.UCommon.IsHaveInternet)
            TipsUIManager.Instance.Show(ETips.Tips_NeedNet);
        else if (LocalSave.Instance.GetKey() < GameConfig.GetModeLevelKey())
            KeyBuyUICtrl.Offer(KeyBuySource.EMAIN_BATTLE);
        else
            StartSoon(PlayInternal);
    }

    /// <summary>Shows the energy go, and keeps touches away until the run starts.</summary>
    public static void StartSoon(Action start)
    {
        Facade.Instance.SendNotification(NotifyConst.UI_Currency.UseCurrencyKey);
        WindowUI.ShowMask(true);
        Tweens.Wait(StartDelaySeconds).Call(static () => WindowUI.ShowMask(false)).Call(start);
    }

    static void PlayInternal()
    {
        VortelAssetBundleManager.Instance?.UnloadRetainedAB();
        GameLogic.PlayBattle_Main();
        RunClock.Start();
    }
}
