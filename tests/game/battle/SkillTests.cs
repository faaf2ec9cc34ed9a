using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Objects;
using Engine.Physics;
using Kilnheart;
using TableTool;
using Workshop;
using static Tests.Wounds;

namespace Tests;

// That each skill does its holder good, and comes off again, is tried by the sweep. These are its finer rules.
public sealed class SkillTests : IDisposable
{
    readonly Arena arena = new();

    EntityHero Hero => arena.Hero;
    EntityData Data => Hero.m_EntityData;
    static LocalModelManager Tables => LocalModelManager.Instance;

    public void Dispose() => arena.Dispose();

    /// <summary>Installs one effect with arguments that no table has.</summary>
    SkillBase Install(int effect, params string[] args)
    {
        var skill = new SkillBase();
        skill.Install(
            Hero,
            new Skill_skill
            {
                SkillID = 7,
                Effects = [effect],
                Args = args,
            }
        );
        return skill;
    }

    static void EnterRoom(int room = 1) => GameLogic.Room!.GoToSelectDoor(room, ArenaSetup.BareRoom);

    static List<BulletBase> Bullets(int id) =>
        [.. GameLogic.Release.Bullet.InUse.Where(bullet => bullet.BulletID == id)];

    static int Shown<T>()
        where T : class => GameNode.m_PoolParent.GetAllBelow<T>().Count + GameLogic.Self!.Node.GetAllBelow<T>().Count;

    void KillOne(float x = 0)
    {
        var victim = arena.Spawn(3001, x, 2);
        victim.bCall = true;
        arena.Kill(victim);
    }

    [Fact]
    public void Every_effect_pet_and_ally_can_be_met_in_play()
    {
        const int Masteries = 1069; // they do nothing for a player
        var lines = Tables
            .EquipAttr_Equipattr.GetAllBeans()
            .SelectMany(row => row.RandomAttr)
            .Concat(Tables.Suit_Suit.GetAllBeans().SelectMany(row => row.SuitAttr));
        int[] ids =
        [
            .. Tables.Skill_slotin.GetAllBeans().Select(row => row.SkillID),
            .. Tables.Room_eventangelskill.GetAllBeans().Select(row => row.GetID),
            .. Tables.Room_eventdemontext2skill.GetAllBeans().Select(row => row.GetID),
            .. Tables.Equip_equip.GetAllBeans().Select(row => row.EquipIcon),
            .. Tables.Character_Char.GetAllBeans().SelectMany(row => row.Skills),
            .. lines.Where(Column.IsSkill).Select(int.Parse),
        ];
        var met = ids.Select(id => Tables.Skill_skill.GetBeanById(id)).OfType<Skill_skill>().ToList();
        var effects = Tables.Skill_alone.GetAllBeans().Select(row => row.SkillID);
        Assert.Equal([Masteries], effects.Except(met.SelectMany(skill => skill.Effects)));
        var actors = Enumerable
            .Range(2001, 12)
            .Select(pet => $"{pet}")
            .Concat(Enumerable.Range(1801, 7).Select(ally => $"CallID + {ally}"));
        Assert.Empty(actors.Except(met.SelectMany(skill => skill.Args.Take(1))));
    }

    [Fact]
    public void The_longer_safety_after_a_hit_goes_with_its_skill()
    {
        const int TimeOut = 1053;
        float usual = Data.HittedInterval;
        var skill = Install(TimeOut, "0.5");
        Assert.Equal(usual + .5f, Data.HittedInterval, tolerance: .001f);
        skill.Uninstall();
        Assert.Equal(usual, Data.HittedInterval, tolerance: .001f);
    }

    [Fact]
    public void A_flash_hurts_those_beside_its_victim_and_not_the_victim()
    {
        const int SayCheese = 1072;
        EntityBase[] pair = [arena.SpawnDummy(), arena.SpawnDummy(x: 1)];
        Install(SayCheese, "0.5");
        Hero.OnLight45!(pair[0]);
        arena.Play(.5f);
        Assert.Equal([false, true], pair.Select(static one => one.m_EntityData.CurrentHP < one.m_EntityData.MaxHP));
    }

