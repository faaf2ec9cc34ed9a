using System.Runtime.InteropServices;
using System.Runtime.Versioning;
using System.Text;
using Engine.Files;
using Engine.Steps;
using Kilnheart;

namespace Tests;

public sealed class SaveFileTests : Player
{
    static string MainFile => Path.Combine(Folder, "Save", FileUtils.File_LocalSave);

    [Fact]
    public void What_a_player_has_comes_back_after_a_kill()
    {
        Start();
        Save.Modify_Gold(400, true);
        Save.GetUserInfo()._videoCount[3] = 0;
        Save.mSaveData.mTimeBoxData.list[LocalSave.TimeBoxType.BoxChoose_DiamondLarge].extraAdCount = 7;
        Save.mSaveData.mCampRoleData.mList[4] = new() { Id = 9, _lastTalk = new(2030, 5, 4, 9, 8, 7) };
        Save.SaveExtra.battleinmode = 1001;
        Save.mEquip.AddEquipInternal(
            new()
            {
                UniqueID = "sword",
                EquipID = 5,
                _addtionSkills = ["Attack + 5", "1021"],
                mosaicaGem = { [1] = new() { UniqueID = "gem" } },
            }
        );
        Settle();

        Start(killed: true);
        Assert.Equal(500, Save.GetGold());
        Assert.Equal(0, Save.GetUserInfo()._videoCount[3]);
        Assert.Equal(7, Save.mSaveData.mTimeBoxData.list[LocalSave.TimeBoxType.BoxChoose_DiamondLarge].extraAdCount);
        Assert.Equal(new DateTime(2030, 5, 4, 9, 8, 7), Save.mSaveData.mCampRoleData.mList[4]._lastTalk);
        var sword = Save.GetEquipByUniqueID("sword")!;
        Assert.Equal("sword", sword.UniqueID);
        Assert.Equal(5, sword.EquipID);
        Assert.Equal("1021", sword._addtionSkills![1]);
        Assert.Equal("gem", sword.mosaicaGem[1].UniqueID);
        // What a new record holds isn't there twice.
        Assert.Equal([1, 2, 3, 4, 5, 6, 7], Save.GetUserInfo().passItem.Keys.Order());
    }

    [Fact]
    public void A_record_can_also_be_marked_by_the_name_of_its_file()
    {
        Start();
        Settle();
        Save.GetUserInfo().AccSpTask = true;
        FileUtils.WriteXml(FileUtils.File_LocalSave, Save.GetUserInfo());
        Save.mEquip.list["sword"] = new() { UniqueID = "sword" };
        FileUtils.WriteEquip(FileUtils.File_Equip, Save.mEquip);
        Save.mGem.list["gem"] = new() { UniqueID = "gem" };
        FileUtils.WriteGem(FileUtils.File_Gem, Save.mGem);
        Save.BattleIn!.level = 7;
        FileUtils.WriteBattleIn(Save.BattleIn);
        Settle();

        LocalSave.Kill();
        Assert.True(Save.GetUserInfo().AccSpTask);
        Assert.Contains("sword", FileUtils.GetXml<LocalSave.EquipData>(FileUtils.File_Equip).list.Keys);
        Assert.Contains("gem", FileUtils.GetXml<LocalSave.GemData>(FileUtils.File_Gem).list.Keys);
        Assert.Equal(7, FileUtils.GetBattleIn().level);
    }

    [Fact]
    public void A_save_hides_its_text_and_holds_nothing_that_follows_from_it()
    {
        Start();
        Settle();
        Assert.Matches("^[A-Za-z0-9+/]+=*$", File.ReadAllText(MainFile));
        var text = FileUtils.GetXmlFileString(FileUtils.File_Equip);
        Assert.Matches(
            """^{"saveversion":1,"list":{"[0-9a-f]{32}[0-9]{5}":{"RowID":0,"EquipID":1010101,"Level":1,"Count":1,"WearIndex":0,"WearRole":1001,"bNew":false,"_addtionSkills":null,"_suitId":-1,"mosaicaGem":{}},""",
            text
        );
        Assert.Contains("\"BoxChoose_DiamondLarge\":{", FileUtils.GetXmlFileString(FileUtils.File_LocalSave));
        Assert.Equal(24, FileUtils.Encrypt("").Length);
        Assert.Equal("Käse", FileUtils.DesDecrypt(FileUtils.Encrypt("Käse")));
        Assert.Equal("", FileUtils.DesDecrypt("no cipher"));
    }

