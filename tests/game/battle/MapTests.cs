using System.Numerics;
using System.Text;
using Engine.Input;
using Engine.Objects;
using Kilnheart;
using Qel.Util;
using Workshop;

namespace Tests;

public sealed class MapTests : IDisposable
{
    const string Downloads = "data/tiledmap/eLevel/Main1";
    const string Bare = "...........";

    readonly ChangedRows rows = new(
        ("Character_Char", "CharID  Speed\n1001  480"),
        ("Exp_exp", "LevelID  Exp\n1  1000") // no choice of a skill stands in the way
    );

    static MapCreator Map => GameLogic.Map;
    static RoomGenerateBase Rooms => GameLogic.Room!;

    public void Dispose() => rows.Dispose();

    [Theory]
    [InlineData("<map width='3' height='1'><layer><data>\r\n1, 0,5,\r\n</data></layer></map>", true)]
    [InlineData("<map width='3' height='1'><layer><data>\n1,0\n</data></layer></map>", false)]
    [InlineData("<map width='3' height='1'><layer><data>\n1,0,5\n1,0,5\n</data></layer></map>", false)]
    [InlineData("<map width='3' height='1'><layer><data>\n1,x,5\n</data></layer></map>", false)]
    [InlineData("<map width='3' height='1'/>", false)]
    [InlineData(
        "<map width='3' height='1'><layer><data>\n1,0,5\n</data></layer><a><a><a><a><a><a><a><a><a><a><a/></a></a></a></a></a></a></a></a></a></a></map>",
        false
    )]
    [InlineData("<map width='99999' height='99999'><layer/></map>", false)]
    [InlineData("<!DOCTYPE map [<!ENTITY e SYSTEM 'x'>]><map width='3' height='1'><layer>&e;</layer></map>", false)]
    public void Only_a_sound_map_is_read(string text, bool sound)
    {
        var map = TileMap.Parse(text);
        Assert.Equal(sound, map != null);
        if (map != null)
            Assert.Equal([1, 0, 5], map.Layers[0].Tiles.Cast<int>());
    }

    [Fact]
    public void A_broken_download_gives_way_to_the_built_in_map_and_a_missing_map_to_the_entry_room()
    {
        using var arena = new Arena();
        DownloadedFile.Write(Downloads, "Level_M1_2_01.txt", "<map"u8.ToArray());
        arena.Game.ExpectError("is error!");
        Rooms.GoToSelectDoor(1, "Level_M1_2_01");
        Assert.NotEmpty(arena.Monsters);

        arena.Game.ExpectError("is null!");
        arena.Game.ExpectError("is not found!");
        Rooms.GoToSelectDoor(2, "../Main2/Level_M2_1_01");
        Assert.Equal("firstroom", Map.MapID);
        Assert.Empty(arena.Monsters);
    }

    [Theory]
    [InlineData("oooooooooo.", Bare, Bare, true)]
    [InlineData("ooooo~~oooo", Bare, Bare, false)]
    [InlineData("@..........", "ooooooooooo", "..........@", true)]
    [InlineData("@.........@", "ooooooooooo", Bare, false)]
    public void A_download_without_a_way_to_the_door_is_refused(string far, string middle, string near, bool sound)
    {
        using var arena = new Arena();
        string[] rows = [Bare, far, middle, near, .. Enumerable.Repeat(Bare, 7)];
        string map = MapText.Map(new RoomPlan(string.Join('\n', rows)));
        DownloadedFile.Write(Downloads, "Level_M1_2_01.txt", Encoding.UTF8.GetBytes(map));
        if (!sound)
            arena.Game.ExpectError("is error!");
        Assert.Equal(sound, Map.GetTmxString("Level_M1_2_01") == map);
    }

