using Kilnheart;

namespace Tests;

/// <summary>How much health an actor has lost.</summary>
static class Wounds
{
    public static long Loss(EntityBase actor) => actor.m_EntityData.MaxHP - actor.m_EntityData.CurrentHP;

    public static long LossOf(EntityBase actor, Action hit)
    {
        long before = actor.m_EntityData.CurrentHP;
        hit();
        return before - actor.m_EntityData.CurrentHP;
    }
}