    public static TheoryData<string, string> Damage =>
        new()
        {
            { "empty", "damaged" },
            { "zeros", "damaged" },
            { "half", "damaged" },
            { "noise", "damaged" },
            { "newer", "newer" },
        };

    [Fact]
    public void After_a_crash_between_two_files_both_are_new()
    {
        Start();
        Settle();
        string obstacle = Path.Combine(Folder, "Save", FileUtils.File_Equip + AtomicFiles.Backup);
        File.Delete(obstacle);
        Directory.CreateDirectory(obstacle);
        Save.SetExp(5);
        Save.SaveUserInfo(updateui: false);
        Save.mEquip.AddEquipInternal(new() { UniqueID = "sword", EquipID = 5 });
        Settle();
        Directory.Delete(obstacle);

        Start(killed: true);
        Assert.Equal(5, Save.GetExp());
        Assert.NotNull(Save.GetEquipByUniqueID("sword"));
    }

    [Fact]
    public void A_save_that_an_older_game_has_set_aside_comes_back_with_the_update()
    {
        Start();
        foreach (int exp in (int[])[7, 8])
        {
            Save.SetExp(exp);
            Save.SaveUserInfo(updateui: false);
            string text = MakeMainFileNewer();
            Assert.Equal(0, Start(killed: true).GetExp()); // the older game begins anew, and says so
            Settle();
            LocalSave.Kill();

            // To the updated game its own file is readable again.
            string kept = Directory.GetFiles(Path.GetDirectoryName(MainFile)!, "localsave.txt.newer-2*").Max()!;
            // An older one.
            File.WriteAllBytes(kept.Replace(".newer-2", ".newer-1"), FileUtils.Encipher("{}"u8.ToArray()));
            File.WriteAllBytes(kept, FileUtils.Encipher(Encoding.UTF8.GetBytes(text)));
            for (int start = 0; start < 2; start++)
                Assert.Equal(exp, Start(killed: true).GetExp());
        }
    }

    /// <summary>Ends the game, and leaves its main file as a later version would write it. Answers its text.</summary>
    string MakeMainFileNewer()
    {
        Settle();
        LocalSave.Kill();
        string text = FileUtils.GetXmlFileString(MainFile);
        LocalSave.Kill();
        File.Delete(MainFile + AtomicFiles.Backup);
        File.WriteAllBytes(MainFile, FileUtils.Encipher(Encoding.UTF8.GetBytes(text), FileUtils.Version + 1));
        return text;
    }

    [Fact]
    public void All_that_a_player_had_comes_back_with_the_file_that_an_older_game_could_not_read()
    {
        Start();
        Save.UserInfo_SetGold(5000);
        string text = MakeMainFileNewer();
        Assert.True(Start(killed: true).Use_Gold(4000));
        Save.mEquip.AddEquipInternal(new() { UniqueID = "bought meanwhile", EquipID = 5 });
        Settle();
        LocalSave.Kill();

        string kept = Assert.Single(Directory.GetFiles(Path.GetDirectoryName(MainFile)!, "localsave.txt.newer-*"));
        File.WriteAllBytes(kept, FileUtils.Encipher(Encoding.UTF8.GetBytes(text)));
        Assert.Equal(5000, Start(killed: true).GetGold());
        Assert.Null(Save.GetEquipByUniqueID("bought meanwhile"));
    }

