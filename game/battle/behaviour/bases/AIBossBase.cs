namespace Kilnheart;

/// <summary>A boss that makes up its mind anew for every pass.</summary>
public abstract class AIBossBase : AIBase
{
    protected AIBossBase() => bReRandom = true;
}
