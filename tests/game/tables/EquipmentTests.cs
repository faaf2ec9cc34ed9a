using Kilnheart;
using TableTool;

namespace Tests;

/// <summary>
/// What the player owns, in numbers: equipment, suits, talents, the corps, achievements and camp tasks.
/// </summary>
public sealed class EquipmentTests
{
    static LocalModelManager Tables => LocalModelManager.Instance;
    const string Pieces =
        "Id  Position  MaxLevel  attributes  attributesUp\n100  2  5  HPMax + 10,Attack% + 5,Defence + 7  2.5,0.5,1.5\n200  2  5  empty  empty";

    public static TheoryData<int, string> AtLevels =>
        new()
        {
            { 1, "10 500 7" },
            { 2, "12 550 8" },
            { 3, "15 600 10" },
        };

    [Theory, MemberData(nameof(AtLevels))]
    public void A_piece_grows_with_its_level(int level, string expected)
    {
        using var tables = new SmallTables(("Equip_equip", Pieces));
        Assert.Equal(
            expected,
            string.Join(
                ' ',
                Tables.Equip_equip.GetEquipAttributes(new() { EquipID = 100, Level = level }).Select(data => data.value)
            )
        );
        Assert.Empty(Tables.Equip_equip.GetEquipAttributes(new() { EquipID = 200, Level = level }));
        Assert.Empty(Tables.Equip_equip.GetEquipAttributes(new() { EquipID = 300, Level = level }));
    }

    [Fact]
    public void The_corps_strengthens_what_a_pet_gives_its_owner_and_not_the_pet()
    {
        using var tables = new SmallTables(
            (
                "Equip_equip",
                "Id  Position  MaxLevel  attributes  attributesUp\n100  6  5  EquipBaby:Attack + 100,Attack + 100  1,1"
            ),
            (
                "MercenarySkill_MercenarySkill",
                "id  skillId  Level  ProptyAdds  isOnlyRole\n1  16  1  Global_UP_EquipAll% + 50  empty"
            )
        );
        LocalSave.Instance.GetMercenarySkillInfo().AddOne(16, 1);
        Assert.Equal(
            ["100", "150"],
            Tables.Equip_equip.GetEquipShowAttrs(new() { EquipID = 100, Level = 1 }).Select(shown => shown.value)
        );
    }

    [Fact]
    public void The_forge_shows_what_a_level_adds()
    {
        using var tables = new SmallTables(("Equip_equip", Pieces));
        Assert.Equal(
            ["+ 2", "+ 0.5%", "+ 1"],
            Tables.Equip_equip.GetEquipAttributesNext(new() { EquipID = 100, Level = 1 })
        );
        Assert.Equal(
            ["20", "7%", "13"],
            Tables.Equip_equip.GetEquipShowAttrs(new() { EquipID = 100, Level = 9 }).Select(shown => shown.value)
        ); // no more than its highest
        Assert.Equal(
            ["32", "9.5%", "20"],
            Tables
                .Equip_equip.GetEquipShowAttirbuteNext(new() { EquipID = 100, Level = 9 })
                .Select(shown => shown.value)
        );
    }

    [Fact]
    public void Extra_lines_are_attributes_or_skills()
    {
        using var tables = new SmallTables(("Equip_equip", Pieces));
        var piece = new LocalSave.EquipOne { EquipID = 100, _addtionSkills = ["1021", "Attack + 5"] };
        Assert.Equal([1021], Tables.Equip_equip.GetSkills(piece));
        Assert.Equal(["Attack + 5"], Tables.Equip_equip.GetEquipAddAttributes(piece));
    }

