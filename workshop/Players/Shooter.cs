using System.Numerics;
using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>Has any weapon fired once in an arena, with its wind-up: the hero's side at a dummy, all others at the hero.</summary>
public sealed class Shooter
{
    const int SummonedId = 3016;
    const float LongestWindUp = 3;

    readonly Arena arena;
    readonly int weaponId;

    public Shooter(Arena arena, int weaponId)
    {
        this.arena = arena;
        this.weaponId = weaponId;
        var dummy = arena.SpawnDummy();
        arena.Play(.1f);
        IsFriend = Row.Attack == 0;
        Owner = IsFriend ? arena.Hero : dummy;
        Victim = IsFriend ? dummy : arena.Hero;
    }

    public Weapon_weapon Row => LocalModelManager.Instance.Weapon_weapon.GetBeanById(weaponId)!;

    /// <summary>The weapons of the hero's side have no attack of their own.</summary>
    public bool IsFriend { get; }
    public EntityBase Owner { get; }
    public EntityBase Victim { get; }

    /// <summary>The bullets of both sides that are out of their pools.</summary>
    public static List<BulletBase> Bullets =>
        [.. GameLogic.Release.Bullet.InUse, .. GameLogic.Release.PlayerBullet.InUse];

    /// <summary>Begins the wind-up.</summary>
    public void Attack()
    {
        Owner.m_HatredTarget = Victim;
        Owner.SetCallID(SummonedId, new Vector3(2, 0, 0));
        if (IsFriend)
        {
            Owner.ChangeWeapon(weaponId);
            Owner.m_Weapon!.OnAttackStartEndAction += () => arena.HeroShoots = false;
            arena.HeroShoots = true;
        }
        else
        {
            Owner.m_AttackCtrl.RotateHero(Victim);
            arena.Play(.5f);
            new EntityAttack().Init(Owner, weaponId);
        }
        Owner.m_Weapon!.SetTarget(Victim);
    }

    /// <summary>False if no bullet appears.</summary>
    public bool AwaitShot() => arena.PlayUntil(() => Bullets.Count > 0, LongestWindUp);
}
