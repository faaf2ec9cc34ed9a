namespace Kilnheart;

public class ConditionTime : ConditionBase
{
    public float time;

    protected override void Init() { }

    public override bool IsEnd() => time <= Updater.AliveTime - starttime;
}
