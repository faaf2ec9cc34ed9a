/*
 * A timed challenge that is lost when its time runs out; the plate shows the time left as the
 * clock runs.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>Reach the last door in time.</summary>
public sealed class ChallengeMode101 : TimedChallengeMode
{
    Label? Text_Value;

    protected override string Reporter => "ChallengeCondition101";

    public override string GetSuccessString() => Say("{0}分钟内通关", currenttime / 60);

    protected override void OnStart()
    {
        // Looked up before base.OnStart, so that a ShowTime call made in there already has its
        // label.
        Text_Value = FindText("Text_Value");
        base.OnStart();
    }

    protected override void ShowTime() => Text_Value?.Text = Utils.GetSecond2String(currenttime);

    protected override void OnTimeUp() => OnFailure();
}
