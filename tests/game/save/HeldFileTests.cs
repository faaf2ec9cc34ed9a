using System.Diagnostics;
using System.Text;
using Engine.Files;
using GameProtocol;
using Kilnheart;

namespace Tests;

/// <summary>Virus scanners, backups and synchronised folders hold files for moments, and Windows then refuses to replace them.</summary>
public sealed class HeldFileTests : Player, IDisposable
{
    const int UnableToMoveReplacementAfterBackup = unchecked((int)0x80070499);

    static string MainFile => Path.Combine(Folder, "Save", FileUtils.File_LocalSave);
    static string EquipFile => Path.Combine(Folder, "Save", FileUtils.File_Equip);

    void IDisposable.Dispose()
    {
        DataFolder.Refuses = null;
        HeldFiles.Patience = HeldFiles.UsualPatience;
        Dispose();
    }

    [Theory]
    [InlineData(FileShare.Read)]
    [InlineData(FileShare.None)]
    public void What_is_held_for_a_moment_while_the_game_ends_and_starts_costs_nothing(FileShare share)
    {
        Start();
        for (int exp = 1; exp <= 3; exp++)
        {
            Settle();
            Save.SetExp(exp);
            Preferences.Set("exp", exp);
            Save.mEquip.AddEquipInternal(new() { UniqueID = $"sword {exp}", EquipID = 5 });
            using (Hold(share))
                LocalSave.Restart();
            using (Hold(share))
                Start(killed: true);
            Assert.Equal(exp, Save.GetExp());
            Assert.Equal(exp, Preferences.Get("exp", 0));
            Assert.NotNull(Save.GetEquipByUniqueID($"sword {exp}"));
            Assert.Null(SaveTroubles.Next());
        }
    }

    [Fact]
    public void Nobody_who_plays_waits_for_long()
    {
        Start();
        Settle();
        Earn(5);
        using (Hold(FileShare.Read, milliseconds: 2500))
        {
            var watch = Stopwatch.StartNew();
            Assert.False(Save.SaveNow());
            Assert.InRange(watch.Elapsed.TotalSeconds, 0, 2);
        }
        Assert.True(SpinWait.SpinUntil(Save.WaitForWriter, TimeSpan.FromSeconds(10)));
        Assert.Equal(5, Start(killed: true).GetExp());
        Assert.Null(SaveTroubles.Next());
    }

    /// <summary>A backup may read a file from before the end of one game until after the start of the next.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_could_not_take_its_place_is_read_all_the_same_and_the_evening_is_kept(bool isOneFile)
    {
        Start();
        Settle();
        DataFolder.Refuses = static path => path == MainFile;
        Change(1);
        LocalSave.Restart();
        SaveTroubles.Clear();
        Start(killed: true);
        Assert.Equal(1, Save.GetExp());
        Assert.Equal(isOneFile ? 0 : 1, Preferences.Get("exp", 0));
        Assert.Null(SaveTroubles.Next());

        DataFolder.Refuses = null;
        Change(2);
        Settle();
        Assert.Equal(2, Start(killed: true).GetExp());
        Assert.Equal(isOneFile ? 0 : 2, Preferences.Get("exp", 0));
        Assert.Null(SaveTroubles.Next());

        void Change(int exp)
        {
            Earn(exp);
            if (!isOneFile)
                Preferences.Set("exp", exp);
        }
    }

    /// <summary>A synchronised folder may hold one file after the other, each over several games.</summary>
    [Fact]
    public void Whatever_was_earned_while_files_are_held_is_there_at_every_start()
    {
        Start();
        Settle();
        foreach (int game in (int[])[1, 2, 3])
        {
            string held = game == 2 ? EquipFile : MainFile;
            DataFolder.Refuses = path => path == held;
            for (int exp = game * 10; exp < game * 10 + 3; exp++)
            {
                Earn(exp);
                Save.mEquip.AddEquipInternal(new() { UniqueID = $"sword {exp}", EquipID = 5 });
                Preferences.Set("exp", exp);
                Settle();
            }
            LocalSave.Restart();
            Start(killed: true);
            Assert.Equal(game * 10 + 2, Save.GetExp());
            Assert.Equal(game * 10 + 2, Preferences.Get("exp", 0));
            Assert.Equal(game * 3, Save.mEquip.list.Values.Count(static piece => piece.UniqueID.StartsWith("sword")));
            Assert.Null(SaveTroubles.Next());
        }
        DataFolder.Refuses = null;
        Start();
        Assert.Equal(32, Save.GetExp());
        Assert.Empty(Directory.GetFiles(Folder, "*.new", SearchOption.AllDirectories));
    }

