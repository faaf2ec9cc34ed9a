using Engine.Drawing;
using Engine.Objects;
using Kilnheart;
using TableTool;
using Workshop;
using static Tests.Wounds;

namespace Tests;

public sealed class BuffTests : IDisposable
{
    const int Burn = 2001;
    const int Chill = 2002;
    const int Thunder = 2005;
    const int Silence = 2006;
    const int Stun = 2007;

    readonly ChangedRows rows = new(
        ("Buff_alone", $"BuffID  Effects  Time\n{Burn}  Attack% - 500/15  2000\n{Chill}  Attack% - 1000/5  2000"),
        ("Buff_alone", $"BuffID  Attributes\n{Chill}  MoveSpeed% - 35 | AttackSpeed% - 15"),
        ("Buff_alone", $"BuffID  FirstEffects\n{Thunder}  SelfAttack% - 10 | OtherAttack% - 25 | Range + 3.5"),
        ("Buff_alone", $"BuffID  Time\n{Silence}  3000\n{Stun}  1500")
    );
    readonly Arena arena = new();

    public void Dispose()
    {
        arena.Dispose();
        rows.Dispose();
    }

    /// <summary>A running buff of a row that no table has.</summary>
    BuffAloneBase Start(EntityBase holder, EntityBase? source, Buff_alone row)
    {
        var buff = new BuffAloneBase();
        buff.Init(holder, source, row, []);
        return buff;
    }

    [Theory]
    [InlineData("FixedDamage - 50", true, 50)]
    [InlineData("FixedDamage - 0.6", true, 0)]
    [InlineData("FixedDamage - 1.2", true, 2)]
    [InlineData("Attack% - 50", true, 500)]
    [InlineData("Attack% - 50", false, 0)]
    [InlineData("BodyHit% - 50", true, 40)]
    [InlineData("TargetHPMax% - 25", false, 1000)]
    [InlineData("TargetHP% - 25", false, 500)]
    [InlineData("HPRecover% + 25", false, -1000)]
    [InlineData("HPRecoverBase% + 25", false, -500)]
    public void A_hit_takes_its_amount_from_its_kind(string text, bool hasSource, long loss)
    {
        var holder = arena.SpawnDummy();
        holder.m_EntityData.attribute.HPValue.InitValueCount(2000);
        holder.m_EntityData.MaxHP = 4000;
        holder.m_EntityData.CurrentHP = 2000;
        var source = arena.Hero.m_EntityData.attribute;
        source.AttackValue.InitValueCount(1000);
        source.Attack_Value.InitValuePercent(0);
        source.BodyHit.InitValueCount(80);
        Start(holder, hasSource ? arena.Hero : null, new() { FirstEffects = [text] });
        Assert.Equal(2000 - loss, holder.m_EntityData.CurrentHP);
    }

    [Fact]
    public void Whoever_shows_a_shield_cannot_be_hurt_until_it_is_gone()
    {
        const int Bump = 100;
        var tables = LocalModelManager.Instance;
        var shielding = tables
            .Buff_alone.GetAllBeans()
            .Where(buff => tables.Fx_fx.GetBeanById(buff.FxId)?.Path == "Effect/lasting/shield");
        var attacker = arena.SpawnDummy();
        foreach (var buff in shielding)
        {
            GameLogic.SendBuff(arena.Hero, null, buff.BuffID);
            long before = arena.DamageToHero;
            arena.PlayUntil(
                () =>
                {
                    if (arena.Hero.Buffs!.Count > 0)
                        GameLogic.SendHit_Body(arena.Hero, attacker, -Bump);
                    return arena.Hero.Buffs.Count == 0;
                },
                seconds: 10
            );
            Assert.True(arena.DamageToHero == before, $"Buff {buff.BuffID} shows a shield that lets hits through.");
            GameLogic.SendHit_Body(arena.Hero, attacker, -Bump);
            Assert.True(arena.DamageToHero > before, $"Buff {buff.BuffID} protects longer than its shield shows.");
        }
    }

    [Fact]
    public void A_refresh_draws_a_buff_out_and_keeps_its_beat()
    {
        var dummy = arena.SpawnDummy();
        GameLogic.SendBuff(dummy, arena.Hero, Burn);
        arena.Play(.75f);
        long tick = Loss(dummy);
        GameLogic.SendBuff(dummy, arena.Hero, Burn);
        arena.Play(1.9f);
        Assert.Equal(1, dummy.Buffs!.Count);
        arena.Play(.2f);
        Assert.Equal(0, dummy.Buffs.Count);
        Assert.True(tick > 0);
        Assert.Equal(5 * tick, Loss(dummy));
    }

    [Fact]
    public void Frost_slows_as_its_row_says_however_strong_its_senders_ice_is()
    {
        const float ChillShare = .35f;
        var dummy = arena.SpawnDummy();
        var monster = dummy.m_EntityData;
        monster.attribute.MoveSpeed.InitValueCount(1000);
        arena.Hero.m_EntityData.ExcuteAttributes("Att_IceDamge_Add% + 40");
        GameLogic.SendBuff(dummy, arena.Hero, Chill);
        Assert.Equal(10 * (1 - ChillShare), monster.GetSpeed(), 2);
        arena.Play(2.1f);
        Assert.Equal(10, monster.GetSpeed());
    }