    [Theory, MemberData(nameof(Damage))]
    public void A_file_that_cannot_be_used_is_set_aside_and_the_state_before_it_counts(string damage, string why)
    {
        Start();
        Save.Modify_Exp(1, false);
        Settle();
        Save.Modify_Exp(1, false);
        Settle();
        LocalSave.Kill();
        var whole = File.ReadAllBytes(MainFile);
        byte[] broken = damage switch
        {
            "empty" => [],
            "zeros" => new byte[whole.Length],
            "half" => whole[..(whole.Length / 2)],
            "noise" => [.. Enumerable.Range(0, 500).Select(i => (byte)(i * 37))],
            _ => FileUtils.Encipher("{\"userInfo\":{\"Exp\":99}}"u8.ToArray(), FileUtils.Version + 1),
        };
        File.WriteAllBytes(MainFile, broken);

        Start(killed: true);
        Assert.Equal(1, Save.GetExp());
        Assert.Equal(
            broken,
            File.ReadAllBytes(Assert.Single(Directory.GetFiles(Path.Combine(Folder, "Save"), $"localsave.txt.{why}-*")))
        );
        Assert.Equal(why, SaveTroubles.Next()!.Value.Trouble.ToString().ToLowerInvariant());
        Settle();
        Assert.Equal(1, Start().GetExp());
        Assert.Null(SaveTroubles.Next());
    }

    /// <summary>One step of play. Each file that a player has keeps its number.</summary>
    internal static void Play(int step)
    {
        Save.SetExp(step);
        Save.SaveUserInfo(updateui: false);
        Save.mEquip.AddEquipInternal(new() { UniqueID = $"sword{step}", EquipID = 5 });
        Save.mGem.list[$"gem{step}"] = new() { UniqueID = $"gem{step}" };
        Save.mGem.Refresh();
        Save.BattleIn_UpdateIn();
        Save.BattleIn!.SetHaveBattle(true);
        Save.BattleIn_UpdateHP(step);
        Preferences.Set("step", step);
        Settle();
    }

    internal static Dictionary<string, long> Steps =>
        new()
        {
            [FileUtils.File_LocalSave] = Save.GetExp(),
            [FileUtils.File_Equip] = Save.mEquip.list.Keys.Count(static id => id.StartsWith("sword")),
            [FileUtils.File_Gem] = Save.mGem.list.Keys.Count(static id => id.StartsWith("gem")),
            ["0-battle.txt"] = Save.BattleIn!.hp,
            [Preferences.FileName] = Preferences.Get("step", 0),
        };

    public static TheoryData<string, string, SaveTrouble> Mishaps
    {
        get
        {
            var all = new TheoryData<string, string, SaveTrouble>();
            string[] files =
            [
                FileUtils.File_LocalSave,
                FileUtils.File_Equip,
                FileUtils.File_Gem,
                "0-battle.txt",
                Preferences.FileName,
            ];
            foreach (string file in files)
            {
                bool isRecord = file != Preferences.FileName;
                all.Add(file, "gone", SaveTrouble.Missing);
                all.Add(file, "empty", SaveTrouble.Damaged);
                all.Add(file, "cut", SaveTrouble.Damaged);
                all.Add(file, "huge", SaveTrouble.Damaged);
                all.Add(file, "held by another program", SaveTrouble.Unreadable);
                if (isRecord)
                    all.Add(file, "newer", SaveTrouble.Newer);
            }
            return all;
        }
    }

    [Theory, MemberData(nameof(Mishaps))]
    public void Whatever_happens_to_one_file_costs_one_step_of_it_at_most(string file, string mishap, SaveTrouble told)
    {
        Start();
        Play(1);
        Play(2);
        LocalSave.Kill();
        string path = Path.Combine(Folder, file == Preferences.FileName ? "" : "Save", file);
        byte[] whole = File.ReadAllBytes(path);
        using var held = mishap.StartsWith("held")
            ? File.Open(path, FileMode.Open, FileAccess.Read, FileShare.None)
            : null;
        if (mishap == "gone")
            File.Delete(path);
        else if (mishap == "huge")
            using (var stream = File.OpenWrite(path))
                stream.SetLength(65 << 20);
        else if (held == null)
            File.WriteAllBytes(
                path,
                mishap switch
                {
                    "empty" => [],
                    "cut" => whole[..(whole.Length / 2)],
                    _ => FileUtils.Encipher("{}"u8.ToArray(), FileUtils.Version + 1),
                }
            );

        Start(killed: true);
        var expected = Steps.Keys.ToDictionary(name => name, name => name == file ? 1L : 2);
        Assert.Equal(expected, Steps);
        Assert.Equal(told, SaveTroubles.Next()?.Trouble);
        Assert.Null(SaveTroubles.Next());

        // Another step is kept, unless the newest state could come back instead.
        Play(3);
        held?.Dispose();
        SaveTroubles.Clear();
        Start(killed: true);
        int newest = held == null ? 3 : 2;
        Assert.Equal(newest, Save.GetExp());
        Assert.Equal(newest, Preferences.Get("step", 0));
        Assert.Equal(held == null && file != FileUtils.File_Equip ? 3 : 2, Steps[FileUtils.File_Equip]);
        Assert.Null(SaveTroubles.Next());
    }

