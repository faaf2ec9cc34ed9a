using System.Text.Json.Nodes;
using Engine.Assets;
using Kilnheart;
using static Kilnheart.WindowID;

namespace Tests;

/// <summary>
/// Players whose folders earlier builds have written. "earlier-player" is from a build that stored moments as the wall
/// clock showed them, two hours east of Greenwich: it has spent all energy, and closed the game in the seventh room of a
/// run. "grown-player" has played for months, and is in the ninth room. "busy-player" has just served camps, collected at
/// home and opened mail, and then beaten the boss of a tenth room. "victorious-player" has won the first chapter in hero
/// difficulty, and closed the game at the result. "returning-player" has won the second chapter, has been told of the third at
/// every start since, and has closed the game in the 24th room of another run through the second.
/// </summary>
public sealed class EarlierPlayerTests : RunPlayer
{
    /// <summary>Names of fields that are no longer saved on purpose.</summary>
    static readonly string[] gone = ["saveversion", "_lastGift"];

    static LocalSave.CampTaskOne Task => Save.mCampData.GetCampOne(1)!.campTaskOnes.Values.Single();

    [Fact]
    public void Opens_with_all_that_the_player_had_and_gives_nothing_twice()
    {
        const int SecondsPerKey = 1002;
        ChangeRows(static tables => tables.Config_config.GetBeanById(SecondsPerKey)!.Value = 720);
        date = new(2030, 1, 31, 14, 0, 0, TimeSpan.FromHours(2));
        Start(tamper: folder => CopyPlayer("earlier-player", folder));
        for (int start = 0; start < 2; start++)
        {
            Assert.True(IsOpen(WindowID_CheckBattleIn));
            Assert.Equal(14940, Save.GetGold());
            Assert.Equal(356, Save.GetDiamond());
            Assert.Equal(42, Save.GetLevel());
            Assert.Equal(5, Save.ChapterReached);
            Assert.Equal(32, Save.mEquip.list.Count);
            Assert.Equal(17, Save.mGem.list.Count);
            Assert.Equal([55, 120], Save.Mail.list.Select(static mail => (int)mail.m_nDiamond).Order());
            Assert.True(Save.isVip);
            Assert.Equal(1, SignInWeek.Today);
            Assert.Equal(-1, SignInWeek.FirstMissed);

            // An hour has passed.
            Assert.Equal(4, Save.GetKey());
            Assert.InRange(IdleIncome.Minutes, 59, 60);
            Assert.False(Task.isFinish);

            // What was used today stays used.
            Assert.Equal(4, Save.UserInfo_GetAdKeyCount());
            Assert.Equal(4, Save.BattleAd_Get());
            Assert.Equal(0, Save.GetUserInfo().videoCount[2]);
            Start();
        }

        Resume();
        Assert.Equal(7, GameLogic.Room!.GetCurrentRoomID());
        Assert.Equal(4020, Hero.m_EntityData.CurrentHP);
        Assert.Equal(99, (int)Run.GetGold());
        Assert.Equal([1000018, 1000009], Hero.GetSkillList());
        Assert.Contains(Run.GetEquips(), static found => found.EquipID == 1010201);
        Assert.Equal(2, Run.GetTreasures().Single().num);

        PassTime(TimeSpan.FromHours(1.1));
        Assert.True(Task.isFinish);
    }

