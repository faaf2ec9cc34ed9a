using System.Numerics;
using Engine.App;
using Engine.Objects;
using Engine.Physics;
using Engine.Steps;
using Kilnheart;
using Qel;
using Qel.Util;

namespace Tests;

/// <summary>Texts, times, numbers and chances: small rules that everything relies on.</summary>
public sealed class RuleTests
{
    public static TheoryData<string, object?, object> Results =>
        new()
        {
            { "a filled text", Utils.FormatString("{0}{1:D5}", "ab", 42), "ab00042" },
            { "a text that can't be filled", Utils.FormatString("{2}", 1), "{2}" },
            { "a text cut to six", Utils.CutString("abcdefgh", 6), "abc..." },
            { "a text that fits", Utils.CutString("abc", 3), "abc" },
            { "an odd number of digits", Utils.ToHexString(Utils.strToHexByte("ab c")), "AB0C" },
            { "the highest byte first", Utils.ToHexString(Utils.UlongToByte(0x0102030405060708)), "0102030405060708" },
            { "minutes and seconds", Utils.GetSecond2String(6000), "100:00" },
            { "more than a day", Utils.GetSecond3String(90000), "25:00:00" },
            { "halves go to the even number", (2.5f.ToInt(), (-1.5f).ToInt(), MathQel.RoundToInt(3.5f)), (2, -2, 4) },
            { "away from zero", (MathQel.CeilBig(1.2f), MathQel.CeilBig(-.1f), MathQel.CeilBig(0)), (2, -1, 0) },
            {
                "the sign of nothing",
                (MathQel.GetSymbol(0f), MathQel.GetSymbol(0), MathQel.GetSymbol(0L), MathQel.GetSymbolString(0)),
                (-1, -1, -1, "+")
            },
            {
                "a turn past zero",
                (
                    MathQel.MoveTowardsAngle(350, 10, 5),
                    MathQel.MoveTowardsAngle(350, 10, 30),
                    MathQel.MoveTowardsAngle(10, 350, 5)
                ),
                (355f, 10f, 5f)
            },
            {
                "headings",
                (
                    Utils.getAngle(0, 1),
                    Utils.getAngle(1, 0),
                    Utils.getAngle(0, -1),
                    Utils.getAngle(-1, 0),
                    Utils.getAngle(-.7071f, .7071f)
                ),
                (0f, 90f, 180f, 270f, 315f)
            },
            {
                "a fan of shots",
                string.Join(" ", Enumerable.Range(0, 5).Select(i => Utils.GetBulletAngle(i, 5, 60))),
                "-30 -15 0 15 30"
            },
            { "a mask and the last layer", (int.MinValue.Contains(31), 4.Contains(2)), (false, true) },
        };

    [Theory, MemberData(nameof(Results))]
    public void A_rule_gives_its_result(string rule, object? result, object expected) =>
        Assert.True(expected.Equals(result), $"{rule}: {result}");

    [Fact]
    public void Time_stands_until_the_player_has_signed_in_and_then_runs_through_midnight()
    {
        using var game = App.Headless(
            WindowTests.MakeScene,
            new() { Date = new(2030, 5, 4, 23, 59, 58, TimeSpan.FromHours(2)) }
        );
        NetManager.SetNetTime(0);
        long before = Utils.GetTimeStamp();
        game.Play(10);
        Assert.Equal(before, Utils.GetTimeStamp());
        NetManager.SetNetTime(Utils.GetLocalTime(false));
        var start = Utils.GetCurrentDataTime();
        Assert.Equal(new(2030, 5, 5, 0, 0, 8), start); // as the clock on the wall says
        game.Play(90);
        Assert.Equal((start.AddSeconds(90), Utils.CurrentTime), (Utils.GetCurrentDataTime(), Utils.GetTimeStamp()));
        Assert.Equal(7200, Utils.GetLocalTime(true) - Utils.GetLocalTime(false));
        NetManager.SetNetTime(0);
    }

    [
        Theory,
        InlineData(45, "几秒前", 45),
        InlineData(3599, "几分钟前", 59),
        InlineData(7200, "几小时前", 2),
        InlineData(30 * 86400, "几月前", 1),
        InlineData(365 * 86400, "几年前", 1),
        InlineData(-5, "几秒前", 0),
        InlineData(long.MaxValue, "几年前", 60)
    ]
    public void How_long_ago_it_was(long seconds, string tid, int n)
    {
        using var game = App.Headless(WindowTests.MakeScene);
        Assert.Equal(
            GameLogic.Hold!.Language.GetLanguageByTID(tid, n),
            Utils.GetTimeGo(Utils.GetTimeStamp() - seconds)
        );
    }

