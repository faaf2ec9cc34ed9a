using System.Text.Json.Nodes;
using Engine.Files;
using Kilnheart;

namespace Tests;

/// <summary>Folders that were synchronised or restored in part.</summary>
public sealed class MissingFileTests : Player
{
    const string RunFile = "0-battle.txt";
    const string Bow = "bow";

    static string Saves => Path.Combine(Folder, "Save");

    static string PathOf(string name) => Path.Combine(name == Preferences.FileName ? Folder : Saves, name);

    /// <summary>A player of some weeks, whose every file has a backup.</summary>
    static void PlayForWeeks()
    {
        Start();
        Save.mStage.InitMaxLevel(7);
        Save.mEquip.AddEquipInternal(new() { UniqueID = Bow, EquipID = 1010201 });
        Save.mEquip.Get(Bow)!.mosaicaGem[0] = new() { UniqueID = "worn", GemID = 7101 };
        Save.mGem.AddGemInternal(new() { UniqueID = "spare", GemID = 7101 });
        Save.BattleIn_UpdateIn();
        foreach (int step in (int[])[1, 2])
        {
            Save.SetExp(step);
            Save.SaveUserInfo(updateui: false);
            Save.mEquip.Refresh();
            Save.mGem.Refresh();
            Save.BattleIn!.SetHaveBattle(true);
            Save.BattleIn_UpdateHP(step);
            Save.UserInfo_SetGold(5000 + step);
            Settle();
        }
        LocalSave.Kill();
    }

    /// <summary>Older games didn't note which files they had written.</summary>
    static void ForgetWhichFilesThereWere()
    {
        foreach (string end in (string[])["", AtomicFiles.Backup])
        {
            string path = PathOf(FileUtils.File_LocalSave) + end;
            if (!File.Exists(path))
                continue;
            var save = JsonNode.Parse(FileUtils.GetXmlFileString(path))!.AsObject();
            Assert.True(save.Remove("files") && save.Remove("saveversion"));
            File.WriteAllBytes(path, FileUtils.Encipher(System.Text.Encoding.UTF8.GetBytes(save.ToJsonString())));
        }
        LocalSave.Kill();
    }

    static Dictionary<string, byte[]> AllFiles() =>
        Directory
            .GetFiles(Folder, "*", SearchOption.AllDirectories)
            .Where(static file => Path.GetFileName(file) != "in-use")
            .ToDictionary(static file => file, File.ReadAllBytes);

    [Theory]
    [InlineData(false, FileUtils.File_LocalSave)]
    [InlineData(false, FileUtils.File_Equip)]
    [InlineData(false, FileUtils.File_Gem)]
    [InlineData(false, RunFile)]
    [InlineData(false, Preferences.FileName)]
    [InlineData(false, FileUtils.File_Equip, FileUtils.File_Gem, RunFile, Preferences.FileName)]
    [InlineData(false, FileUtils.File_LocalSave, FileUtils.File_Equip, FileUtils.File_Gem, RunFile)]
    [InlineData(false, FileUtils.File_LocalSave, FileUtils.File_Equip, Preferences.FileName)]
    [InlineData(true, FileUtils.File_LocalSave)]
    [InlineData(true, FileUtils.File_Equip)]
    [InlineData(true, FileUtils.File_Gem)]
    [InlineData(true, Preferences.FileName)]
    public void A_file_that_a_player_has_had_is_missing_and_not_new(bool isFromOlderGame, params string[] gone)
    {
        PlayForWeeks();
        if (isFromOlderGame)
            ForgetWhichFilesThereWere();
        var whole = AllFiles();
        var lost = whole.Where(file => gone.Any(name => file.Key.StartsWith(PathOf(name)))).ToDictionary();
        Assert.Equal(2 * gone.Length, lost.Count);
        foreach (string file in lost.Keys)
            File.Delete(file);
        var left = AllFiles();

        Start(killed: true);
        Assert.Contains(Save.MissingFile, gone.Select(PathOf));
        Save.SetExp(99);
        Save.mEquip.Refresh();
        Save.mGem.Refresh();
        Save.UserInfo_SetGold(1);
        Settle();
        Assert.Equal(left, AllFiles());
        Start();
        Assert.Equal(left, AllFiles());

        LocalSave.Kill();
        foreach (var (file, bytes) in lost)
            File.WriteAllBytes(file, bytes);
        Start(killed: true);
        Assert.Null(Save.MissingFile);
        Assert.Equal((2, 2, 5002), (Save.GetExp(), Save.BattleIn!.hp, Save.GetGold()));
        Assert.NotNull(Save.mEquip.Get(Bow));
        Assert.NotNull(Save.mGem.GetGemByUniqueID("spare"));
    }

    [Fact]
    public void Backups_alone_are_the_state_before()
    {
        PlayForWeeks();
        foreach (string file in AllFiles().Keys.Where(static file => File.Exists(file + AtomicFiles.Backup)))
            File.Delete(file);
        Start(killed: true);
        Assert.Null(Save.MissingFile);
        Assert.Equal((1, 1, 5001), (Save.GetExp(), Save.BattleIn!.hp, Save.GetGold()));
        Assert.NotNull(Save.mEquip.Get(Bow));
        Settle();
        Assert.Equal(1, Start().GetExp());
    }

    [Fact]
    public void Who_goes_on_without_it_begins_only_that_part_anew()
    {
        PlayForWeeks();
        foreach (string end in (string[])["", AtomicFiles.Backup])
            File.Delete(PathOf(FileUtils.File_Equip) + end);
        Assert.NotNull(LocalSave.Instance.MissingFile);
        Save.GoOnWithoutMissingFile();
        Save.InitData();
        Save.SetExp(3);
        Save.SaveUserInfo(updateui: false);
        Settle();

        foreach (int _ in (int[])[1, 2])
        {
            Start(killed: true);
            Assert.Null(Save.MissingFile);
            Assert.Equal((3, 4), (Save.GetExp(), Save.mEquip.list.Count));
            Assert.NotNull(Save.mGem.GetGemByUniqueID("spare"));
        }
    }

    [Fact]
    public void A_newcomer_of_an_older_game_has_lost_nothing()
    {
        Start();
        Settle();
        LocalSave.Kill();
        ForgetWhichFilesThereWere();
        foreach (string file in AllFiles().Keys.Where(static file => !file.Contains(FileUtils.File_LocalSave)))
            File.Delete(file);
        Start(killed: true);
        Assert.Null(Save.MissingFile);
    }
}
