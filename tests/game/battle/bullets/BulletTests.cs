using System.Numerics;
using Engine.Objects;
using Engine.Physics;
using Kilnheart;
using Workshop;
using static Tests.Wounds;

namespace Tests;

/// <summary>Flights and hits of real bullets in the bare room.</summary>
public sealed class BulletTests : IDisposable
{
    const int Pellet = 1211;
    const int Orb = 1201;

    readonly ChangedRows rows = new(
        ("Config_config", "ID  Value\n30  .7\n40  .7\n41  .9"), // what a bounce and a wall leave of damage and speed
        (
            "Weapon_weapon",
            """
            WeaponID  Speed  Distance
            1002  6  30
            1006  5  18
            1007  15  40
            1032  6  26
            1063  3.5  24
            1201  6  24
            1202  4.2  24
            5050  6  8
            """
        ),
        ("Weapon_weapon", "WeaponID  AliveTime\n1021  1600\n1037  1250\n5114  450")
    );
    readonly Arena arena = new();

    public BulletTests() => arena.Hero.SetPosition(new(0, 0, -7));

    static BulletManager Pool => GameLogic.Release.Bullet;
    EntityData HeroState => arena.Hero.m_EntityData;

    public void Dispose()
    {
        arena.Dispose();
        rows.Dispose();
    }

    static int Count(int bulletId) => Pool.InUse.Count(bullet => bullet.BulletID == bulletId);

    /// <summary>A shot of the hero's with all that his attributes add, and an attack of 1000 that is never critical.</summary>
    BulletBase HeroFires(int bulletId = Pellet, float heading = 0)
    {
        var bullet = Pool.CreateBulletInternal(arena.Hero, bulletId, arena.Hero.Above(), heading, clear: false)!;
        bullet.mBulletTransmit.SetAttack(1000);
        bullet.mBulletTransmit.CritRate = bullet.mBulletTransmit.CritSuperRate = 0;
        return bullet;
    }

    BulletBase FoeFires(int bulletId, Vector3 from, float heading = 0) =>
        Pool.CreateBullet(arena.SpawnDummy(-5, 8), bulletId, from, heading)!;

    [Fact]
    public void A_plain_shot_ends_on_the_first_enemy_and_a_piercing_one_weakens_behind_each()
    {
        EntityBase[] row = [arena.SpawnDummy(z: -3), arena.SpawnDummy(z: 0), arena.SpawnDummy(z: 3)];
        HeroFires();
        arena.Play(1.5f);
        Assert.Equal([1000, 0, 0], row.Select(Loss));
        HeroState.Modify_ThroughEnemy(1, .5f);
        HeroFires();
        arena.Play(1.5f);
        Assert.Equal([2000, 500, 250], row.Select(Loss));
    }

    [Theory]
    [InlineData(false, 700)]
    [InlineData(true, 350)] // it loses by both
    public void A_bounce_goes_on_to_the_next_enemy_with_less_damage(bool pierces, long second)
    {
        if (pierces)
            HeroState.Modify_ThroughEnemy(1, .5f);
        EntityBase[] pair = [arena.SpawnDummy(z: 0), arena.SpawnDummy(x: 3, z: 0)];
        var bullet = HeroFires();
        bullet.mBulletTransmit.Bounces = 1;
        bullet.UpdateBulletAttribute();
        arena.Play(2);
        Assert.Equal([1000, second], pair.Select(Loss));
    }

    [Fact]
    public void A_piercing_shot_that_finds_nobody_to_bounce_to_hits_those_who_overlap_once_each()
    {
        const int Boss = 5001;
        HeroState.Modify_ThroughEnemy(1, .5f);
        EntityBase[] pair = [arena.SpawnDummy(z: 0), arena.Spawn(Boss, z: .1f)];
        ((EntityCallBase)pair[1]).m_AIBase?.DeInit();
        Arena.Toughen(pair[1]);
        var bullet = HeroFires();
        bullet.mBulletTransmit.Bounces = 3;
        bullet.UpdateBulletAttribute();
        arena.Play(2);
        Assert.Equal([500, 1000], pair.Select(Loss).Order());
    }

    [Theory]
    [InlineData(Pellet)]
    [InlineData(8001)]
    public void A_wall_weakens_each_shot_that_rebounds(int bulletId)
    {
        var dummy = arena.SpawnDummy(z: 0);
        HeroFires(bulletId, heading: 180).SetRebounds(1);
        arena.Play(2);
        Assert.Equal(700, Loss(dummy));
    }