    [Fact]
    public void Every_fourth_attack_is_special_and_no_other()
    {
        const int AndFour = 1000070;
        const int SpecialArrow = 1010813;
        arena.SpawnDummy();
        arena.HeroShoots = true;
        Hero.AddSkill(AndFour);
        var fired = new HashSet<(BulletBase, int)>();
        int attacks = 0;
        Hero.m_Weapon!.OnAttackStartEndAction += () => attacks++;
        arena.PlayUntil(
            () =>
            {
                foreach (var bullet in Shooter.Bullets)
                    if (bullet.BulletID == SpecialArrow)
                        fired.Add((bullet, bullet.FlightNumber));
                return attacks == 10;
            },
            seconds: 30
        );
        Assert.Equal((10, 2), (attacks, fired.Count));
    }

    [Theory]
    [InlineData(1081, "args.length:1 != 2", "30")]
    [InlineData(1081, "args[1] is invalid", "30", "strong")]
    [InlineData(1087, "args[0] is not a float type", "soon", "MissRate% + 10")]
    [InlineData(1087, "args[0] is invalid", "0", "MissRate% + 10")]
    [InlineData(1088, "SkillID:7 != 1", "1010815", "0.2")]
    [InlineData(1065, "m_SkillData.Args.Length = 2", "1", "5")]
    [InlineData(1083, "is not a baby", "10", "2")]
    [InlineData(1027, "baby is null", "0")]
    [InlineData(1069, "args[0]:abc:x is invalid", "abc:x", "101:x")]
    public void Bad_arguments_are_reported_and_install_nothing(int effect, string report, params string[] args)
    {
        var before = ActorState.Of(Hero);
        arena.Game.ExpectError(report);
        var skill = Install(effect, args);
        arena.Play(1.5f);
        Assert.Equal(before, ActorState.Of(Hero));
        skill.Uninstall();
        Assert.Equal(before, ActorState.Of(Hero));
    }

    [Fact]
    public void A_resistance_skill_adds_to_the_resistance_that_the_hero_brings()
    {
        var earned = new EntityAttributeBase();
        var inRun = new EntityAttributeBase();
        earned.Excute("DamageResist% + 2");
        earned.AttributeTo(inRun);
        inRun.Excute("DamageResist% + 10");
        Assert.Equal(.12f, inRun.Damage_Resistance.Value, 4);
    }

    [Fact]
    public void A_door_clears_clouds_patches_and_ice_and_lets_balls_come_along()
    {
        foreach (int skill in (int[])[1000019, 1000037, 1000040, 1000057])
            Hero.AddSkill(skill);
        Hero.SetPositionBy(Vector3.UnitX * 1.5f);
        KillOne();
        Assert.Equal(
            (1, 1, 1),
            (Shown<SkillCreate1003>(), Shown<SkillAlone1014GoodCtrl>(), Shown<SkillAlone1032GoodCtrl>())
        );
        EnterRoom();
        Assert.Equal(0, Shown<SkillCreate1003>() + Shown<SkillAlone1014GoodCtrl>() + Shown<SkillAloneAttrGoodBase>());
        arena.Play(.25f);
        Assert.Equal(2, Shown<SkillAlone1016GoodCtrl01>());
        Assert.Equal(1, SkillAloneAttrGoodBase.RegisteredCount);
    }

    [Fact]
    public void An_object_stops_a_bullet_and_its_far_shooter_takes_the_touch()
    {
        Hero.AddSkill(1000057);
        KillOne();
        var shooter = arena.SpawnDummy(0, 6);
        GameLogic.Release.Bullet.CreateBullet(shooter, 1201, new Vector3(0, 1, 4), 180);
        arena.Play(1.5f);
        Assert.Equal(0, arena.DamageToHero);
        Assert.True(shooter.Buffs!.Has(1017));
    }

