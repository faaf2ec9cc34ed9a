using Engine.Steps;
using Kilnheart;
using Workshop;

namespace Tests;

public class TreasureButtonTests : RunPlayer
{
    const int Heal = 1;

    static EntityData Data => Hero.m_EntityData;

    [Fact]
    public void The_first_full_bar_stops_play_until_the_treasure_is_used_which_costs_energy_and_cools_down()
    {
        StartWith(Heal);
        Hero.ChangeHPMust(null, -200);
        long hurt = Data.CurrentHP;
        Tap("Left");
        Assert.Equal(hurt, Data.CurrentHP);

        Run.AddEnery(1000);
        Run.AddEnery(1000);
        game.Play(.5f);
        Assert.Equal(0, Clock.Scale);
        Open(WindowID.WindowID_Pause); // as when the player comes back from another program
        Tap("Button_Continue");
        Assert.Equal(["Left"], Finger.Reachable().Select(button => button.Node.Name));
        Tap("Left");
        Assert.Equal(1, Clock.Scale);
        Assert.True(Data.CurrentHP > hurt);
        Assert.True(Data.CurrentMp < Data.MaxMp);

        Run.AddEnery(1000);
        Tap("Left");
        Assert.Equal(1, Clock.Scale);
        Assert.Equal(Data.MaxMp, Data.CurrentMp);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_bar_that_fills_as_the_hero_falls_teaches_nothing(bool inTheSameStep)
    {
        StartWith(Heal);
        if (inTheSameStep)
            Run.AddEnery(1000);
        Fall();
        game.Play(.2f);
        Run.AddEnery(1000); // a shot was still in the air

        WaitFor(WindowID.WindowID_BattleReborn);
    }

    [Fact]
    public void The_thiefs_treasure_pierces_for_half_a_minute()
    {
        StartInRun(static () => SamplePlayer.Mid.Become(hero: Heroes.Thief, chapter: 1));
        int before = Hero.m_EntityData.ThroughEnemy;
        new HeroTreasureSkill().Give(Hero);
        Assert.Equal(before + 1, Hero.m_EntityData.ThroughEnemy);
        game.Play(31);
        Assert.Equal(before, Hero.m_EntityData.ThroughEnemy);
    }

    [Fact]
    public void Treasures_that_shoot_nothing_are_heard()
    {
        using var arena = new Arena(new());
        foreach (var use in (Action[])[Hero.ShowMonestSkill, Hero.ShowRoleSkillEffect])
        {
            use();
            Assert.Contains(GameNode.SoundNode.Children, player => player.Active && player.Name.Contains("boon"));
            arena.Play(2);
        }
    }

    [Fact]
    public void A_heros_skill_that_is_given_twice_counts_once_and_ends_by_itself()
    {
        StartInRun(() => SamplePlayer.Mid.Become(hero: Heroes.Thief, chapter: 1));
        long shots = Data.attribute.Bullet_Continue.Value;
        var skill = new HeroTreasureSkill();

        skill.Give(Hero);
        game.Play(20);
        skill.Give(Hero);
        game.Play(20);
        Assert.Equal(shots + 1, Data.attribute.Bullet_Continue.Value);

        game.Play(11);
        Assert.Equal(shots, Data.attribute.Bullet_Continue.Value);
    }

    [Fact]
    public void The_shield_grows_by_a_fifth_of_the_health_up_to_three_tenths()
    {
        StartInRun(() => SamplePlayer.New.Become(hero: Heroes.Warrior));
        var skill = new HeroTreasureSkill();
        foreach (double share in (double[])[.2, .3, .3])
        {
            skill.Give(Hero);
            Assert.Equal(share * Data.MaxHP, Data.Shield_CurrentHitValue, tolerance: 1);
        }
    }

    [Theory]
    [InlineData(Heroes.Archer)]
    [InlineData(Heroes.Mage)]
    public void Arrow_rain_and_orbs_hurt_monsters(int hero)
    {
        using var arena = new Arena(new() { Hero = hero });
        var dummy = arena.SpawnDummy(Arena.HeroPlace.X, Arena.HeroPlace.Z + 1.8f);
        var skill = new HeroTreasureSkill();
        for (int use = 0; use < 2; use++)
        {
            long before = dummy.m_EntityData.CurrentHP;
            skill.Give(arena.Hero);
            arena.Play(31);
            Assert.True(dummy.m_EntityData.CurrentHP < before);
        }

        arena.Play(5);
        arena.PlayUntil(() => dummy.Buffs!.Count == 0, 15);
        long atEnd = dummy.m_EntityData.CurrentHP;
        arena.Play(5);
        Assert.Equal(atEnd, dummy.m_EntityData.CurrentHP);
    }

    [Fact]
    public void The_archers_classes_lend_sure_crits_or_stronger_pets_for_half_a_minute()
    {
        using var arena = new Arena(new() { Player = SamplePlayer.Mid });
        var own = Data.attribute;
        var pet = Data.GetBaby(0)!.m_EntityData.attribute;
        var before = Values();
        var skill = new HeroTreasureSkill();

        Save.SetRoleTransfer(RoleIds.role01, flag: 0);
        skill.Give(Hero);
        Assert.Equal(before.Crit + 10000, Values().Crit);
        arena.Play(31);
        Assert.Equal(before, Values());

        Save.SetRoleTransfer(RoleIds.role01, flag: 1);
        skill.Give(Hero);
        Assert.True(Values().Attack > before.Attack);
        Assert.True(Values().PetAttack > before.PetAttack);
        Assert.Equal(before.PetShots + 1, Values().PetShots);
        arena.Play(31);
        Assert.Equal(before, Values());

        (long Crit, long Attack, long PetAttack, long PetShots) Values() =>
            (own.CritRate.ValueLong, own.AttackValue.Value, pet.AttackValue.Value, pet.Bullet_Continue.Value);
    }

    [Fact]
    public void The_mages_first_class_silences_the_room_for_half_a_minute()
    {
        const int Spitter = 3004;
        const int PetsStrike = 1010812;
        using var arena = new Arena(new() { Hero = Heroes.Mage });
        Save.SetRoleTransfer(RoleIds.role03, flag: 0);
        var spitter = arena.Spawn(Spitter);
        Arena.Toughen(spitter);
        new HeroTreasureSkill().Give(Hero);
        arena.Play(27);
        GameLogic.Release.Bullet.CreateBullet(Hero, PetsStrike, spitter.position, 0);
        arena.Play(2);
        Assert.Equal(0, arena.DamageToHero);
        Assert.True(arena.PlayUntil(() => arena.DamageToHero > 0, 15));
        arena.Play(3);
        Assert.Equal(EElementType.eNone, spitter.m_EntityData.ArrowHeadType);
    }

    [Fact]
    public void The_mages_second_class_calls_two_fighters_for_half_a_minute()
    {
        using var arena = new Arena(new() { Hero = Heroes.Mage });
        Save.SetRoleTransfer(RoleIds.role03, flag: 1);
        var dummy = arena.SpawnDummy().m_EntityData;
        new HeroTreasureSkill().Give(Hero);
        Assert.Equal(2, GameLogic.Entities.GetAllPartBodies().Count);
        arena.Play(31);
        Assert.True(dummy.CurrentHP < dummy.MaxHP);
        Assert.Empty(GameLogic.Entities.GetAllPartBodies());
    }

    void StartWith(int treasure) =>
        StartInRun(() =>
        {
            Save.GetTreasureInfo().AddOne(treasure, level: 1);
            Save.SetUserTreasureLeft(treasure);
        });
}
