using System.Numerics;
using Engine.Drawing;
using Engine.Objects;
using Kilnheart;
using Workshop;

namespace Tests;

/// <summary>The numbers of bosses and pets that the sweep of all creatures cannot see.</summary>
public sealed class BossTests : IDisposable
{
    readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    /// <summary>How many bullets of an id are fired in so many seconds, one number for each step in which any are.</summary>
    List<int> Volleys(int bulletId, float seconds)
    {
        HashSet<(BulletBase, int)> seen = [];
        List<int> volleys = [];
        for (int i = 0; i < seconds * 60; i++)
        {
            arena.Game.Step();
            int fresh = GameLogic.Release.Bullet.InUse.Count(one =>
                one.BulletID == bulletId && seen.Add((one, one.FlightNumber))
            );
            if (fresh > 0)
                volleys.Add(fresh);
        }
        return volleys;
    }

    static Node? Playing(string effect) =>
        World.GetAll<Particles>().Find(one => one.Effect == effect && one.Node.ActiveInTree)?.Node;

    static void Wound(EntityBase boss, float share) =>
        boss.m_EntityData.CurrentHP = (long)(boss.m_EntityData.MaxHP * share);

    [Theory]
    [InlineData(5016, 5034, 12)]
    [InlineData(5029, 5064, 3)]
    [InlineData(5038, 1083, 7)]
    [InlineData(5039, 5109, 30)]
    [InlineData(5041, 1080, 11)]
    [InlineData(5042, 1102, 4)]
    public void A_scripted_volley_has_its_size(int boss, int bullet, int size)
    {
        arena.Spawn(boss);
        Assert.Equal([size], Volleys(bullet, seconds: 40).Distinct());
    }

    [Theory]
    [InlineData(5004, 3008, 2)]
    [InlineData(5014, 3058, 2)]
    [InlineData(5018, 3061, 2)]
    [InlineData(5027, 3073, 6)]
    public void A_splitting_boss_leaves_its_pieces(int boss, int piece, int count)
    {
        arena.Kill(arena.Spawn(boss));
        Assert.Equal(Enumerable.Repeat(piece, count), arena.Monsters.Select(one => one.ClassID));
    }

    /// <summary>The pieces of a boss count as bosses too, but are small.</summary>
    [Theory]
    [InlineData(3001, EntityType.Soldier)]
    [InlineData(3074, EntityType.Boss)]
    [InlineData(5027, EntityType.Boss)]
    public void The_ring_under_the_target_fits_it(int id, EntityType type)
    {
        var target = arena.Spawn(id);
        target.SetEntityType(type);
        var mark = TargetMark.Create()!;
        mark.Show(target);
        arena.Play(2);
        var ring = (type == EntityType.Boss ? mark.RingBoss : mark.Ring).Get<SpriteView>()!;
        float radius = ring.RealSize.X / 2 * ring.Node.WorldScale.X;
        Assert.InRange(radius / Math.Max(.5f, target.m_Body.Radius), 1, 2.5f);
    }

    [Theory]
    [InlineData(5003, 3021, 2)]
    [InlineData(5010, 3044, 3)]
    [InlineData(5013, 3004, 2)]
    [InlineData(5024, 3003, 3)]
    [InlineData(5025, 3005, 2)]
    [InlineData(5043, 3033, 8)]
    public void Summons_reach_their_limit_and_no_more(int boss, int summon, int most)
    {
        arena.Spawn(boss);
        arena.Play(70);
        Assert.Equal(most, arena.Monsters.Count(one => one.ClassID == summon));
    }

    [Fact]
    public void The_golem_heals_once_at_each_threshold()
    {
        var golem = arena.Spawn(5016);
        bool Heals(float from)
        {
            Wound(golem, from);
            arena.Play(30);
            return golem.m_EntityData.GetHPPercent() > from + .01f;
        }
        Assert.Equal(
            [false, true, false, true, false],
            [Heals(.6f), Heals(.45f), Heals(.45f), Heals(.15f), Heals(.15f)]
        );
    }

    [Theory]
    [InlineData(5009, "ground/stir", GroundBreak.StirSeconds)]
    [InlineData(5044, "ground/stir", GroundBreak.StirSeconds)]
    [InlineData(3029, "ground/stir", GroundBreak.StirSeconds)]
    [InlineData(3038, "ground/warning", MapCreator.SpawnWarningSeconds)]
    public void Who_vanishes_comes_back_where_the_ground_has_shown_it(int id, string sign, float seconds)
    {
        var creature = arena.Spawn(id);
        Assert.True(arena.PlayUntil(() => Playing(sign) != null, seconds: 60));
        var place = Playing(sign)!.Position;
        arena.Play(seconds + .05f);
        Assert.InRange(Vector3.Distance(place, creature.position), 0, .3f);
    }

    [Fact]
    public void A_burrower_comes_up_beside_a_hero_who_stands_on_the_stirring_ground()
    {
        var carrot = arena.Spawn(3044);
        Assert.True(arena.PlayUntil(() => Playing("ground/stir") != null, seconds: 20));
        arena.Hero.SetPosition(Playing("ground/stir")!.Position);
        Assert.True(arena.PlayUntil(() => carrot.position.Y >= 0, seconds: 1));
        Assert.InRange(Vector3.Distance(carrot.position, arena.Hero.position), .9f, 1.5f);
    }

    [Fact]
    public void Only_the_last_boss_of_a_fight_is_celebrated()
    {
        var first = arena.Spawn(5001, x: -3);
        var second = arena.Spawn(5002, x: 3);
        arena.Kill(first);
        Assert.False(arena.PlayUntil(() => Playing("life/boss-death") != null, seconds: 3));
        arena.Kill(second);
        Assert.True(arena.PlayUntil(() => Playing("life/boss-death") != null, seconds: 3));
    }

    [Fact]
    public void A_boss_healed_beyond_its_health_leaves_no_rest_on_the_bar()
    {
        var boss = arena.Spawn(5001);
        var run = GameLogic.BattleData;
        run.BossHPClear();
        run.AddBossMaxHP(boss.m_EntityData.MaxHP);
        boss.ChangeHP(null, -10);
        boss.ChangeHP(null, 1000);
        Assert.Equal(1, run.GetBossHPPercent());
    }

    [Fact]
    public void The_organs_jets_end_with_the_organ()
    {
        static bool Jets() => GameLogic.Release.Bullet.InUse.Any(one => one is Bullet5056 { bInit: true });
        var organ = arena.Spawn(5023);
        Assert.True(arena.PlayUntil(Jets, seconds: 60));
        arena.Kill(organ);
        arena.Play(.1f);
        Assert.False(Jets());
    }

    [Fact]
    public void A_barrage_ends_with_its_boss()
    {
        var boss = arena.Spawn(5033);
        Assert.True(
            arena.PlayUntil(() => GameLogic.Release.Bullet.InUse.Any(one => one.BulletID == 5086), seconds: 60)
        );
        int alreadyOut = GameLogic.Release.Bullet.InUse.Count(one => one.BulletID == 5086);
        arena.Kill(boss);
        Assert.True(Volleys(5086, seconds: 3).Sum() <= alreadyOut);
    }

    [Fact]
    public void A_stone_face_spits_three_times_for_each_press()
    {
        var face = arena.Spawn(8002, x: 4);
        GameLogic.Map.Event_Button1101?.Invoke();
        Assert.Equal([1, 1, 1], Volleys(4003, seconds: 5));
        GameLogic.Entities.RemoveTower((EntityTowerBase)face);
        Assert.Null(GameLogic.Map.Event_Button1101);
    }
}