    /// <summary>Shots are slimmer than they look, but not for what may catch them.</summary>
    [Theory]
    [InlineData("1016_01", .42f, 1201, .18f)]
    [InlineData("1016_02", .42f, 5016, .4f)]
    [InlineData("1016_03", .42f, 1013, .18f)] // a ray
    [InlineData("1016_04", .42f, 1023, .25f)]
    [InlineData("1073_01", .75f, 1201, .18f)]
    [InlineData("1073_01", .75f, 5062, .33f)]
    public void What_circles_the_hero_catches_the_shots_that_it_seems_to_touch_and_strikes_monsters_by_itself_alone(
        string name,
        float reach,
        int bulletId,
        float shotRadius
    )
    {
        const float Hair = .01f;
        var foe = arena.SpawnDummy(-5, 8);
        var circling = SkillObjects.Take(name);
        circling.Position = new(0, 0, 3);
        var parts = SkillAloneAttrGoodBase.Add(Hero, circling, false, .2f, 1002)!;
        circling.GetAllBelow<SkillAlone1016GoodCtrl01>().ForEach(static ball => ball.IsUpdateDis = false);
        arena.Game.Step(2);
        var middle = parts[0].Get<Collider>()!.Shape.Centre;
        var outward = Vector3.UnitX * MathF.Sign(middle.X);

        Assert.True(IsCaught(reach + shotRadius - Hair));
        Assert.False(IsCaught(reach + shotRadius + Hair));
        float body = foe.GetBodyRadius();
        Assert.False(IsStruck(reach + body + Hair));
        Assert.True(IsStruck(reach + body - Hair));

        bool IsCaught(float beside)
        {
            const float Way = 2;
            var start = middle + outward * beside - Vector3.UnitZ * Way;
            var shot = GameLogic.Release.Bullet.CreateBullet(foe, bulletId, start, 0)!;
            arena.PlayUntil(() => shot.Ended || shot.CurrentDistance > Way * 2, seconds: 3);
            bool caught = shot.Ended;
            GameLogic.Release.Bullet.CacheAll();
            return caught;
        }

        bool IsStruck(float beside) =>
            LossOf(
                foe,
                () =>
                {
                    foe.SetPosition((middle + outward * beside) with { Y = 0 });
                    arena.Game.Step(3);
                }
            ) > 0;
    }

    [Fact]
    public void A_reused_blast_hits_with_the_numbers_of_its_new_use()
    {
        var dummy = arena.SpawnDummy(1, 2);
        long attack = Data.attribute.AttackValue.Value;
        foreach (string ratio in (string[])["1", "2"])
        {
            var skill = Install(1023, ratio);
            KillOne();
            arena.Play(.5f);
            skill.Uninstall();
        }
        Assert.Equal(3 * attack, dummy.m_EntityData.MaxHP - dummy.m_EntityData.CurrentHP);
    }

    [Theory]
    [InlineData(1038, "2", 20)]
    [InlineData(1039, "15", 30)]
    [InlineData(1051, "2", 40)]
    public void Shields_that_come_back_at_a_door_are_whole_again(int effect, string amount, long lossOfSixHits)
    {
        Install(effect, amount);
        for (int room = 0; room < 2; room++)
        {
            for (int hit = 0; hit < 3; hit++)
            {
                GameLogic.SendHit_Trap(Hero, -10);
                arena.Play(.6f);
            }
            EnterRoom();
        }
        Assert.Equal(lossOfSixHits, arena.DamageToHero);
    }

    /// <summary>However small he is: they start a step to either side of the hero, and fly as he faces.</summary>
    [Fact]
    public void Two_swords_beside_the_hero_both_hit_who_stands_right_ahead()
    {
        var small = arena.SpawnDummy(z: 1);
        int hits = 0;
        small.OnChangeHPAction += (_, _, _, _) => hits++;
        Hero.m_AttackCtrl.RotateHero(small);
        arena.Play(.5f);
        var guards = Install(1046);
        Hero.Event_OnAttack!();
        guards.Uninstall();
        arena.Play(2);
        Assert.Equal(2, hits);
    }

    [Fact]
    public void Of_two_skills_that_pierce_the_first_one_rules()
    {
        var blade = Install(1021, "0.55");
        var learned = Install(1021, "0.85");
        Assert.Equal(.55f, Data.ThroughRatio);
        blade.Uninstall();
        Assert.Equal(.55f, Data.ThroughRatio);
        learned.Uninstall();
        Assert.Equal((0, 1), (Data.ThroughEnemy, Data.ThroughRatio));
    }

