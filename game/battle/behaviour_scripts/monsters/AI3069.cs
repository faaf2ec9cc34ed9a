namespace Kilnheart;

/// <summary>The bull wanders until it is in line with the hero, sprints, and strikes.</summary>
public class AI3069 : AIScript
{
    protected override void OnInit() => Add(new AIMove1044(m_Entity), GetActionAttack(WeaponID));
}
