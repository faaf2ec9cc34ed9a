using System.Numerics;
using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>
/// In every room the hero shoots from each free place at whom the game marks for it there. The shot has to hit, and not to
/// break on the corner of a stone. The heroes take turns with the rooms, and so do all their weapons.
/// </summary>
public sealed class MarksSweep : Sweep
{
    /// <summary>Its bolts leave the line by themselves, to look for the nearest enemy.</summary>
    const int Pathfinder = 1010701;

    const float SecondsToSee = .15f;
    const float SecondsToShoot = 1;
    const float SecondsToHit = 3;

    /// <summary>Between the middles of two cells many lines run exactly along corners. Players stand anywhere.</summary>
    static readonly Vector3 besideTheMiddle = new(.13f, 0, .07f);

    public override IEnumerable<string> Rows => RoomFight.Maps.Where(static map => map.StartsWith("eLevel/"));

    protected override string Try(string row)
    {
        int number = Rows.ToList().IndexOf(row);
        using var fight = new RoomFight(row, layout: number, hero: Heroes.All[number % Heroes.All.Length]);
        var arena = fight.Arena;
        int[] weapons = HeroWeapons();
        int weapon = weapons[number % weapons.Length];
        arena.Hero.ChangeWeapon(weapon);
        MakeQuick(arena.Hero);
        int hits = 0;
        arena.Hero.OnHitAction += (_, _) => hits++;

        var frozen = new HashSet<EntityBase>();
        int marked = 0;
        var missed = new List<string>();
        foreach (var place in FreePlaces())
        {
            arena.Monsters.FindAll(frozen.Add).ForEach(Freeze);
            if (FindMarked(arena, place) is not { } target)
                continue;
            marked++;
            hits = 0;
            Shoot(arena, () => hits > 0);
            if (hits == 0)
                missed.Add($"{target.ClassID} at {target.position:0.0} from {arena.Hero.position:0.0}");
        }
        Expect(
            missed.Count == 0,
            $"weapon {weapon} misses {missed.Count} of {marked} who are marked: {string.Join(", ", missed)}"
        );
        return $"{marked} marked, and hit by weapon {weapon}";
    }

    static int[] HeroWeapons() =>
        [
            .. LocalModelManager
                .Instance.Weapon_weapon.GetAllBeans()
                .Select(static weapon => weapon.WeaponID)
                .Where(static id => id != Pathfinder && LocalModelManager.Instance.Equip_equip.GetBeanById(id) != null),
        ];

    static void MakeQuick(EntityBase hero)
    {
        const int TenTimesFaster = 9 * 10000;
        const int DegreesPerSecond = 100000;
        hero.m_EntityData.ExcuteAttributes("AttackSpeed%", TenTimesFaster);
        hero.m_EntityData.attribute.RotateSpeed.InitValueCount(DegreesPerSecond);
    }

    static void Freeze(EntityBase monster)
    {
        (monster as EntityCallBase)?.m_AIBase?.DeInit();
        monster.SetSuperArmor(true);
        Arena.Toughen(monster);
    }

    static IEnumerable<Vector3> FreePlaces()
    {
        var map = GameLogic.Map;
        for (int x = 0; x < map.width; x++)
        for (int y = 0; y < map.height; y++)
            if (map.IsEmpty(new(x, y)))
                yield return map.GetWorldPosition(x, y) + besideTheMiddle;
    }

    /// <summary>Whom the hero marks when it comes to stand there.</summary>
    static EntityBase? FindMarked(Arena arena, Vector3 place)
    {
        var hero = arena.Hero;
        hero.SetPosition(place);
        CameraControlM.Instance.ResetCameraPosition();
        arena.Play(SecondsToSee);
        hero.m_AttackCtrl.MoveEndCallBack();
        arena.Game.Step();
        var target = hero.m_HatredTarget;
        bool isMarked = target != null && target.GetIsInCamera() && GameLogic.GetCanHit(hero, target);
        return isMarked ? target : null;
    }

    static void Shoot(Arena arena, Func<bool> hasHit)
    {
        var bullets = GameLogic.Release.PlayerBullet;
        arena.HeroShoots = true;
        arena.PlayUntil(() => bullets.InUse.Count > 0 || hasHit(), SecondsToShoot);
        arena.HeroShoots = false;
        arena.PlayUntil(() => hasHit() || bullets.InUse.All(static shot => shot.Ended), SecondsToHit);
        bullets.CacheAll();
    }
}
