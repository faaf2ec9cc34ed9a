using Kilnheart;
using TableTool;
using Workshop;

namespace Tests;

/// <summary>What leaves a weapon, in which direction and when.</summary>
public sealed class WeaponTests : IDisposable
{
    readonly Arena arena = new();
    readonly EntityBase monster;

    readonly ChangedRows rows = new(("Weapon_weapon", "WeaponID  Speed\n5040  6")); // or its first fires burn too soon

    public WeaponTests()
    {
        monster = arena.SpawnDummy(z: 0);
        arena.Hero.SetPosition(new(0, 0, -7));
        arena.Play(.1f);
    }

    public void Dispose()
    {
        arena.Dispose();
        rows.Dispose();
    }

    static float Signed(float degrees) => MathF.Round(MathF.IEEERemainder(degrees - .001f, 360), 1) + 0;

    /// <summary>The angles to the owner's facing of all shots of one attack, in the order in which they leave.</summary>
    List<float> Volley(EntityBase owner, int weaponId, float seconds = 0)
    {
        owner.ChangeWeapon(weaponId);
        arena.HeroShoots = owner.IsSelf;
        owner.m_Weapon!.Attack();
        var seen = new HashSet<(BulletBase, int)>();
        var angles = new List<float>();
        arena.PlayUntil(Note, seconds);
        return angles;

        bool Note()
        {
            foreach (var bullet in Shooter.Bullets.Where(bullet => seen.Add((bullet, bullet.FlightNumber))))
                angles.Add(Signed(bullet.Angle - owner.eulerAngles.Y));
            return false;
        }
    }

    static IEnumerable<float> Numbers(string text) => text.Split(' ').Select(float.Parse).Select(Signed);

    [Theory]
    [InlineData(1004, "-45 0 45")]
    [InlineData(1005, "0 90 180 270")]
    [InlineData(1060, "-62.5 -37.5 -12.5 12.5 37.5 62.5")]
    [InlineData(1099, "-60 -20 20 60")]
    [InlineData(5009, "-77.14 -51.43 -25.71 0 25.71 51.43 77.14")]
    [InlineData(5021, "-30 -10 10 30 50")]
    [InlineData(5036, "0 45 90")]
    [InlineData(5096, "-40 0 40")]
    [InlineData(5125, "-90 -54 -18 18 54 90")]
    [InlineData(1054, "-30 -180 20", .2f)]
    [InlineData(5003, "-45 0 45 -45 0 45", .5f)]
    [InlineData(5040, "-45 0 45 90 45 0 -45 -90", .75f)]
    [InlineData(5078, "0 -45 -90 -135 -180 -225 -270 -315", .4f)]
    [InlineData(5081, "-60 -20 20 60", .1f)]
    public void A_pattern_fires_at_its_angles(int weaponId, string angles, float seconds = 0) =>
        Assert.Equal(Numbers(angles), Volley(monster, weaponId, seconds));

    [Theory]
    [InlineData(1002, false, 1)]
    [InlineData(1002, true, 3)]
    [InlineData(1008, true, 6)]
    [InlineData(1078, false, 3)]
    [InlineData(1078, true, 9)]
    [InlineData(1030, false, 144)]
    [InlineData(5005, false, 20)]
    [InlineData(5120, false, 15)]
    [InlineData(5011, false, 30)]
    [InlineData(5026, false, 40)]
    [InlineData(5047, false, 24)]
    [InlineData(5054, false, 23)]
    [InlineData(5108, false, 12)]
    [InlineData(5113, false, 7)]
    public void A_pattern_fires_its_number_of_shots(int weaponId, bool elite, int shots)
    {
        monster.SetElite(elite);
        Assert.Equal(shots, Volley(monster, weaponId, seconds: 3.5f).Count);
    }

    [Theory]
    [InlineData("BulletForward + 2", "0 0 0")]
    [InlineData("BulletBackward + 1", "0 180")]
    [InlineData("BulletForSide + 2", "0 -30 -60 30 60")]
    [InlineData("BulletSide + 2", "0 90 90 -90 -90")]
    [InlineData("BulletContinue + 2", "0 0 0", .25f)]
    public void Attributes_shape_the_normal_volley(string attribute, string angles, float seconds = 0)
    {
        monster.m_EntityData.ExcuteAttributes(attribute);
        Assert.Equal(Numbers(angles), Volley(monster, 1201, seconds));
    }

