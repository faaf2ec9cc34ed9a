namespace Kilnheart;

/// <summary>The grinning cat appears beside a hero who keeps away, and strikes. Several come one by one.</summary>
public sealed class AI3038 : AIBase
{
    protected override void OnInit() =>
        Add(
            GetActionWaitRandom(0, 1500),
            new AIMove1033(m_Entity, maxdis: 4, range: 1, move2target: true),
            GetActionWait(400),
            GetActionAttackWait(WeaponID, 100),
            new AIMoveStepAside(m_Entity)
        );
}