    /// <param name="isFull">The disk, at the first start after it.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_can_be_read_of_torn_preferences_is_kept_also_without_a_backup(bool isFull)
    {
        Start();
        Preferences.Set("first", 7);
        Play(1);
        LocalSave.Kill();
        string path = Path.Combine(Folder, Preferences.FileName);
        File.Delete(path + AtomicFiles.Backup);
        using (var file = File.OpenWrite(path))
            file.SetLength(file.Length - 5);
        DataFolder.Refuses = _ => isFull;

        Start(killed: true);
        DataFolder.Refuses = null;
        Assert.Equal((SaveTrouble.Lost, Folder), SaveTroubles.Next());
        Start(killed: true);
        Assert.Null(Save.MissingFile);
        Assert.Equal((7, 0), (Preferences.Get("first", 0), Preferences.Get("step", 0)));
        Assert.Single(Directory.GetFiles(Folder, $"{Preferences.FileName}.damaged-*"));
    }

    [Fact]
    public void A_state_that_was_brought_back_is_whole_again_also_when_nothing_changes_it()
    {
        Start();
        Settle();
        Save.mEquip.AddEquipInternal(new() { UniqueID = "a", EquipID = 5 });
        Settle();
        Save.mEquip.AddEquipInternal(new() { UniqueID = "b", EquipID = 5 });
        Settle();
        LocalSave.Kill();
        File.WriteAllText(Path.Combine(Folder, "Save", FileUtils.File_Equip), "torn");
        Assert.True(Start(killed: true).mEquip.list.ContainsKey("a"));
        Assert.False(Save.mEquip.list.ContainsKey("b"));
        Assert.Equal(SaveTrouble.Damaged, SaveTroubles.Next()!.Value.Trouble);
        SaveTroubles.Clear();
        Assert.True(Start(killed: true).mEquip.list.ContainsKey("a"));
        Assert.Null(SaveTroubles.Next());

        // Without any older state the player hears that, and both files are kept.
        LocalSave.Kill();
        foreach (var end in new[] { "", AtomicFiles.Backup })
            File.WriteAllText(Path.Combine(Folder, "Save", FileUtils.File_Equip + end), "torn");
        Assert.Equal(4, Start(killed: true).mEquip.list.Count);
        Assert.Equal(SaveTrouble.Lost, SaveTroubles.Next()!.Value.Trouble);
        Assert.Equal(3, Directory.GetFiles(Path.Combine(Folder, "Save"), FileUtils.File_Equip + "*.damaged-*").Length);
    }

    [Fact]
    public void Plain_text_reads_as_well_and_what_it_lacks_is_as_in_a_new_save()
    {
        Directory.CreateDirectory(Path.Combine(Folder, "Save"));
        File.WriteAllText(
            MainFile,
            """{"userInfo":{"Exp":7,"isInit":true,"haveRole":null},"mStage":{"CurrentStage":-4},"mHardStage":null,"mMail":{"list":null},"nobody":1}"""
        );
        Start();
        Assert.Equal(7, Save.GetExp());
        Assert.Equal(1, Save.GetLevel());
        Assert.Equal(1, Save.mStage.CurrentStage);
        Assert.Equal(1, Save.mHardStage.CurrentStage);
        Assert.Equal(0, Save.Mail.GetRedCount());
        Assert.Equal([Heroes.Archer], Save.GetHaveRole());
    }

