using Kilnheart;

namespace Tests;

/// <summary>The one number that says how strong a hero is, and what reaches it from a piece that is worn.</summary>
public sealed class PowerTests : Player
{
    /// <summary>600 health + 4 * 200 attack + 10 * 40 energy + 0.2 * 0.2 * 10000 for critical hits of 120 %.</summary>
    const int BareArcher = 2200;

    const string Pieces = """
        Id  Position  Quality  Stage  attributes  attributesUp
        1010101  1  1  1  empty  empty
        1010201  1  1  1  empty  empty
        1010301  1  1  1  empty  empty
        1010401  1  1  1  empty  empty
        1  1  1  1  Attack + 10  2.5
        2  2  1  1  Attack + 10  2.5
        3  3  1  1  Attack + 10  2.5
        5  5  1  1  Attack + 10  2.5
        6  6  1  1  Attack + 10  2.5
        7  6  1  1  empty  empty
        """;
    const string CorpsSkills = "id  skillId  Level  ProptyAdds  powerNum\n";

    public PowerTests()
    {
        Table("Equip_equip", Pieces);
        Table("Suit_suit", "Id  Stage  Name  suitNum  suitAttr\n7  1  fox  2,3  Attack + 1,Attack + 10");
        Table("Gem_gem", "Id  Stage  Name  Attribution\n4  2  ruby  Attack + 5");
        Start();
    }

    static int Power => Save.GetPowerByRoleId(RoleIds.role01);

    static LocalSave.EquipOne Wear(int id, int slot, params string[] lines)
    {
        var piece = new LocalSave.EquipOne
        {
            UniqueID = "slot" + slot,
            EquipID = id,
            _addtionSkills = lines,
        };
        Save.mEquip.AddEquipInternal(piece);
        Save.EquipWear(piece, slot);
        return piece;
    }

    [Theory]
    [InlineData("HPMax + 7", 7)]
    [InlineData("HPMax% + 50", 300)] // half of 600
    [InlineData("Attack + 7", 28)] // 4 each
    [InlineData("Attack% + 50", 400)] // half of 200
    [InlineData("Max_MP + 7", 70)]
    [InlineData("RE_Hp + 7", 35)]
    [InlineData("GJ_Damdge + 7", 49)]
    [InlineData("BS_Damdge + 7", 49)]
    [InlineData("FZ_Damdge + 7", 98)] // counts twice
    [InlineData("HFT_Damdge + 7", 0)]
    [InlineData("BodyHittedReduce% + 100", 5)]
    [InlineData("DamageResist% + 100", 5)]
    [InlineData("CritRate% + 50", 5000)] // 0.5 * 0.5 * 20000
    [InlineData("CritValue% + 30", 2100)] // 0.5 * 0.5 * 10000, which was 400
    [InlineData("MissRate% + 50", 20000)] // 0.5 * 0.5 * 80000
    [InlineData("AttackSpeed% + 7", 700)]
    [InlineData("Att_FireDamge_Add% + 7", 70)]
    [InlineData("Att_PoisonDamge_Add% + 7", 70)]
    [InlineData("Att_IceDamge_Add% + 7", 70)]
    [InlineData("Att_ThunderDamge_Add% + 7", 70)]
    [InlineData("BlockRate% + 7", 0)]
    public void A_line_adds_to_the_power(string line, int gain)
    {
        Assert.Equal(BareArcher, Power);
        Wear(1010101, 0, line);
        Assert.Equal(BareArcher + gain, Power);
    }

    [Fact]
    public void Corps_skills_both_treasures_and_the_pet_add_theirs()
    {
        Table("MercenarySkill_MercenarySkill", CorpsSkills + "1  1  1  empty  1\n2  2  1  empty  20");
        Table("Treasure_Treasure", "id  skillId  level  powerNum\n1  3  1  300\n2  4  1  4000\n3  5  1  50000");
        foreach (int skill in new[] { 1, 2 })
            Save.GetMercenarySkillInfo().mList[skill] = 1;
        foreach (int treasure in new[] { 3, 4, 5 })
            Save.GetTreasureInfo().mList[treasure] = 1;
        Save.GetUserInfo().EquipTreasureLeft = 3;
        Save.GetUserInfo().EquipTreasureRight = 4;
        Assert.Equal(BareArcher + 4321, Power);
        Wear(7, 5, "EquipBaby:Attack + 5000");
        Assert.Equal(BareArcher + 24321, Power);
    }

    [Fact]
    public void What_only_one_hero_can_use_adds_to_the_power_of_all()
    {
        Table(
            "MercenarySkill_MercenarySkill",
            "id  skillId  Level  ProptyAdds  isRole  isOnlyRole  powerNum\n1  1  1  empty  1002  1002  20"
        );
        Table("Treasure_Treasure", "id  skillId  level  roleId  powerNum\n1  3  1  1002  300");
        int[] before = Powers();
        Save.GetMercenarySkillInfo().mList[1] = 1;
        Save.GetTreasureInfo().mList[3] = 1;
        Save.GetUserInfo().EquipTreasureLeft = 3;
        Assert.Equal([320, 320, 320, 320], Powers().Zip(before, (now, then) => now - then));

        static int[] Powers() => [.. Heroes.All.Select(hero => Save.GetPowerByRoleId(hero))];
    }

    /// <summary>A piece of the third level with an attack of 10 + 2 * 2.5; each point counts 4.</summary>
    [Theory]
    [InlineData(1, "Global_UP_Hero% + 100", 15)]
    [InlineData(1, "Global_UP_Weapon% + 100", 30)]
    [InlineData(2, "Global_UP_Weapon% + 100", 15)]
    [InlineData(2, "Global_UP_Armor% + 100", 30)]
    [InlineData(3, "Global_UP_EquipAll% + 100", 15)]
    [InlineData(5, "Global_UP_Ornament% + 100", 30)]
    [InlineData(5, "Global_UP_EquipAll% + 100", 30)]
    [InlineData(6, "Global_UP_Pet% + 100", 30)]
    public void The_corps_strengthens_pieces_of_its_kind(int piece, string skill, int attack)
    {
        Table("MercenarySkill_MercenarySkill", CorpsSkills + $"1  1  1  {skill}  0");
        Save.GetMercenarySkillInfo().mList[1] = 1;
        Wear(piece, 0).Level = 3;
        Assert.Equal(BareArcher + 4 * attack, Power);
    }

    [Fact]
    public void Extra_lines_and_gems_are_given_as_they_are()
    {
        Table("MercenarySkill_MercenarySkill", CorpsSkills + "1  1  1  Global_UP_Weapon% + 100  0");
        Save.GetMercenarySkillInfo().mList[1] = 1;
        var weapon = Wear(1, 0, "Attack + 3");
        weapon.mosaicaGem[0] = new LocalSave.GemOne { GemID = 4 };
        Assert.Equal(BareArcher + 4 * (2 * 10 + 3 + 5), Power);
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 1)]
    [InlineData(3, 11)] // both steps
    public void Pieces_of_one_suit_give_its_lines(int pieces, int attack)
    {
        Table("Equip_equip", Pieces + "\n9  3  4  1  empty  empty");
        for (int slot = 1; slot <= 3; slot++)
            Wear(9, slot).SuitId = slot <= pieces ? 7 : 0;
        Assert.Equal(BareArcher + 4 * attack, Power);
    }
}
