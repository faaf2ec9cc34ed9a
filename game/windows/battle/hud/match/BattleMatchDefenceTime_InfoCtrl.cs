/*
 * Brings in a card for an event of the match and takes it away again. ShowInfo chooses text and
 * icon, show plays the clip forwards, and a tween on unscaled time later has show play it
 * backwards. Each new event restarts both the clip and the wait.
 */
using Engine.Animation;
using Engine.Drawing;
using Engine.Interface;
using Match = Kilnheart.NotifyConst.MatchDefenceTime;

namespace Kilnheart;

/// <summary>The card that tells what has just happened to the opponent.</summary>
public sealed class BattleMatchDefenceTime_InfoCtrl : Component
{
    const string Clip = "Card_InfoShow";
    const float SecondsShown = 3;

    public Node child = null!;
    public ClipPlayer ani = null!;
    public Label Text_Content = null!;
    public Image Image_Icon = null!;

    Tween? seq;

    public void ShowInfo(string eventname, object? body)
    {
        // Name and body type have to match together: a learnt skill comes with its int id, a
        // departure with the string of its reason.
        switch (eventname, body)
        {
            case (Match.other_learn_skill, int skill):
                Write("学习了", SpriteManager.GetSkillIconByID(skill));
                break;
            case (Match.other_dead, _):
                Write("死了", icon: null);
                break;
            case (Match.other_reborn, _):
                Write("复活了", icon: null);
                break;
            case (Match.other_left, string reason):
                Write(reason, icon: null);
                break;
        }
        show(true);
        // Otherwise the old wait would cut the new card short: with cards at 0 and 2 seconds, the
        // second would leave after 1 second.
        KillSequence();
        seq = Tweens.Sequence(this).Unscaled().Wait(SecondsShown).Call(() => show(false));
    }

    public void show(bool value)
    {
        // This only ever switches the node on. Hiding leaves it active, or the backward clip could
        // not be seen.
        child.Active |= value;
        ani[Clip]!.Speed = value ? 1 : -1;
        ani.PlayAnew(Clip);
    }

    public void KillSequence() => seq?.Kill();

    /// <summary>Text and icon stand side by side, centred as a pair.</summary>
    void Write(string tid, Sprite? icon)
    {
        Text_Content.Text = Say(tid);
        Image_Icon.Node.Active = icon != null;
        Image_Icon.Sprite = icon;
        var iconRect = Image_Icon.Node.MakeRect();
        // Half of the partner's width shifts each. With a text of 100 and an icon of 40, the text
        // is centred at -20 and the icon at 50, so they meet at 30 and the pair spans -70 to 70.
        Text_Content.Node.MakeRect().Place = new(icon == null ? 0 : -iconRect.Width / 2, 0);
        iconRect.Place = new(Text_Content.PreferredWidth / 2, 0);
    }
}
