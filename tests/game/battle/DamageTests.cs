using System.Numerics;
using Kilnheart;
using TableTool;
using Workshop;
using static Tests.DamageTests.By;
using static Tests.Wounds;

namespace Tests;

/// <summary>What a blow takes away. Each term of the sums stands alone in a line that can be worked out by hand.</summary>
public sealed class DamageTests : IDisposable
{
    public enum By
    {
        Bullet,
        Snowball,
        Touch,
        Trap,
        Skill,
        Fire,
        Poison,
        Thunder,
        Frost,
    }

    const int Arrow = 1001;
    const int ChillingBullet = 1092;
    const int Puddle = 1019;
    const int PuddleAttack = 35;
    const int ArcherMonster = 3003;
    const int Rolls = 4000;

    readonly Arena arena = new() { HeroSurvives = false };

    public DamageTests()
    {
        // A new player's hero is already protected a little.
        var hero = arena.Hero.m_EntityData.attribute;
        hero.DefenceValue.InitValueCount(0);
        hero.Damage_Resistance.InitValuePercent(0);
    }

    public void Dispose() => arena.Dispose();

    /// <summary>
    /// A monster that fights at close range and stands on the ground, unless the words say: archer, flies, boss. All
    /// other words are attributes.
    /// </summary>
    EntityBase Make(string words, float x)
    {
        string[] traits = words.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        var actor = traits.Contains("archer") ? arena.Spawn(ArcherMonster, x) : arena.SpawnDummy(x);
        Arena.Toughen(actor);
        actor.m_EntityData.CurrentHP /= 2; // it can be healed too
        foreach (string trait in traits)
            if (trait == "flies")
                actor.SetFlying(true);
            else if (trait == "boss")
                actor.SetEntityType(EntityType.Boss);
            else if (trait != "archer")
                actor.m_EntityData.ExcuteAttributes(trait);
        return actor;
    }

    static void Strike(By kind, EntityBase from, EntityBase target, long blow)
    {
        switch (kind)
        {
            case Bullet:
                GameLogic.SendHit_Bullet(target, from, -blow, HitType.Normal, Shot(from, Arrow));
                break;
            case Snowball:
                GameLogic.SendHit_Bullet(target, from, -blow, HitType.Normal, Shot(from, ChillingBullet));
                break;
            case Touch:
                GameLogic.SendHit_Body(target, from, -blow);
                break;
            case Trap:
                GameLogic.SendHit_Trap(target, -blow);
                break;
            case Skill:
                GameLogic.SendHit_Skill(target, -blow);
                break;
            case Fire:
                Afflict("Att_Fire", "FixedDamage");
                break;
            case Poison:
                Afflict("Att_Poison", "FixedDamage");
                break;
            case Thunder:
                Afflict("Att_Thunder", "SelfFixedDamage");
                break;
            case Frost:
                Afflict("Att_Ice", "FixedDamage");
                break;
        }

        void Afflict(string element, string effect) =>
            new BuffAloneBase().Init(
                target,
                from,
                new Buff_alone { Attribute = element, FirstEffects = [$"{effect} - {blow}"] },
                []
            );
    }

    static BulletBase Shot(EntityBase from, int id) =>
        GameLogic.Release.Bullet.CreateBulletInternal(from, id, from.position, 0, clear: false)!;

