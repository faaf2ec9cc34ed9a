using System.Diagnostics.CodeAnalysis;
using Engine.Physics;

namespace Kilnheart;

/// <summary>A thing in a room that does something when the hero touches it.</summary>
public abstract class GoodsBase : PauseObject
{
    /// <summary>What fire and spinning arms take, whatever the room.</summary>
    protected const int FixedTrapHit = 20;

    /// <summary>What the room's other traps take.</summary>
    protected static long RoomTrapHit => GameConfig.MapGood.GetTrapHit();

    public virtual void ChildTriggerEnter(Node other)
    {
        if (IsHero(other, out var hero))
            OnHeroEnter(hero);
    }

    public void ChildTriggetExit(Node other)
    {
        if (IsHero(other, out _))
            OnHeroExit();
    }

    protected static bool IsHero(Node other, [NotNullWhen(true)] out EntityHero? hero)
    {
        hero = GameLogic.Self;
        return hero?.Node == other;
    }

    protected virtual void OnHeroEnter(EntityHero hero) { }

    protected virtual void OnHeroExit() { }

    protected override void TriggerEntered(Collider other) => ChildTriggerEnter(other.Node);

    protected override void TriggerLeft(Collider other) => ChildTriggetExit(other.Node);
}
