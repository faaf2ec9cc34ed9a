using System.Numerics;
using Engine.Assets;
using Engine.Objects;
using Engine.Physics;
using Engine.Steps;
using Kilnheart;
using Qel.Util;
using Workshop;
using static Kilnheart.ActionBasic;

namespace Tests;

public sealed class BehaviourTests
{
    const int Toadstool = 3003;

    static IReadOnlyList<BulletBase> Bullets => GameLogic.Release.Bullet.InUse;

    [Fact]
    public void A_list_starts_late_waits_at_its_head_only_once_and_stands_in_a_stun_or_a_pause()
    {
        using var arena = new Arena();
        var actor = arena.SpawnDummy();
        var script = new Counter();
        script.SetEntity(actor);
        script.Init();

        arena.Play(1.45f);
        Assert.Equal(0, script.Passes);
        arena.Play(.55f);
        Assert.InRange(script.Passes, 15, 30); // one in every frame

        int before = script.Passes;
        actor.m_EntityData.UpdateDizzy(1);
        arena.Play(.5f);
        actor.m_EntityData.UpdateDizzy(-1);
        Clock.Scale = 0;
        arena.Play(.5f);
        Assert.Equal(before, script.Passes);
    }

    [Fact]
    public void A_fight_is_the_same_in_a_game_that_has_been_open_for_weeks()
    {
        const double TenWeeks = 10 * 7 * 24 * 3600;
        Assert.Equal(Fight(uptime: 0), Fight(TenWeeks));

        static (int Aimed, long Damage, Vector3 Fox) Fight(double uptime)
        {
            using var arena = new Arena(new() { Uptime = uptime });
            HashSet<(BulletBase, int)> aimed = [];
            var fox = arena.Spawn(3017);
            arena.Spawn(3001, x: 3);
            arena.Spawn(3005, x: -3);
            arena.PlayUntil(
                () =>
                {
                    foreach (var bullet in Bullets)
                        if (bullet.m_Entity == fox)
                            aimed.Add((bullet, bullet.FlightNumber));
                    return false;
                },
                seconds: 15
            );
            Assert.NotEmpty(aimed);
            return (aimed.Count, arena.DamageToHero, fox.position);
        }
    }

    [Fact]
    public void A_step_that_throws_is_told_once_and_the_monster_acts_on()
    {
        using var arena = new Arena();
        arena.Game.ExpectError("a broken step");
        int told = 0;
        void Count(string text, string stack, LogKind kind) => told += text.Contains("a broken step") ? 1 : 0;
        Log.Written += Count;
        var script = new Stumbler();
        script.SetEntity(arena.SpawnDummy());
        script.Init();
        arena.Play(2);
        Log.Written -= Count;
        Assert.Equal(1, told);
        Assert.InRange(script.Inner, 10, 60);
        Assert.InRange(script.Outer, 10, 60);
    }

    [Theory]
    [InlineData(3008, false, 3009, 2)]
    [InlineData(3061, false, 3062, 3)]
    [InlineData(3073, false, 3074, 2)]
    [InlineData(3076, false, 3006, 0)]
    [InlineData(3076, true, 3006, 2)]
    [InlineData(3089, true, 3103, 3)]
    [InlineData(3130, false, 3131, 2)]
    public void A_monster_falls_into_its_pieces(int id, bool elite, int piece, int count)
    {
        using var arena = new Arena();
        arena.Kill(arena.Spawn(id, elite: elite));
        arena.Play(.2f);
        Assert.Equal(Enumerable.Repeat(piece, count), arena.Monsters.Select(monster => monster.ClassID));
    }

    [Fact]
    public void A_stone_stops_the_shots_of_who_bursts_beside_it_and_none_of_who_bursts_above_it()
    {
        using var arena = new Arena(new() { Room = OwnRooms.Guarded });
        var map = GameLogic.Map;
        var cells = from x in Enumerable.Range(0, map.width) from y in Enumerable.Range(0, map.height) select (x, y);
        var (column, row) = cells.First(cell => map.GetGoodID(cell.x, cell.y) == GoodsId.Stone);
        var stone = map.GetWorldPosition(column, row);
        Assert.DoesNotContain(Burst(-1, -.4f, seconds: .9f), shot => shot.Angle == 90 && shot.Place.X > stone.X + .5f);
        Assert.Equal(8, Burst(0, 0, seconds: .6f).Count);

        List<(float Angle, Vector3 Place)> Burst(float x, float z, float seconds)
        {
            var bee = arena.Spawn(3033, stone.X + x, stone.Z + z, elite: true);
            arena.Kill(bee);
            arena.Play(seconds);
            return [.. Bullets.Where(shot => shot.m_Entity == bee).Select(shot => (shot.Angle, shot.Node.Position))];
        }
    }

