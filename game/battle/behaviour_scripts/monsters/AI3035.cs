namespace Kilnheart;

/// <summary>The waving crab stalks the hero, and shoots.</summary>
public class AI3035 : AIScript
{
    protected override void OnInit() => Add(new AIMove1018(m_Entity, 500, 1500), GetActionAttackWait(WeaponID, 500));
}