    [Fact]
    public void Files_are_of_one_moment_whatever_is_held_and_whenever_the_game_is_killed()
    {
        string[] paths = [.. new[] { "a", "b", "c" }.Select(DataFolder.Full)];
        string[] besides = [.. paths.Select(static path => path + ".new")];
        string[] state = ["0", "0", "0"];
        Assert.True(AtomicFiles.Write([.. paths.Select(path => (path, "0"u8.ToArray()))]));
        HeldFiles.Patience = 0;
        var chance = new Random(1);
        for (int write = 1; write <= 1000; write++)
        {
            var held = paths.Concat(besides).Where(_ => chance.Next(5) == 0).ToHashSet();
            int changesLeft = chance.Next(3) == 0 ? chance.Next(12) : int.MaxValue;
            DataFolder.Refuses = path =>
                changesLeft-- == 0 ? throw new KilledException()
                : held.Contains(path) || held.Contains(path + ".new") ? throw Held()
                : false;
            string[] next = [.. state.Select(old => chance.Next(2) == 0 ? $"{write}" : old)];
            bool? isKept = null;
            try
            {
                isKept = AtomicFiles.Write([
                    .. paths
                        .Zip(next)
                        .Where(file => file.Second == $"{write}")
                        .Select(static file => (file.First, Encoding.UTF8.GetBytes(file.Second))),
                ]);
            }
            catch (KilledException) { }
            changesLeft = int.MaxValue;
            string[] found = [.. paths.Select(static path => AtomicFiles.Read(path, File.ReadAllText))];
            bool isOld = found.SequenceEqual(state);
            bool isNew = found.SequenceEqual(next);
            Assert.True(
                isKept == true ? isNew : isOld || isKept == null && isNew,
                $"Write {write}: {string.Join(' ', found)}"
            );
            state = found;
        }
    }

    [Fact]
    public void Neither_the_start_nor_a_reader_waits_for_what_lies_beside()
    {
        Start();
        Settle();
        DataFolder.Refuses = static path => path == MainFile ? throw Held() : false;
        Earn(1);
        LocalSave.Restart();
        var watch = Stopwatch.StartNew();
        Assert.Equal(1, Start(killed: true).GetExp());
        Earn(2);
        Save.HandOver(); // from now on the writer waits
        Thread.Sleep(500);
        Assert.Equal(2, FileUtils.GetXml<LocalSave.SaveData>(FileUtils.File_LocalSave).userInfo.Exp);
        Assert.InRange(watch.Elapsed.TotalSeconds, 0, 3);
    }

    /// <summary>A virus scanner looks through each new file for a moment, also through what tells which files are complete.</summary>
    [Fact]
    public void New_files_are_waited_for_also_while_an_old_one_is_held_for_long()
    {
        const int ScanMilliseconds = 100;
        Start();
        Settle();
        DataFolder.Refuses = static path => path == MainFile;
        AtomicFiles.Write((MainFile, File.ReadAllBytes(MainFile))); // waits from now on
        DataFolder.Refuses = static path =>
        {
            bool isScanned =
                File.Exists(path)
                && DateTime.UtcNow - File.GetLastWriteTimeUtc(path) < TimeSpan.FromMilliseconds(ScanMilliseconds);
            return path == MainFile || isScanned ? throw Held() : false;
        };
        for (int exp = 1; exp <= 3; exp++)
        {
            Earn(exp);
            Save.HandOver();
            Assert.True(SpinWait.SpinUntil(Save.WaitForWriter, TimeSpan.FromSeconds(10)));
            Assert.Equal(exp, FileUtils.GetXml<LocalSave.SaveData>(FileUtils.File_LocalSave).userInfo.Exp);
        }
        Assert.Null(SaveTroubles.Next());
    }