    [Fact]
    public void Every_layout_of_a_download_has_to_lead_to_the_door()
    {
        using var arena = new Arena();
        var rows = Enumerable.Repeat($"{Bare} {Bare}", 10).Prepend($"{Bare} ooooo~~oooo");
        string map = MapText.Map(new RoomPlan(string.Join('\n', rows)));
        DownloadedFile.Write(Downloads, "Level_M1_2_01.txt", Encoding.UTF8.GetBytes(map));
        arena.Game.ExpectError("is error!");
        Assert.NotEqual(map, Map.GetTmxString("Level_M1_2_01"));
    }

    [Fact]
    public void Walkers_go_around_what_flyers_cross()
    {
        using var arena = Enter("oooooooo~~.", "....%......");
        Assert.Equal(new(3, 0), Map.GetRoomXY(-2.5f, 99));
        Assert.Equal(new(2, 10), Map.GetRoomXY(-2.55f, -99));
        Assert.False(Map.ExcuteRelativeDirection(new(8, 0), new(8, 9), out _, fly: false));
        Assert.True(Map.ExcuteRelativeDirection(new(8, 0), new(8, 9), out var way, fly: true));
        Assert.Equal(new(0, -1), way);
        Assert.Contains(new(8, 4), Map.GetRoundFly(Map.GetWorldPosition(8, 4), 1));
        Assert.DoesNotContain(new(8, 4), Map.GetRoundEmpty(Map.GetWorldPosition(8, 4), 1));
        Assert.Equal(new(4, 3), Map.GetNearestEmpty(new(4, 4)));

        var path = GameLogic.Release.Path.FindingPath(Map.GetWorldPosition(0, 9), Map.GetWorldPosition(0, 0));
        Assert.Contains(path, cell => cell is { x: 10, y: 4 });
        Assert.Equal((0, 0), (path[^1].x, path[^1].y));
        Assert.Empty(GameLogic.Release.Path.FindingPath(Map.GetWorldPosition(0, 9), Map.GetWorldPosition(0, 4)));

        Walk(arena, seconds: 3);
        Assert.Equal(new(5, 5), Map.GetRoomXY(arena.Hero.position));
    }

    [Fact]
    public void A_boss_walks_and_lands_only_where_it_has_room()
    {
        const int LobsterEmperor = 5021;
        using var arena = Enter("oooo.ooo..o");
        arena.Hero.SetPosition(Map.GetWorldPosition(4, 9));
        var above = Map.GetWorldPosition(4, 1);
        var boss = arena.Spawn(LobsterEmperor, above.X, above.Z);
        Assert.True(arena.PlayUntil(() => Map.GetRoomXY(boss.position).y > 5, seconds: 40));

        var inNarrowGap = Map.GetWorldPosition(4, 4);
        var landing = GameLogic.Release.Path.FindRoomFor(boss, inNarrowGap);
        Assert.InRange(Vector3.Distance(landing, inNarrowGap), 1, 2);
    }

    /// <summary>The layouts in which they had stood on two sides of something for ever.</summary>
    [Theory]
    [InlineData("eLevel/Main1/Level_B1_10", 1)]
    [InlineData("eLevel/Main3/Level_B3_05", 1)]
    [InlineData("eLevel/Main4/Level_B4_30", 0)]
    [InlineData("eLevel/Main4/Level_B4_30", 1)]
    [InlineData("eLevel/Main6/Level_B6_05", 0)]
    [InlineData("eLevel/Main6/Level_B6_05", 1)]
    public void Nobody_is_safe_from_a_boss_for_ever(string map, int layout) => Assert.Empty(Refuges.Find(map, layout));

    [Fact]
    public void A_summons_cell_is_not_offered_twice_until_it_is_given_back()
    {
        using var arena = Enter("....ooo....", "....o.o....", "....o.o....");
        arena.Hero.SetPosition(Map.GetWorldPosition(5, 5));
        Assert.True(Map.RandomCallSide(arena.Hero, 1, out float x, out float z));
        Assert.Equal(new(5, 6), Map.GetRoomXY(x, z));
        Assert.False(Map.GetCanCall(arena.Hero, 1, 1));
        Map.CallPositionRecover(new(x, 0, z));
        Assert.True(Map.GetCanCall(arena.Hero, 1, 1));
    }