    [Fact]
    public void A_door_mends_the_shields_of_all_skills()
    {
        Install(1039, "15");
        var angels = Install(1050, "40");
        GameLogic.SendHit_Trap(Hero, -50);
        Assert.Equal(5, Data.Shield_CurrentHitValue);
        EnterRoom();
        Assert.Equal(55, Data.Shield_CurrentHitValue);
        angels.Uninstall();
        EnterRoom();
        Assert.Equal(15, Data.Shield_CurrentHitValue);
    }

    [Fact]
    public void A_skill_that_heals_costs_no_shield_when_it_is_traded()
    {
        const int BigBreakfast = 1000009;
        Hero.AddSkill(BigBreakfast);
        Data.AddShieldCount(1);
        Hero.RemoveSkill(BigBreakfast);
        Assert.Equal(1, Data.Shield_CurrentCount);
    }

    [Fact]
    public void Of_two_doors_in_quick_succession_the_first_ends_its_bonus()
    {
        long plain = Data.attribute.AttackSpeed.ValuePercent;
        Install(1084, "5", "AttackSpeed% + 20");
        EnterRoom(2);
        arena.Play(3);
        EnterRoom(3);
        arena.Play(1.9f);
        Assert.Equal(plain + 2000, Data.attribute.AttackSpeed.ValuePercent);
        arena.Play(.2f);
        Assert.Equal(plain, Data.attribute.AttackSpeed.ValuePercent);
    }

    [Fact]
    public void Twinkles_after_a_hit_show_exactly_while_nothing_can_hurt()
    {
        const int Burn = 2001;
        var dummy = arena.SpawnDummy();
        Install(1053, "1.5");
        GameLogic.SendHit_Buff(Hero, dummy, -5, EElementType.eFire, Burn);
        arena.Play(.1f);
        Assert.False(Twinkles());
        Data.UpdateShieldValueChange(1000);
        GameLogic.SendHit_Body(Hero, dummy, -50);
        arena.Play(.1f);
        Assert.False(Twinkles());
        Data.UpdateShieldValueChange(-Data.Shield_CurrentHitValue);
        GameLogic.SendHit_Body(Hero, dummy, -50);
        foreach (float seconds in (float[])[.1f, 1.8f, .2f])
        {
            arena.Play(seconds);
            Assert.Equal(!Hero.GetCanHitted(), Twinkles());
        }
        Assert.True(Hero.GetCanHitted());

        static bool Twinkles() =>
            World.GetAll<Particles>().Exists(static one => one.Effect == "skill/safe" && one.Node.ActiveInTree);
    }

    [Fact]
    public void The_orb_protects_once_whichever_way_it_ends_and_comes_back()
    {
        var skill = Install(1090, "0.5", "1090", "3", "2");
        Assert.Equal(1, Data.InvincibleCount);
        Hero.Node.GetBelow<SkillAlone1090Ctrl>()!.ReduceShiledHpNum(Data.MaxHP);
        Assert.Equal(0, Data.InvincibleCount);
        arena.Play(2.5f);
        Assert.Equal(0, Data.InvincibleCount);
        arena.Play(.6f);
        Assert.Equal(1, Data.InvincibleCount);
        skill.Uninstall();
        Assert.Equal(0, Data.InvincibleCount);
    }

    [Fact]
    public void Spikes_wear_the_orb_down()
    {
        const int Spikes = 1004;
        Install(1090, "0.5", "1090", "3", "60");
        var orb = Hero.Node.GetBelow<SkillAlone1090Ctrl>()!;
        for (int x = 3; x <= 7; x++)
        for (int y = 3; y <= 7; y++)
            GameLogic.Map.CreateGoodExtra(Spikes, x, y);
        Hero.SetPosition(GameLogic.Map.GetWorldPosition(5, 5));
        Assert.True(arena.PlayUntil(() => orb.HasBurst, seconds: 60));
    }

    [Fact]
    public void Only_one_vortex_waits_and_a_knock_back_opens_it()
    {
        Install(1094, "1094", "1", "0.5", "1");
        var dummy = (EntityMonsterBase)arena.SpawnDummy(2, 2);
        arena.Play(3.1f);
        Assert.Equal(1, SkillAloneAttrGoodBase.RegisteredCount);
        Assert.Equal(dummy.m_EntityData.MaxHP, dummy.m_EntityData.CurrentHP);
        dummy.StartHittedBack(.1f);
        arena.Play(.6f);
        Assert.True(dummy.m_EntityData.CurrentHP < dummy.m_EntityData.MaxHP);
        Assert.Null(GameLogic.Skill_Obj);
    }

