using Engine.Interface;

namespace Kilnheart;

/// <summary>The player's level with its experience bar, which fills through every level that a gain brings.</summary>
public sealed class MainUIBattleLevelCtrl : Component
{
    const float PauseSeconds = .03f;

    public Label Text_Level = null!;
    public Label Text_Exp = null!;
    public ProgressCtrl mProgress = null!;

    /// <summary>Seconds for filling one whole bar.</summary>
    public float progresstime = 1;

    static LocalSave Save => LocalSave.Instance;
    static Character_LevelModel Levels => LocalModelManager.Instance.Character_Level;

    public void UpdateLevel()
    {
        int needed = Levels.GetExp(Save.GetLevel());
        SetLevel(Save.GetLevel());
        SetExp(Math.Min(Save.GetExp(), needed), needed); // at the last level more may have come in
    }

    public void SetLevel(int level) => Text_Level.Text = level.ToString();

    public void SetExp(long current, int max)
    {
        mProgress.Value = current / (float)max;
        Text_Exp.Text = $"{Digits.Grouped(current)}/{Digits.Grouped(max)}";
    }

    /// <summary>
    /// Stores the gain at once and appends its animation to the sequence, which pauses while a level-up window is open.
    /// </summary>
    /// <returns>Seconds that the bar spends filling.</returns>
    public float AddExpAnimation(int addexp, Tween? seqparent)
    {
        int level = Math.Max(1, Save.GetLevel());
        int lastLevel = Levels.GetMaxLevel();
        if (level >= lastLevel)
            return 0;

        long exp = Save.GetExp() + addexp;
        long shown = Save.GetExp();
        float seconds = 0;
        while (level < lastLevel && exp >= Levels.GetExp(level))
        {
            exp -= Levels.GetExp(level);
            seconds += AppendFill(seqparent, level, shown, Levels.GetExp(level));
            level++;
            shown = 0;
            if (seqparent != null)
                AppendLevelUp(seqparent, level, isLast: level == lastLevel);
        }
        if (level < lastLevel)
            seconds += AppendFill(seqparent, level, shown, exp);
        Save.SetLevel(level);
        Save.SetExp((int)Math.Min(exp, int.MaxValue));
        return seconds;
    }

    float AppendFill(Tween? sequence, int level, long from, long to)
    {
        int needed = Levels.GetExp(level);
        float seconds = Math.Max(0, to - from) / (float)needed * progresstime;
        sequence?.Then(Tweens.To(() => from, exp => SetExp(exp, needed), to, seconds));
        return seconds;
    }

    // The rewards reach the save with the level, so that ending the game before their window loses nothing.
    void AppendLevelUp(Tween sequence, int level, bool isLast)
    {
        var granted = LevelUpUICtrl.GrantRewards(level);
        sequence
            .Call(() =>
            {
                sequence.Pause();
                LevelUpUICtrl.Announce(level, sequence.Resume, granted);
            })
            .Wait(PauseSeconds)
            .Call(() =>
            {
                SetLevel(level);
                SetExp(isLast ? Levels.GetExp(level) : 0, Levels.GetExp(level));
            })
            .Wait(PauseSeconds);
    }
}
