namespace Kilnheart;

/// <summary>An effect that acts whenever a hit lands on the actor.</summary>
public abstract class SkillAloneHittedBase : SkillAloneBase
{
    /// <param name="source">None for traps and skills.</param>
    protected abstract void OnHitted(EntityBase? source, long change);

    protected override void OnInstall() => m_Entity.OnHitted += OnHitted;

    protected override void OnUninstall() => m_Entity.OnHitted -= OnHitted;
}
