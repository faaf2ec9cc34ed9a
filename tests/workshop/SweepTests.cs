/*
 * Checks that a sweep counts a row as failed when the game warns, when the process that tries it
 * dies or hangs, and when that process reports a failure. MissingWeapon runs within the test
 * itself. SweepWith starts the Workshop program, with a shell script in place of the dotnet that
 * tries the rows, and hands back its exit status and printed table.
 */
using System.Diagnostics;
using System.Runtime.Versioning;
using Kilnheart;
using Workshop;

namespace Tests;

public sealed class SweepTests
{
    [Fact]
    public void A_row_fails_each_time_the_game_warns_of_something()
    {
        // Both rows run in one process and meet the same warning, so the second would pass if a
        // warning counted only once. The text of the result is what Try returned, with the warning
        // behind it.
        var sweep = new MissingWeapon();
        Assert.All(
            sweep.Rows.Select(sweep.Run),
            result => Assert.Equal("fine There is no weapon 99999.", result.Passed ? "" : result.Text)
        );
    }

    /// <summary>
    /// A shell that is killed by signal 9 is reported as 128 + 9 = 137. A status of 0 doesn't save
    /// a row either: the third script answers, but not with a line that begins with "result".
    /// </summary>
    [Theory]
    [InlineData("kill -9 $$", "status 137")]
    [InlineData("exit 0", "status 0")]
    [InlineData("read row; echo \"$row ok\"", "status 0")]
    public void A_row_fails_if_its_process_ends_without_a_result(string script, string end)
    {
        if (OperatingSystem.IsWindows())
            return;
        string[] rows = [.. Enumerable.Range(3001, 13).Select(id => $"{id}")];
        var (status, table) = SweepWith(script, ["creatures", .. rows]);
        Assert.Equal(1, status);
        Assert.All(rows, row => Assert.Matches($"(?m)^{row} +FAILED .*{end}", table));
    }

    [Theory]
    [InlineData("none", 0)]
    [InlineData("allies", 1)] // the first kind of all
    public void One_row_that_fails_fails_the_sweep_of_all_kinds(string failing, int expected)
    {
        if (OperatingSystem.IsWindows())
            return;
        var (status, table) = SweepWith(
            $$"""
            while read kind row; do
              passed=true
              if [ $kind = {{failing}} ]; then passed=false; fi
              echo "result {\"Row\":\"$row\",\"Passed\":$passed,\"Text\":\"\"}"
            done
            """
        );
        Assert.True(status == expected, table);
    }

    [Fact]
    public void A_row_fails_if_its_process_is_stuck()
    {
        if (OperatingSystem.IsWindows())
            return;
        var start = new ProcessStartInfo("sleep", "600")
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
        };
        using var process = new SweepProcess(start, patience: TimeSpan.FromSeconds(.3));
        var result = process.Try(new MissingWeapon(), "first");
        Assert.False(result.Passed);
        Assert.Contains("stuck", result.Text);
        // Asked before the using ends, so Try itself must have stopped the sleep of 600 seconds.
        Assert.True(process.HasEnded);
    }

    /// <summary>The processes that try the rows run this script instead.</summary>
    [UnsupportedOSPlatform("windows")]
    static (int Status, string Table) SweepWith(string script, params string[] words)
    {
        string folder = Directory.CreateTempSubdirectory("sweep").FullName;
        string path = Path.Combine(folder, "dotnet");
        File.WriteAllText(path, "#!/bin/sh\n" + script);
        File.SetUnixFileMode(path, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        string program = Path.Combine(AppContext.BaseDirectory, "Workshop");
        // PATH holds nothing but the folder of the script, so "dotnet" leads there, and the script
        // can use only what the shell has built in. DOTNET_ROOT still lets the program find its
        // runtime.
        var start = new ProcessStartInfo(program, ["sweep", .. words, "--cores", "2"])
        {
            RedirectStandardOutput = true,
            Environment = { ["DOTNET_ROOT"] = Path.GetDirectoryName(Environment.ProcessPath), ["PATH"] = folder },
        };
        using var process = Process.Start(start)!;
        // Read before waiting: a full pipe would block the program, and it would not exit.
        string table = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        Directory.Delete(folder, recursive: true);
        return (process.ExitCode, table);
    }

    sealed class MissingWeapon : Sweep
    {
        public override IEnumerable<string> Rows => ["first", "second"];

        protected override string Try(string row)
        {
            using var arena = new Arena();
            // Nothing but the warning about this id can fail the row, as the text returned is
            // "fine".
            new EntityAttack().Init(arena.SpawnDummy(), AttackID: 99999);
            return "fine";
        }
    }
}