    [Theory]
    [InlineData(1081, "30", "AttackSpeed% + 10", false)]
    [InlineData(3002, "0.3", "1000", true)]
    public void Low_health_counts_below_or_up_to_its_share(int effect, string share, string bonus, bool holdsAtTheShare)
    {
        long speed = Data.attribute.AttackSpeed.ValuePercent;
        Data.MaxHP = Data.CurrentHP = 1000;
        Install(effect, share, bonus);
        Hero.ChangeHP(null, -700);
        Assert.Equal(holdsAtTheShare, Data.attribute.AttackSpeed.ValuePercent > speed);
        Hero.ChangeHP(null, -1);
        Hero.ChangeHP(null, -1);
        Assert.Equal(speed + 1000, Data.attribute.AttackSpeed.ValuePercent);
        Hero.ChangeHP(null, 3);
        Assert.Equal(speed, Data.attribute.AttackSpeed.ValuePercent);
    }

    [Fact]
    public void A_bonus_up_to_a_room_ends_once()
    {
        long plain = Data.GetAttackBase();
        var skill = Install(3001, "5");
        EnterRoom(5);
        Assert.True(Data.GetAttackBase() > plain);
        EnterRoom(6);
        Assert.Equal(plain, Data.GetAttackBase());
        skill.Uninstall();
        Assert.Equal(plain, Data.GetAttackBase());
    }

    [Fact]
    public void A_worn_pet_gets_its_attack_and_its_skills_and_so_does_its_twin()
    {
        using var rows = new ChangedRows(("Equip_equip", "Id  attributes\n1060103  EquipBaby:Attack + 144"));
        var worn = SamplePiece(1060103, "1500011");
        Hero.AddSkillBaby(worn.data!.EquipIcon, worn);
        Hero.AddSkill(1100211); // a lamb, and twins for all
        Assert.Equal([2001, 2003, 2001, 2003], Data.mBabies.Select(pet => pet.ClassID));
        foreach (var pet in Data.mBabies.Where(pet => pet.ClassID == 2001))
        {
            Assert.True(pet.m_EntityData.GetAttackBase() > 100);
            Assert.True(pet.m_EntityData.GetBabyResistBullet());
        }
    }

    [Fact]
    public void A_flying_pet_stays_over_the_room_while_its_hero_stands_in_a_corner()
    {
        var map = GameLogic.Map;
        Hero.SetPosition(map.GetWorldPosition(0, map.height - 1));
        var worn = SamplePiece(1060103, "1500011");
        Hero.AddSkillBaby(worn.data!.EquipIcon, worn);
        var pet = Data.mBabies.Single();
        for (int second = 0; second < 120; second++)
        {
            arena.Game.Play(1);
            var cell = map.GetWorldPosition(map.GetRoomXY(pet.position));
            Assert.InRange(Vector3.Distance(cell, pet.position with { Y = 0 }), 0, 1);
        }
    }

    [Fact]
    public void A_worn_pet_is_as_strong_as_its_card_says_whatever_care_the_corps_takes_of_gear()
    {
        const int CareForGear = 16;
        LocalSave.Instance.GetMercenarySkillInfo().AddOne(CareForGear, level: 10);
        GameLogic.SelfAttribute.Init();
        var worn = SamplePiece(1060103, "HPMax + 5");
        Hero.AddSkillBaby(worn.data!.EquipIcon, worn);
        string shown = LocalModelManager.Instance.Equip_equip.GetEquipShowAttrs(worn)[0].ToString();
        long attack = Data.mBabies[0].m_EntityData.attribute.AttackValue.ValueCount;
        Assert.Equal(worn.GetBabyAttributes()[0].value, attack);
        Assert.EndsWith($"+{attack}", shown);
    }

