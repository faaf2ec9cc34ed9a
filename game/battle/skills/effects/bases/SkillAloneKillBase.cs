namespace Kilnheart;

/// <summary>An effect that acts whenever the actor, or an ally of it, kills a monster.</summary>
public abstract class SkillAloneKillBase : SkillAloneBase
{
    protected abstract void DeadAction(EntityBase dead);

    protected override void OnInstall() => m_Entity.OnMonsterDeadAction += OnMonsterDead;

    protected override void OnUninstall() => m_Entity.OnMonsterDeadAction -= OnMonsterDead;

    void OnMonsterDead(EntityBase dead)
    {
        if (dead.Exists())
            DeadAction(dead);
    }
}
