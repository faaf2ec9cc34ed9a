namespace Kilnheart;

/// <summary>The bright firefly buzzes at the hero, and bursts into four bullets.</summary>
public sealed class AI3056 : AIBeeBase
{
    protected override void OnInit() => Add(new AIMove1031(m_Entity));

    protected override void OnDeadBefore() => m_Entity.Burst(WeaponID, count: 4, firstHeading: 45);
}
