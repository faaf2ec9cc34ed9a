namespace Kilnheart;

/// <summary>The grinning cat appears beside a hero who keeps away, and strikes.</summary>
public sealed class AI3038 : AIScript
{
    protected override void OnInit() =>
        Add(
            new AIMove1033(m_Entity, maxdis: 4, range: 1, move2target: true),
            GetActionWait(400),
            GetActionAttackWait(WeaponID, 100)
        );
}
