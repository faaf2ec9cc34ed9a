using Engine.Interface;

namespace Kilnheart;

/// <summary>The player's level with its experience bar, which fills through every level that a gain brings.</summary>
public sealed class MainUIBattleLevelCtrl : Component
{
    const float PauseSeconds = .03f;

    public Label Text_Level = null!;
    public ProgressCtrl mProgress = null!;

    /// <summary>Seconds for filling one whole bar.</summary>
    public float progresstime = 1;

    static LocalSave Save => LocalSave.Instance;
    static Character_LevelModel Levels => LocalModelManager.Instance.Character_Level;

    public void UpdateLevel()
    {
        SetLevel(Save.GetLevel());
        SetExp(Save.GetExp(), Levels.GetExp(Save.GetLevel()));
    }

    public void SetLevel(int level) => Text_Level.Text = level.ToString();

    public void SetExp(long current, int max) => mProgress.Value = current / (float)max;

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
        float share = Save.GetExp() / (float)Levels.GetExp(level);
        float seconds = 0;
        while (level < lastLevel && exp >= Levels.GetExp(level))
        {
            exp -= Levels.GetExp(level);
            level++;
            seconds += AppendFill(seqparent, share, 1);
            share = 0;
            if (seqparent != null)
                AppendLevelUp(seqparent, level, isLast: level == lastLevel);
        }
        if (level < lastLevel)
            seconds += AppendFill(seqparent, share, exp / (float)Levels.GetExp(level));
        Save.SetLevel(level);
        Save.SetExp((int)Math.Min(exp, int.MaxValue));
        return seconds;
    }

    float AppendFill(Tween? sequence, float from, float to)
    {
        float seconds = Math.Max(0, to - from) * progresstime;
        sequence?.Then(Tweens.To(() => from, share => mProgress.Value = share, to, seconds));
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
                mProgress.Value = isLast ? 1 : 0;
            })
            .Wait(PauseSeconds);
    }
}