    [Fact]
    public void Only_the_first_wall_slows_a_shot()
    {
        var bullet = HeroFires(heading: 90);
        bullet.SetRebounds(3);
        float start = bullet.Speed;
        List<double> speeds = [];
        for (int step = 0; step < 180; step++)
        {
            arena.Game.Step();
            speeds.Add(Math.Round(bullet.Speed / start, 2));
        }
        Assert.Equal([1, .9], speeds.Distinct());
    }

    [Fact]
    public void With_the_skill_for_it_a_shot_is_broader_and_stronger_near_its_start()
    {
        EntityBase[] beside = [arena.SpawnDummy(x: .85f, z: -6), arena.SpawnDummy(x: .85f, z: -1)];
        HeroState.Modify_BulletScale(1);
        var bullet = HeroFires();
        bullet.SetRadius(.15f);
        arena.Play(1);
        Assert.InRange(Loss(beside[0]), 1300, 1500);
        Assert.Equal(0, Loss(beside[1]));
    }

    [Theory]
    [InlineData(5, 6.8f, 90)]
    [InlineData(-5, -5.7f, 0)]
    public void A_muzzle_that_reaches_into_the_wall_fires_from_before_it(float place, float muzzle, float heading)
    {
        var bullet = Pool.CreateBullet(arena.SpawnDummy(x: place), Pellet, new(muzzle, 1, 3), heading)!;
        Assert.True(GameLogic.Map.IsInRoom(bullet.Node.Position), $"{bullet.Node.Position}");
    }

    [Theory]
    [InlineData(1001)]
    [InlineData(8001)]
    [InlineData(8002)]
    [InlineData(8003)]
    public void The_heros_shot_passes_a_corner_that_the_line_of_fire_passes(int bulletId)
    {
        var dummy = arena.SpawnDummy(z: 0);
        PutCornerBeside(x: 0, z: -4);
        Assert.True(GameLogic.GetCanHit(arena.Hero, dummy));
        HeroFires(bulletId);
        arena.Play(1);
        Assert.Equal(1000, Loss(dummy));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(.45f, true)] // the hero is hit as far beside the way as a shot looks wide
    [InlineData(.55f, false)]
    public void So_does_a_foes_shot_at_the_hero(float besideTheWay, bool hits)
    {
        PutCornerBeside(x: 0, z: -3);
        arena.Hero.SetPosition(new(-besideTheWay, 0, -7));
        FoeFires(Orb, Vector3.UnitY, heading: 180);
        arena.Play(2);
        Assert.Equal(hits, arena.DamageToHero > 0);
    }

    [Theory]
    [InlineData(1028)]
    [InlineData(1094)]
    [InlineData(5083)]
    public void No_braking_shot_gets_behind_a_stone(int bulletId)
    {
        const int Shots = 50;
        PutStone(new(0, 0, -4), new(1, 6, 1));
        var foe = arena.SpawnDummy(-5, 8);
        var shots = Enumerable.Range(0, Shots).Select(i => Fire(-2.5f + i * .03f)).ToList();
        arena.Play(1.5f);
        Assert.All(shots, static shot => Assert.True(shot.Ended));
        Assert.All(shots, static shot => Assert.Equal(-3.5f, shot.Node.Position.Z, tolerance: .1f));
        Assert.Equal(0, arena.DamageToHero);

        BulletBase Fire(float z) => Pool.CreateBullet(foe, bulletId, new(0, 1, z), 180)!;
    }

    [Theory]
    [InlineData(5046, .75f)]
    [InlineData(5046, -.75f)]
    [InlineData(5122, -.75f)]
    public void A_shot_that_moves_sideways_into_a_stone_ends_there(int bulletId, float x)
    {
        PutStone(new(x, 0, 0), new(1, 6, 18));
        var bullet = FoeFires(bulletId, new(0, 1, -5));
        arena.PlayUntil(() => bullet.Ended, 1.5f);
        Assert.Equal(MathF.CopySign(.25f, x), bullet.Node.Position.X, tolerance: .01f);
    }

    static void PutCornerBeside(float x, float z)
    {
        const float Gap = .03f;
        PutStone(new(x + .5f + Gap, 0, z), new(1, 6, 1));
    }

