/*
 * Puts each trap into a fresh arena and takes it through a fixed order: left alone, set off, the
 * hero moved into its shot, removed, set off again. Each wait polls the shared list of bullets
 * through IsFiring, so the old shots must be gone before the last silence can prove anything.
 */
using Kilnheart;
using Qel.Util;

namespace Workshop;

/// <summary>Every trap that shoots: it is silent until it is set off, then hurts, and is silent again once it is gone.</summary>
public sealed class TrapsSweep : Sweep
{
    /// <summary>
    /// Exclusive: 8000 itself is left out, 8001 is in.
    /// </summary>
    const int FirstTrap = 8000;

    public override IEnumerable<string> Rows =>
        Derive.Creatures.Read().Where(creature => creature.Id > FirstTrap).Select(trap => $"{trap.Id}");

    protected override string Try(string row)
    {
        using var arena = new Arena();
        var trap = (EntityTowerBase)arena.Spawn(int.Parse(row), z: 1);
        Expect(!arena.PlayUntil(IsFiring, seconds: 2), "it fires by itself");

        var script = trap.m_AIBase;
        (script as AI8001)?.OnWaveUpdate(1);
        GameLogic.Map.Event_Button1101?.Invoke();
        Expect(arena.PlayUntil(IsFiring, seconds: 2), "it fires nothing");
        var shot = Shooter.Bullets[0];
        // Three units along the shot's own angle and down on the ground, so the hero stands in its
        // path.
        arena.Hero.SetPosition((shot.Node.Position + Utils.GetDirection(shot.Angle) * 3).AtHeight(0));
        Expect(arena.PlayUntil(() => arena.DamageToHero > 0, seconds: 2), "it can't hurt the hero");

        GameLogic.Entities.RemoveTower(trap);
        Expect(arena.PlayUntil(() => !IsFiring(), seconds: 10), "its shots never end");
        // A handler that outlived the trap would answer this second press.
        GameLogic.Map.Event_Button1101?.Invoke();
        Expect(!arena.PlayUntil(IsFiring, seconds: 2), "it fires after its end");
        return $"hurts {arena.DamageToHero}";
    }

    static bool IsFiring() => Shooter.Bullets.Count > 0;
}
