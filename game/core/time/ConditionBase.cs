namespace Kilnheart;

/// <summary>Something to wait for that began when it was made.</summary>
public abstract class ConditionBase
{
    protected readonly double starttime = Updater.AliveTime;

    protected ConditionBase() => Init();

    protected abstract void Init();

    public virtual bool IsEnd() => true;
}
