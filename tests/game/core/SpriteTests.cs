using System.Numerics;
using Engine.App;
using Engine.Assets;
using Engine.Drawing;
using Kilnheart;

namespace Tests;

public sealed class SpriteTests : IDisposable
{
    readonly Rehearsal game = App.Headless(WindowTests.MakeScene);
    readonly ErrorLines errors = [];

    public void Dispose()
    {
        errors.Dispose();
        game.Dispose();
    }

    [Fact]
    public void Names_find_their_sprite_in_any_case_and_what_is_missing_is_reported()
    {
        var coin = ResourceManager.GetSprite("UICommon", "currency_GOLD");
        Assert.NotNull(coin);
        Assert.Same(coin, SpriteManager.GetUICommonCurrency(CurrencyType.Gold));
        Assert.Empty(errors);
        Assert.Same(coin, SpriteManager.GetUICommonCurrency(CurrencyType.Beer));
        Assert.Null(SpriteManager.GetCharUI("nothing"));
        Assert.Null(ResourceManager.GetSprite("nowhere", "x"));
        Assert.Null(ResourceManager.Load<Template>("../templates/Scene"));
        string[] anything =
        [
            "Game/Player/PlayerNode",
            "Sound/ui/button1001",
            "ExcelData/Equip_equip",
            "Atlas/uicommon",
            "x",
            "../x",
        ];
        Assert.Equal([true, true, true, true, false, false], anything.Select(ResourceManager.TryLoad));
        Assert.Equal(
            ["GetUICommonCurrency[Beer]", "GetAtlas[Atlas/charui]", "GetAtlas[Atlas/nowhere]"],
            errors.Select(e => e.Split(' ')[3])
        );
    }

    // ---- plain values that templates and saves keep

    public static TheoryData<string, object> Values =>
        new()
        {
            { "5", 5 },
            { "2.5", 2.5f },
            { "yes", true },
            { "1,0,-2.5", new Vector3(1, 0, -2.5f) },
            { "#ff0000", new Colour(1, 0, 0) },
            { "EntityMove1007", "EntityMove1007" },
        };

    [Theory, MemberData(nameof(Values))]
    public void A_value_comes_back_as_it_went(string text, object expected)
    {
        var value = ObjectSerilizedValue.Parse(text).ObjectValue!;
        Assert.Equal(expected, value);
        Assert.Equal(expected, new ObjectSerilizedValue(SerializeHelper.SerializeToBinary(value)).ObjectValue);
        Assert.Equal(expected, SerializeHelper.DeserializeWithXml<object>(SerializeHelper.SerializeToXml(value)));
    }

    [Fact]
    public void Nothing_but_plain_values_is_ever_rebuilt()
    {
        Assert.Null(new ObjectSerilizedValue("System.IO.FileInfo:x"u8.ToArray()).ObjectValue);
        Assert.Null(new ObjectSerilizedValue { ObjectValue = new FileInfo("x") }.ObjectValue);
        Assert.Equal(2, errors.Count);
    }

    // ---- phones

    [Theory]
    [
        InlineData("Adreno (TM) 330", QualityLevel.High),
        InlineData("Adreno (TM) 320", QualityLevel.Middle),
        InlineData("Adreno (TM) 306", QualityLevel.Low),
        InlineData("Adreno (TM) 540", QualityLevel.High)
    ]
    [
        InlineData("Mali-T628", QualityLevel.High),
        InlineData("Mali-T624", QualityLevel.Middle),
        InlineData("Mali-450 MP", QualityLevel.Middle),
        InlineData("Mali-400 MP", QualityLevel.Low),
        InlineData("Mali-G72", QualityLevel.Middle)
    ]
    [
        InlineData("PowerVR SGX 544MP", QualityLevel.Middle),
        InlineData("PowerVR SGX 544", QualityLevel.Low),
        InlineData("PowerVR Rogue GE8320", QualityLevel.High),
        InlineData("NVIDIA Tegra K1", QualityLevel.High)
    ]
    [
        InlineData("Vivante GC7000", QualityLevel.Low),
        InlineData("Something new", QualityLevel.High),
        InlineData("", QualityLevel.Low)
    ]
    public void A_chip_tells_what_a_phone_can_do(string chip, QualityLevel expected)
    {
        Assert.Equal(expected, GraphicsChips.LevelOf(chip, 4096, 2400, 8));
        Assert.Equal(QualityLevel.Low, GraphicsChips.LevelOf(chip, 1400, 2400, 8));
    }

    [
        Theory,
        InlineData("iPhone7,2", QualityLevel.Middle),
        InlineData("iPhone8,1", QualityLevel.High),
        InlineData("iPad4,1", QualityLevel.Low),
        InlineData("iPod7,1", QualityLevel.Low)
    ]
    public void So_does_a_model(string model, QualityLevel expected) =>
        Assert.Equal(expected, DeviceQualitySettings.OfApple(model));
}
