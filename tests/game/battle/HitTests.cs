using Engine.Drawing;
using Engine.Objects;
using Engine.Steps;
using Engine.Text;
using Kilnheart;
using Workshop;
using static Tests.Wounds;

namespace Tests;

/// <summary>The way of a hit through its target, on real actors.</summary>
public sealed class HitTests : IDisposable
{
    const int PlainPetSkill = 1060101;

    readonly Arena arena = new() { HeroSurvives = false };

    EntityHero Hero => arena.Hero;
    EntityData HeroState => arena.Hero.m_EntityData;

    public void Dispose() => arena.Dispose();

    static void Give(EntityBase actor, string attributes)
    {
        foreach (string text in attributes.Split(',', StringSplitOptions.RemoveEmptyEntries))
            actor.m_EntityData.ExcuteAttributes(text.Trim());
    }

    void Bump(EntityBase by, long damage)
    {
        arena.Play(EntityHero.HitIntervalSeconds + .1f);
        GameLogic.SendHit_Body(Hero, by, -damage);
    }

    [Fact]
    public void Damage_beyond_32_bits_still_kills()
    {
        var dummy = arena.SpawnDummy();
        GameLogic.SendHit_Body(dummy, Hero, -50_000_000_000);
        Assert.True(dummy.GetIsDead());

        var source = arena.SpawnDummy().m_EntityData;
        source.attribute.BodyHit.InitValueCount(50_000_000_000);
        Assert.Equal(int.MaxValue, source.GetBodyHit());
    }

    [Fact]
    public void A_burn_does_not_shield_the_hero_from_a_blow()
    {
        var monster = arena.SpawnDummy();
        Assert.Equal(
            5,
            LossOf(Hero, () => GameLogic.SendHit_Buff(Hero, monster, -5, EElementType.eFire, buffid: 2001))
        );
        Assert.True(LossOf(Hero, () => GameLogic.SendHit_Body(Hero, monster, -50)) > 0);
    }

    [Fact]
    public void The_number_of_a_hit_is_what_it_takes()
    {
        GameLogic.SetMeleeDamageFixed(far: 4, near: 1, bonus: 1);
        GameLogic.SetDamageFixed(far: 10, near: 2, bonus: .5f);
        Hero.AddSkill(PlainPetSkill);
        var near = arena.SpawnDummy(x: 1, z: -3);
        var far = arena.SpawnDummy(z: 5);
        Dictionary<string, (EntityBase Target, Action Hit)> hits = new()
        {
            ["the hero's"] = (far, () => GameLogic.SendHit_Body(far, Hero, -1000)),
            ["a pet's"] = (far, () => GameLogic.SendHit_Body(far, HeroState.mBabies[0], -1000)),
            ["a trap's"] = (near, () => GameLogic.SendHit_Trap(near, -1000)),
            ["a burn's"] = (near, () => GameLogic.SendHit_Buff(near, null, -1000, EElementType.eFire, buffid: 2001)),
            ["a monster's"] = (Hero, () => GameLogic.SendHit_Body(Hero, near, -100)),
        };
        foreach (var (whose, (target, hit)) in hits)
        {
            var before = World.GetAll<HPChanger>();
            long loss = LossOf(target, hit);
            string number = Assert.Single(World.GetAll<HPChanger>().Except(before)).Get<TextView>()!.Text;
            Assert.True(loss > 0 && number.TrimEnd('!') == Digits.Grouped(-loss), $"{whose}: {number}, not {loss}");
        }
    }

    [Theory]
    [InlineData(1, 2)]
    [InlineData(4, 1)]
    [InlineData(5, 2 / 3f)]
    [InlineData(6, 1.25f)]
    [InlineData(100, 2)]
    public void Two_curves_make_damage_depend_on_distance(float distance, float factor)
    {
        var monster = arena.SpawnDummy();
        monster.SetPosition(Hero.position + System.Numerics.Vector3.UnitZ * distance);
        GameLogic.SetMeleeDamageFixed(far: 4, near: 1, bonus: 1);
        GameLogic.SetDamageFixed(far: 10, near: 2, bonus: .5f);
        Assert.Equal(factor, GameLogic.GetDamageFixed(Hero, monster), tolerance: .001);
    }

    [Fact]
    public void The_hero_is_hit_at_most_twice_a_second()
    {
        var dummy = arena.SpawnDummy();
        Assert.True(LossOf(Hero, () => Bump(dummy, 10)) > 0);
        Assert.Equal(0, LossOf(Hero, () => GameLogic.SendHit_Body(Hero, dummy, -10)));
        Assert.True(LossOf(Hero, () => Bump(dummy, 10)) > 0);
    }

    [Fact]
    public void Shields_take_whole_hits_first_and_then_points()
    {
        var dummy = arena.SpawnDummy();
        HeroState.AddShieldCount(1);
        Give(Hero, "AddShieldValue + 30");
        GameLogic.Send_Recover(Hero, 5);
        Assert.Equal(0, LossOf(Hero, () => GameLogic.SendHit_Trap(Hero, -500)));
        Assert.Equal(20, LossOf(Hero, () => GameLogic.SendHit_Trap(Hero, -50)));
        Assert.Equal(0, HeroState.Shield_CurrentHitValue);
        Assert.Equal(0, HeroState.attribute.Shield.Value);
    }

