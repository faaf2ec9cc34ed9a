/*
 * Turns two scores into a divided bar and a highlighted name. Both score setters store their value
 * and call update_progress, which splits the width, moves the light to the seam and passes the
 * leader to Pulse. Pulse remembers that name in t_name, so it acts on a change of lead and not on
 * each point.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>The strip of a match: the time left, both names, and a bar that the two scores push to and fro.</summary>
public sealed class BattleMatchDefenceTime_ConditionCtrl : Component
{
    const float LeaderScale = 1.35f;
    const float PulseScale = 1.5f;
    const float PulseSeconds = .1f;
    const float ShakeDegrees = 5;

    public Label Text_Time = null!;
    public Label Text_Me_Name = null!;
    public Label Text_Me_Score = null!;
    public Label Text_Other_Name = null!;
    public Label Text_Other_Score = null!;
    public Node Progress_BG = null!;
    public Node Progress_Me = null!;
    public Node Progress_Other = null!;
    public Node Progress_Light = null!;
    public BattleMatchDefenceTime_InfoCtrl mInfoCtrl = null!;

    int score_me;
    int score_other;

    /// <summary>The name that has pulsed last.</summary>
    Node? t_name;
    Tween? seq_name;

    /// <summary>
    /// A tie does not count as a win.
    /// </summary>
    public bool isWin => score_me > score_other;

    public void SetTime(int seconds) => Text_Time.Text = Utils.GetSecond2String(seconds);

    public void SetMeName(string name) => Text_Me_Name.Text = name;

    public void SetOtherName(string name) => Text_Other_Name.Text = name;

    public void SetMeScore(int score)
    {
        score_me = score;
        Text_Me_Score.Text = Digits.Grouped(score);
        update_progress();
    }

    public void SetOtherScore(int score)
    {
        score_other = score;
        Text_Other_Score.Text = Digits.Grouped(score);
        update_progress();
    }

    /// <summary>Says why the other score won't change any more, and says it in its place.</summary>
    public void ShowOtherGone(string reason)
    {
        // Only the text is replaced: score_other keeps the last score, so the bar and isWin still
        // reckon with it.
        Text_Other_Score.Text = Say(reason);
        ShowInfo(NotifyConst.MatchDefenceTime.other_left, reason);
    }

    public void ShowInfo(string eventname, object? body) => mInfoCtrl.ShowInfo(eventname, body);

    public void KillSeq() => seq_name?.Kill();

    protected override void Created() => update_progress();

    void update_progress()
    {
        // The cast comes before the sum, which avoids integer overflow and makes the division
        // below a fractional one.
        float both = (float)score_me + score_other;
        float allwidth = Progress_BG.MakeRect().Width;
        // Without points on either side the bar is halved, which also avoids 0/0. With a width of
        // 400 and scores of 30 and 10, mine is 300, the other part 100, and the light sits at 300
        // - 200 = 100.
        float mine = allwidth * (both == 0 ? .5f : score_me / both);
        Progress_Me.MakeRect().Width = mine;
        Progress_Other.MakeRect().Width = allwidth - mine;
        Progress_Light.MakeRect().Place = new(mine - allwidth / 2, 0);
        // While the opponent has no points, no name starts to pulse.
        if (score_other == 0)
            return;
        if (score_me == score_other)
            KillSeq();
        else
            Pulse(isWin ? Text_Me_Name.Node : Text_Other_Name.Node);
    }

    void Pulse(Node leader)
    {
        if (leader == t_name)
            return;
        KillSeq();
        // A killed tween leaves the name at whatever size and angle it had reached, so the former
        // leader is set upright at normal size.
        t_name?.LocalScale = Vector3.One;
        t_name?.LocalRotation = Quaternion.Identity;
        t_name = leader;
        // The leader stands out at 1.35 and the pulse swings from there to 1.5 and back.
        leader.LocalScale = new(LeaderScale);
        seq_name = Tweens
            .Sequence(this)
            .Then(leader.ScaleTo(PulseScale, PulseSeconds))
            .And(leader.Shake(ShakeDegrees, PulseSeconds))
            .Ease(Ease.Out)
            .ThereAndBack()
            .Unscaled();
    }
}
