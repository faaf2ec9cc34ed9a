/*
 * Ends once time has passed on Updater.AliveTime since the condition was made.
 */
namespace Kilnheart;

public class ConditionTime : ConditionBase
{
    public float time;

    protected override void Init() { }

    public override bool IsEnd() => Clock.HasPassed(time, starttime, Updater.AliveTime);
}