    [Fact]
    public void Nothing_slows_a_monster_below_a_tenth_of_its_speed()
    {
        var monster = arena.SpawnDummy().m_EntityData;
        monster.attribute.MoveSpeed.InitValueCount(1000);
        monster.ExcuteAttributes("MoveSpeed% - 70");
        monster.ExcuteAttributes("MoveSpeed% - 50");
        Assert.Equal(1, monster.GetSpeed());
    }

    [Fact]
    public void Frost_lasts_half_as_long_on_a_boss_and_gives_the_speed_back()
    {
        var monster = arena.SpawnDummy(-2);
        var boss = arena.SpawnDummy(2);
        boss.SetEntityType(EntityType.Boss);
        float speed = boss.m_EntityData.GetSpeed();
        GameLogic.SendBuff(monster, arena.Hero, Chill);
        GameLogic.SendBuff(boss, arena.Hero, Chill);
        arena.Play(1.1f);
        Assert.True(monster.m_EntityData.GetSpeed() < speed);
        Assert.Equal(speed, boss.m_EntityData.GetSpeed());
    }

    [Fact]
    public void A_stun_is_not_drawn_out_and_the_next_one_has_to_wait()
    {
        var dummy = arena.SpawnDummy();
        GameLogic.SendBuff(dummy, arena.Hero, Stun);
        arena.Play(1);
        Assert.True(dummy.m_EntityData.IsDizzy());
        GameLogic.SendBuff(dummy, arena.Hero, Stun);
        arena.Play(.6f);
        Assert.False(dummy.m_EntityData.IsDizzy());
        GameLogic.SendBuff(dummy, arena.Hero, Stun);
        Assert.False(dummy.m_EntityData.IsDizzy());
        arena.Play(1.6f);
        Assert.Equal(0, dummy.m_EntityData.DizzyCount);
    }

    [Fact]
    public void Thunder_stacks_hurts_neighbours_in_range_and_weakens_with_its_argument()
    {
        var struck = arena.SpawnDummy(0, 3);
        var near = arena.SpawnDummy(2, 3);
        var far = arena.SpawnDummy(-4, 3);
        GameLogic.SendBuff(struck, arena.Hero, Thunder);
        long full = Loss(near);
        GameLogic.SendBuff(struck, arena.Hero, Thunder, [.5f]);
        struck.Buffs!.RemoveBuff(Thunder);
        Assert.Equal(2, struck.Buffs.Count);
        Assert.True(Loss(struck) > 0);
        Assert.Equal(Math.Ceiling(.25 * arena.Hero.m_EntityData.GetAttackBase()), full);
        Assert.InRange(Loss(near) - full, full / 2, full / 2 + 1);
        Assert.Equal(0, Loss(far));
    }

    [Fact]
    public void Silence_stops_bullets_until_it_or_any_other_buff_ends()
    {
        var dummy = arena.SpawnDummy();
        GameLogic.SendBuff(dummy, arena.Hero, Silence);
        arena.Play(2.9f);
        Assert.Null(Shoot());
        arena.Play(.2f);
        Assert.NotNull(Shoot());

        GameLogic.SendBuff(dummy, arena.Hero, Silence);
        GameLogic.SendBuff(dummy, arena.Hero, Chill);
        arena.Play(1.9f);
        Assert.Null(Shoot());
        Assert.True(LooksSilenced());
        arena.Play(.2f);
        Assert.NotNull(Shoot());
        Assert.False(LooksSilenced());
        dummy.m_EntityData.SlienceAttack = true; // struck again
        arena.Play(.1f);
        Assert.True(LooksSilenced());

        static bool LooksSilenced() =>
            World.GetAll<Particles>().Exists(static one => one.Effect == "life/curse" && one.Node.ActiveInTree);

        BulletBase? Shoot() => GameLogic.Release.Bullet.CreateBullet(dummy, 1201, dummy.position, 0);
    }

    [Fact]
    public void A_buff_whose_first_hit_kills_leaves_nothing_on_the_corpse()
    {
        var dummy = arena.SpawnDummy();
        dummy.m_EntityData.CurrentHP = 1;
        var head = dummy.m_Body.HeadMask;
        int attached = head.Children.Count;
        GameLogic.SendBuff(dummy, arena.Hero, Silence);
        Assert.True(dummy.GetIsDead());
        Assert.Equal(attached, head.Children.Count);
    }

    [Fact]
    public void A_life_line_drains_heals_and_goes_with_its_buff()
    {
        const int LifeLine = 1016;
        var dummy = arena.SpawnDummy(0, 0);
        arena.Hero.m_EntityData.CurrentHP = 100;
        GameLogic.SendBuff(arena.Hero, null, LifeLine);
        arena.Play(2.1f);
        Assert.True(Loss(dummy) > 0);
        Assert.True(arena.Hero.m_EntityData.CurrentHP > 100);
        Assert.NotNull(GameNode.m_PoolParent.GetBelow<LifeLineCtrl>());
        arena.Hero.Buffs!.RemoveBuff(LifeLine);
        Assert.Null(GameNode.m_PoolParent.GetBelow<LifeLineCtrl>());
    }
}
