namespace Kilnheart;

/// <summary>The baby dragon runs until it has the hero in range, and shoots.</summary>
public class AI3030 : AIScript
{
    protected override void OnInit() => Add(new AIMove1022(m_Entity, 6), GetActionAttackWait(WeaponID, 1000));
}