    [Fact]
    public void Goes_on_in_the_middle_of_everything()
    {
        date = new(2030, 1, 29, 19, 0, 0, TimeSpan.FromHours(2));
        Start(tamper: folder => CopyPlayer("busy-player", folder));
        for (int start = 0; start < 2; start++)
        {
            Assert.True(IsOpen(WindowID_CheckBattleIn));
            Assert.Null(SaveTroubles.Next());
            Assert.Equal(25040, Save.GetGold());
            Assert.Equal(241, Save.GetDiamond());
            Assert.Equal((43, 216), (Save.GetLevel(), (int)Save.GetExp()));
            Assert.Equal(4, Save.ChapterReached);
            Assert.Equal(44, Save.mEquip.list.Count);
            Assert.Equal(26, Save.mGem.list.Count);
            Assert.Equal(["7", "9"], Save.Mail.list.Select(static mail => mail.m_nMailID).Order());
            Assert.Equal(2, Save.GetTreasureInfo().GetLevel(3));
            Assert.Equal(35, Save.GetUserInfo().MercenaryLevel);
            Assert.Equal([1, 2, 3], Save.mCampData.GetCampOne(1)!.campTaskOnes.Keys.Order());
            Assert.Equal(55, Save.mCampData.GetCampOne(1)!.ContributionNum);
            Assert.Equal(31, Save.mCampRoleData.mList[0].Favorability);
            Assert.InRange(IdleIncome.Minutes, 120, 121);
            Start();
        }

        Resume();
        Assert.Equal(10, GameLogic.Room!.GetCurrentRoomID());
        Assert.Equal(6085, (int)Run.GetGold());
        Assert.Equal([1000011, 1000022, 1000067, 1000023, 1000069, 1000066], Hero.GetSkillList());
        Assert.Equal([1020201, 1051301], Run.GetEquips().Select(static find => find.EquipID));
        Assert.Equal(2, Run.GetTreasures().Single().num);
    }

    [Fact]
    public void Hears_of_a_chapter_that_was_opened_just_before_the_game_was_closed()
    {
        Start(tamper: folder => CopyPlayer("victorious-player", folder));
        Assert.Null(SaveTroubles.Next());
        Assert.Equal(13540, Save.GetGold());
        Assert.Equal(356, Save.GetDiamond());
        Assert.Equal((42, 110), (Save.GetLevel(), (int)Save.GetExp()));
        Assert.Equal(34, Save.mEquip.list.Count);
        Assert.Equal(17, Save.mGem.list.Count);
        Assert.Equal(4, Save.GetHaveRole().Count);
        Assert.True(IsOpen(WindowID_UnlockStage));
        Assert.Equal((LevelModel.Hero, 2), (GameLauncher.Instance.curLevelModel, Chapters.Chosen));
        Start();
        Assert.False(IsOpen(WindowID_UnlockStage));
    }

    [Theory]
    [InlineData("Button_Sure")]
    [InlineData("Button_Refuse")]
    public void Hears_of_a_chapter_when_the_run_that_waits_is_over_or_given_up(string answer)
    {
        date = new(2030, 1, 30, 20, 0, 0, TimeSpan.Zero);
        Start(tamper: folder => CopyPlayer("returning-player", folder));
        Assert.Null(SaveTroubles.Next());
        Assert.True(IsOpen(WindowID_CheckBattleIn));
        Assert.False(IsOpen(WindowID_UnlockStage));
        Assert.Equal(2, Chapters.Chosen);

        Tap(answer);
        if (answer == "Button_Sure")
        {
            Assert.True(game.PlayUntil(() => IsPlaying, 5));
            Assert.Equal((2, 23), (BattleModuleData.Level_CurrentStage, GameLogic.Room!.GetCurrentRoomID()));
            Assert.Equal(933, (int)Run.GetGold());
            Assert.Equal(6, Hero.GetSkillList().Count);
            Hero.Reborn_DeadEnd();
            WaitFor(WindowID_GameOver);
            Assert.Equal(Wording.Say("ChapterIndex_x", 2), Shown<GameOverLevelCtrl>().Text_Stage.Text);
            for (int taps = 0; taps < 9 && !IsOpen(WindowID_Main); taps++)
                TapWhenThere("Button_Close");
        }
        WaitFor(WindowID_UnlockStage);
        Assert.Equal(3, Chapters.Chosen);
        WaitUntilClosed(WindowID_BattleLoad);
        game.Step();
        Start();
        Assert.False(IsOpen(WindowID_UnlockStage));
    }

    /// <summary>A renamed field compiles, and takes what it held from every player.</summary>
    [Theory]
    [InlineData("earlier-player")]
    [InlineData("grown-player")]
    [InlineData("busy-player")]
    [InlineData("victorious-player")]
    [InlineData("returning-player")]
    public void Every_saved_field_is_read_and_written_again(string player)
    {
        Start(tamper: folder => CopyPlayer(player, folder));
        var lost = Lost<LocalSave.SaveData>(player, FileUtils.File_LocalSave)
            .Concat(Lost<LocalSave.EquipData>(player, FileUtils.File_Equip))
            .Concat(Lost<LocalSave.GemData>(player, FileUtils.File_Gem))
            .Concat(Lost<LocalSave.BattleInBase>(player, LocalSave.BattleInBase.GetFileName(0)));
        Assert.DoesNotContain(lost, static path => !gone.Contains(path.Split('.')[^1]));
    }

