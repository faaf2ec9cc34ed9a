using Engine.App;
using Engine.Files;
using Kilnheart;

namespace Tests;

/// <summary>What must not cost a player anything: a second game, a damaged file, the end of the program.</summary>
public sealed class SaveMishapTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("mishap").FullName;
    Rehearsal? game;

    static LocalSave Save => LocalSave.Instance;
    string PreferencesFile => Path.Combine(folder, Preferences.FileName);

    public void Dispose()
    {
        game?.Dispose();
        Directory.Delete(folder, true);
    }

    /// <summary>Kills the game that runs, if any, and starts the next on the same folder.</summary>
    void Start()
    {
        game?.Dispose();
        game = App.Headless(WindowTests.MakeScene, new() { Data = folder, Forgiving = true });
        Save.InitData();
    }

    void EarnAndClose(int gold, int diamonds = 0)
    {
        Start();
        Save.Modify_Gold(gold, true);
        Save.Modify_Diamond(diamonds, true);
        game!.Close();
    }

    [Fact]
    public void What_was_earned_in_the_last_moment_is_saved_at_quitting()
    {
        EarnAndClose(gold: 260, diamonds: 7);
        Start();
        Assert.Equal(360, Save.GetGold());
        Assert.Equal(107, Save.GetDiamond());
    }

    [Fact]
    public void What_was_earned_before_the_player_went_elsewhere_survives_a_kill()
    {
        Start();
        Save.Modify_Gold(260, true);
        game!.Leave();
        Start();
        Assert.Equal(360, Save.GetGold());
    }

    [Fact]
    public void A_second_game_never_writes_its_old_values()
    {
        EarnAndClose(gold: 260);
        string before = File.ReadAllText(PreferencesFile);
        using (File.Open(Path.Combine(folder, "Save", "in-use"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Start();
            GameLogic.Hold!.Language.ChangeLanguage("DE");
            game!.Close();
        }
        Assert.Equal(before, File.ReadAllText(PreferencesFile));
    }

    [Fact]
    public void No_changed_letter_in_the_preferences_overrules_the_save()
    {
        EarnAndClose(gold: 260);
        string[] intact = File.ReadAllLines(PreferencesFile);
        for (int line = 0; line < intact.Length - 1; line++)
        {
            string[] lines = [.. intact];
            string[] cells = lines[line].Split('\t');
            cells[2] = (cells[2].StartsWith('1') ? "2" : "1") + cells[2][Math.Min(1, cells[2].Length)..];
            lines[line] = string.Join('\t', cells);
            File.WriteAllLines(PreferencesFile, lines);
            Start();
            Assert.Equal(360, Save.GetGold());
        }
    }

    /// <param name="runs">None: that game was ended before it wrote anything anew.</param>
    [Theory]
    [InlineData(null, 30)]
    [InlineData(0, 30)]
    [InlineData(1, 1)]
    public void What_an_older_game_could_not_open_comes_back_until_a_run_is_finished_without_it(int? runs, int level)
    {
        Start();
        Save.SetLevel(30);
        Save.mEquip.AddEquipInternal(new() { UniqueID = "found", EquipID = 1010201 });
        game!.Close();
        foreach (string file in Directory.GetFiles(Path.Combine(folder, "Save"), "local*.txt"))
            File.Move(file, $"{file}.unreadable-20260101-100000");
        foreach (string backup in Directory.GetFiles(Path.Combine(folder, "Save"), "*.bak"))
            File.Delete(backup);
        if (runs != null)
            File.WriteAllText(
                Path.Combine(folder, "Save", FileUtils.File_LocalSave),
                $$$"""{"mExtra":{"overopencount":{{{runs}}}}}"""
            );

        foreach (int _ in (int[])[1, 2])
        {
            Start();
            Assert.Equal(level, Save.GetLevel());
            Assert.Equal(level > 1, Save.mEquip.list.ContainsKey("found"));
            game!.Close();
        }
    }

    [Theory]
    [InlineData("preferences.txt")]
    [InlineData("Save/localequip.txt")]
    public void A_huge_file_is_set_aside(string file)
    {
        EarnAndClose(gold: 260);
        using (var huge = File.OpenWrite(Path.Combine(folder, file)))
            huge.SetLength(1200L << 20);
        Start();
        Assert.Equal(360, Save.GetGold());
        Assert.False(File.Exists(Path.Combine(folder, file)) && DataFolder.IsTooLarge(file));
    }

    [Theory]
    [InlineData("preferences.txt")]
    [InlineData("Save/localsave.txt")]
    public void A_pipe_or_a_device_in_place_of_a_file_holds_up_nothing(string file)
    {
        if (OperatingSystem.IsWindows())
            return;
        EarnAndClose(gold: 130);
        EarnAndClose(gold: 130);
        foreach (bool isPipe in (bool[])[true, false])
        {
            string path = Path.Combine(folder, file);
            File.Delete(path);
            if (isPipe)
                System.Diagnostics.Process.Start("mkfifo", path).WaitForExit();
            else
                File.CreateSymbolicLink(path, "/dev/zero");
            Start();
            Assert.Equal(360, Save.GetGold());
            game!.Close();
        }
    }

    [Theory]
    [InlineData("on-a-disk-that-is-not-there.txt")]
    [InlineData(Preferences.FileName)]
    public void Preferences_whose_link_leads_nowhere_are_told_and_stay(string target)
    {
        if (OperatingSystem.IsWindows())
            return;
        EarnAndClose(gold: 260);
        string kept = Path.Combine(folder, "kept");
        File.Move(PreferencesFile, kept);
        File.CreateSymbolicLink(PreferencesFile, Path.Combine(folder, target));
        EarnAndClose(gold: 1000);
        Assert.Equal(SaveTrouble.Unreadable, SaveTroubles.Next()?.Trouble);

        File.Move(kept, PreferencesFile, overwrite: true);
        Start();
        Assert.Equal(360, Save.GetGold());
    }

    [Fact]
    public void A_bag_with_a_hole_counts_as_damaged()
    {
        EarnAndClose(gold: 0);
        File.WriteAllText(Path.Combine(folder, "Save", FileUtils.File_Equip), """{"list":{"a":null}}""");
        Start();
        Assert.Equal(4, Save.mEquip.list.Count);
    }

    // If this fails, the keys of the build have changed, and no player's save can be read any more.
    [Fact]
    public void A_save_of_an_earlier_build_is_read()
    {
        Directory.CreateDirectory(Path.Combine(folder, "Save"));
        string kept = Path.Combine(
            Engine.Assets.Content.Folder,
            "..",
            "tests",
            "game",
            "save",
            "earlier-localsave.txt"
        );
        File.Copy(kept, Path.Combine(folder, "Save", FileUtils.File_LocalSave));
        Start();
        Assert.Equal(4321, Save.GetGold());
    }

    [Theory]
    [InlineData(100, true, 0)]
    [InlineData(101, false, 100)]
    public void Exactly_enough_gold_pays(int price, bool paid, int left)
    {
        Start();
        Assert.Equal(paid, Save.Use_Gold(price));
        Assert.Equal(left, Save.GetGold());
    }

    [Fact]
    public void A_level_costs_the_experience_of_the_level_that_is_left()
    {
        Start();
        Save.SetLevel(3);
        Assert.NotEqual(Save.GetExpByLevel(3), Save.GetExpByLevel(4));
        Save.SetExp(Save.GetExpByLevel(3) + 1);
        Save.LevelUp();
        Assert.Equal(4, Save.GetLevel());
        Assert.Equal(1, Save.GetExp());
    }

    [Fact]
    public void The_bag_keeps_its_order_after_a_removal()
    {
        Start();
        void Add(string id) =>
            Save.mEquip.AddEquipInternal(
                new()
                {
                    UniqueID = id,
                    EquipID = 1010101,
                    Count = 1,
                }
            );
        Add("a");
        Add("b");
        Save.Equip_Remove("a");
        Add("c");
        Assert.Equal(["b", "c"], Save.GetHaveEquips(haveWear: false).Select(one => one.UniqueID));
    }

    [Fact]
    public void A_merge_returns_what_the_levels_cost_also_without_a_stack_of_the_material()
    {
        using var rows = new ChangedRows();
        Start();
        List<TableTool.Drop_DropModel.DropData> returns = [];
        var bow = new LocalSave.EquipOne { EquipID = 1010101, Level = 3 };
        bow.CombineReturn(returns);
        Assert.Equal(TableTool.PropType.eCurrency, Assert.Single(returns).type); // no real piece takes material

        bow.data!.UpgradeNeed = 30101;
        TableTool.LocalModelManager.Instance.Equip_Upgrade.GetBeanById(1)!.UpMaterials = 2;
        bow.CombineReturn(returns);
        Assert.Equal(2, returns.Count(one => one.count > 0));
    }

    [Fact]
    public void The_run_record_keeps_its_own_copies()
    {
        Start();
        var run = new LocalSave.BattleInBase();
        var found = new LocalSave.EquipOne { EquipID = 30101, Count = 2 };
        run.AddEquip(found);
        found.Count += 3;
        Assert.Equal(2, run.equips[0].Count);
    }

    [Fact]
    public void A_missing_price_can_not_be_paid()
    {
        Start();
        Assert.False(new LocalSave.EquipOne { EquipID = 1010101, Level = 9999 }.GoldEnough);
        Assert.False(Save.Use_Gold(new LocalSave.FakeCardCost { fakerid = 9999 }.GetCost()));
    }
}