    /// <summary>
    /// Kind of blow, attacker, target, and what a blow of 100 takes. Most shares are halves and quarters: single precision
    /// holds them exactly, while 100 * 1.2 ends a hair above 120 and takes 121.
    /// </summary>
    [Theory]
    // The attacker's bonuses count for bullets only.
    [InlineData(Bullet, "", "", 100)]
    [InlineData(Bullet, "HitToGround + 10", "", 110)]
    [InlineData(Bullet, "HitToGround% + 25", "", 125)]
    [InlineData(Bullet, "HitToGround + 10, HitToGround% + 50", "", 165)] // (100 + 10) * 1.5
    [InlineData(Bullet, "HitToGround + 10, HitToGround% + 20", "flies", 100)]
    [InlineData(Bullet, "HitToFly + 10", "flies", 110)]
    [InlineData(Bullet, "HitToFly% + 25", "flies", 125)]
    [InlineData(Bullet, "HitToFly + 10, HitToFly% + 20", "", 100)]
    [InlineData(Bullet, "HitToNear + 10", "", 110)]
    [InlineData(Bullet, "HitToNear% + 25", "", 125)]
    [InlineData(Bullet, "HitToNear + 10, HitToNear% + 20", "archer", 100)]
    [InlineData(Bullet, "HitToFar + 10", "archer", 110)]
    [InlineData(Bullet, "HitToFar% + 25", "archer", 125)]
    [InlineData(Bullet, "HitToFar + 10, HitToFar% + 20", "", 100)]
    [InlineData(Bullet, "HitToBoss + 10", "boss", 110)]
    [InlineData(Bullet, "HitToBoss% + 25", "boss", 125)]
    [InlineData(Bullet, "HitToBoss + 10, HitToBoss% + 20", "", 100)]
    [InlineData(Bullet, "HitToBoss% + 20, HitToGround% + 50", "boss", 180)] // 100 * 1.2 * 1.5
    [InlineData(Bullet, "AttackModify% + 100, HitToBoss + 10", "boss", 120)] // 100 + 2 * 10
    [InlineData(Bullet, "DistanceAttackValueDis + 10, DistanceAttackValue% + 50", "", 140)] // 2 of 10 units away
    [InlineData(Bullet, "DistanceAttackValueDis + 1, DistanceAttackValue% + 50", "", 100)]
    [InlineData(Touch, "HitToGround + 10, HitToNear + 10, HitToBoss + 10, HitToBoss% + 20", "boss", 100)]
    // Defences, each against its own kind of blow.
    [InlineData(Bullet, "", "BulletReduce + 10", 90)]
    [InlineData(Bullet, "", "BulletReduce% + 20", 80)]
    [InlineData(Bullet, "", "BulletReduce + 10, BulletReduce% + 20", 70)] // 100 * 0.8 - 10
    [InlineData(Bullet, "", "BulletReduce + 60", 50)] // never more than half
    [InlineData(Bullet, "", "BodyHittedReduce + 10, TrapHittedReduce + 10", 100)]
    [InlineData(Touch, "", "BodyHittedReduce + 10", 90)]
    [InlineData(Touch, "", "BodyHittedReduce% + 20", 80)]
    [InlineData(Touch, "", "BodyHittedReduce + 10, BodyHittedReduce% + 50", 45)] // (100 - 10) * 0.5
    [InlineData(Touch, "", "BodyHittedReduce + 10", 2, 3)] // half of 3, rounded up
    [InlineData(Touch, "", "BulletReduce + 10, BulletReduce% + 20, TrapHittedReduce + 50", 100)]
    [InlineData(Trap, "", "TrapHittedReduce + 10", 90)]
    [InlineData(Trap, "", "TrapHittedReduce% + 20", 80)]
    [InlineData(Trap, "", "TrapHittedReduce + 10, TrapHittedReduce% + 50", 50, 110)] // (110 - 10) * 0.5
    [InlineData(Trap, "", "TrapHittedReduce + 10", 1, 5)]
    [InlineData(Bullet, "", "BlockRate% + 100", 50)]
    [InlineData(Touch, "", "BlockRate% + 100", 50)]
    [InlineData(Bullet, "", "DamageResist% + 25", 75)]
    [InlineData(Touch, "", "DamageResist% + 25", 75)]
    [InlineData(Touch, "", "DamageResist% + 100", 1)]
    [InlineData(Bullet, "boss", "HitFromBoss% + 30", 70)]
    [InlineData(Touch, "boss", "HitFromBoss% + 30", 70)]
    [InlineData(Touch, "", "HitFromBoss% + 30", 100)]
    [InlineData(Bullet, "flies", "HitFromFly% + 30", 70)]
    [InlineData(Touch, "flies", "HitFromFly% + 30", 70)]
    [InlineData(Touch, "", "HitFromFly% + 30", 100)]
    [InlineData(Touch, "", "Defence + 1000", 100)] // the hero's alone
    [InlineData(Trap, "", "DamageResist% + 50, BlockRate% + 100, MissRate% + 100", 100)]
    [InlineData(Skill, "", "DamageResist% + 50, BlockRate% + 100, MissRate% + 100, BulletReduce + 10", 100)]
    [InlineData(Fire, "", "DamageResist% + 50, BlockRate% + 100, MissRate% + 100, BulletReduce + 10", 100)]
    [InlineData(Touch, "", "boss, HitToBoss + 1", 200)] // a boss's own makes it softer
    // Critical hits: 120 % without any bonus.
    [InlineData(Bullet, "CritRate% + 100", "", 1200, 1000)]
    [InlineData(Touch, "CritRate% + 100", "", 1200, 1000)]
    [InlineData(Bullet, "CritRate% + 100, CritValue% + 80", "", 200)]
    [InlineData(Touch, "CritRate% + 100, CritValue% + 80", "", 200)]
    [InlineData(Bullet, "CritRate% + 100", "CritDefRate% + 100", 100)]
    [InlineData(Touch, "CritRate% + 100, CritValue% + 80", "CritDefRate% + 100", 100)]
    [InlineData(Touch, "CritRate% + 200, CritValue% + 80", "CritDefRate% + 100", 200)]
    [InlineData(Bullet, "CritSuperRate% + 100, CritSuperValue% + 200", "CritDefRate% + 100", 300)]
    [InlineData(Touch, "CritSuperRate% + 100, CritSuperValue% + 200, CritRate% + 100", "", 300)] // not both
    [InlineData(Touch, "CritRate% + 100, CritValue% + 80", "BlockRate% + 100", 100)] // 100 * 0.5 * 2
    // Elements. Fire and poison grow by the attacker's attribute, thunder and frost by the victim's.
    [InlineData(Fire, "Att_Fire_Add + 10", "", 110)]
    [InlineData(Fire, "Att_Fire_Add% + 25", "", 125)]
    [InlineData(Fire, "Fire_Damdge% + 30", "", 130)]
    [InlineData(Fire, "Att_FireDamge_Add% + 40", "", 140)]
    [InlineData(Fire, "", "Att_Fire_Resist + 10", 90)]
    [InlineData(Fire, "", "Att_Fire_Resist% + 20", 80)]
    [InlineData(Poison, "Att_Poison_Add + 10", "", 110)]
    [InlineData(Poison, "Att_Poison_Add% + 25", "", 125)]
    [InlineData(Poison, "Poison_Damdge% + 30", "", 130)]
    [InlineData(Poison, "Att_PoisonDamge_Add% + 40", "", 140)]
    [InlineData(Poison, "", "Att_Poison_Resist + 10", 90)]
    [InlineData(Poison, "", "Att_Poison_Resist% + 20", 80)]
    [InlineData(Thunder, "Att_ThunderDamge_Add% + 40", "", 140)]
    [InlineData(Thunder, "", "Thunder_Damdge% + 30", 130)]
    [InlineData(Frost, "Att_IceDamge_Add% + 40", "", 140)]
    [InlineData(Frost, "", "Ice_Damdge% + 30", 130)]
    [InlineData(Snowball, "Att_IceDamge_Add% + 40", "DamageResist% + 50", 70)] // 100 * 1.4 * 0.5
    [InlineData(Fire, "Att_IceDamge_Add% + 40", "Att_Poison_Resist + 10, Thunder_Damdge% + 30", 100)]
    [InlineData(Fire, "", "Att_Fire_Resist + 130", -30)] // more resistance than damage heals
    // Shields stand before everybody's health.
    [InlineData(Bullet, "", "AddShieldValue + 30", 70)]
    [InlineData(Trap, "", "AddShieldValue + 30", 70)]
    [InlineData(Fire, "", "AddShieldValue + 130", 0)]
    public void A_blow_of_100_takes(By kind, string attacker, string target, long loss, long blow = 100)
    {
        var from = Make(attacker, -1);
        var to = Make(target, 1);
        Assert.Equal(loss, LossOf(to, () => Strike(kind, from, to, blow)));
    }