    [Theory]
    [InlineData(".....^.....", false, 3)]
    [InlineData(".....^.....", true, 0)]
    [InlineData(".....!.....", true, 1)]
    [InlineData("....*......", true, 2)]
    [InlineData("→.........|", false, 2)]
    [InlineData("→.........|", true, 0)]
    public void Traps_hit_a_hero_who_stays(string row, bool flying, int leastHits)
    {
        using var arena = Enter(row);
        int hits = 0;
        arena.Hero.OnHitted += (_, _) => hits++;
        arena.Hero.SetFlying(flying);
        arena.Hero.SetPosition(Map.GetWorldPosition(5, 4));
        arena.Play(5.5f);
        Assert.InRange(hits, leastHits, leastHits * 2);
    }

    [Fact]
    public void A_rooted_monster_is_not_knocked_into_the_wall()
    {
        using var arena = new Arena();
        var toadstool = arena.Spawn(3003, x: 5, z: Arena.HeroPlace.Z);
        Arena.Toughen(toadstool);
        arena.HeroShoots = true;
        arena.Play(20);
        Assert.InRange(toadstool.position.X, 5, 5.3f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_monster_that_vanishes_during_a_knock_back_stays_in_the_room(bool flies)
    {
        using var arena = new Arena();
        var boar = arena.SpawnDummy(x: 4.5f);
        boar.SetSuperArmor(false);
        boar.SetFlying(flies);
        boar.SetHitted(new HittedData { angle = 90, backtatio = 2 });
        boar.SetCollider(false);
        arena.Play(1);
        Assert.InRange(boar.position.X, 4.9f, 5.5f);
    }

    [Fact]
    public void A_portal_does_not_send_the_hero_back()
    {
        using var arena = Enter(".@.......@.");
        arena.Hero.SetPosition(Map.GetWorldPosition(1, 4));
        arena.Play(4);
        Assert.Equal(new(9, 4), Map.GetRoomXY(arena.Hero.position));
        Assert.True(arena.Hero.GetMeshShow());
    }

    [Fact]
    public void A_hero_who_runs_into_a_portal_stands_still_at_the_other_one()
    {
        using var arena = Enter(".@.......@.");
        arena.Hero.SetPosition(Map.GetWorldPosition(1, 6));
        Controls.PressKey(Keys.W);
        Assert.True(arena.PlayUntil(() => !arena.Hero.GetMeshShow(), 3));
        Controls.ReleaseKey(Keys.W);
        arena.Play(4);
        Assert.Equal(new(9, 4), Map.GetRoomXY(arena.Hero.position));
        Assert.False(arena.Hero.m_MoveCtrl.GetMoving());
    }

    [Fact]
    public void A_skill_choice_that_closes_during_a_portals_journey_lets_nobody_walk_through_the_wall()
    {
        using var arena = Enter(".@.......@.");
        arena.Hero.SetPosition(Map.GetWorldPosition(1, 4));
        Assert.True(arena.PlayUntil(() => !arena.Hero.GetMeshShow(), 3));
        ChooseSkillProxy.Open(ChooseSkillProxy.ChooseSkillType.eLevel);
        arena.Play(1);
        WindowUI.CloseWindow(WindowID.WindowID_ChooseSkill);
        Controls.PressKey(Keys.D);
        arena.Play(4);
        Assert.InRange(arena.Hero.position.X, 5, 5.3f);
    }

    [Fact]
    public void Experience_lies_until_the_room_is_clear_and_the_door_then_leads_on()
    {
        using var arena = Enter("b.........b");
        foreach (var monster in arena.Monsters.Cast<EntityCallBase>())
            monster.m_AIBase?.DeInit();
        arena.Kill(arena.Monsters[0]);
        arena.Play(3);
        Assert.NotEmpty(LyingPickups());
        Assert.Equal(0, arena.Hero.m_EntityData.GetCurrentExp());
        Walk(arena, seconds: 4);
        Assert.Equal(1, Rooms.GetCurrentRoomID());

        arena.Hero.SetPosition(Arena.HeroPlace);
        arena.Kill(arena.Monsters[0]);
        arena.Play(3);
        Assert.Empty(LyingPickups());
        Assert.True(arena.Hero.m_EntityData.GetCurrentExp() > 0);
        Walk(arena, seconds: 3);
        Assert.Equal(2, Rooms.GetCurrentRoomID());
        Assert.False(arena.Hero.GetAbsorbEnable());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(50)] // behind the last door waits the result
    public void A_hero_who_waits_at_the_door_takes_along_what_still_flies(int room)
    {
        using var arena = Enter([.. Enumerable.Repeat(Bare, 5), "b.........."]);
        Rooms.GoToSelectDoor(room, Map.MapID);
        var boar = arena.Monsters[0];
        ((EntityCallBase)boar).m_AIBase?.DeInit();
        arena.Hero.SetPosition(Map.GetWorldPosition(5, 0));
        var find = LocalSave.Instance.GetNewEquipByID(1010201, 1)!;
        GameLogic.Release.Mode.CreateGoods(boar.position, [new(FoodType.eEquip, find)], radius: 1);
        arena.Kill(boar);
        Walk(arena, seconds: 4);

        Assert.True(Rooms.GetCurrentRoomID() > room || WindowUI.IsWindowOpened(WindowID.WindowID_GameOver));
        Assert.Single(GameLogic.BattleData.GetEquips(), one => one.EquipID == find.EquipID);
    }

    [Fact]
    public void Gold_and_finds_reach_the_run_once_and_leave_no_name_behind()
    {
        using var arena = Enter(Bare);
        var run = GameLogic.BattleData;
        List<BattleDropData> drops =
        [
            new(FoodType.eGold, 7),
            new(FoodType.eGold, 70),
            new(FoodType.eGold, 7000),
            new(FoodType.eEquip, LocalSave.Instance.GetNewEquipByID(1010201, 1)!),
            new(FoodType.eCamp, new LocalSave.TreasureCurrencyOne { Id = 16, num = 3 }),
        ];
        GameLogic.Release.Mode.CreateGoods(Vector3.Zero, drops, radius: 1);
        drops.Clear();
        arena.Play(4);
        Assert.Equal(7077, run.GetGold());
        Assert.Single(run.GetEquips(), find => find.EquipID == 1010201);
        Assert.Equal(3, Assert.Single(run.GetTreasures()).num);
        Assert.Empty(GameNode.m_HP.GetAllBelow<EquipNameCtrl>());
    }

    sealed class Waves : RoomGenerateActivity
    {
        public string Next(params string[] maps) => FreshTmx(maps);
    }

    [Fact]
    public void The_waves_of_an_activity_use_each_map_before_one_comes_again()
    {
        using var arena = new Arena();
        string[] maps = ["Level_M1_1_01", "Level_M1_2_01"];
        var waves = new Waves();
        for (int round = 0; round < 5; round++)
            Assert.Equal(maps, new[] { waves.Next(maps), waves.Next(maps) }.Order());
    }

    [Fact]
    public void A_gold_monster_gives_up_all_its_gold_with_its_health_and_none_when_healed()
    {
        using var arena = new Arena();
        var drop = new DropGold();
        drop.Init(TableTool.LocalModelManager.Instance.Soldier_soldier.GetBeanById(3001)!, maxHP: 100);
        Assert.NotEmpty(drop.GetHittedList(-50));
        Assert.Empty(drop.GetHittedList(40));
        drop.GetHittedList(-500);
        Assert.DoesNotContain(drop.GetDropDead(), piece => piece.type == FoodType.eGold);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_place_in_an_actors_row_or_column_keeps_its_distance(bool row)
    {
        using var arena = new Arena();
        var own = Map.GetRoomXY(arena.Hero.position);
        var found = new HashSet<int>();
        for (int draw = 0; draw < 100; draw++)
        {
            Assert.True(Map.RandomItemLine(arena.Hero, row, 2, 3, out float x, out float z));
            var cell = Map.GetRoomXY(x, z);
            Assert.Equal(0, row ? cell.y - own.y : cell.x - own.x);
            found.Add(row ? cell.x - own.x : cell.y - own.y);
        }
        Assert.Equal([-3, -2, 2, 3], found.Order());
    }

    [Fact]
    public void No_stone_fence_or_water_holds_a_pet_back()
    {
        const int LambAndTwins = 1100211;
        using var arena = new Arena(new() { Room = "Level_M1_1_02" });
        arena.Hero.AddSkill(LambAndTwins);
        var pet = arena.Hero.m_EntityData.mBabies[0];
        for (int x = -5; x <= 5; x++)
        {
            pet.SetPosition(new(x, 0, -5));
            pet.SetPositionBy(new(0, 0, 10));
            Assert.Equal(5, pet.position.Z, 2);
        }
    }

    [Fact]
    public void Waves_wait_for_the_first_step_and_the_door_for_the_last_wave()
    {
        using var arena = new Arena(new() { Chapter = 5, Room = "Level_M5_1_01" });
        arena.Play(3);
        Assert.Empty(arena.Monsters);
        Walk(arena, seconds: .1f);
        for (int wave = 1; wave <= 3; wave++)
        {
            Assert.False(Rooms.IsDoorOpen());
            arena.Play(1);
            Assert.Equal(wave, Map.CurrentWave);
            while (Map.CurrentWave == wave && arena.Monsters.Find(monster => !monster.GetIsDead()) is { } monster)
                arena.Kill(monster);
            GameLogic.Self!.m_EntityData.DeinitExp();
        }
        Assert.True(arena.PlayUntil(Rooms.IsDoorOpen, seconds: 2));
    }

    [Fact]
    public void The_last_shots_of_a_beaten_boss_hurt_nobody()
    {
        const int Shot = 1201;
        using var arena = new Arena(new() { Room = "Level_B1_10" });
        arena.PlayUntil(static () => GameLogic.Release.Bullet.InUse.Count > 0, seconds: 20);
        var boss = arena.Monsters.Single(static one => one.Type == EntityType.Boss);
        for (int i = 1; i < 6; i++)
            GameLogic.Release.Bullet.CreateBullet(boss, Shot, arena.Hero.position + new Vector3(0, 1, 2 * i), 180);
        long before = arena.DamageToHero;
        while (arena.Monsters.Count > 0)
            arena.Kill(arena.Monsters[0]);
        Assert.True(arena.PlayUntil(static () => GameLogic.Release.Bullet.InUse.Count == 0, seconds: 3));
        Assert.Equal(before, arena.DamageToHero);
    }

    [Fact]
    public void A_beaten_boss_leaves_its_shields_behind()
    {
        using var arena = new Arena(new() { Room = "Level_B1_10" });
        var body = arena.Hero.m_EntityData;
        body.ExcuteAttributes("HPMax% + 50");
        body.ExcuteAttributes("KillBossShield + 50");
        body.ExcuteAttributes("KillBossShield% + 10");
        while (arena.Monsters.Count > 0)
            arena.Kill(arena.Monsters[0]);
        arena.Play(2);
        Assert.Equal(50 + MathF.Ceiling(.1f * body.attribute.GetHPBase()), body.Shield_CurrentHitValue);
    }

    [Fact]
    public void A_wave_leaves_the_rooms_own_stones_where_they_stand()
    {
        using var arena = Enter("....o......");
        Assert.False(Map.IsEmpty(4, 4));
        Map.CreateMap(
            new()
            {
                roomctrl = World.GetAll<RoomControlBase>().Single(),
                tmxid = RoomGenerateBase.EmptyRoomTmx,
                delay = true,
            }
        );
        Assert.False(Map.IsEmpty(4, 4));
        Assert.NotEqual(0, Map.GetFindPathRect()[4, 4]);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_wave_appears_in_nobody(bool heroIsThere)
    {
        using var arena = Enter(".....b.....");
        var first = arena.Monsters.Single();
        if (heroIsThere)
        {
            arena.Kill(first);
            arena.Hero.SetPosition(Map.GetWorldPosition(5, 4));
        }
        else
            ((EntityCallBase)first).m_AIBase!.DeInit();
        Map.CreateMap(
            new()
            {
                roomctrl = World.GetAll<RoomControlBase>().Single(),
                tmxid = "Own",
                delay = true,
            }
        );
        Assert.True(arena.PlayUntil(() => arena.Monsters.Exists(monster => monster != first), seconds: 2));
        var standing = heroIsThere ? arena.Hero : first;
        Assert.InRange(Vector3.Distance(arena.Monsters[^1].position, standing.position), .9f, 1.5f);
    }

    [Fact]
    public void A_bomb_makes_its_row_and_column_dangerous_while_it_lies()
    {
        using var arena = Enter(Bare);
        var place = Map.GetWorldPosition(5, 5);
        Map.BombField_Use(place, length: 2);
        Assert.True(Map.BombField_is_danger(3, 5));
        Assert.False(Map.BombField_is_danger(2, 5));
        Assert.False(Map.BombField_is_danger(Map.BombField_get_safe_near(place)));
        Map.BombField_Cache(place);
        Assert.False(Map.BombField_is_danger(3, 5));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(90)]
    [InlineData(180)]
    [InlineData(270)]
    public void No_shot_slips_between_two_stones(float heading)
    {
        const int Orb = 1201;
        using var arena = Enter(Bare, Bare, "....oo.....", "....oo.....");
        arena.Hero.SetPosition(Map.GetWorldPosition(0, 0));
        // Between some rows, such as 4 and 5, rounding alone closes the seam.
        var middle = (Map.GetWorldPosition(4, 6) + Map.GetWorldPosition(5, 7)) / 2;
        var way = Utils.GetDirection(heading);
        var foe = arena.SpawnDummy(x: 5, z: 5);
        var shot = GameLogic.Release.Bullet.CreateBullet(foe, Orb, middle - way * 3 + Vector3.UnitY, heading)!;
        arena.PlayUntil(() => shot.Ended, 2);
        Assert.InRange(Vector3.Dot(shot.Node.Position - middle, way), -1.5f, -.9f);
    }

    /// <summary>A downloaded room of 11 rows, with these from its fifth on. b is a boar.</summary>
    static Arena Enter(params string[] rows)
    {
        var arena = new Arena(new() { Room = RoomGenerateBase.EmptyRoomTmx });
        var plan = Enumerable.Repeat(Bare, 4).Concat(rows).Concat(Enumerable.Repeat(Bare, 7 - rows.Length));
        string map = MapText.Map(new RoomPlan("b 3001\n" + string.Join('\n', plan)));
        DownloadedFile.Write(Downloads, "Own.txt", Encoding.UTF8.GetBytes(map));
        Rooms.GoToSelectDoor(1, "Own");
        arena.Game.Step();
        return arena;
    }

    static void Walk(Arena arena, float seconds)
    {
        Controls.PressKey(Keys.W);
        arena.Play(seconds);
        Controls.ReleaseKey(Keys.W);
        arena.Game.Step(2);
    }

    static List<FoodBase> LyingPickups() => World.GetAll<FoodBase>().FindAll(pickup => pickup.Running);
}
