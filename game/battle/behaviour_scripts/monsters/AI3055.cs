namespace Kilnheart;

/// <summary>The three-headed pup runs until it has the hero in range, and shoots three times.</summary>
public sealed class AI3055 : AIScript
{
    protected override void OnInit() => Add(new AIMove1022(m_Entity, 6), Times(3, () => GetActionAttack(WeaponID)));
}