    /// <summary>Only a mark tells which files wait. Another program takes hold of it sooner or later in a start.</summary>
    [Fact]
    public void What_waits_for_its_place_is_found_also_by_who_can_read_its_mark_only_once()
    {
        string mark = DataFolder.Full("together.txt");
        string gems = FileUtils.GetFullPath(FileUtils.File_Gem);
        int step = 1;
        Start();
        SaveFileTests.Play(step);
        FileStream? held;
        int moment = 0;
        do
        {
            DataFolder.Refuses = IsOld;
            SaveFileTests.Play(++step);
            foreach (string end in (string[])["", AtomicFiles.Backup])
                File.Delete(gems + end); // as if the first one had been found while others were held
            int looksLeft = moment;
            moment += 3;
            held = null;
            DataFolder.Refuses = path =>
            {
                held?.Dispose();
                if (IsOld(path) && looksLeft-- == 0)
                {
                    held = File.Open(mark, FileMode.Open, FileAccess.Read, FileShare.None);
                    HeldFiles.Patience = 0; // it never lets go
                }
                return IsOld(path);
            };
            Start(killed: true);
            Assert.Null(Save.MissingFile);
            SaveFileTests.Play(++step);
            ExpectStep();
        } while (held != null);

        // Who can't read it at all leaves all files alone.
        using (File.Open(mark, FileMode.Open, FileAccess.Read, FileShare.None))
            Start(killed: true);
        Assert.Equal(SaveTrouble.Unreadable, SaveTroubles.Next()?.Trouble);
        SaveFileTests.Play(step + 1);
        SaveTroubles.Clear();
        ExpectStep();

        bool IsOld(string path) => path.EndsWith(".txt") && path != mark;

        void ExpectStep()
        {
            Start(killed: true);
            Assert.All(SaveFileTests.Steps.Values, found => Assert.Equal(step, found));
            Assert.Null(SaveTroubles.Next());
        }
    }

    /// <summary>What an older game could not open comes back only until a run is finished without it.</summary>
    [Fact]
    public void A_run_that_was_finished_counts_also_while_its_file_waits_for_its_place()
    {
        Start();
        Settle();
        File.Copy(EquipFile, $"{EquipFile}.unreadable-20260101-100000");
        DataFolder.Refuses = static path => path == MainFile;
        Save.SaveExtra.overopencount = 1;
        Save.SaveExtra.Refresh();
        Save.mEquip.AddEquipInternal(new() { UniqueID = "sword", EquipID = 5 });
        LocalSave.Restart();
        Assert.NotNull(Start(killed: true).GetEquipByUniqueID("sword"));
    }

    /// <param name="level">Of a main file that is lost with its backup, the older game's is the best that there is.</param>
    [Theory]
    [InlineData("held", 40)]
    [InlineData("torn", 40)]
    [InlineData("gone", 40)]
    [InlineData("torn", 30, AtomicFiles.Backup)]
    [InlineData("gone", 30, AtomicFiles.Backup)]
    public void What_an_older_game_could_not_open_stays_away_while_nobody_can_say_whether_a_run_was_finished(
        string mishap,
        int level,
        params string[] alsoHit
    )
    {
        Start();
        Save.SetLevel(30);
        Settle();
        foreach (string file in (string[])[MainFile, EquipFile])
            File.Copy(file, $"{file}.unreadable-20260101-100000");
        Save.SetLevel(40);
        foreach (int run in (int[])[1, 2])
        {
            Save.SaveExtra.overopencount = run;
            Save.SaveExtra.Refresh();
            Save.mEquip.AddEquipInternal(new() { UniqueID = $"sword {run}", EquipID = 5 });
            Settle();
        }
        LocalSave.Kill();
        foreach (string end in (string[])["", .. alsoHit])
            if (mishap == "torn")
                File.WriteAllText(MainFile + end, "torn");
            else if (mishap == "gone")
                File.Delete(MainFile + end);
        using (mishap == "held" ? File.Open(MainFile, FileMode.Open, FileAccess.Read, FileShare.None) : null)
            Start(killed: true);
        if (Save.MissingFile != null)
            Save.GoOnWithoutMissingFile();
        Settle();
        Assert.NotNull(Start(killed: true).GetEquipByUniqueID("sword 2"));
        Assert.Equal(level, Save.GetLevel());
    }