    [Theory]
    [InlineData(3008)]
    [InlineData(3130)]
    public void Two_pieces_land_a_cell_to_either_side_of_their_parent(int id)
    {
        using var arena = new Arena();
        arena.Kill(arena.Spawn(id));
        arena.Game.Step(6);
        Assert.Equal([-1f, 1], arena.Monsters.Select(piece => piece.position.X));
        Assert.All(arena.Monsters, piece => Assert.True(piece.GetColliderEnable()));
    }

    [Theory]
    [InlineData(5027, 0, 3)]
    [InlineData(3130, -5, 3)]
    [InlineData(3061, 5, 8.6f)]
    public void No_piece_lands_in_another_or_in_the_hero(int id, float x, float z)
    {
        using var arena = new Arena();
        arena.Hero.SetPosition(new(x > 0 ? x - 1 : x + 1, 0, z));
        arena.Kill(arena.Spawn(id, x, z));
        arena.Game.Step(6);
        var places = arena.Monsters.Append(arena.Hero).Select(actor => actor.position).ToList();
        Assert.All(places, one => Assert.Single(places, other => Vector3.Distance(one, other) < .8f));
    }

    [Fact]
    public void A_fallen_bomb_blinks_and_marks_its_reach_until_it_goes_off()
    {
        using var arena = new Arena();
        var bomb = (EntitySoldier3129)arena.Spawn(3129);
        var clay = bomb.Node.GetBelow<Engine.Drawing.Body>()!;
        arena.Kill(bomb);
        arena.Play(1);
        Assert.True(bomb.mark.Node.Active);
        Assert.True(arena.PlayUntil(() => clay.Flash > .9f, .35f));
        Assert.True(arena.PlayUntil(() => Bullets.Count > 0, .5f));
        Assert.Equal(bomb.mark.Node.LocalScale.X, Bullets[0].Get<SphereCollider>()!.Radius);
    }

    [Fact]
    public void A_bomb_that_is_killed_after_its_touch_burns_anew()
    {
        using var arena = new Arena();
        var bomb = (EntityCallBase)arena.Spawn(3129, x: .5f, z: Arena.HeroPlace.Z);
        bomb.m_AIBase?.DeInit();
        Assert.True(arena.PlayUntil(() => arena.DamageToHero > 0, 1));
        arena.Play(1.2f);
        arena.Kill(bomb);
        Assert.False(arena.PlayUntil(() => Bullets.Count > 0, 1.4f));
        Assert.True(arena.PlayUntil(() => Bullets.Count > 0, .2f));
    }

    [Theory]
    [InlineData(3049, false, new[] { 0, 36, 72, 108, 144, 180, 216, 252, 288, 324 })]
    [InlineData(3052, false, new[] { 0, 30, 90, 120, 150, 210, 240, 270, 330 })]
    [InlineData(3067, false, new[] { 45, 135, 225, 315 })]
    [InlineData(3056, true, new[] { 45, 135, 225, 315 })]
    [InlineData(3068, true, new[] { 0, 60, 120, 180, 240, 300 })]
    public void A_script_fires_its_pattern(int id, bool atDeath, int[] headings)
    {
        using var arena = new Arena();
        var monster = arena.Spawn(id);
        if (atDeath)
            arena.Kill(monster);
        Assert.True(arena.PlayUntil(() => Bullets.Count > 0, 5));
        Assert.Equal(headings, Bullets.Select(bullet => ((int)MathF.Round(bullet.Angle) + 360) % 360).Order());
    }

    [Fact]
    public void An_aimed_shot_misses_a_hero_who_steps_aside_once_the_line_has_gone()
    {
        using var arena = new Arena();
        var fox = arena.Spawn(3017);
        Assert.True(arena.PlayUntil(() => fox.mAniCtrlBase.IsCurrentState(AnimationCtrlBase.Skill), 2));
        arena.Play(.7f);
        arena.Hero.SetPosition(Arena.HeroPlace + Vector3.UnitX * 3);
        Assert.True(arena.PlayUntil(() => Bullets.Count > 0, 1));
        Assert.Equal(180, Bullets[0].Angle, tolerance: 2f);
    }

