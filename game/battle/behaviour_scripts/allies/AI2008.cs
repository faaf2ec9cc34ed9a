namespace Kilnheart;

/// <summary>Needle, the hummingbird: a flying pet whose shots pierce.</summary>
public sealed class AI2008 : AIBabyBase
{
    protected override void OnInitOnce()
    {
        m_Entity.m_EntityData.Modify_ThroughEnemy(1, ratio: 1);
        base.OnInitOnce();
    }
}
