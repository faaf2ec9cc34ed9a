using Engine.Drawing;
using Engine.Physics;
using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>
/// Every weapon fires; its shots are seen while they hurt, and what they mark on the ground is as wide as what hurts there.
/// They hit whoever is in their way, end even if they miss, and return to their pool.
/// </summary>
public sealed class WeaponsSweep : Sweep
{
    const float SecondsToHit = 6;
    const float SecondsToEnd = 25;

    public override IEnumerable<string> Rows =>
        LocalModelManager.Instance.Weapon_weapon.GetAllBeans().Select(row => row.WeaponID.ToString());

    protected override string Try(string row)
    {
        using var arena = new Arena();
        var shooter = new Shooter(arena, int.Parse(row));
        var victimsPlace = shooter.Victim.position;
        long damage = 0;
        shooter.Victim.OnChangeHPAction += (_, _, _, change) => damage -= Math.Min(0, change);
        // Bumping into the victim would pass for a hit.
        shooter.Owner.m_EntityData.attribute.BodyHit.InitValueCount(0);
        shooter.Attack();
        Expect(shooter.AwaitShot(), "it fires nothing");
        var flights = new HashSet<(BulletBase, int)>();

        arena.PlayUntil(() => Watch(shooter, flights) == 0 || damage > 0 || StepIntoHarm(shooter), SecondsToHit);
        Expect(damage > 0, "it never hurts");
        arena.PlayUntil(() => Watch(shooter, flights) < 0, 2);
        int shots = flights.Count;

        // A shot that ends on its victim says nothing about one that misses.
        shooter.Victim.SetPosition(victimsPlace);
        shooter.Attack();
        arena.PlayUntil(() => Watch(shooter, flights) > 0 && flights.Count > shots, SecondsToHit);
        shooter.Victim.SetCollider(false);
        arena.Play(1);
        if (!shooter.IsFriend)
            arena.Kill(shooter.Owner);
        Expect(
            arena.PlayUntil(() => Watch(shooter, flights) == 0, SecondsToEnd),
            $"its shots are still out after {SecondsToEnd} s"
        );
        return $"{shots} shots, {damage} damage";
    }

    /// <summary>Looks at the bullets that are out, and counts them.</summary>
    static int Watch(Shooter shooter, HashSet<(BulletBase, int)> flights)
    {
        var bullets = Shooter.Bullets;
        foreach (var bullet in bullets)
        {
            flights.Add((bullet, bullet.FlightNumber));
            Expect(float.IsFinite(bullet.Node.Position.LengthSquared()), $"bullet {bullet.BulletID} is nowhere");
            Expect(
                bullet.m_Data.Attack == 0 == shooter.IsFriend,
                $"bullet {bullet.BulletID} is one of the other side's"
            );
            Expect(!bullet.bBoxEnable || IsSeen(bullet), $"bullet {bullet.BulletID} hurts unseen");
            CheckMark(bullet);
        }
        return bullets.Count;
    }

    /// <summary>A bomb that has landed is seen by the effect of its landing.</summary>
    static bool IsSeen(BulletBase bullet) =>
        bullet.Node.GetAllBelow<Painter>().Any(painter => painter.On)
        || !bullet.bMoveEnable && bullet.m_Data.DeadEffectID != 0;

    /// <summary>Whoever is hit touches what hurts with his whole body, so the mark is a little wider, and never narrower.</summary>
    static void CheckMark(BulletBase bullet)
    {
        const float WidestMargin = .3f;
        if (bullet.mark == null)
            return;
        float shown = bullet.mark.Node.LocalScale.X;
        foreach (var collider in bullet.Node.Components.OfType<Collider>())
        {
            float harmful = collider is BoxCollider box ? box.Size.X / 2 : ((SphereCollider)collider).Radius;
            Expect(
                shown >= harmful && shown < harmful + WidestMargin,
                $"bullet {bullet.BulletID} marks {shown:0.00} to each side, and hurts {harmful:0.00}"
            );
        }
    }

    /// <summary>Puts the victim beneath a bullet that hurts now.</summary>
    static bool StepIntoHarm(Shooter shooter)
    {
        var harmful = Shooter.Bullets.Where(bullet => bullet.bBoxEnable).MinBy(bullet => bullet.Node.Position.Y);
        if (harmful?.Node.Get<Collider>() is { } collider)
            shooter.Victim.SetPosition(collider.Shape.Centre.AtHeight(0));
        return false;
    }
}