    [Theory]
    [InlineData(Toadstool, 2.5f, 1)]
    [InlineData(Toadstool, 3.5f, -1)]
    [InlineData(3037, 2.5f, 1)]
    [InlineData(5001, 2.5f, -1)]
    [InlineData(5010, 3.5f, 1)]
    public void Who_runs_circles_around_a_shooter_is_shot_at(int id, float distance, int side)
    {
        using var arena = new Arena();
        var shooter = arena.Spawn(id, z: 0);
        var circler = new Circler(distance, side);
        bool shot = arena.PlayUntil(
            () =>
            {
                circler.Run(arena.Hero, shooter.position);
                return Bullets.Any(bullet => bullet.m_Entity == shooter);
            },
            seconds: 10
        );
        Assert.True(shot);
    }

    [Fact]
    public void A_push_moves_a_rooted_monster_too_but_no_shot_pushes_it()
    {
        using var arena = new Arena();
        var toadstool = arena.Spawn(3003);
        var place = toadstool.position;
        toadstool.SetHitted(new HittedData { angle = 90, backtatio = 1 });
        arena.Play(.5f);
        Assert.InRange(toadstool.position.X - place.X, .9f, 1.1f);

        place = toadstool.position;
        Arena.Toughen(toadstool);
        arena.HeroShoots = true;
        arena.Play(2);
        Assert.True(toadstool.m_EntityData.CurrentHP < toadstool.m_EntityData.MaxHP);
        Assert.Equal(place, toadstool.position);
    }

    [Fact]
    public void Hunters_press_on_the_hero_together()
    {
        const int GingerbreadMan = 3011;
        using var rows = new ChangedRows(("Character_Char", $"CharID  Speed\n{GingerbreadMan}  170"));
        using var arena = new Arena();
        var pack = Enumerable.Range(-2, 5).Select(x => arena.Spawn(GingerbreadMan, x, z: 2)).ToList();
        arena.Play(7);
        Assert.All(pack, one => Assert.InRange(one.GapTo(arena.Hero), -1, 1.6f));
        Assert.All(pack, static one => Assert.True(one.m_MoveCtrl.GetMoving()));
    }

    [Fact]
    public void A_summoner_keeps_to_its_limit_and_replaces_its_dead()
    {
        using var arena = new Arena();
        var squirrel = arena.Spawn(3100);
        Assert.False(arena.PlayUntil(() => arena.Monsters.Count > 4, 60));
        Assert.Equal(4, arena.Monsters.Count);
        arena.Kill(arena.Monsters.First(monster => monster != squirrel));
        Assert.True(arena.PlayUntil(() => arena.Monsters.Count == 4, 30));
    }

    [Fact]
    public void A_throw_that_a_stun_prevents_takes_no_summons_place()
    {
        using var arena = new Arena();
        var squirrel = arena.Spawn(3100);
        for (int i = 0; i < 3; i++)
        {
            Assert.True(arena.PlayUntil(() => squirrel.mAniCtrlBase.IsCurrentState(AnimationCtrlBase.AttackPrev), 30));
            squirrel.m_EntityData.UpdateDizzy(1);
            arena.Play(.1f);
            squirrel.m_EntityData.UpdateDizzy(-1);
        }
        Assert.Single(arena.Monsters);
        Assert.True(arena.PlayUntil(() => arena.Monsters.Count == 4, 60));
    }

    [Fact]
    public void The_gramophone_takes_its_bonus_back_only_from_those_who_got_it()
    {
        using var arena = new Arena();
        var early = arena.SpawnDummy(x: -3).m_EntityData;
        int plain = early.GetBodyHit();
        var gramophone = arena.Spawn(3128);
        arena.Play(1);
        var late = arena.SpawnDummy(x: 3).m_EntityData;
        Assert.True(early.GetBodyHit() > plain);
        arena.Kill(gramophone);
        Assert.Equal(plain, early.GetBodyHit());
        Assert.Equal(plain, late.GetBodyHit());
    }