    [Fact]
    public void Damage_to_a_file_that_waits_for_its_place_costs_only_what_was_written_there()
    {
        Start();
        Play(1);
        File.Delete(EquipFile + AtomicFiles.Backup);
        DataFolder.Refuses = static path => path == MainFile || path == EquipFile;
        Play(2);
        LocalSave.Kill();
        File.WriteAllText(MainFile + ".new", "torn");
        File.WriteAllText(EquipFile + ".new", "torn");
        Start(killed: true);
        Assert.Equal(1, Save.GetExp());
        Assert.NotNull(Save.GetEquipByUniqueID("sword 1"));
        Assert.Equal(SaveTrouble.Damaged, SaveTroubles.Next()?.Trouble);
        Assert.Null(SaveTroubles.Next());

        static void Play(int exp)
        {
            Earn(exp);
            Save.mEquip.AddEquipInternal(new() { UniqueID = $"sword {exp}", EquipID = 5 });
            Settle();
        }
    }

    [Fact]
    public void A_newer_games_file_that_waits_for_its_place_is_set_aside_by_its_own_name()
    {
        Start();
        Settle();
        DataFolder.Refuses = static path => path == MainFile;
        Assert.True(AtomicFiles.Write((MainFile, FileUtils.Encipher("{}"u8.ToArray(), FileUtils.Version + 1))));
        Start(killed: true);
        Assert.Single(Directory.GetFiles(FileUtils.GetPath(), "localsave.txt.newer-*"));
    }

    [Fact]
    public void Requests_that_could_not_be_read_are_not_written_over()
    {
        Start();
        Ask(1);
        LocalSave.Restart();
        string file = Assert.Single(Directory.GetFiles(FileUtils.GetPath(), "*-netcache.txt"));
        using (File.Open(file, FileMode.Open, FileAccess.Read, FileShare.None))
        {
            Start(killed: true);
            Ask(2);
        }
        Settle();
        Assert.Equal(SaveTrouble.Unreadable, SaveTroubles.Next()?.Trouble);
        Start(killed: true);
        Assert.Equal(1u, Assert.IsType<CLifeTransPacket>(Assert.Single(Save.Requests.mList).data).m_nTransID);

        static void Ask(uint id)
        {
            var packet = new CLifeTransPacket { m_nTransID = id };
            Save.Requests.Add(new() { sendcode = packet.GetMsgType, data = packet }, reduce_count: false);
        }
    }

    [Fact]
    public void The_end_waits_once_for_a_file_that_is_never_let_go()
    {
        Start();
        Settle();
        DataFolder.Refuses = static path => path == MainFile ? throw Held() : false;
        Earn(1);
        Save.HandOver();
        Earn(2);
        var watch = Stopwatch.StartNew();
        LocalSave.Restart();
        Assert.InRange(watch.Elapsed.TotalSeconds, 4, 8);
    }

    /// <summary>A network folder that doesn't answer keeps whoever asks it, and what that one has locked.</summary>
    [Fact]
    public void The_end_waits_for_nobody_whom_the_disk_keeps()
    {
        Start();
        Settle();
        using var isAsked = new ManualResetEventSlim();
        using var answers = new ManualResetEventSlim();
        var reader = new Thread(() =>
            AtomicFiles.Read(
                MainFile,
                _ =>
                {
                    isAsked.Set();
                    answers.Wait();
                    return true;
                }
            )
        );
        var end = new Thread(LocalSave.Kill);
        reader.Start();
        isAsked.Wait();
        end.Start();
        bool hasEnded = end.Join(TimeSpan.FromSeconds(5));
        answers.Set();
        reader.Join();
        end.Join();
        Assert.True(hasEnded);
    }

