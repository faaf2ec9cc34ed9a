namespace Kilnheart;

/// <summary>The full pomegranate bounces about, and bursts into a ring of bullets.</summary>
public sealed class AI3068 : AI3060
{
    protected override void OnDeadBefore() => m_Entity.Burst(WeaponID, count: 6);
}