    /// <summary>What comes back to an attacker with 300 health that nothing of its own protects.</summary>
    [Theory]
    [InlineData(Bullet, "DamageResist% + 50, BulletReduce + 10", "ReboundHit + 20", 20)]
    [InlineData(Touch, "", "ReboundHit + 20, ReboundHit% + 50", 30)]
    [InlineData(Touch, "", "ReboundTarget% + 10", 30)]
    [InlineData(Touch, "boss", "ReboundHit + 20, ReboundTarget% + 10", 20)]
    [InlineData(Skill, "", "ReboundHit + 20, ReboundTarget% + 10", 0)]
    public void Thorns_send_back(By kind, string attacker, string target, long loss)
    {
        var from = Make(attacker, -1);
        from.m_EntityData.MaxHP = 300;
        from.m_EntityData.CurrentHP = 300;
        var to = Make(target, 1);
        Assert.Equal(loss, LossOf(from, () => Strike(kind, from, to, 100)));
    }

    /// <summary>What a bullet gives back to an attacker who has 100 health left of 300.</summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("HitVampire + 7", 7)]
    [InlineData("HitVampire% + 10", 30)]
    [InlineData("HitVampire + 7, HitVampireAdd% + 100", 14)]
    [InlineData("KillVampire + 7", 0)]
    [InlineData("KillVampire + 7", 7, true)]
    [InlineData("KillVampire% + 10", 30, true)]
    [InlineData("KillVampire + 7, KillVampireAdd% + 100", 14, true)]
    [InlineData("CritAddHP% + 10", 0)]
    [InlineData("CritAddHP% + 10, CritRate% + 100", 30)]
    [InlineData("CritAddHP% + 10, CritRate% + 100, RE_Hp + 5", 45)] // 30 + 3 * 5
    public void A_blow_heals_its_attacker(string attacker, long gain, bool kills = false)
    {
        var from = Make("", -1);
        from.m_EntityData.attribute.HPValue.InitValueCount(300);
        from.m_EntityData.MaxHP = 300;
        from.m_EntityData.CurrentHP = 100;
        foreach (string text in attacker.Split(", ", StringSplitOptions.RemoveEmptyEntries))
            from.m_EntityData.ExcuteAttributes(text);
        var to = Make("", 1);
        if (kills)
            to.m_EntityData.CurrentHP = 1;
        Assert.Equal(-gain, LossOf(from, () => Strike(Bullet, from, to, 100)));
    }