    static void PutStone(Vector3 place, Vector3 size) =>
        new Node("stone") { Layer = LayerManager.Bullet2Map, Position = place }.Add<BoxCollider>(box =>
            box.Size = size
        );

    [Fact]
    public void A_hit_splits_to_both_sides_and_splashes_only_onto_those_behind()
    {
        EntityBase[] crowd = [arena.SpawnDummy(z: 0), arena.SpawnDummy(x: 1, z: 2), arena.SpawnDummy(x: 2, z: -2)];
        HeroState.Modify_HitCreate2(1, .5f);
        HeroState.Modify_ButtetSputter(1);
        HeroFires();
        arena.PlayUntil(() => Loss(crowd[0]) > 0, 2);
        Assert.Equal(
            [-90, 90],
            Pool.InUse.Select(bullet => MathF.Round(MathF.IEEERemainder(bullet.Angle, 360))).Order()
        );
        Assert.Equal([1000, 500, 0], crowd.Select(Loss));
    }

    [Theory]
    [InlineData(Orb, 90)]
    [InlineData(Orb, 33)]
    [InlineData(Orb, 5)]
    [InlineData(1013, 31)] // a ray
    [InlineData(5093, 213)]
    public void A_shot_rebounds_as_often_as_it_may_and_never_leaves_the_room(int bulletId, float heading)
    {
        arena.Hero.SetPosition(new(50, 0, 0));
        var bullet = FoeFires(bulletId, Vector3.UnitY, heading);
        bullet.Distance = float.PositiveInfinity;
        bullet.SetRebounds(6);
        int turns = 0;
        while (!bullet.Ended)
        {
            float before = bullet.Angle;
            arena.Game.Step();
            turns += bullet.Angle == before ? 0 : 1;
            Assert.InRange(bullet.Node.Position.X, -6, 6);
            Assert.InRange(bullet.Node.Position.Z, -10, 10);
        }
        Assert.Equal(6, turns);
    }

    [Theory]
    [InlineData(Orb)]
    [InlineData(1007)]
    public void A_shot_whose_muzzle_pokes_into_a_wall_does_not_pass_it(int bulletId)
    {
        Space.Ray(Vector3.UnitY / 2, Vector3.UnitX, 20, 1 << LayerManager.MapOutWall, out var wall);
        var bullet = FoeFires(bulletId, wall.Point + Vector3.UnitX * .1f, heading: 90);
        arena.Play(.1f);
        Assert.True(bullet.Ended);
    }

    [Fact]
    public void An_aim_line_shows_the_way_that_a_rebounding_shot_takes()
    {
        var foe = arena.SpawnDummy(x: -3, z: 0);
        arena.Hero.SetPosition(new(3, 0, 2));
        foe.m_HatredTarget = arena.Hero;
        new RedLineCtrl().Init(foe, throughwall: false, ReboundCount: 2, offsetangle: 30);
        var pieces = GameNode.m_PoolParent.GetAllBelow<BulletRedLineCtrl>().ToList();
        var bullet = Pool.CreateBullet(foe, 1013, pieces[0].Node.Position, pieces[0].Node.Angles.Y)!;
        bullet.SetRebounds(2);
        arena.PlayUntil(() => bullet.Ended, 5);
        var tip = pieces[2].Node.Position + pieces[2].Node.Forward * pieces[2].Length;
        Assert.InRange(Ballistics.GroundDistance(tip, bullet.Node.Position), 0, .3f);
    }

    /// <summary>A bullet with a class that no template has, flying up the room.</summary>
    T Build<T>(Action<T> configure)
        where T : BulletBase, new()
    {
        var bullet = new Node("Bullet").Add(configure);
        bullet.Node.Position = Vector3.UnitY;
        bullet.Init(arena.SpawnDummy(-5, 8), Orb);
        bullet.TakeSnapshot(clear: true);
        return bullet;
    }

    [Theory]
    [InlineData(3, new float[] { -30, 0, 30 })]
    [InlineData(1, new float[] { 0 })]
    public void A_fan_of_splinters_spans_its_range(int count, float[] headings)
    {
        Build<BulletDivideRangeBase>(b => (b.DivideID, b.DivideCount, b.angle_min, b.angle_max) = (Orb, count, -30, 30))
            .BulletDestroy();
        Assert.Equal(headings, Pool.InUse.Select(splinter => MathF.Round(MathF.IEEERemainder(splinter.Angle, 360))));
    }