    // ---- chance

    [Fact]
    public void Weights_are_shares_and_nobody_is_drawn_too_often_in_a_row()
    {
        Chance.Seed = 3;
        var draw = new WeightRandom();
        draw.Add(1, 3);
        draw.Add(2, 1);
        draw.Add(3, 0);
        var drawn = Enumerable.Range(0, 4000).Select(_ => draw.GetRandomAndIndex()).ToList();
        Assert.InRange(drawn.Count(d => d is [2, 1]), 900, 1100);
        Assert.DoesNotContain(drawn, d => d[0] == 3);
        Assert.Throws<InvalidOperationException>(() => new WeightRandom().GetRandom());

        var twice = new WeightRandomCount(2, 3);
        var row = Enumerable.Range(0, 500).Select(_ => twice.GetRandom()).ToList();
        for (int i = 2; i < row.Count; i++)
            Assert.False(row[i] == row[i - 1] && row[i] == row[i - 2]);
        var alone = new WeightRandomCount(1, 1); // it can't change, and must not wait for it
        Assert.Equal([0, 0, 0], Enumerable.Range(0, 3).Select(_ => alone.GetRandom()));
    }

    [Fact]
    public void A_seed_gives_the_same_numbers_on_every_device()
    {
        Assert.Equal([-1170105035, 234785527], Draw(r => r.nextInt(), 2));
        Assert.Equal([0, 3, 8, 4, 0, 5], Draw(r => r.nextInt(10), 6));
        Assert.Equal([5], Draw(r => r.nextInt(8), 1));
        Assert.Equal([-5025562857975149833], Draw(r => r.nextLong(), 1));
        Assert.Equal([.7275636800328681], Draw(r => r.nextDouble(), 1));
        Assert.Equal(1.1419053154730547, Draw(r => r.nextGaussian(), 1)[0], 1e-15);
        Assert.Equal([5, 5], Draw(r => r.nextInt(5, 3), 2));
        var one = new XRandom(42);
        Assert.Throws<ArgumentException>(() => one.nextInt(0));
        one.nextGaussian();
        one.setSeed(42); // the waiting second value is gone
        Assert.Equal(1.1419053154730547, one.nextGaussian(), 1e-15);

        static T[] Draw<T>(Func<XRandom, T> next, int count)
        {
            var r = new XRandom(42);
            return [.. Enumerable.Range(0, count).Select(_ => next(r))];
        }
    }

    // ---- walls

    [Theory, InlineData(-1, -3, 30, 150), InlineData(-3, -1, 60, -60)]
    public void A_shot_leaves_a_wall_as_light_leaves_a_mirror(float x, float z, float heading, float expected)
    {
        PhysicsRules.Apply();
        try
        {
            new Node("wall") { Layer = LayerManager.MapOutWall }.Add<BoxCollider>(box => box.Size = new(2, 2, 2));
            int walls = 1 << LayerManager.MapOutWall;
            Assert.True(Space.Ray(new(x, 0, z), Utils.GetDirection(heading), 9, walls, out var wall));
            Assert.Equal(expected, Utils.ExcuteReboundWall(heading, wall));

            Assert.Equal(expected, Utils.ExcuteReboundWallSkill(heading, wall.Point, null, wall.Collider));
            var line = new Node("line") { Position = new(x, 0, z), Angles = new(0, heading, 0) };
            Assert.Equal(expected, Utils.ExcuteReboundWallRedLine(line, wall.Collider), .01f);
            line.Position = new(9, 0, 9); // it points past the wall
            Assert.Equal(-heading, Utils.ExcuteReboundWallRedLine(line, wall.Collider), .01f);
        }
        finally
        {
            World.Clear();
        }
    }

    [Fact]
    public void Aim_lines_end_at_the_first_wall_that_stops_them()
    {
        PhysicsRules.Apply();
        try
        {
            Wall("Bullet2Map", 5);
            Wall("MapOutWall", 12);
            RayCastManager.CastMinDistance(default, 0, false, out float ground);
            RayCastManager.CastMinDistance(default, 0, true, out float fly);
            RayCastManager.CastMinDistance(
                new(0, 0, -30),
                Vector3.UnitZ,
                true,
                out float far,
                out var point,
                out var wall
            );
            Assert.Equal((5f, 12f, 40f, new Vector3(0, 0, -30), null), (ground, fly, far, point, wall));
        }
        finally
        {
            World.Clear();
        }

        static void Wall(string layer, float at) =>
            new Node(layer) { Layer = Layers.Number(layer), Position = new(0, 0, at + .5f) }.Add<BoxCollider>(b =>
                b.Size = Vector3.One
            );
    }
}
