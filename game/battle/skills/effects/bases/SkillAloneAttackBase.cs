namespace Kilnheart;

/// <summary>An effect that acts with each attack of the actor.</summary>
public abstract class SkillAloneAttackBase : SkillAloneBase
{
    protected abstract void OnAttack();

    protected override void OnInstall() => m_Entity.Event_OnAttack += OnAttack;

    protected override void OnUninstall() => m_Entity.Event_OnAttack -= OnAttack;
}