    [Theory]
    [InlineData(5005)]
    [InlineData(5028)]
    public void The_ground_hurts_where_a_boss_lands(int id)
    {
        using var arena = new Arena();
        var boss = (EntityCallBase)arena.Spawn(id);
        boss.m_AIBase!.DeInit();
        var shock = GameLogic.EffectGet($"Effect/Boss/BossJumpHit{id}")!;
        shock.Position = Arena.HeroPlace + Vector3.UnitX;
        SkillAloneAttrGoodBase.Add(boss, shock, bGotoRoomDeInit: true, 1);
        arena.Play(1);
        Assert.True(arena.DamageToHero > 0);
    }

    /// <summary>Each is made from a stored list, run to its end, and then stunned at one moment after another.</summary>
    [Theory]
    [InlineData("AIMove1005", 2, 0)]
    [InlineData("AIMove1009", 1.2, 0)]
    [InlineData("AIMove1008 1 400 yes 3100014", .9, 0)]
    [InlineData("AIMove1013", 1.3, 4)]
    [InlineData("AIMove1024 4", 1.3, 0)]
    [InlineData("AIMove1026 4", 2.65, 0)]
    [InlineData("AIMove1058 4", 2.65, 0)]
    [InlineData("AIMove1027 0", 2.55, 0)]
    [InlineData("AIMove1033 0 1 yes", 2.5, 0)]
    [InlineData("AIMove1037", 1.05, 3)]
    [InlineData("AIMove1038", 2.4, 8)]
    [InlineData("AIMove1041", 2.9, 30)]
    [InlineData("AIMove1042", 1, 11)]
    [InlineData("AIMove1047", 1.6, 15)]
    [InlineData("AIMove1049", 1.375, 0)]
    [InlineData("AIMove1050", 1.48, 16)]
    [InlineData("AIMove1053 2 4", 1.15, 4)]
    [InlineData("AIMove1054", 2.1, 4)]
    [InlineData("AIMove1055", .6, 1)]
    [InlineData("AIMove1015", .75, 0)]
    [InlineData("AIMove1045 1", .75, 0)]
    [InlineData("AIMove1012", 1.2, 0)]
    [InlineData("AIMove1017 700 700", .7, 0)]
    [InlineData("AIMove1021 600", .6, 0)]
    [InlineData("AIMove1036 1 1000 yes 3100014", 1.5, 4)]
    [InlineData("AIMove1043 1000", 1, 3)]
    [InlineData("AIMove1048 600", .6, 0)]
    [InlineData("AIMove1057", 1.6, 3)]
    [InlineData("AIMoveAttack 3 3 0,1,0 0,0,0 -30 30 AttackPrev Call 1201 0 .2 yes yes 1", 1.4, 9)]
    [InlineData("AIMoveSpecialAttack 2 1 0,1,0 0,0,0 0 30 AttackPrev SkillEnd 1201 0 .2 no no 0 0 1,1,1", .6, 2)]
    [InlineData("AITargetAttack 2 2 AttackPrev Call 1037 .3 yes 2", 1.3, 4)]
    [InlineData("AIMoveShield 9 Run 3 yes", .2, 0)]
    public void A_move_takes_its_time_and_leaves_its_actor_in_order(string written, double seconds, int shots)
    {
        using var arena = new Arena();
        var actor = (EntityCallBase)arena.Spawn(3013);
        actor.m_AIBase!.DeInit();
        var script = new AIDigitial();
        script.SetEditAI([
            StoredMove(written),
            new()
            {
                aiType = AIActionType.ActionWaitRandom,
                min = 9000,
                max = 9000,
            },
        ]);
        script.SetEntity(actor);
        script.Init();
        var fired = new HashSet<(BulletBase, int)>();
        // No shot may end in the frame in which it is fired, on the hero or in a wall.
        arena.Hero.SetCollider(false);
        actor.m_EntityData.ExcuteAttributes("MoveSpeed%", -8000);

        Assert.True(arena.PlayUntil(IsMoveRunning, 1));
        double start = Clock.Time;
        arena.PlayUntil(
            () =>
            {
                fired.UnionWith(
                    Bullets
                        .Where(bullet => bullet.BulletID != Bullet5040.GroundFireBullet)
                        .Select(bullet => (bullet, bullet.FlightNumber))
                );
                return !IsMoveRunning();
            },
            5
        );
        Assert.Equal(seconds, Clock.Time - start, tolerance: .06);
        Assert.Equal(shots, fired.Count);
        AssertInOrder(actor);

        for (float moment = .1f; moment < seconds; moment += .4f)
        {
            script.DeInit();
            script.Init();
            Assert.True(arena.PlayUntil(IsMoveRunning, 1));
            arena.Play(moment);
            actor.m_EntityData.UpdateDizzy(1);
            AssertInOrder(actor);
            actor.m_EntityData.UpdateDizzy(-1);
        }

        bool IsMoveRunning() => actor.OnDizzy?.GetInvocationList().Any(call => call.Target is AIMoveBase) == true;
    }

