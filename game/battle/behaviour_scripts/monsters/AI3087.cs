namespace Kilnheart;

/// <summary>The mortar camel walks straight at its target, and shoots.</summary>
public sealed class AI3087 : AIScript
{
    protected override void OnInit() => Add(new AIMove1006(m_Entity, 1800, 2500), GetActionAttack(WeaponID));
}
