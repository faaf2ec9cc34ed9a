using Match = Kilnheart.NotifyConst.MatchDefenceTime;

namespace Kilnheart;

/// <summary>The match: have more gold than the other player when the time is up.</summary>
public sealed class ChallengeMode106 : TimedChallengeMode
{
    /// <summary>Which of a wave's three lists of maps both players draw from.</summary>
    const int MapList = 0;

    /// <summary>For the other player's last score. Who has vanished sends none.</summary>
    const float LongestWaitSeconds = 5;

    /// <summary>How the other player's match has ended, as far as this game can know.</summary>
    enum Ending
    {
        None,
        TimeUp,
        Left,
        LineLost,
    }

    BattleMatchDefenceTime_ConditionCtrl? mCtrl;

    /// <summary>None until the server has sent the seed.</summary>
    XRandom? mRandom;

    // Both clocks differ a little, and only the scores at their ends count.
    bool isMeOver;
    Ending otherEnding;

    protected override bool IgnoresPause => true;

    public override string GetSuccessString() => Say("防守{0}秒", currenttime);

    public override void SendEvent(string eventname, object? body)
    {
        switch (eventname, body)
        {
            case (Match.me_updatename, string name):
                mCtrl?.SetMeName(name);
                break;
            case (Match.other_updatename, string name):
                mCtrl?.SetOtherName(name);
                break;
            case (Match.me_updatescore, int score) when !isMeOver:
                mCtrl?.SetMeScore(score);
                MatchDefenceTimeSocketCtrl.Instance?.Send(MatchMessageType.eScoreUpdate, score);
                break;
            case (Match.other_over, _):
                EndOther(Ending.TimeUp);
                break;
            case (Match.other_left, _):
                EndOther(Ending.Left);
                break;
            case (Match.line_lost, _):
                EndOther(Ending.LineLost);
                break;
            case (Match.other_updatescore, int score):
                mCtrl?.SetOtherScore(score);
                break;
            case (Match.other_dead or Match.other_learn_skill or Match.other_reborn, _):
                mCtrl?.ShowInfo(eventname, body);
                break;
            case (Match.set_random_seed, long seed):
                mRandom = new(seed);
                mRandom.nextInt(0, 3); // the other player's game spends this number too
                break;
        }
    }

    public override object? GetEvent(string eventname) =>
        eventname switch
        {
            Match.get_random_roomid_row => MapList,
            Match.get_random_int => NextRandom(),
            Match.get_xrandom => mRandom,
            _ => null,
        };

    protected override void OnStart()
    {
        mCtrl = mParent?.Get<BattleMatchDefenceTime_ConditionCtrl>();
        base.OnStart();
        mCtrl?.SetMeScore(0);
        mCtrl?.SetOtherScore(0);
    }

    protected override void ShowTime() => mCtrl?.SetTime(currenttime);

    protected override void OnTimeUp()
    {
        ShowTime();
        isMeOver = true;
        MatchDefenceTimeSocketCtrl.Instance?.Send(MatchMessageType.eGameEnd, 0);
        if (otherEnding != Ending.None)
            ShowResult();
        else
            timers.Get().Unscaled().Wait(LongestWaitSeconds).Call(ShowResult);
    }

    void EndOther(Ending ending)
    {
        if (otherEnding != Ending.None)
            return;
        otherEnding = ending;
        if (ending != Ending.TimeUp)
            mCtrl?.ShowOtherGone(ending == Ending.Left ? "match_left" : "match_out_of_reach");
        if (isMeOver)
            ShowResult();
    }

    /// <summary>Who can't know the other's last score never wins: the other game may name its own player.</summary>
    void ShowResult()
    {
        MatchDefenceTimeSocketCtrl.Instance?.Close();
        End(won: otherEnding == Ending.Left || otherEnding == Ending.TimeUp && mCtrl?.isWin == true);
    }

    int? NextRandom()
    {
        if (mRandom == null)
            SdkManager.Bugly_Report(nameof(ChallengeMode106), "OnGetEvent get_random_int mRandom is null.");
        return mRandom?.nextInt();
    }
}