    [Theory]
    [InlineData("AIBase")]
    [InlineData("ActionBattle")]
    [InlineData("AIMove1002 far 2")]
    public void A_stored_list_makes_nothing_but_moves_that_take_its_values(string written)
    {
        using var arena = new Arena();
        var script = new AIDigitial();
        script.SetEditAI([StoredMove(written)]);
        script.SetEntity(arena.SpawnDummy());
        script.Init();
        Assert.Equal(1, script.GetActionCount()); // the start wait
    }

    [Fact]
    public void A_template_carries_a_behaviour()
    {
        var choice = ReadSteps("choose", "  attack 1034 weight=3 aim=no", "  call 3002 weight=2 each=4 cells=1,3")[0];
        var attack = choice.aiList[0];
        Assert.Equal(AIActionType.ActionAttack, attack.aiType);
        Assert.Equal(1034, attack.id);
        Assert.Equal(3, attack.weight);
        Assert.False(attack.bValue);
        var call = choice.aiList[1];
        Assert.Equal((3002, 4), (call.id, call.time));
        Assert.Equal((1, 3), (call.min, call.max));

        using var arena = new Arena();
        Assert.IsType<AIDigitial>(((EntityCallBase)arena.Spawn(3040)).GetAI());
    }

    [Theory]
    [InlineData("dance")]
    [InlineData("attack")]
    [InlineData("attack soon")]
    [InlineData("attack 1034 often=yes")]
    [InlineData("wait 300 600")]
    [InlineData("choose")]
    public void A_mistyped_step_is_told_with_its_line(string step) =>
        Assert.Equal(4, Assert.Throws<Flaw>(() => ReadSteps(step)).Line);

    static List<ActionEditBase> ReadSteps(params string[] lines) =>
        Template
            .Parse(
                "Actor\n  +EntityMonsterBase\n    actionArry\n"
                    + string.Concat(lines.Select(static line => $"      {line}\n"))
            )
            .Make()
            .Get<EntityMonsterBase>()!
            .actionArry;