    [Fact]
    public void What_a_pet_has_of_its_owner_is_taken_back_once_and_can_be_given_again()
    {
        var worn = SamplePiece(1060103, "HPMax + 5");
        Hero.AddSkillBaby(worn.data!.EquipIcon, worn);
        Data.ExcuteAttributes("Baby:Attack + 100");
        var pet = Data.mBabies[0];
        var attack = pet.m_EntityData.attribute.AttackValue;
        long full = attack.ValueCount;
        pet.RemoveAlreadyAddAttributes();
        long bare = attack.ValueCount;
        pet.RemoveAlreadyAddAttributes();
        Assert.True(bare < full);
        Assert.Equal(bare, attack.ValueCount);
        pet.UpdateAttributes();
        Assert.Equal(full, attack.ValueCount);
    }

    [Theory]
    [InlineData(1000091, 1000041, 1000006)]
    [InlineData(1000041, 1000091, 1000006)]
    [InlineData(1000006, 1000091, 1000041)]
    public void Treats_double_a_pets_share_of_the_attack_in_any_order_of_learning(params int[] skills)
    {
        foreach (int skill in skills)
            Hero.AddSkill(skill);
        long share = Data.attribute.AttackValue.Value * 40 / 100;
        Assert.Equal(2 * share, Data.mBabies[0].m_EntityData.GetAttackBase());
    }

    [Fact]
    public void A_stone_stops_shots_until_the_hero_learns_to_shoot_through_it()
    {
        var cell = GameLogic.Map.GetRoomXY(0, 0);
        GameLogic.Map.CreateOneGoods(GoodsId.Stone, cell.x, cell.y);
        var behind = arena.SpawnDummy().m_EntityData;
        arena.HeroShoots = true;
        arena.Play(2);
        Assert.Equal(behind.MaxHP, behind.CurrentHP);

        Hero.AddSkill(1000028);
        arena.Play(2);
        Assert.True(behind.CurrentHP < behind.MaxHP);
    }

    static LocalSave.EquipOne SamplePiece(int id, string line) =>
        new()
        {
            EquipID = id,
            Level = 1,
            _addtionSkills = [line],
        };

    [Fact]
    public void The_archers_super_skill_fires_ten_arrows_and_then_has_to_recharge()
    {
        const int Arrow = 8901;
        HashSet<(BulletBase, int)> flights = [];
        foreach (float wait in (float[])[1, Hero.mSuperSkill!.m_Data.CD - 1, 1])
        {
            Controls.TapKey(Keys.Space);
            arena.PlayUntil(NoteFlights, wait + .1f);
        }
        Assert.Equal(20, flights.Count);

        bool NoteFlights()
        {
            flights.UnionWith(Bullets(Arrow).Select(arrow => (arrow, arrow.FlightNumber)));
            return false;
        }
    }

    [Theory]
    [InlineData(1001, 8901, 16, 22.5f)]
    [InlineData(1009, 8902, 4, 90)]
    public void Super_skills_fire_even_rings(int skill, int bullet, int count, float degreesApart)
    {
        Hero.InitSuperSkill(skill);
        Hero.OnDoubleClick();
        var angles = Bullets(bullet).Select(shot => (shot.Angle + 360) % 360).Order().ToList();
        Assert.Equal(count, angles.Count);
        Assert.All(angles.Zip(angles.Skip(1)), pair => Assert.Equal(degreesApart, pair.Second - pair.First, 1));
    }

    [Theory]
    [InlineData(1802)]
    [InlineData(1803)]
    public void A_ramming_ally_hurts_whom_it_touches_and_is_gone(int id)
    {
        var dummy = arena.SpawnDummy();
        long health = dummy.m_EntityData.CurrentHP;
        var ally = Hero.CreatePartBody(id, dummy.position, 0)!;
        Assert.True(arena.PlayUntil(() => !ally.Exists(), 3));
        Assert.True(dummy.m_EntityData.CurrentHP < health);
    }

    [Fact]
    public void A_summoned_fighter_has_a_share_of_its_heros_strength()
    {
        const int Treasure = 9;
        int rowHealth = Tables.Character_Char.GetBeanById(EntityPartBodyBase.FighterId)!.HP;
        float share = Tables.Treasure_TreasureModel.GetMercenarySkillByskillIdAndLevel(Treasure, 1).proptyNum;
        Data.ExcuteAttributes("HPMax + 5000");
        var fighter = Hero.CreatePartBody(EntityPartBodyBase.FighterId, Hero.position, 0)!.m_EntityData;
        Assert.Equal((long)(share * Data.MaxHP), fighter.MaxHP);
        Assert.Equal(fighter.MaxHP, fighter.CurrentHP);
        Assert.Equal((long)(share * Data.attribute.AttackValue.Value), fighter.attribute.AttackValue.Value);
        Assert.Equal(rowHealth, Tables.Character_Char.GetBeanById(EntityPartBodyBase.FighterId)!.HP);
    }

