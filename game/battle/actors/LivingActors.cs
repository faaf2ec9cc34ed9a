using System.Diagnostics.CodeAnalysis;

namespace Kilnheart;

public static class LivingActors
{
    /// <summary>Whether there is an actor, and it lives. Its body may outlast it, and its bullets may outlast both.</summary>
    public static bool IsAlive([NotNullWhen(true)] this EntityBase? actor) => actor.Exists() && !actor.GetIsDead();
}