    [Theory]
    [InlineData(0)]
    [InlineData(1.7f)] // in the middle of its wind-up
    public void Who_scatters_shots_all_the_time_stops_while_it_is_stunned(float seconds)
    {
        const int ScattersEveryTwoSeconds = 3064;
        using var arena = new Arena();
        var body = arena.Spawn(ScattersEveryTwoSeconds).m_EntityData;
        arena.Play(seconds);
        body.UpdateDizzy(1);
        Assert.False(arena.PlayUntil(static () => Bullets.Any(), 5));
        body.UpdateDizzy(-1);
        Assert.True(arena.PlayUntil(static () => Bullets.Any(), 5));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Steps_for_elites_are_left_out_by_others(bool elite)
    {
        const int DashesAndThrowsOffBulletsAsElite = 3107;
        using var arena = new Arena();
        arena.Spawn(DashesAndThrowsOffBulletsAsElite, elite: elite);
        Assert.Equal(elite, arena.PlayUntil(static () => Bullets.Any(), 30));
    }

    [Fact]
    public void A_stored_heal_waits_for_its_limit_and_works_once()
    {
        using var arena = new Arena();
        var data = RunStored(arena, "AIHPRecover .5 AttackPrev Call 1100").m_EntityData;
        long half = data.MaxHP / 2;

        Assert.Equal(0, HealedFrom(half + data.MaxHP / 100));
        Assert.True(HealedFrom(half) > 0);
        Assert.Equal(0, HealedFrom(half));

        long HealedFrom(long health)
        {
            data.CurrentHP = health;
            arena.Play(3);
            return data.CurrentHP - health;
        }
    }

    [Fact]
    public void A_walk_to_a_ring_ends_so_many_cells_away()
    {
        using var arena = new Arena();
        var walker = RunStored(arena, "AIMove1030 2");
        var start = GameLogic.Map.GetRoomXY(walker.position);

        Assert.True(arena.PlayUntil(walker.m_MoveCtrl.GetMoving, 2));
        Assert.True(arena.PlayUntil(() => !walker.m_MoveCtrl.GetMoving(), 8));

        var end = GameLogic.Map.GetRoomXY(walker.position);
        Assert.Equal(2, Math.Max(Math.Abs(end.x - start.x), Math.Abs(end.y - start.y)));
    }

    [Theory]
    [InlineData("AIMove1022 2")]
    [InlineData("AIMove1043 5000")]
    public void A_hunter_walks_around_who_stands_in_its_way(string move)
    {
        using var arena = new Arena();
        arena.Spawn(Toadstool, z: 0);
        var hunter = RunStored(arena, move);
        Assert.True(arena.PlayUntil(() => Ballistics.GroundDistance(hunter.position, arena.Hero.position) < 2, 6));
    }

    [Theory]
    [InlineData(3025)]
    [InlineData(3075)]
    [InlineData(3086)]
    public void A_hunter_gets_at_a_hero_behind_a_turret(int id)
    {
        using var rows = new ChangedRows(("Character_Char", $"CharID  Speed\n{id}  200"));
        using var arena = new Arena();
        arena.Spawn(Toadstool, z: Arena.HeroPlace.Z + 1.5f);
        var hunter = arena.Spawn(id);
        int blows = 0;
        arena.Hero.OnHitted += (source, _) => blows += source == hunter ? 1 : 0;
        arena.Play(20);
        Assert.True(blows > 3);
    }

    [Fact]
    public void A_boss_who_changes_places_also_leaves_the_middle_of_the_room()
    {
        const int DragonsMother = 5019;
        using var arena = new Arena();
        var boss = arena.Spawn(DragonsMother, z: 0);
        Assert.True(arena.PlayUntil(() => Ballistics.GroundDistance(boss.position, default) > 3, 8));
    }

    [Fact]
    public void A_hop_of_three_cells_takes_its_time_also_against_a_wall()
    {
        using var arena = new Arena();
        Wall(LayerManager.Stone, x: -1, wide: .5f, deep: 1);
        Wall(LayerManager.Stone, x: 1, wide: .5f, deep: 1);
        var hopper = RunStored(arena, "AIMove1034");
        for (int hop = 0; hop < 6; hop++)
        {
            hopper.SetPosition(default);
            Assert.True(arena.PlayUntil(hopper.m_MoveCtrl.GetMoving, 2));
            double start = Updater.AliveTime;
            Assert.True(arena.PlayUntil(() => !hopper.m_MoveCtrl.GetMoving(), 8));
            Assert.InRange((Updater.AliveTime - start) * hopper.m_EntityData.GetSpeed(), 2.9, 4.9);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_straight_run_ends_at_a_pond_but_not_at_the_hero(bool overWater)
    {
        using var arena = new Arena();
        if (overWater)
            Wall(LayerManager.Waters, x: 0, wide: 5, deep: 1);
        var charger = RunStored(arena, "AIMove1006 9000 9000");
        arena.Play(6);
        Assert.Equal(!overWater, arena.DamageToHero > 0);
        Assert.Equal(overWater, arena.PlayUntil(() => !charger.m_MoveCtrl.GetMoving(), 2));
    }

    /// <summary>A way as wide as one cell leads between stones, or between two who stand fast.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_bouncer_leaves_a_narrow_gap_without_a_tremble(bool betweenStones)
    {
        using var arena = new Arena();
        foreach (int side in (int[])[-1, 1])
            if (betweenStones)
                Wall(LayerManager.Stone, x: side, wide: 1, deep: 9);
            else
                arena.Spawn(Toadstool, x: side * 1.1f);
        var bouncer = RunStored(arena, "AIMove1007");
        var watch = new MotionWatch();
        bool left = arena.PlayUntil(
            () =>
            {
                watch.Look();
                return Ballistics.GroundDistance(bouncer.position, new Vector3(0, 0, 3)) > 3;
            },
            8
        );
        Assert.True(left);
        Assert.Empty(watch.Faults);
    }

    static void Wall(int layer, float x, float wide, float deep)
    {
        var wall = new Node("Wall", GameNode.m_Battle) { Layer = layer, Position = new(x, 0, 0) };
        wall.Add<BoxCollider>(box => box.Size = new(wide, 3, deep));
    }

    /// <summary>A wall from x = -1.5 to 3.5 hides the hero. At the room's edge the nearer side is closed.</summary>
    [Theory]
    [InlineData(0, -1)]
    [InlineData(-5, 1)]
    public void The_computers_hero_steps_to_the_side_from_which_it_sees_its_target(float x, int side)
    {
        using var arena = new Arena();
        arena.Hero.SetPosition(new Vector3(x, 0, -3));
        Wall(LayerManager.Bullet2Map, x + 1, wide: 5, deep: 1);
        var actor = RunStored(arena, "AIMoveHeroChallenge", x);

        arena.Play(2.2f);

        Assert.Equal(side, Math.Sign(actor.position.X - x));
        Assert.Equal(x, arena.Hero.position.X); // the player's stick is not touched
    }

    [Fact]
    public void The_computers_hero_shoots_at_the_player_again_and_again_and_can_be_beaten()
    {
        using var arena = new Arena();
        var rival = Template.Make("Game/Actor", GameNode.m_Battle)!.Add<EntityHeroAI>();
        rival.Node.Position = new Vector3(0, 0, 3);
        rival.Init(1001);
        Arena.Toughen(rival);

        Assert.True(arena.PlayUntil(() => arena.DamageToHero > 0, 15));
        rival.m_EntityData.UpdateDizzy(1);
        arena.Play(1);
        rival.m_EntityData.UpdateDizzy(-1);
        int shots = 0;
        rival.Event_OnAttack += () => shots++;
        Assert.True(arena.PlayUntil(() => shots == 5, 6));
        var circler = new Circler(distance: 2.5f, side: 1);
        Assert.True(
            arena.PlayUntil(
                () =>
                {
                    circler.Run(arena.Hero, rival.position);
                    return shots == 10;
                },
                12
            )
        );

        arena.Kill(rival);
        arena.Play(4);
        Assert.Empty(arena.Monsters);
        Assert.Null(EntityHeroAI.mHeroAI);
        Assert.Empty(Bullets);
    }

    /// <summary>A walker with much health that repeats one move.</summary>
    static EntityCallBase RunStored(Arena arena, string written, float x = 0)
    {
        var actor = (EntityCallBase)arena.Spawn(3013, x);
        actor.m_AIBase!.DeInit();
        Arena.Toughen(actor);
        var script = new AIDigitial();
        script.SetEditAI([StoredMove(written)]);
        script.SetEntity(actor);
        script.Init();
        return actor;
    }

    static ActionEditBase StoredMove(string written) =>
        new()
        {
            aiType = AIActionType.ActionMove,
            moveAIType = written.Split(' ')[0],
            objValueList = [.. written.Split(' ').Skip(1).Select(ObjectSerilizedValue.Parse)],
        };

    static void AssertInOrder(EntityBase actor)
    {
        Assert.Equal(0, actor.position.Y);
        Assert.False(actor.m_MoveCtrl.GetMoving());
        Assert.True(actor.GetColliderEnable());
        Assert.True(actor.GetMeshShow());
        Assert.False(actor.GetColliderTrigger());
        Assert.False(actor.GetFlying());
        Assert.False(actor.GetSuperArmor());
        Assert.False(actor.m_EntityData.GetInvincible());
        foreach (string state in (string[])["Run", "Skill", "SkillEnd", "Continuous"])
        {
            Assert.Equal(state, actor.m_AniCtrl.GetString(state));
            Assert.Equal(1, actor.mAniCtrlBase.GetAnimationSpeed(state), tolerance: 1e-4f);
            Assert.False(actor.mAniCtrlBase.GetAnimationRevert(state));
        }
    }

    /// <summary>Counts its passes, after a wait of one second at the head of its list.</summary>
    sealed class Counter : AIBase
    {
        public int Passes { get; private set; }

        protected override void OnInit() => Add(GetActionWaitRandom(1000, 1000), GetActionDelegate(() => Passes++));
    }

    /// <summary>Stumbles in the middle of a sequence, in every pass.</summary>
    sealed class Stumbler : AIBase
    {
        public int Inner { get; private set; }
        public int Outer { get; private set; }

        protected override void OnInit()
        {
            var sequence = new ActionSequence();
            sequence.AddAction(GetActionDelegate(static () => throw new InvalidOperationException("a broken step")));
            sequence.AddAction(GetActionDelegate(() => Inner++));
            Add(sequence, GetActionDelegate(() => Outer++));
        }
    }
}
