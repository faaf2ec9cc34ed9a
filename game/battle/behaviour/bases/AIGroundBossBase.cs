namespace Kilnheart;

/// <summary>A boss that makes up its mind anew for every pass, and that can burrow.</summary>
public abstract class AIGroundBossBase : AIGroundBase
{
    protected AIGroundBossBase() => bReRandom = true;

    protected AIMove1026 Burrow() => new(m_Entity, range: 4);
}