    [Fact]
    public void Pieces_worn_together_unlock_lines()
    {
        using var tables = new SmallTables(
            ("Suit_suit", "Id  Stage  Name  suitNum  suitAttr\n1  1  fox  2,4  HPMax + 5,1021\n2  2  fox  empty  empty")
        );
        Assert.Equal(
            [0, 1, 1, 2],
            new[] { 1, 2, 3, 4 }.Select(count => Tables.Suit_Suit.GetSuitAttrByNum(1, count).Count)
        );
        Assert.Empty(Tables.Suit_Suit.GetSuitAttrByNum(2, 9));
        Assert.Equal(2, Tables.Suit_Suit.RefreshSuitId(2, "fox"));
        Assert.Equal(0, Tables.Suit_Suit.RefreshSuitId(2, "owl"));
        Assert.Equal(2, Tables.Suit_Suit.GetSuitId(2));
        Assert.Equal(0, Tables.Suit_Suit.GetSuitId(3));
    }

    public static TheoryData<string, string, int, string> Talents =>
        new()
        {
            { "Attack + 50", "10", 1, "Attack + 50" },
            { "Attack + 50", "10", 3, "Attack + 70" },
            { "Attack% + 5", "1", 3, "Attack% + 7" },
            { "Attack% + 5", "0.25", 2, "Attack% + 5.25" },
            { "HPMax + 20000000", "1", 2, "HPMax + 20000001" },
            { "Attack - 50", "0", 1, "Attack - 50" },
            { "Attack + 50", "1 | 2", 1, "" },
        };

    [Theory, MemberData(nameof(Talents))]
    public void A_talent_reads_back_as_what_it_gives(string first, string add, int level, string expected)
    {
        using var tables = new SmallTables(
            ("Skill_slotout", $"GroupID  BaseAttributes  AddAttributes\n101  {first}  {add}")
        );
        Assert.Equal(
            expected,
            string.Join('|', Tables.Skill_slotout.GetAttributes(new() { CardID = 101, level = level }))
        );
    }

    [Fact]
    public void Skills_of_the_corps_serve_the_heroes_they_name()
    {
        using var tables = new SmallTables(
            (
                "MercenarySkill_MercenarySkill",
                "id  skillId  Level  isRole  isOnlyRole  ProptyAdds\n1  1  1  0  empty  Attack% + 2.5;1021\n2  2  1  0  1002;1003  HPMax - 5\n3  3  1  1001  empty  Defence + 3\n4  1  1  0  empty  Attack% + 5;1021"
            )
        );
        var (save, skills) = (LocalSave.Instance, Tables.MercenarySkill_MercenarySkillModel);
        foreach (int skill in new[] { 1, 2, 3, 9 })
        {
            save.GetMercenarySkillInfo().mList[skill] = 1;
            save.GetTreasureInfo().mList[skill] = 1;
        }
        Assert.Equal("Attack% + 5", string.Join('|', skills.GetTeamAttributes())); // of two rows the later one
        Assert.Equal("Attack% + 5|HPMax - 5", string.Join('|', skills.GetTeamAttributes(1002)));
        Assert.Equal("HPMax - 5", string.Join('|', skills.GetRoleAttributes(1002, true)));
        Assert.Equal("HPMax + 5", string.Join('|', skills.GetRoleAttributes(1002, false)));
        Assert.Equal("Defence - 3", string.Join('|', skills.GetRoleAttributes(1001, false)));
        Assert.Equal(0, skills.GetMercenarySkillByskillIdAndLevel(1, 5).id);
    }

    [Fact]
    public void Treasures_are_made_known_and_keep_their_level()
    {
        using var tables = new SmallTables(
            (
                "Treasure_Treasure",
                "id  skillId  level  roleId  teamId\n1  3  0  0  4\n2  3  1  0  4\n3  4  0  0  0\n4  50  1  1001  0"
            )
        );
        var treasures = Tables.Treasure_TreasureModel;
        Assert.Equal([1, 3, 4], treasures.GetAllSkillTreasures().Select(row => row.id));
        treasures.SetAllTreasures();
        Assert.Equal([3, 4], LocalSave.Instance.GetTreasureInfo().mList.Keys);
        LocalSave.Instance.GetTreasureInfo().AddOne(4, 2);
        treasures.SetAllTreasures();
        Assert.Equal([0, 2], LocalSave.Instance.GetTreasureInfo().mList.Values);
        var ofCamp = treasures.GetBeanById(1)!;
        Assert.Equal("阵营4解锁", ofCamp.Tips);
        Assert.Equal(1088, ofCamp.BuyDiamonds);
        var ofNobody = treasures.GetBeanById(3)!;
        Assert.Equal("未解锁", ofNobody.Tips);
        Assert.Equal(0, ofNobody.BuyDiamonds);
    }