    [Theory]
    [InlineData("", "MissRate% + 30", .7)]
    [InlineData("", "MissRate% + 20, MissRate% + 30", .56)] // 0.8 * 0.7
    [InlineData("HitRate% - 20", "MissRate% + 30", .5)]
    [InlineData("HitRate% + 30", "MissRate% + 30", 1)]
    [InlineData("", "MissRate% + 100", .05)] // the best dodger is still hit once in twenty
    public void So_many_blows_land(string attacker, string target, double share)
    {
        var from = Make(attacker, -1);
        var to = Make(target, 1);
        int landed = Enumerable.Range(0, Rolls).Count(_ => !to.m_EntityData.GetMiss(from));
        Assert.Equal(share, (double)landed / Rolls, tolerance: .025);
    }

    [Fact]
    public void The_heros_defence_halves_a_blow_when_it_is_100_above_the_rooms()
    {
        long strong = GameConfig.MapGood.GetStandardDefence() + 100;
        arena.Hero.m_EntityData.attribute.DefenceValue.InitValueCount(strong);
        var monster = Make("", 1);
        Assert.Equal(50, LossOf(arena.Hero, () => GameLogic.SendHit_Body(arena.Hero, monster, -100)));
    }

    [Theory]
    [InlineData("KillMonsterLessHP% + 20, KillMonsterLessHPRatio% + 100", "", .1f, true)]
    [InlineData("KillMonsterLessHP% + 20, KillMonsterLessHPRatio% + 100", "", .3f, false)]
    [InlineData("KillMonsterLessHP% + 20, KillMonsterLessHPRatio% + 100", "boss", .1f, false)]
    [InlineData("KillMonsterLessHP% + 20", "", .1f, false)]
    public void A_bullet_ends_a_weak_monster(string attacker, string target, float health, bool dies)
    {
        var from = Make(attacker, -1);
        var to = Make(target, 1);
        to.m_EntityData.CurrentHP = (long)(health * to.m_EntityData.MaxHP);
        Strike(Bullet, from, to, 100);
        Assert.Equal(dies, to.GetIsDead());
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("boss", false)]
    public void The_heros_head_shots_end_any_monster_but_a_boss(string target, bool dies)
    {
        arena.Hero.m_EntityData.ExcuteAttributes("HeadShot% + 100");
        var to = Make(target, 1);
        Strike(Bullet, arena.Hero, to, 1);
        Assert.Equal(dies, to.GetIsDead());
    }

    /// <summary>What a shot of an actor with an attack of 100 carries.</summary>
    [Theory]
    [InlineData("", 100)]
    [InlineData("Attack + 10", 110)]
    [InlineData("Attack% + 50", 150)]
    [InlineData("AttackValue% + 20", 120)]
    [InlineData("Attack% + 50, AttackValue% + 20", 180)] // 100 * 1.5 * 1.2
    [InlineData("AttackModify% + 30", 130)]
    [InlineData("GJ_Damdge + 7", 107)]
    [InlineData("HFT_Damdge + 7", 107)]
    [InlineData("FZ_Damdge + 7", 107)]
    [InlineData("BS_Damdge + 7", 107)]
    [InlineData("Attack% + 50, BS_Damdge + 7", 157)] // a fixed bonus is not raised
    [InlineData("Attack% + 100", 2 * (100 + PuddleAttack), Puddle)] // what the weapon adds is
    public void A_shot_carries(string attributes, long attack, int bullet = Arrow)
    {
        using var rows = new ChangedRows();
        LocalModelManager.Instance.Weapon_weapon.GetBeanById(Puddle)!.Attack = PuddleAttack;
        var shooter = Make("Attack + 100, " + attributes, 0);
        Assert.Equal(attack, new BulletTransmit(shooter, bullet, clear: false).GetAttack());
        Assert.Equal(attack, new BulletTransmit(shooter, bullet, clear: true).GetAttack());
    }