    [Fact]
    public void Thorns_answer_a_blow_once()
    {
        var dummy = arena.SpawnDummy();
        dummy.m_EntityData.MaxHP = 300;
        dummy.m_EntityData.CurrentHP = 300;
        Give(dummy, "ReboundHit + 1000");
        Give(Hero, "ReboundHit + 20, ReboundTarget% + 10");
        Assert.Equal(50, LossOf(dummy, () => Bump(dummy, 10)));
        Assert.InRange(arena.DamageToHero, 1, 10);
    }

    [Fact]
    public void A_hero_on_its_last_legs_is_spared_one_hit()
    {
        var dummy = arena.SpawnDummy();
        HeroState.CurrentHP = 8;
        Bump(dummy, 5000);
        Assert.Equal(8, HeroState.CurrentHP);
        Bump(dummy, 5000);
        Assert.True(Hero.GetIsDead());

        Hero.AddHp(100);
        GameLogic.Send_Recover(Hero, 100);
        Assert.Equal(0, HeroState.CurrentHP);
    }

    [Theory]
    [InlineData(100 + 299, true)]
    [InlineData(100 + 300, false)] // three tenths of the bar too much
    public void Only_a_narrow_first_death_may_be_forgiven(long damage, bool isForgiven)
    {
        const int ChanceOfRescue = 20;
        using var rows = new ChangedRows();
        TableTool.LocalModelManager.Instance.Config_config.GetBeanById(ChanceOfRescue)!.Value = 100;
        HeroState.MaxHP = 1000;
        HeroState.CurrentHP = 100;
        HeroState.ChangeHP(null, -damage);
        Assert.Equal(isForgiven, HeroState.CurrentHP > 0);
    }

    [Fact]
    public void What_grows_with_wounds_goes_as_they_heal()
    {
        HeroState.MaxHP = HeroState.CurrentHP = 1000;
        Give(Hero, "HP2Miss% + 40");
        foreach (var (change, chance) in new[] { (-500, .2), (-250, .3), (250, .2), (500, 0) })
        {
            HeroState.ChangeHP(null, change);
            Assert.Equal(chance, HeroState.attribute.MissRate.Value, tolerance: .001);
        }
    }

    [Theory]
    [InlineData("HPRecover + 10", 10 + 50)] // and a twentieth of the base
    [InlineData("HPRecover% + 10", 200)] // of the bar, with what was learnt
    [InlineData("HPRecoverBase% + 10", 100)] // hearts
    [InlineData("HPRecoverFixed% + 10", 100)] // the angel
    [InlineData("HPRecoverFixed + 10", 10)]
    [InlineData("HPAdd + 20, HPAdd% + 50, HPRecoverBase% + 10", 1.5 * (100 + 20))]
    [InlineData("HPAdd + 20, HPAdd% + 50, HPRecoverFixed% + 10", 100)]
    [InlineData("RE_Hp + 5, HPRecoverFixed + 10", 10 + 3 * 5)]
    public void A_heal_counts_from(string heal, long gain)
    {
        HeroState.attribute.HPValue.InitValueCount(1000);
        Give(Hero, "HPMax% + 100");
        HeroState.CurrentHP = 1;
        Give(Hero, heal);
        Assert.Equal(1 + gain, HeroState.CurrentHP);
    }

    /// <summary>What would take the last point is cut first; the recovery of each heal then comes on top.</summary>
    [Fact]
    public void A_negative_heal_leaves_a_point()
    {
        HeroState.attribute.HPValue.InitValueCount(1000);
        HeroState.CurrentHP = 300;
        Give(Hero, "RE_Hp + 200");
        HeroState.ExcuteAttributes("HPRecover", -1050); // and a twentieth of the base
        Assert.Equal(300 - 299 + 3 * 200, HeroState.CurrentHP);
    }

    [Fact]
    public void An_extra_life_is_used_once_and_its_slow_motion_respects_a_pause()
    {
        var dummy = arena.SpawnDummy();
        HeroState.ExcuteAttributes("HPMax", 1000 - HeroState.MaxHP);
        Give(Hero, "RebornCount + 1, RebornHP + 77, RebornHP% + 50");
        Bump(dummy, 50000);
        Assert.Equal(77 + 500, HeroState.CurrentHP);

        GameLogic.SetPause(true);
        arena.Play(2);
        Assert.Equal(0, Clock.Scale);
        GameLogic.SetPause(false);

        Bump(dummy, 50000);
        Assert.True(Hero.GetIsDead());
    }

    [Fact]
    public void Health_follows_its_maximum()
    {
        long most = HeroState.MaxHP;
        HeroState.CurrentHP = 100;
        Give(Hero, "HPMax + 50");
        Assert.Equal(150, HeroState.CurrentHP);
        HeroState.ExcuteAttributes("HPMax", -most + 30);
        Assert.Equal((80, 80), (HeroState.CurrentHP, HeroState.MaxHP));
    }

    [Fact]
    public void A_monster_hurts_by_touch_every_so_often_and_leaves_nothing_when_it_dies()
    {
        var dummy = arena.SpawnDummy(0, Arena.HeroPlace.Z + .5f);
        int hits = 0;
        Hero.OnHitted += (_, _) => hits++;
        for (int i = 0; i < 180; i++)
        {
            Hero.SetPosition(dummy.position - new System.Numerics.Vector3(0, 0, .5f));
            arena.Game.Step();
        }
        Assert.Equal(3, hits);

        arena.Kill(dummy);
        Assert.Empty(arena.Monsters);
        Assert.True(arena.PlayUntil(() => dummy.Gone, seconds: 3));
    }
}
