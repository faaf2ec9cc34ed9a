/*
 * A timed challenge that turns the end of its clock into a win if the hero still lives.
 * ChallengeMode105 builds on it.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>Stay alive until the time is up.</summary>
public class ChallengeMode102 : TimedChallengeMode
{
    Label? Text_Value;

    protected override string Reporter => "ChallengeCondition102";

    public override string GetSuccessString() => Say("生存{0}秒", currenttime);

    protected override void OnStart()
    {
        Text_Value = FindText("Text_Value");
        base.OnStart();
    }

    protected override void ShowTime() => Text_Value?.Text = currenttime.ToString();

    /// <summary>
    /// Without a hero the comparison with false fails, so the run counts as lost.
    /// </summary>
    protected override void OnTimeUp() => End(won: GameLogic.Self?.GetIsDead() == false);
}