    [Fact]
    public void A_fallen_bullet_scatters_a_ring_around_its_landing_point()
    {
        Build<BulletSlopeCreateBase>(b => (b.DivideID, b.DivideCount, b.ForwardLength) = (Orb, 4, 2)).BulletDestroy();
        Assert.Equal([0, 90, 180, 270], Pool.InUse.Select(static splinter => MathF.Round(splinter.Angle)));
        Assert.All(Pool.InUse, static splinter => Assert.Equal(2, splinter.Node.Position.AtHeight(0).Length(), .001f));
    }

    [Fact]
    public void A_bullet_with_a_fixed_time_ends_then_wherever_it_is()
    {
        var bullet = Build<BulletWaitOverBase>(static b => b.waitTime = .5f);
        arena.Play(.4f);
        Assert.False(bullet.Ended);
        arena.Play(.2f);
        Assert.True(bullet.Ended);
    }

    [Fact]
    public void A_beam_out_of_the_ground_throws_up_as_much_as_it_is_long()
    {
        var beam = FoeFires(3035, new(0, 0, 4)); // the wall is near
        float share = beam.Node.GetBelow<BoxCollider>()!.Size.Z / 13;
        var effect = beam.Node.GetBelow<BulletBombDodge_effect>()!;
        Assert.InRange(share, .1f, .5f);
        Assert.Equal(share, effect.Node.LocalScale.Z, .001f);
        Assert.Equal((int)(26 * share), effect.effect01.Clouds[0].MostPerBurst);
        Assert.Equal("Player", effect.effect01.SortingLayer);
    }

    [Fact]
    public void A_drift_ends_at_its_offset()
    {
        var bullet = Build<BulletFlyOffsetBase>(b => b.SetOffset(-2, speed: 4));
        arena.Play(1);
        Assert.Equal(2, bullet.Node.Position.X, tolerance: .001f);
    }

    [Fact]
    public void A_composed_bullet_sheds_its_children_once_in_every_flight()
    {
        var bullet = Build<BulletDigital>(b =>
            (b.createBulletType, b.i_createBulletId, b.i_CreateBulletCount) = (CreateTimeType.距离生成, 1202, 2)
        );
        arena.Play(1);
        Assert.Equal(2, Count(1202));
        bullet.Node.Position = Vector3.UnitY;
        Pool.CacheAll();
        bullet.Init(bullet.m_Entity, Orb);
        arena.Play(1);
        Assert.Equal(2, Count(1202));
    }

    [Fact]
    public void A_blade_hits_on_its_way_out_and_on_its_way_back()
    {
        var dummy = arena.SpawnDummy();
        HeroState.Modify_ThroughEnemy(1, 1);
        var blade = HeroFires(8001);
        Assert.True(arena.PlayUntil(() => blade.Ended, 4));
        Assert.Equal(2000, Loss(dummy));
        Assert.InRange(Ballistics.GroundDistance(blade.Node.Position, arena.Hero.position), 0, 2);
    }

    [Theory]
    [InlineData(1021, 1.3f, 1.4f)]
    [InlineData(1037, .9f, 1)]
    [InlineData(5128, 1.3f, 3.3f)]
    [InlineData(5015, 1.4f, 1.9f)]
    public void A_strike_hurts_only_between_two_moments(int bulletId, float from, float to)
    {
        var bullet = FoeFires(bulletId, default);
        arena.PlayUntil(() => bullet.bBoxEnable, 4);
        Assert.Equal(from, bullet.Age, tolerance: .02f);
        arena.PlayUntil(() => !bullet.bBoxEnable, 4);
        Assert.Equal(to, bullet.Age, tolerance: .02f);
    }

    [Fact]
    public void Lasting_ground_hits_at_once_and_then_every_second()
    {
        var dummy = arena.SpawnDummy();
        int hits = 0;
        dummy.OnChangeHPAction += (_, _, _, _) => hits++;
        Pool.CreateBullet(arena.Hero, 5065, dummy.position, 0);
        arena.Play(.2f);
        GameLogic.SetPause(true);
        arena.Play(.2f);
        GameLogic.SetPause(false);
        arena.Play(2.3f);
        Assert.Equal(3, hits);
    }

