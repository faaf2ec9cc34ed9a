namespace Kilnheart;

/// <summary>The fat bumblebee buzzes at the hero. An elite bursts into a ring of bullets.</summary>
public sealed class AI3033 : AIBeeBase
{
    const int EliteBullet = 3008;

    protected override void OnInit() => Add(new AIMove1031(m_Entity));

    protected override void OnDeadBefore()
    {
        if (IsElite)
            m_Entity.Burst(EliteBullet, count: 8);
    }
}
