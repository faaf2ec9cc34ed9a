using Engine.Files;

namespace Kilnheart;

// The chapter that is chosen in the menu, one for each difficulty. The preferences remember both.
public sealed partial class BattleModuleData
{
    static readonly ChapterChoice normalChoice = new("Level_CurrentStage_Local");
    static readonly ChapterChoice heroChoice = new("HardLevel_CurrentStage_Local");

    static BattleModuleData() =>
        Game.Resetting += static () =>
        {
            normalChoice.Forget();
            heroChoice.Forget();
        };

    /// <summary>The chapter being played; outside of runs, the one chosen in normal difficulty.</summary>
    public static int Level_CurrentStage
    {
        get =>
            InHeroRun ? HardLevel_CurrentStage
            : InTrial ? LocalModelManager.Instance.Achieve_Achieve.GetStage(GameLogic.BattleData.ActiveID)
            : normalChoice.Get(LocalSave.Instance.mStage);
        set => normalChoice.Set(value);
    }

    /// <summary>The chapter of the difficulty that the menus show.</summary>
    public static int HardLevel_CurrentStage
    {
        get => ShowsHeroDifficulty ? heroChoice.Get(LocalSave.Instance.mHardStage) : Level_CurrentStage;
        set => (ShowsHeroDifficulty ? heroChoice : normalChoice).Set(value);
    }

    public static int Position_Choose
    {
        get => Preferences.Get(nameof(Position_Choose), 0);
        set => Preferences.Set(nameof(Position_Choose), value);
    }

    static bool ShowsHeroDifficulty => GameLauncher.Instance.curLevelModel == LevelModel.Hero;
    static bool InHeroRun => GameLogic.InGame && ShowsHeroDifficulty && GameLogic.BattleData.mMode == GameMode.eLevel;

    /// <summary>A trial plays its achievement's chapter, whichever is chosen.</summary>
    static bool InTrial => GameLogic.InGame && GameLogic.BattleData.Challenge_ismainchallenge;

    /// <summary>A player who has not chosen yet begins at the last open chapter.</summary>
    public void InitState()
    {
        if (!Preferences.Has(normalChoice.Key))
            Level_CurrentStage = LocalSave.Instance.mStage.CurrentStage;
    }

    /// <summary>Deletes both stored choices, so that the next player begins with his own chapter.</summary>
    public static void RemoveStageLocal()
    {
        Preferences.Delete(normalChoice.Key);
        Preferences.Delete(heroChoice.Key);
    }

    /// <summary>Whether some monsters of the chosen chapter are elites.</summary>
    public static bool IsHeroMode() => InHeroRun || IsHeroMode(Level_CurrentStage);

    public static bool IsHeroMode(int stageid) => stageid > GameConfig.HeroModeStage;

    sealed class ChapterChoice(string key)
    {
        const int Unread = 0;
        int chapter = Unread;

        public string Key => key;
        static int LastChapter => LocalModelManager.Instance.Stage_Level_stagechapter.GetMaxChapter();

        /// <summary>Never beyond the last chapter that the record has opened.</summary>
        public int Get(LocalSave.Stage? record)
        {
            if (chapter == Unread)
                chapter = Preferences.Get(key, 1);
            int unlocked = Math.Clamp(record?.CurrentStage ?? 1, 1, LastChapter);
            chapter = Math.Clamp(chapter, 1, unlocked);
            return chapter;
        }

        public void Set(int value)
        {
            if (value < 1 || value > LastChapter)
                return;
            chapter = value;
            Preferences.Set(key, value);
            Facade.Instance.SendNotification(NotifyConst.MainUI.LayerUpdate);
        }

        public void Forget() => chapter = Unread;
    }
}