    [Fact]
    public void A_jet_hurts_the_hero_as_often_as_the_hero_can_be_hurt()
    {
        int hits = 0;
        arena.Hero.OnHitted += (_, _) => hits++;
        FoeFires(5056, arena.Hero.position - Vector3.UnitZ);
        arena.Play(1.4f);
        Assert.Equal(3, hits);
    }

    [Theory]
    [InlineData(5050, 0, 5051, 4)] // at the end of its range
    [InlineData(5050, 90, 5051, 0)] // but not on a wall
    [InlineData(5058, 90, 5051, 8)]
    [InlineData(1018, 0, 1019, 1)]
    [InlineData(1042, 0, 3007, 2)]
    public void Some_bullets_leave_others_where_they_end(int bulletId, float heading, int childId, int children)
    {
        var bullet = FoeFires(bulletId, Vector3.UnitY, heading);
        arena.PlayUntil(() => bullet.Ended, 4);
        Assert.Equal(children, Count(childId));
    }

    [Theory]
    [InlineData(5058)]
    [InlineData(5119)]
    [InlineData(1023)]
    [InlineData(1042)]
    public void What_splits_on_a_wall_sends_splinters_back_into_the_room(int bulletId)
    {
        var bullet = FoeFires(bulletId, Vector3.UnitY, 90);
        arena.PlayUntil(() => bullet.Ended, 4);
        arena.Play(.5f);
        Assert.NotEmpty(Pool.InUse);
        Assert.All(Pool.InUse, splinter => Assert.InRange(splinter.Node.Position.X, -6, 6));
    }

    [Fact]
    public void Lobs_from_different_heights_keep_their_own_arcs_and_land_where_they_were_aimed()
    {
        var low = FoeFires(5089, new(-2, .2f, 0));
        var high = FoeFires(5089, new(2, 1.8f, 0));
        low.SetPosFromTarget(6);
        high.SetPosFromTarget(0);
        arena.Game.Step(2);
        Assert.InRange(low.Node.Position.Y, .2f, .6f);
        Assert.True(high.Ended);
        arena.PlayUntil(() => low.Ended, 3);
        Assert.Equal(6, low.Node.Position.Z, tolerance: .15f);
    }

    [Fact]
    public void Clearing_the_room_takes_also_the_fire_that_falling_lumps_leave()
    {
        FoeFires(5039, new(0, 20, 0));
        Pool.CacheAll();
        Assert.Empty(Pool.InUse);
    }

    [Fact]
    public void A_pool_keeps_99_of_a_kind_and_gives_up_most_of_them_when_nobody_wants_them()
    {
        for (int i = 0; i < 100; i++)
            Pool.Get(Orb);
        Pool.CacheAll();
        Assert.Equal(99, Pool.IdleCount(Orb));
        arena.Play(185);
        Assert.Equal(5, Pool.IdleCount(Orb));
    }

    [Fact]
    public void A_series_of_strikes_comes_after_its_warnings_and_can_be_called_off()
    {
        var data = new ThunderContinueMgr.ThunderContinueData
        {
            entity = arena.SpawnDummy(),
            bulletid = 5114,
            count = 4,
            delay = .15f,
        };
        var series = ThunderContinueMgr.GetThunderContinue(data);
        arena.Play(1.35f);
        Assert.Empty(Pool.InUse);
        arena.Play(.28f);
        series.Deinit();
        Assert.Equal(2, Count(5114));
        arena.Play(.45f);
        Assert.Empty(Pool.InUse);
    }

    [Fact]
    public void Three_hundred_bullets_are_fired_fly_and_end_without_garbage()
    {
        int[] kinds = [Orb, 1006, 1007, 1032, 1063, 1002];
        var foe = arena.SpawnDummy();
        arena.Hero.SetPosition(new(50, 0, 0));
        Play(steps: 600);
        // Now and then a pool still grows by one.
        Assert.Equal(0, Enumerable.Range(0, 5).Min(_ => Garbage(() => Play(steps: 60))));

        void Play(int steps)
        {
            for (int step = 0; step < steps; step++)
            {
                for (int i = 0; Pool.InUse.Count < 300; i++)
                    Pool.CreateBullet(foe, kinds[(step + i) % kinds.Length], Vector3.UnitY, (step + i) * 37);
                arena.Game.Step();
            }
        }

        static long Garbage(Action work)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            work();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }
}