    [Fact]
    public void Rage_grows_with_the_health_that_is_lost()
    {
        var shooter = Make("Attack + 100", 0); // with half of its health
        shooter.m_EntityData.Modify_HP2Attack(.5f);
        Assert.Equal(125, shooter.m_EntityData.GetAttack(0));
        Assert.Equal(100, shooter.m_EntityData.GetAttackBase());
    }

    [Fact]
    public void A_bullet_strikes_with_what_its_shooter_had_at_the_shot()
    {
        var hero = arena.Hero.m_EntityData;
        long loss = LossByArrow(
            distance: 3,
            afterShot: () =>
            {
                hero.ExcuteAttributes("Attack% + 100");
                hero.ExcuteAttributes("CritRate% + 100");
                hero.ExcuteAttributes("CritSuperRate% + 100");
                hero.ExcuteAttributes("CritSuperValue% + 100");
            }
        );
        Assert.Equal(100, loss);
    }

    [Fact]
    public void With_its_skill_a_bullet_hits_harder_close_to_its_start()
    {
        arena.Hero.m_EntityData.Modify_BulletScale(1);
        Assert.InRange(LossByArrow(distance: 2), 115, 150);
        Assert.Equal(100, LossByArrow(distance: 9));
    }

    [Theory]
    [InlineData(180, 40)] // against its face
    [InlineData(0, 100)]
    public void A_shield_in_front_lets_two_fifths_of_a_bullet_through(float heading, long loss)
    {
        var monster = Make("", 1);
        arena.Hero.m_EntityData.Modify_FrontShield(1);
        arena.Hero.SetEulerAngles(Vector3.Zero);
        var bullet = Shot(monster, Arrow);
        bullet.Head(heading);
        Assert.Equal(
            loss,
            LossOf(arena.Hero, () => GameLogic.SendHit_Bullet(arena.Hero, monster, -100, HitType.Normal, bullet))
        );
    }

    /// <summary>What an arrow of the hero, who has an attack of 100, takes from a monster before it.</summary>
    long LossByArrow(float distance, Action? afterShot = null)
    {
        var target = arena.SpawnDummy(0, Arena.HeroPlace.Z + distance);
        var cells = arena.Hero.m_EntityData.attribute;
        cells.AttackValue.InitValueCount(100);
        cells.CritRate.InitValuePercent(0);
        var start = Arena.HeroPlace + Vector3.UnitY;
        GameLogic.Release.Bullet.CreateBulletInternal(arena.Hero, Arrow, start, 0, clear: false);
        afterShot?.Invoke();
        long before = target.m_EntityData.CurrentHP;
        Assert.True(arena.PlayUntil(() => target.m_EntityData.CurrentHP < before, seconds: 2));
        long loss = before - target.m_EntityData.CurrentHP;
        arena.Kill(target);
        return loss;
    }

    [Fact]
    public void A_room_strengthens_its_monsters_and_gives_an_elite_twice_the_health()
    {
        const int Room = 2;
        const int Monster = 3002;
        GameLogic.Room!.GoToSelectDoor(Room, ArenaSetup.BareRoom);
        var row = LocalModelManager.Instance.Character_Char.GetBeanById(Monster)!;
        var bonus = LocalModelManager
            .Instance.Stage_Level_chapter1.GetStageLevel_Attributes(1, Room)
            .Select(text => Goods_goods.GetGoodData(text))
            .ToDictionary(good => good.goodType, good => (double)good.value / EntityAttributeBase.Whole);

        var usual = arena.Spawn(Monster, -2).m_EntityData;
        var elite = arena.Spawn(Monster, 2, elite: true).m_EntityData;
        Assert.True(bonus["HPMax%"] > 0);
        Assert.Equal(row.HP * (1 + bonus["HPMax%"]), usual.MaxHP, tolerance: 1);
        Assert.Equal(row.HP * (1 + bonus["HPMax%"]) * 2, elite.MaxHP, tolerance: 1);
        Assert.Equal(row.BodyAttack * (1 + bonus["BodyHit%"]), usual.GetBodyHit(), tolerance: 1);
        Assert.Equal(PuddleAttack * (1 + bonus["Attack%"]), usual.GetAttack(PuddleAttack), tolerance: 1);
    }
}
