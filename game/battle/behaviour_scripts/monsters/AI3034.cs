namespace Kilnheart;

/// <summary>The captain parrot flies to a spot nearby and shoots, without a rest.</summary>
public class AI3034 : AIScript
{
    protected override void OnInit() => Add(new AIMove1052(m_Entity, 3), GetActionAttack(WeaponID));
}