    [Fact]
    public void An_unknown_id_brings_nobody_and_stops_nothing()
    {
        const int Unknown = 3999;
        Hero.InitSuperSkill(Unknown);
        Hero.OnDoubleClick();
        Install(1027, Unknown.ToString()).Uninstall();
        Assert.Null(Hero.CreatePartBody(Unknown, Vector3.Zero, 0));
        Assert.Null(GameLogic.Map.CreateEntityCall(Unknown, 0, 0));
        var shell = (EntityCallBase)arena.Spawn(3008);
        shell.m_AIBase!.Divide(Unknown, 2);
        arena.Play(.2f);
        Assert.Empty(arena.Monsters);
    }

    [Fact]
    public void Every_super_skill_belongs_to_a_hero_or_to_one_of_its_forms()
    {
        var owned = new SortedSet<int>();
        foreach (var hero in (RoleIds[])[RoleIds.role01, RoleIds.role02, RoleIds.role03, RoleIds.role04])
        {
            owned.Add(SuperSkillBase.OfHero((int)hero));
            for (int form = 0; form < 2; form++)
            {
                LocalSave.Instance.SetRoleTransfer(hero, form);
                owned.Add(SuperSkillBase.OfHero((int)hero));
            }
        }
        Assert.Equal(Tables.Skill_super.GetAllBeans().Select(row => row.SkillID), owned);
    }

    [Fact]
    public void Every_super_skill_can_be_used()
    {
        const int Heal = 1005;
        using var rows = new ChangedRows(
            ("Skill_super", $"SkillID  Args\n{Heal}  30"),
            (
                "Buff_alone",
                """
                BuffID  Time
                1001  8000
                1024  8000
                1025  8000
                1026  8000
                1027  8000
                1028  8000
                """
            )
        );
        var dummy = arena.SpawnDummy();
        Data.CurrentHP = 1;
        foreach (var row in Tables.Skill_super.GetAllBeans())
        {
            Hero.InitSuperSkill(row.SkillID);
            Hero.OnDoubleClick();
            arena.Play(.4f);
        }
        Assert.Equal(5, Hero.Buffs!.Count);
        Assert.True(Data.CurrentHP > Data.MaxHP / 4);
        Assert.True(dummy.m_EntityData.IsDizzy());
    }

    [Fact]
    public void Treasures_protect_for_a_second_each_and_leave_learned_skills_alone()
    {
        Hero.AddSkill(1000021);
        Data.CurrentHP = 100;
        Hero.ShowHpSkillEffect(50);
        arena.Play(.5f);
        Hero.ShowMonestSkill();
        arena.Play(.9f);
        Assert.True(Data.GetInvincible());
        arena.Play(.2f);
        Assert.False(Data.GetInvincible());
        Assert.Equal(150, Data.CurrentHP);
        Assert.Single(Hero.DebuffList);
        Assert.Equal(2, GameLogic.Entities.GetAllPartBodies().Count(GameLogic.IsHeroTeam));
    }

    [Fact]
    public void Treasures_strike_also_when_they_overlap_and_a_fallen_hero_has_none()
    {
        var dummy = arena.SpawnDummy(0, 0);
        foreach (var use in (Action[])[Hero.ShowLightSkillEffect, Hero.ShowFightSkillEffect, TwoIceFields])
        {
            long health = dummy.m_EntityData.CurrentHP;
            use();
            arena.Play(2);
            Assert.True(dummy.m_EntityData.CurrentHP < health, use.Method.Name);
        }
        Data.CurrentHP = 0;
        Hero.ShowHpSkillEffect(50);
        Assert.Equal(0, Data.CurrentHP);
        Assert.False(Data.GetInvincible());

        void TwoIceFields()
        {
            Hero.ShowIceSkillEffect();
            Hero.ShowIceSkillEffect();
        }
    }
}
