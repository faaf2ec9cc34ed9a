using Kilnheart;

namespace Tests;

/// <summary>When a piece of gear draws lines of its own and a suit, and which.</summary>
public sealed class ExtraLineTests : Player
{
    const int Draws = 3000;

    /// <summary>Each id is made of position, stage and quality.</summary>
    const string Pieces = """
        Id  Position  Stage  Quality  attributes  attributesUp
        111  1  1  1  empty  empty
        112  1  1  2  empty  empty
        113  1  1  3  empty  empty
        114  1  1  4  empty  empty
        115  1  1  5  empty  empty
        124  1  2  4  empty  empty
        134  1  3  4  empty  empty
        143  1  4  3  empty  empty
        144  1  4  4  empty  empty
        614  6  1  4  empty  empty
        """;
    const string Lines = """
        Id  RandomNum  haveAttr  randomAttr
        111  2  empty  Attack + 1,HPMax + 1
        112  1  1021,1022  Attack + 2,HPMax + 2
        113  3  1021  Attack + 3,HPMax + 3,Defence + 3
        114  9  empty  Attack + 4,HPMax + 4
        115  0  empty  Attack + 5
        """;

    const string Suits = """
        Id  Stage  Name  suitNum  suitAttr
        7  1  fox  2  Attack + 1
        8  2  fox  2  Attack + 2
        9  4  owl  2  Attack + 3
        10  4  fox  2  Attack + 4
        """;

    public ExtraLineTests()
    {
        Table("Equip_equip", Pieces);
        Table("EquipAttr_equipattr", Lines);
        Table("Suit_suit", Suits);
        Start();
    }

    /// <summary>All sets of lines that pieces of one id draw. One of those in haveAttr is always there.</summary>
    [Theory]
    [InlineData(111, "")] // the lowest quality has none
    [InlineData(112, "1021|1022")]
    [InlineData(113, "1021,Attack,Defence|1021,Attack,HPMax|1021,Defence,HPMax")]
    [InlineData(114, "Attack,HPMax")] // no line twice, even where more are asked for
    [InlineData(115, "")]
    [InlineData(124, "")] // without a row
    public void A_piece_draws(int id, string sets)
    {
        var drawn = Enumerable
            .Range(0, 200)
            .Select(_ => new LocalSave.EquipOne { EquipID = id }.AtrSring.Select(line => line.Split(' ')[0]))
            .Select(lines => string.Join(',', lines.Order(StringComparer.Ordinal)))
            .Distinct()
            .Order(StringComparer.Ordinal);
        Assert.Equal(sets, string.Join('|', drawn));
    }

    [Fact]
    public void A_piece_keeps_what_it_has_drawn()
    {
        var piece = new LocalSave.EquipOne { EquipID = 113 };
        string[] lines = piece.AtrSring;
        int suit = piece.SuitId;
        for (int i = 0; i < 20; i++)
        {
            Assert.Equal(lines, piece.AtrSring);
            Assert.Equal(suit, piece.SuitId);
        }
    }

    /// <summary>The share of pieces that belong to a suit, and to which.</summary>
    [Theory]
    [InlineData(111, 0, 0)]
    [InlineData(112, 0, 0)]
    [InlineData(113, .3, 7)]
    [InlineData(114, 1, 7)]
    [InlineData(115, 1, 7)]
    [InlineData(124, 1, 8)]
    [InlineData(134, 0, 0)] // this stage has no suits
    [InlineData(614, 0, 0)] // nor have pets
    public void A_piece_belongs_to_a_suit(int id, double share, int suit)
    {
        int[] drawn =
        [
            .. Enumerable
                .Range(0, Draws)
                .Select(_ => new LocalSave.EquipOne { EquipID = id }.SuitId)
                .Where(id => id != 0),
        ];
        Assert.Equal(share, (double)drawn.Length / Draws, tolerance: .04);
        Assert.All(drawn, one => Assert.Equal(suit, one));
    }

    /// <summary>The certain line rises with the quality, also where the number of lines stays.</summary>
    [Fact]
    public void A_merged_piece_is_as_strong_as_a_found_one()
    {
        Table(
            "EquipAttr_equipattr",
            "Id  RandomNum  haveAttr  randomAttr\n113  1  Attack + 3  empty\n114  1  Attack + 4  empty"
        );
        var piece = new LocalSave.EquipOne { EquipID = 113 };
        Assert.Equal(["Attack + 3"], piece.AtrSring);
        piece.QualityUp();
        Assert.Equal(["Attack + 4"], piece.AtrSring);
    }

    [Fact]
    public void A_share_that_pieces_now_give_as_points_becomes_points_at_the_next_start()
    {
        Table(
            "EquipAttr_equipattr",
            "Id  RandomNum  haveAttr  randomAttr\n113  3  Defence + 7  Attack% + 3,Attack + 5,HPAdd + 54"
        );
        var piece = new LocalSave.EquipOne
        {
            UniqueID = "old",
            EquipID = 113,
            _addtionSkills = ["HPAdd% + 10", "Attack% + 2", "1021"],
        };
        Save.mEquip.list.Add(piece.UniqueID, piece);
        Save.mEquip.Init();
        Assert.Equal(["HPAdd + 54", "Attack% + 2", "1021"], piece.AtrSring);
    }

    /// <summary>A merge raises the quality: its suit stays, and a piece without one draws again.</summary>
    [Theory]
    [InlineData(111, 0, 0, 0)]
    [InlineData(112, 0, .31, 7)]
    [InlineData(113, 0, 1, 7)]
    [InlineData(113, 7, 1, 7)]
    [InlineData(143, 10, 1, 10)] // never the owl
    public void A_merged_piece_belongs_to_a_suit(int id, int before, double share, int suit)
    {
        var drawn = new List<int>();
        for (int i = 0; i < Draws; i++)
        {
            var piece = new LocalSave.EquipOne { EquipID = id, _suitId = before };
            piece.QualityUp();
            if (piece.SuitId != 0)
                drawn.Add(piece.SuitId);
        }
        Assert.Equal(share, (double)drawn.Count / Draws, tolerance: .04);
        Assert.All(drawn, one => Assert.Equal(suit, one));
    }
}
