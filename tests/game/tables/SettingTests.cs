using System.Text;
using Engine.Objects;
using Kilnheart;
using TableTool;

namespace Tests;

/// <summary>Settings, attribute texts, and what a room does with them.</summary>
public sealed class SettingTests
{
    public static TheoryData<string?, string> Overrides =>
        new()
        {
            { null, "20 40 720 3" },
            { "{\"key_max\": 30}", "30 40 720 3" },
            { "{\"key_max_start\": 5, \"key_recover_second\": 60, \"ad_key_max\": 7}", "20 5 60 7" },
            { "[1, 2]", "20 40 720 3" },
            { "{\"key_max\": 2.5}", "20 40 720 3" },
            { "{ torn", "20 40 720 3" },
            {
                "{\"key_max\": -5, \"key_max_start\": -1000, \"key_recover_second\": 0, \"ad_key_max\": -1}",
                "20 40 720 3"
            },
        };

    [Theory, MemberData(nameof(Overrides))]
    public void A_file_on_the_device_may_change_the_stamina(string? file, string expected)
    {
        using var tables = new SmallTables(("Config_config", "ID  Value\n1001  20\n1002  720\n1004  2.5001"));
        if (file != null)
            DownloadedFile.Write("data/config", "game_config.json", Encoding.UTF8.GetBytes(file));
        Assert.Equal(
            expected,
            $"{GameConfig.GetMaxKeyCount()} {GameConfig.GetMaxKeyStartCount()} {GameConfig.GetKeyRecoverTime()} {GameConfig.GetAdKeyCount()}"
        );
    }

    [Fact]
    public void Settings_round_to_the_even_neighbour_and_missing_ones_are_0()
    {
        using var tables = new SmallTables(("Config_config", "ID  Value\n1  2.5\n2  3.5\n3  -2.5"));
        Assert.Equal([2, 4, -2, 0], new[] { 1, 2, 3, 4 }.Select(GameConfig.GetValue<int>));
        Assert.Equal(2.5f, GameConfig.GetValue<float>(1));
    }

    public static TheoryData<string, bool, string, long> Attributes =>
        new()
        {
            { "Attack% + 5", false, "Attack%", 500 },
            { "Attack% + 5", true, "Attack%", 5 },
            { "Attack% + 0.5", true, "Attack%", 50 },
            { "CritRate% + 2.5", false, "CritRate%", 250 },
            { "Attack - 120", false, "Attack", -120 },
            { "Attack = 120", false, "Attack", 0 },
            { "EquipBaby:Attack% + 5", false, "EquipBaby:Attack%", 500 },
            { "LevelUp:HPMax + 5", false, "LevelUp:HPMax", 5 },
            { "Attack  + 5", false, "", 0 },
            { "Attack +", false, "", 0 },
            { "", false, "", 0 },
        };

    [Theory, MemberData(nameof(Attributes))]
    public void Attribute_texts(string text, bool divide, string name, long value)
    {
        var data = Goods_goods.GetGoodData(text, divide);
        Assert.Equal((name, value, name.Contains('%')), (data.goodType, data.value, data.percent));
    }

    sealed class Mode : GameModeLevel
    {
        public string[] Now = [];

        public override string[] GetMapAttributes() => Now;

        public override long GetMapStandardDefence() => 150;
    }

    [Fact]
    public void A_rooms_healing_lasts_until_another_room_speaks_of_it()
    {
        using var tables = new SmallTables(("Config_config", "ID  Value\n2001  10"));
        var mode = new Mode();
        new Node("hub").Add<HoldManager>().BattleData.mModeData = mode;
        var said = new List<string>();
        foreach (
            var (room, attributes) in new[]
            {
                (1, "HPAdd% + 10|HPAdd% + 5"),
                (2, "TrapHit% + 20"),
                (3, "HPAdd% + 20"),
                (0, "HPAdd% + 20"),
            }
        )
        {
            GameLogic.BattleData.Room = room;
            mode.Now = attributes.Split('|');
            GameConfig.MapGood.Init(healthOfHero: 100);
            said.Add($"{GameConfig.MapGood.GetHPAddPercent()}/{GameConfig.MapGood.GetStandardDefence()}");
        }
        Assert.Equal("0.15/150 0.15/150 0.2/150 0/0", string.Join(' ', said));
    }
}