    [Fact]
    public void A_locked_folder_or_a_full_disk_ends_no_play_and_all_is_written_when_it_is_over()
    {
        Start();
        Settle();
        var save = Path.Combine(Folder, "Save");
        Directory.Move(save, save + "d");
        File.WriteAllText(save, "no folder can be here");
        Save.Modify_Exp(5, false);
        Preferences.Set("step", 7);
        Assert.False(Save.SaveNow());
        Assert.Equal(SaveTrouble.NotWritten, SaveTroubles.Next()!.Value.Trouble);

        File.Delete(save);
        Directory.Move(save + "d", save);
        Settle();
        Assert.Equal(5, Start(killed: true).GetExp());
        Assert.Equal(7, Preferences.Get("step", 0));
    }

    [Fact]
    public void A_folder_that_nobody_may_look_into_is_no_new_player()
    {
        if (OperatingSystem.IsWindows())
            return;
        Start();
        Play(1);
        LocalSave.Kill();
        SetReadable(false);
        try
        {
            Assert.Equal(0, Start(killed: true).GetExp());
            Assert.Equal(SaveTrouble.Unreadable, SaveTroubles.Next()!.Value.Trouble);
        }
        finally
        {
            SetReadable(true);
        }
        Play(3);
        Start(killed: true);
        Assert.All(Steps.Values, static step => Assert.Equal(1, step));
    }

