using Engine.Drawing;
using Engine.Interface;
using Engine.Objects;
using Engine.Text;
using Kilnheart;
using Qel.Util;
using TableTool;
using Workshop;
using Workshop.Derive;

namespace Tests;

public sealed class LooksTests
{
    [Theory]
    [InlineData(1001, true, false)] // a bow
    [InlineData(1002, false, true)]
    [InlineData(1004, true, true)]
    public void Each_hero_holds_its_weapon_as_it_uses_it(int hero, bool inLeftHand, bool inRightHand)
    {
        using var arena = new Arena(new() { Hero = hero });
        var body = arena.Hero.m_Body;
        Assert.Equal(inLeftHand, body.LeftWeapon.GetBelow<Body>() != null);
        Assert.Equal(inRightHand, body.RightWeapon.GetBelow<Body>() != null);
    }

    [Theory]
    [InlineData(1, "map0101")]
    [InlineData(4, "map0401")]
    public void Windows_of_a_run_show_the_place_where_it_is(int chapter, string atlas)
    {
        using var arena = new Arena(new() { Chapter = chapter });
        var ground = SpriteManager.GetMap("clearing");
        Assert.NotNull(ground);
        Assert.Same(ResourceManager.GetSprite(atlas, "clearing"), ground);
    }

    [Fact]
    public void No_boss_is_too_tall_to_hit_the_hero_or_too_wide_for_a_way_of_two_cells()
    {
        using var arena = new Arena();
        foreach (var row in Creatures.Read().Where(creature => creature.Boss))
        {
            var boss = arena.Spawn(row.Id);
            Assert.True(boss.m_Body.LeftBullet.Position.Y - boss.position.Y < 1.1f, $"{row.Id} shoots too high");
            Assert.True(boss.GetCollidersSize() < 1, $"{row.Id} is too wide");
            boss.DeInit();
        }
    }

    [Theory]
    [InlineData(.02f)]
    [InlineData(.1f)]
    [InlineData(.5f)]
    [InlineData(1)]
    public void Health_bars_reach_as_far_as_there_is_health(float share)
    {
        using var arena = new Arena();
        EntityBase[] wounded = [arena.Hero, arena.Spawn(3001), arena.Spawn(3002, elite: true), arena.Spawn(5002)];
        foreach (var actor in wounded)
            actor.ChangeHP(null, (long)(actor.m_EntityData.MaxHP * (share - 1)));
        arena.Game.Step();
        Progress[] bars =
        [
            .. wounded.SkipLast(1).Select(static actor => actor.m_HPSlider!.HP_FG),
            World.GetAll<BattleBossHPCtrl>().Single().BossHP_FG,
        ];
        foreach (var bar in bars)
        {
            float seen = bar.Fill!.Rect!.Width * bar.Fill.Get<Image>()!.Amount / bar.Node.Rect!.Width;
            Assert.InRange(seen, share - .01f, share + .05f);
        }
    }

    [Fact]
    public void Numbers_of_one_volley_do_not_cover_each_other()
    {
        using var arena = new Arena();
        var dummy = arena.SpawnDummy();
        for (int i = 0; i < 3; i++)
            GameLogic.CreateHPChanger(null, dummy, new() { real_hit = -1234567 });
        arena.Play(.3f);

        float[] heights =
        [
            .. World.GetAll<HPChanger>().Select(number => Utils.World2Screen(number.Node.Position).Y).Order(),
        ];
        Assert.Equal(3, heights.Length);
        Assert.All(heights.Zip(heights.Skip(1)), pair => Assert.True(pair.Second - pair.First > 20));
    }

    [Theory]
    [InlineData(1280)]
    [InlineData(1600)]
    [InlineData(960)]
    public void What_stands_over_a_place_beside_a_wall_stays_on_the_screen(int screenHeight)
    {
        const float Wall = 5;
        using var arena = new Arena(new() { ScreenHeight = screenHeight });
        GameLogic.Hold.Language.ChangeLanguage("RU");
        arena.SpawnDummy(); // or the hero would take the finds along
        var longest = LocalModelManager
            .Instance.Equip_equip.GetAllBeans()
            .Select(static row => new LocalSave.EquipOne { EquipID = row.Id, Count = 1 })
            .MaxBy(static piece => piece.NameString.Length)!;
        var hero = arena.Hero;
        foreach (float side in (float[])[-Wall, Wall])
        {
            GameLogic.Release.Mode.CreateGoods(new(side, 0, 0), [new(FoodType.eEquip, longest)], radius: 0);
            arena.Play(3);
            hero.SetPosition(new(side, 0, 2));
            hero.m_EntityData.ExcuteAttributes("HPMax% + 100"); // its bar grows
            GameLogic.CreateHPChanger(null, hero, new() { real_hit = -1234567 });
            for (int frame = 0; frame < 30; frame++)
            {
                arena.Game.Step();
                Assert.All(Signs(), static sign => Assert.InRange(sign.Left, 0, Canvas.Width - sign.Width));
            }
        }
        Assert.Equal([1, 1], World.GetAll<EquipNameCtrl>().Select(static name => name.Text_Name.Laid.Lines));

        static IEnumerable<(string Name, float Left, float Width)> Signs() =>
            [
                .. GameNode
                    .m_HP.GetAllBelow<Image>()
                    .Select(static image =>
                        (
                            image.Node.Path,
                            image.Node.ToWorldPoint(new(image.Rect.Low, 0)).X,
                            image.Rect.Width * image.Node.WorldScale.X
                        )
                    ),
                .. World
                    .GetAll<TextView>()
                    .Where(static text => text.Get<HPChanger>() != null)
                    .Select(static text =>
                        (
                            text.Text,
                            Utils.World2Screen(text.Node.Position).X - text.Width * text.Node.LocalScale.X / 2,
                            text.Width * text.Node.LocalScale.X
                        )
                    ),
            ];
    }

    [Fact]
    public void In_a_flood_of_numbers_the_oldest_make_way()
    {
        using var arena = new Arena();
        var dummy = arena.SpawnDummy();
        for (int i = 0; i < 50; i++)
            GameLogic.CreateHPChanger(null, dummy, new() { real_hit = -1 - i });
        string[] texts = [.. World.GetAll<HPChanger>().Select(number => number.Get<TextView>()!.Text)];
        Assert.Equal(Enumerable.Range(31, 20).Select(damage => $"-{damage}"), texts.OrderByDescending(int.Parse));
    }

    [Fact]
    public void A_gate_stands_in_its_wall_whatever_gate_the_template_began_with()
    {
        using var arena = new Arena(new ArenaSetup { Chapter = 7 });
        var gate = World.Get<RoomGateCtrl>()!.Closed;
        Assert.Equal(gate.Clay.Bones[gate.Clay.BoneNumber("Body")].At, gate.Bone("Body")!.LocalPosition);
    }
}