    [
        Theory,
        InlineData(4, 3, 10, false),
        InlineData(5, 3, 0, true),
        InlineData(5, 2, 9, false),
        InlineData(5, 2, 10, true),
        InlineData(5, 1, 50, false)
    ]
    public void A_portrait_takes_a_level_and_a_room(int level, int stage, int room, bool unlocked) =>
        Assert.Equal(
            unlocked,
            new RoleIcon_RoleIcon
            {
                unlockLevel = 5,
                unlockStage = 2,
                unlockStageLevel = 10,
            }.IsUnlocked(level, stage, room)
        );

    [Fact]
    public void Achievements_belong_to_a_chapter_or_to_the_whole_game()
    {
        using var tables = new SmallTables(
            ("Achieve_Achieve", "ID  Stage  GlobalType  Rewards\n1  1  1  2:5 | 1:x\n2  1  0  1\n3  2  1")
        );
        var all = Tables.Achieve_Achieve;
        Assert.Equal([1, 2], all.GetStageList(1, haveglobal: true));
        Assert.Equal([2], all.GetStageList(1, haveglobal: false));
        Assert.Equal([3], all.GetStageList(2, haveglobal: true));
        Assert.Empty(all.GetStageList(2, haveglobal: false));
        Assert.Empty(all.GetStageList(9, haveglobal: true));
        Assert.Empty(all.GetStageList(9, haveglobal: false));
        Assert.Equal("2:5! 1:0!", string.Join(' ', all.GetBeanById(1)!.GetRewards()));
        Assert.Same(all.GetBeanById(1)!.GetRewards(), all.GetBeanById(1)!.GetRewards());
        Assert.Equal("1:0!", string.Join(' ', all.GetBeanById(2)!.GetRewards()));
    }

    [Fact]
    public void Camp_tasks_say_what_they_want_and_give()
    {
        using var tables = new SmallTables(
            (
                "CampTask_camptask",
                "ID  Type  CampID  Aims  Rewards\n1  2  1  3_20  1_1_100,,3_7_1\n2  2  1  11_20,-1_5,2001_3,11_-1_4,x  1_1_1\n3  1  1  8  1_1_1"
            )
        );
        var tasks = Tables.CampTask_camptask;
        Assert.Equal("1:100! 7:1!", string.Join(' ', tasks.DropData(tasks.GetBeanById(1)!)));
        var wanted = tasks.GetEnemy(tasks.GetBeanById(1)!);
        Assert.Equal(3, wanted.Chapter);
        Assert.Equal(20, wanted.Count);
        Assert.Equal(
            "Soldier:None:0:20 Invalid:Flying:0:5 Invalid:None:2001:3 Soldier:Flying:0:4 Invalid:None:0:0",
            string.Join(
                ' ',
                tasks
                    .GetEnemyItems(tasks.GetBeanById(2)!)
                    .Select(enemy => $"{enemy.enemyType}:{enemy.enemyKind}:{enemy.enmeyId}:{enemy.Count}")
            )
        );
        Assert.Equal(
            [3, 0, 0],
            new[] { (1, 1), (1, 3), (2, 1) }.Select(slot => tasks.GetRandomTaskID(slot.Item1, slot.Item2))
        );
        Assert.Equal([1, 2], Enumerable.Range(0, 60).Select(_ => tasks.GetRandomTaskID(1, 2)).Distinct().Order());
    }
}