    [Fact]
    public void A_backup_that_another_program_holds_is_not_written_over_when_it_is_all_there_is()
    {
        Start();
        Save.SetExp(5);
        Settle();
        Save.SetExp(6);
        Settle();
        LocalSave.Kill();
        File.Delete(MainFile);
        using (File.Open(MainFile + AtomicFiles.Backup, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Assert.Equal(0, Start(killed: true).GetExp());
            Assert.Equal(SaveTrouble.Unreadable, SaveTroubles.Next()!.Value.Trouble);
            Assert.False(Save.SaveNow());
        }
        Assert.Equal(5, Start(killed: true).GetExp());
    }

    /// <summary>Nothing is closed to root, which so has to be somebody else meanwhile.</summary>
    [UnsupportedOSPlatform("windows")]
    static void SetReadable(bool on)
    {
        const int Nobody = 65534;
        if (Environment.IsPrivilegedProcess)
            _ = setfsuid(on ? 0 : Nobody);
        else
            File.SetUnixFileMode(Path.Combine(Folder, "Save"), on ? (UnixFileMode)0b111_000_000 : UnixFileMode.None);
    }

    [DllImport("libc")]
    static extern int setfsuid(int user);

    [Fact]
    public void A_run_that_could_not_be_written_is_written_later_without_another_change()
    {
        Start();
        Settle();
        var save = Path.Combine(Folder, "Save");
        Directory.Move(save, save + "d");
        File.WriteAllText(save, "no folder can be here");
        Save.BattleIn_UpdateHP(7);
        PlayAndWrite();
        File.Delete(save);
        Directory.Move(save + "d", save);
        PlayAndWrite();
        Assert.Equal(7, FileUtils.GetBattleIn().hp);

        static void PlayAndWrite()
        {
            for (int frame = 0; frame < 130; frame++)
                Loop.Step();
            Save.WaitForWriter();
        }
    }

    [Fact]
    public void A_second_game_on_the_same_saves_reads_and_writes_nothing()
    {
        Start();
        Save.SetExp(5);
        Settle();
        LocalSave.Kill();
        Assert.True(AtomicFiles.TryLock("Save/in-use", out var first));
        Start();
        Assert.True(Save.IsOpenElsewhere);
        Assert.Equal(0, Save.GetExp());
        Save.SetExp(99);
        Assert.False(Save.SaveNow());
        first!.Dispose();
        Assert.Equal(5, Start(killed: true).GetExp());
    }

    [Fact]
    public void A_second_game_is_noticed_also_in_a_folder_of_read_only_files()
    {
        if (OperatingSystem.IsWindows())
            return;
        const UnixFileMode ForAll = (UnixFileMode)0b101_101_101;
        DataFolder.Write("in-use", "");
        File.SetUnixFileMode(DataFolder.Full("in-use"), ForAll);
        File.SetUnixFileMode(Path.GetDirectoryName(Folder)!, ForAll | UnixFileMode.UserWrite);
        SetReadable(false);
        try
        {
            Assert.True(AtomicFiles.TryLock("in-use", out var first));
            Assert.False(AtomicFiles.TryLock("in-use", out _));
            first!.Dispose();
        }
        finally
        {
            SetReadable(true);
        }
    }

    [Fact]
    public void Many_changes_make_one_write_and_a_run_is_written_soon_also_in_a_pause()
    {
        Start();
        Settle();
        for (int i = 0; i < 130; i++)
            Loop.Step();
        var name = Path.Combine(Folder, "Save", "0-battle.txt");
        Clock.Scale = 0;
        try
        {
            for (int i = 0; i < 3; i++)
            {
                Save.BattleIn_UpdateHP(i);
                for (int frame = 0; frame < 3; frame++)
                    Loop.Step();
            }
            File.Delete(name);
            for (int frame = 0; frame < 2; frame++)
                Loop.Step();
            Assert.False(File.Exists(name));
            for (int frame = 0; frame < 3; frame++)
                Loop.Step();
            Assert.True(SpinWait.SpinUntil(() => File.Exists(name), 5000));

            // In a fight that never rests it doesn't wait for ever.
            File.Delete(name);
            for (int frame = 0; frame < 125; frame++)
            {
                Save.BattleIn_UpdateHP(frame);
                Loop.Step();
            }
            Assert.True(SpinWait.SpinUntil(() => File.Exists(name), 5000));
        }
        finally
        {
            Clock.Scale = 1;
        }
    }

    [Fact]
    public void Files_change_together_or_not_at_all()
    {
        string A() => DataFolder.ReadText("a")!;
        string B() => DataFolder.ReadText("b")!;
        Assert.True(AtomicFiles.Write(("a", "1"u8.ToArray()), ("b", "1"u8.ToArray())));
        // Killed before the mark: nothing has happened. Killed after it, with one file in its place: the start does the rest.
        DataFolder.Write("a.new", "2");
        DataFolder.Write("b.new", "2");
        AtomicFiles.FinishInterruptedWrite();
        Assert.Equal("1", A());
        Assert.Equal("1", B());
        DataFolder.Write("together.txt", "a\nb");
        File.Move(DataFolder.Full("a.new"), DataFolder.Full("a"), true);
        AtomicFiles.FinishInterruptedWrite();
        Assert.Equal("2", A());
        Assert.Equal("2", B());
        Assert.False(DataFolder.Has("together.txt"));

        DataFolder.MakeFolder("c");
        Assert.False(DataFolder.Write("c", "a folder is in the way"));
        Assert.Empty(Directory.GetFiles(Folder, "c*"));
    }

    [Theory]
    [InlineData('/')]
    [InlineData('\\')]
    public void What_was_begun_on_another_system_is_finished_on_this_one(char slash)
    {
        DataFolder.Write("a.new", "2");
        DataFolder.Write("Save/b.new", "2");
        DataFolder.Write("together.txt", $"a\nSave{slash}b");
        Assert.True(AtomicFiles.FinishInterruptedWrite());
        Assert.Equal(("2", "2"), (DataFolder.ReadText("a"), DataFolder.ReadText("Save/b")));
    }

    [Fact]
    public void A_mark_of_zeros_after_a_power_cut_stops_nobody()
    {
        DataFolder.Write("together.txt", new byte[20]);
        Assert.Equal(0, Start(killed: true).GetExp());
        Save.SetExp(5);
        Settle();
        Assert.Equal(5, Start(killed: true).GetExp());
        Assert.Null(SaveTroubles.Next());
    }

    [Fact]
    public void Encrypted_preferences_keep_every_kind_and_give_the_default_for_what_is_none()
    {
        PlayerPrefsEncrypt.SetInt("n", -3);
        PlayerPrefsEncrypt.SetBool("b", true);
        PlayerPrefsEncrypt.SetFloat("f", 1.5f);
        PlayerPrefsEncrypt.SetString("s", "sixteen letters!");
        Assert.Equal(-3, PlayerPrefsEncrypt.GetInt("n"));
        Assert.Equal(-3L, PlayerPrefsEncrypt.GetLong("n"));
        Assert.True(PlayerPrefsEncrypt.GetBool("b"));
        Assert.Equal(1.5f, PlayerPrefsEncrypt.GetFloat("f"));
        Assert.Equal("sixteen letters!", PlayerPrefsEncrypt.GetString("s"));
        Assert.Equal(7, PlayerPrefsEncrypt.GetInt("none", 7));
        Assert.Equal(0, PlayerPrefsEncrypt.GetInt("s", 7));
        Assert.False(PlayerPrefsEncrypt.GetBool("n", true));
        Preferences.Set(PlayerPrefsEncrypt.GetHash("torn"), "no cipher");
        Assert.Equal(7, PlayerPrefsEncrypt.GetInt("torn", 7));
        Assert.Matches("^[0-9a-f]{32}$", PlayerPrefsEncrypt.GetHash("n"));
        foreach (var text in new[] { "", "a", "ab", "abc", "ж東京" })
            Assert.Equal(text, MD5Code.Decode(MD5Code.Encode(text)));
    }

    [Fact]
    public void Every_cipher_gives_back_what_it_took_and_says_so_when_it_cannot()
    {
        const string text = "Käse 窑";
        const string key = "a password of its own";
        const string start = "another one";
        var (secret, open) = NetEncrypt.RSAGenerateKey();
        Assert.Equal(text, PassWordHelper.UnDes(PassWordHelper.Des(text, key, start), key, start));
        Assert.Equal(text, PassWordHelper.UnDes3(PassWordHelper.Des3(text, key), key));
        Assert.Equal(text, PassWordHelper.UnRsa(PassWordHelper.Rsa(text, open), secret));
        Assert.Equal(
            text,
            System.Text.Encoding.UTF8.GetString(
                PassWordHelper.UnAesByte(
                    PassWordHelper.AesByte(System.Text.Encoding.UTF8.GetBytes(text), key, start)!,
                    key,
                    start
                )!
            )
        );
        Assert.Matches("^([0-9A-F]{2}-)*[0-9A-F]{2}$", PassWordHelper.Des(text, key, start));
        Assert.Equal(PassWordHelper.DesError, PassWordHelper.Des(text, "short", start));
        Assert.Equal(PassWordHelper.DesError, PassWordHelper.UnDes("no code", key, start));
        Assert.Equal(PassWordHelper.Des3Error, PassWordHelper.UnDes3("AB", key));
        Assert.ThrowsAny<Exception>(() => PassWordHelper.Rsa(text));
        Assert.Null(PassWordHelper.Sha1(""));
        Assert.Equal("", PassWordHelper.HmacRipeMd160("a", key));
        Assert.Equal("900150983CD24FB0D6963F7D28E17F72", PassWordHelper.Md532("abc"));
    }

    [Fact]
    public void Replaced_files_are_found_under_their_hidden_names()
    {
        Assert.Null(FileUtils.GetFileBytes("data/excel", "a.bytes"));
        DownloadedFile.Write("data/excel", "a.bytes", [1, 2, 3]);
        Assert.Equal([1, 2, 3], FileUtils.GetFileBytes("data/excel", "a.bytes"));
        var hidden = Assert.Single(
            Directory.GetFiles(Folder, "*", SearchOption.AllDirectories),
            path => !path.Contains("Save") && new FileInfo(path).Length == 16
        );
        Assert.DoesNotContain("excel", hidden);
        File.WriteAllBytes(hidden, Convert.FromBase64String(FileUtils.Encrypt("no code")));
        Assert.Empty(FileUtils.GetFileBytes("data/excel", "a.bytes")!);
        FileUtils.WriteError("one");
        FileUtils.WriteError("two");
        Assert.Equal("two\r\n", DataFolder.ReadText("ErrorLog.txt"));
    }
}