    [Fact]
    public void Files_that_are_never_let_go_share_one_wait()
    {
        int asked = 0;
        DataFolder.Refuses = _ =>
        {
            asked++;
            throw Held();
        };
        HeldFiles.Patience = .3;
        var watch = Stopwatch.StartNew();
        for (int file = 0; file < 20; file++)
            Assert.False(DataFolder.Write($"file {file}", "x"));
        Assert.InRange(watch.Elapsed.TotalSeconds, .3, 2);
        Assert.InRange(asked, 20, 30);
    }

    /// <summary>Windows may have given the old file its backup's name already when it finds that the new one is held.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(1, false)]
    [InlineData(2, true)]
    [InlineData(2, false)]
    public void Half_a_replacement_is_finished_now_or_at_the_next_start(int files, bool isLetGoSoon)
    {
        string[] paths = [.. new[] { MainFile, EquipFile }.Take(files)];
        Assert.True(AtomicFiles.Write([.. paths.Select(path => (path, "old"u8.ToArray()))]));
        int triesLeft = isLetGoSoon ? 3 : int.MaxValue;
        DataFolder.Refuses = asked =>
        {
            if (asked != paths[^1] || triesLeft-- <= 0)
                return false;
            if (File.Exists(asked))
                File.Move(asked, asked + AtomicFiles.Backup, overwrite: true);
            throw Held(UnableToMoveReplacementAfterBackup);
        };
        HeldFiles.Patience = .3;

        Assert.True(AtomicFiles.Write([.. paths.Select(path => (path, "new"u8.ToArray()))]));
        Assert.Equal(isLetGoSoon, !AtomicFiles.IsUnfinished);
        Assert.All(paths, static path => Assert.Equal("new", AtomicFiles.Read(path, File.ReadAllText)));
        DataFolder.Refuses = null;
        Assert.True(AtomicFiles.FinishInterruptedWrite());
        Assert.All(paths, static path => Assert.Equal("new", File.ReadAllText(path)));
        Assert.All(paths, static path => Assert.Equal("old", File.ReadAllText(path + AtomicFiles.Backup)));
    }

    [Fact]
    public void Files_that_are_marked_as_read_only_are_written_all_the_same()
    {
        Start();
        Settle();
        Save.SetExp(4);
        Settle();
        LocalSave.Restart();
        string[] files = [.. Directory.GetFiles(Folder, "preferences*"), .. Directory.GetFiles(FileUtils.GetPath())];
        foreach (string file in files)
            File.SetAttributes(file, FileAttributes.ReadOnly);
        Start();
        Save.SetExp(5);
        Preferences.Set("exp", 5);
        Settle();
        Assert.Equal(5, Start(killed: true).GetExp());
        Assert.Equal(5, Preferences.Get("exp", 0));
        Assert.Null(SaveTroubles.Next());
        foreach (string file in files)
            File.SetAttributes(file, FileAttributes.Normal); // or the folder of this test could not be deleted
    }

    /// <summary>Holds all of the player's files. Elsewhere than on Windows nobody can, so there the folder says what Windows would.</summary>
    static Letting Hold(FileShare share, int milliseconds = 600)
    {
        var until = Stopwatch.StartNew();
        if (!OperatingSystem.IsWindows())
        {
            DataFolder.Refuses = _ => until.ElapsedMilliseconds < milliseconds ? throw Held() : false;
            return new(() => DataFolder.Refuses = null);
        }
        var held = Directory
            .GetFiles(Folder, "*", SearchOption.AllDirectories)
            .Where(static file => Path.GetFileName(file) != "in-use")
            .Select(file => File.Open(file, FileMode.Open, FileAccess.Read, share))
            .ToList();
        var thread = new Thread(() =>
        {
            Thread.Sleep(milliseconds);
            held.ForEach(static file => file.Dispose());
        });
        thread.Start();
        return new(thread.Join);
    }

    static IOException Held(int error = unchecked((int)0x80070020)) => new("Another program holds it", error);

    static void Earn(int exp)
    {
        Save.SetExp(exp);
        Save.SaveUserInfo(updateui: false);
    }

    sealed class KilledException : Exception;

    sealed record Letting(Action Go) : IDisposable
    {
        public void Dispose() => Go();
    }
}