    [Fact]
    public void The_record_of_a_run_that_is_over_keeps_only_what_its_result_asks_for()
    {
        Start();
        var run = FileUtils.DeserializeObject<LocalSave.BattleInBase>(
            FileUtils.GetXmlFileString(Path.Combine(FolderOf("busy-player"), "Save", "0-battle.txt"))
        )!;
        run.level = 9;
        run.levelmodel = 1;
        run.openoffers["angel"] = new();
        run.DeInit();
        var empty = new LocalSave.BattleInBase { eventseed = run.eventseed };
        Assert.Equal(
            ["level", "gold", "ResourcesID", "TmxID", "firstshopbuy", "potions", "useTime", "openingdue"],
            Different(run, empty)
        );
        Assert.Equal((1, 1, ""), (run.level, run.ResourcesID, run.TmxID));
        Assert.Equal((6085, 242), ((int)run.gold, run.useTime));
    }

    static IEnumerable<string> Different(object one, object other)
    {
        var fields = JsonNode.Parse(FileUtils.SerializeObject(one))!.AsObject();
        var others = JsonNode.Parse(FileUtils.SerializeObject(other))!.AsObject();
        return fields
            .Where(field => !JsonNode.DeepEquals(field.Value, others[field.Key]))
            .Select(static field => field.Key);
    }

    [Fact]
    public void Every_record_hangs_in_a_file()
    {
        var saved = new HashSet<Type>();
        foreach (
            var file in (Type[])[typeof(LocalSave.SaveData), typeof(LocalSave.EquipData), typeof(LocalSave.GemData)]
        )
            Follow(file);
        Follow(typeof(LocalSave.BattleInBase));
        Follow(typeof(NetCaches));
        var records =
            from type in typeof(LocalSaveBase).Assembly.GetTypes()
            where type.IsSubclassOf(typeof(LocalSaveBase)) && !type.IsAbstract
            select type;
        Assert.Empty(records.Except(saved));

        void Follow(Type type)
        {
            foreach (var part in type.GetGenericArguments())
                Follow(part);
            if (type.Assembly == typeof(LocalSaveBase).Assembly && saved.Add(type))
                foreach (var field in type.GetFields())
                    Follow(field.FieldType);
        }
    }

    static IEnumerable<string> Lost<TRecord>(string player, string file)
        where TRecord : class
    {
        string text = FileUtils.GetXmlFileString(Path.Combine(FolderOf(player), "Save", file));
        string written = FileUtils.SerializeObject(FileUtils.DeserializeObject<TRecord>(text)!);
        return Lost("", JsonNode.Parse(text), JsonNode.Parse(written));
    }

    static IEnumerable<string> Lost(string path, JsonNode? before, JsonNode? now) =>
        (before, now) switch
        {
            (JsonObject fields, JsonObject kept) => fields.SelectMany(field =>
            {
                string name = $"{path}.{field.Key}".TrimStart('.');
                return kept.ContainsKey(field.Key) ? Lost(name, field.Value, kept[field.Key]) : [name];
            }),
            (JsonArray list, JsonArray kept) when list.Count == kept.Count => list.Zip(kept)
                .SelectMany(pair => Lost(path, pair.First, pair.Second)),
            _ => JsonNode.DeepEquals(before, now) ? [] : [path],
        };

    static string FolderOf(string player) =>
        Path.GetFullPath(Path.Combine(Content.Folder, "..", "tests", "game", "save", player));

    static void CopyPlayer(string player, string folder)
    {
        string kept = FolderOf(player);
        Directory.CreateDirectory(Path.Combine(folder, "Save"));
        foreach (string file in Directory.GetFiles(kept, "*", SearchOption.AllDirectories))
            File.Copy(file, Path.Combine(folder, Path.GetRelativePath(kept, file)));
    }
}
