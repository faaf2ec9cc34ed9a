/*
 * Shows the current wave and the seconds until the next, rewriting the label when the whole second
 * changes. SetInfo restarts the count and draws at once. When the count runs out, Frame moves on
 * to the next wave itself and feeds the data back through SetInfo.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>Counts down to the next wave of a room.</summary>
public sealed class BattleLevelWaveCtrl : Component
{
    public Node child = null!;
    public Label Text_Wave = null!;

    BattleLevelWaveData mData = new();
    double starttime;
    int? shownSeconds;

    public void SetInfo(BattleLevelWaveData data)
    {
        mData = data;
        starttime = Updater.AliveTime;
        shownSeconds = null;
        child.Active = data.showui;
        Frame();
    }

    protected override void Frame()
    {
        int seconds = Utils.Ceil(mData.lasttime - Clock.Since(starttime));
        if (!mData.showui || seconds == shownSeconds)
            return;
        // Rounding up keeps 0 on show for a full second: with a lasttime of 10, the wave turns at
        // 11 seconds.
        if (seconds < 0)
        {
            mData.currentwave++;
            mData.showui = !mData.is_last_wave();
            SetInfo(mData);
            return;
        }
        shownSeconds = seconds;
        string wave = SayValue("battle_level_wave", $"{mData.currentwave}/{mData.maxwave}");
        Text_Wave.Text = $"{wave}     {SayValue("battle_level_nexttime", Texts.GetSecond(seconds))}";
    }
}