    [Theory]
    [InlineData(Heroes.Archer, "300")]
    [InlineData(Heroes.Warrior, "100")]
    [InlineData(Heroes.Mage, "100 100 100")]
    [InlineData(Heroes.Thief, "100 100")]
    public void Every_fourth_attack_is_one_row_whose_first_shot_has_the_heros_bonus(int role, string attacks)
    {
        const int EveryFourthSpecial = 1000070;
        const int HomingPair = 1000026;
        var hero = arena.Hero;
        LocalSave.Instance.CurRole = role;
        hero.AddSkill(EveryFourthSpecial);
        hero.AddSkill(HomingPair);
        hero.m_EntityData.ExcuteAttributes("BulletForward + 1");
        hero.m_EntityData.ExcuteAttributes("BulletSide + 1");
        arena.HeroShoots = true;
        double attack = hero.m_EntityData.GetAttack(0);
        for (int round = 0; round < 2; round++)
        {
            for (int i = 0; i < 3; i++)
                hero.m_Weapon!.Attack();
            GameLogic.Release.PlayerBullet.CacheAll();
            hero.m_Weapon!.Attack();
            var shots = Shooter.Bullets.ToLookup(bullet => bullet.BulletID == GameLogic.SpecialBulletId);
            var special = shots[true].Select(bullet => bullet.mBulletTransmit).ToList();
            Assert.Equal(
                attacks,
                string.Join(" ", special.Select(shot => Math.Round(100 * shot.GetAttack() / attack)))
            );
            Assert.Equal(role == Heroes.Thief ? 1 : 0, special.Count(static shot => shot.CritRate == 100));
            Assert.Equal(
                Enumerable.Repeat((long)attack / 3, 2),
                shots[false].Select(bullet => bullet.mBulletTransmit.GetAttack())
            );
        }
    }

    [Fact]
    public void Shots_abreast_are_evenly_apart_and_centred()
    {
        monster.m_EntityData.ExcuteAttributes("BulletForward + 2");
        Volley(monster, 1201);
        float muzzle = monster.m_Body.LeftBullet.Position.X;
        Assert.Equal(
            [-.7f, 0, .7f],
            Shooter.Bullets.Select(b => MathF.Round(b.Node.Position.X - muzzle, 2) + 0).Order()
        );
    }

    [Fact]
    public void A_stun_drops_the_rest_of_a_burst_and_the_weapon_works_again_afterwards()
    {
        Assert.Equal(2, Volley(monster, 5004, seconds: .3f).Count);
        GameLogic.Release.Bullet.CacheAll();
        monster.m_EntityData.UpdateDizzy(1);
        arena.Play(.5f);
        Assert.Empty(Shooter.Bullets);
        monster.m_EntityData.UpdateDizzy(-1);
        monster.m_Weapon!.Attack();
        arena.Play(.1f);
        Assert.Single(Shooter.Bullets);
    }

    [Fact]
    public void A_silenced_owner_fires_nothing_until_the_silence_wears_off()
    {
        GameLogic.Release.Bullet.CreateBullet(arena.Hero, 1010812, monster.position, 0);
        arena.Play(.5f);
        GameLogic.Release.Bullet.CreateBullet(arena.Hero, 1010812, monster.position, 0);
        arena.Play(2);
        Assert.Empty(Volley(monster, 1004));
        Assert.Empty(Volley(monster, 1201));
        arena.Play(10);
        Assert.Single(Volley(monster, 1201));
        Assert.Equal(EElementType.eNone, monster.m_EntityData.ArrowHeadType);
    }

    [Fact]
    public void Changing_the_kind_of_weapon_takes_the_old_one_s_share_of_the_attack_back()
    {
        var hero = arena.Hero;
        long plain = hero.m_EntityData.GetAttack(0);
        hero.ChangeWeapon(8001);
        Assert.Equal(1, hero.m_EntityData.ThroughEnemy);
        hero.ChangeWeapon(8003);
        Assert.Equal(0, hero.m_EntityData.ThroughEnemy);
        Assert.Equal(plain * 1.45, hero.m_EntityData.GetAttack(0), tolerance: 1);
    }

    [Theory]
    [InlineData(1014, 2)]
    [InlineData(1044, 4)]
    [InlineData(1082, 4)]
    [InlineData(5041, 3.5f)]
    public void A_wind_up_is_long_enough_for_its_dash(int weaponId, float length)
    {
        var start = monster.position;
        monster.m_AttackCtrl.RotateHero(arena.Hero);
        arena.Play(.5f);
        new EntityAttack().Init(monster, weaponId);
        arena.Play(1.5f);
        Assert.Equal(length, (monster.position - start).Length(), tolerance: .05f);
    }

    [Fact]
    public void Heroes_pets_and_helpers_hold_friends_weapons_and_all_others_foes()
    {
        const int FirstMonsterId = 3000;
        var tables = LocalModelManager.Instance;
        Assert.All(
            tables.Character_Char.GetAllBeans().Where(row => row.WeaponID != 0),
            row =>
                Assert.Equal(row.CharID < FirstMonsterId, tables.Weapon_weapon.GetBeanById(row.WeaponID)!.Attack == 0)
        );
    }
}
