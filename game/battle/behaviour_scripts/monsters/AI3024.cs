namespace Kilnheart;

/// <summary>The pouch mother hops like the grumpy hare. She rests longer after a hop, and less after a shot.</summary>
public sealed class AI3024 : AI3015
{
    protected override int EliteRestMs => 1000;

    protected override ActionBase Hop() => Sequence(new AIMove1015(m_Entity), GetActionWaitRandom(800, 1300));

    protected override ActionBase Shoot() => GetActionAttackWait(WeaponID, 450, 850);
}
