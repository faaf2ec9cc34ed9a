/*
 * Counts beaten waves against a goal while the clock runs. WaveOver raises the count and
 * UpdateMonster shows it; reaching the goal schedules the win, and running out of time loses.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>Beat a number of waves in time. The parameter reads "seconds,waves".</summary>
public sealed class ChallengeMode103 : TimedChallengeMode
{
    const float SecondsBeforeResult = .5f;

    Label? Text_TimeValue;
    Label? Text_CountValue;

    /// <summary>Waves that are beaten, and waves to beat.</summary>
    int currentwave;
    int allmonster;
    /// <summary>
    /// Set once the win is scheduled, so that a further wave can't schedule it again.
    /// </summary>
    bool bSuccess;

    protected override string Reporter => "ChallengeCondition103";

    /// <summary>
    /// Names alltime, not currenttime, so the text stays the same while the clock runs.
    /// </summary>
    public override string GetSuccessString() => Say("{0}秒内击杀{1}只怪物", alltime, allmonster);

    public override void SetChallengeCondition(int usetime, int curwave)
    {
        base.SetChallengeCondition(usetime, curwave);
        currentwave = curwave;
    }

    public override void WaveOver()
    {
        currentwave++;
        UpdateMonster();
    }

    protected override void OnInit()
    {
        // "60,5" gives 60 seconds and 5 waves.
        string[] parts = mData.Split(',');
        alltime = Number(parts[0], "strs[0]:");
        currenttime = alltime;
        if (parts is [_, var waves, ..])
            allmonster = Number(waves, "strs[1]:");
        else
            SdkManager.Bugly_Report(Reporter, $"[{mData}] length < 2.");
    }

    protected override void OnStart()
    {
        Text_TimeValue = FindText("Condition1/Text_Value");
        Text_CountValue = FindText("Condition2/Text_Value");
        base.OnStart();
        UpdateMonster();
    }

    protected override void OnUpdate() => GameLogic.Map.waveroom_startcreatewave();

    protected override void ShowTime() => Text_TimeValue?.Text = SayValue("battle_level_nexttime", currenttime);

    protected override void OnTimeUp()
    {
        ShowTime();
        OnFailure();
    }

    void UpdateMonster()
    {
        // A count beyond the goal is not shown, so the plate stays at 5/5.
        if (currentwave <= allmonster)
            Text_CountValue?.Text = SayValue("battle_level_wave", $"{currentwave}/{allmonster}");
        if (currentwave < allmonster || bSuccess)
            return;
        bSuccess = true;
        // Clearing comes first: it stops pending timers in the pool from ending the run during the
        // short wait, and done afterwards it would drop the win's own timer.
        timers.Clear();
        timers.Get().Wait(SecondsBeforeResult).Call(OnSuccess);
    }
}
