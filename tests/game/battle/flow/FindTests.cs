using Engine.Objects;
using Engine.Steps;
using Kilnheart;
using TableTool;

namespace Tests;

/// <summary>Which equipment the monsters of a run leave.</summary>
public sealed class FindTests()
    : Player(
        ("Config_config", "ID  Value\n130  1"),
        ("Character_Char", "CharID  TypeID\n3001  1\n5001  21"),
        ("Stage_Level_stagechapter", "ID  EquipDropID  EquipProb\n101  1  20"),
        ("Drop_FakeDrop", "ID  DropID  RandNum  JumpDrop\n1  1  2  2\n2  2  1  1"),
        ("Drop_Drop", "DropID  DropType  Fixed\n1  2  3,100,1\n2  2  3,200,1"),
        ("Equip_equip", "Id  Position\n100  1\n200  2")
    )
{
    [Theory]
    [InlineData(LevelModel.Normal)]
    [InlineData(LevelModel.Hero)]
    public void Kills_pile_up_the_chance_of_a_find_and_bosses_of_chapters_leave_two_or_three(LevelModel difficulty)
    {
        const int Certain = 100_000_000;
        const int Armour = 200;
        new Node("run").Add<ReleaseManager>();
        Chance.Seed = 5;
        GameLauncher.Instance.curLevelModel = difficulty;
        GameLogic.SetInGame(true);
        Soldier_soldier monster = new() { CharID = 3001, EquipRate = .5f };
        Soldier_soldier boss = new() { CharID = 5001, EquipRate = .5f };
        var drops = new DropManager();

        // A player's first find is no weapon, and comes from a boss.
        drops.Reset();
        Assert.Empty(Finds(monster));
        Assert.Equal(0, Save.SaveExtra.EquipDropRate);
        Assert.Equal([Armour], Finds(boss));

        Assert.Empty(Finds(monster));
        Assert.Equal(1000, Save.SaveExtra.EquipDropRate);
        Assert.Equal([2, 3], Enumerable.Range(0, 40).Select(_ => Finds(boss).Count).Distinct().Order());
        Assert.Equal(41_000, Save.SaveExtra.EquipDropRate);

        Save.mGuideData.SetEquipProcess(1);
        Save.SaveExtra.SetEquipDropRate(Certain);
        drops.Reset();
        Assert.Single(Finds(monster));
        Assert.Equal(0, Save.SaveExtra.EquipDropRate);

        GameLogic.BattleData.SetMode(GameMode.eGold1, BattleSource.eActivity);
        Assert.Empty(Finds(boss));

        List<int> Finds(Soldier_soldier killed)
        {
            List<BattleDropData> found = [];
            drops.GetRandomEquip(found, killed);
            return found.ConvertAll(static find => ((LocalSave.EquipOne)find.data!).EquipID);
        }
    }

    [Fact]
    public void The_chance_of_a_find_has_a_ceiling()
    {
        const int Certain = 100_000_000;
        const int Kills = 400;
        Table("Config_config", "ID  Value\n130  .25");
        new Node("run").Add<ReleaseManager>();
        Chance.Seed = 5;
        GameLogic.SetInGame(true);
        Save.mGuideData.SetEquipProcess(1);
        var drops = new DropManager();
        int finds = 0;
        for (int kill = 0; kill < Kills; kill++)
        {
            List<BattleDropData> found = [];
            Save.SaveExtra.SetEquipDropRate(Certain);
            drops.Reset();
            drops.GetRandomEquip(found, new() { CharID = 3001, EquipRate = .5f });
            finds += found.Count;
        }
        Assert.Equal(.25, (double)finds / Kills, tolerance: .06);
    }
}
