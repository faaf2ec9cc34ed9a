using System.Diagnostics;
using Kilnheart;
using Workshop;

namespace Tests;

public sealed class SweepTests
{
    [Fact]
    public void A_row_fails_each_time_the_game_warns_of_something()
    {
        var sweep = new MissingWeapon();
        Assert.All(
            sweep.Rows.Select(sweep.Run),
            result => Assert.Equal("fine There is no weapon 99999.", result.Passed ? "" : result.Text)
        );
    }

    /// <summary>The processes that try the rows are scripts here.</summary>
    [Theory]
    [InlineData("kill -9 $$", "status 137")]
    [InlineData("exit 0", "status 0")]
    [InlineData("read row; echo \"$row ok\"", "status 0")]
    public void A_row_fails_if_its_process_ends_without_a_result(string script, string end)
    {
        if (OperatingSystem.IsWindows())
            return;
        string folder = Directory.CreateTempSubdirectory("sweep").FullName;
        string path = Path.Combine(folder, "dotnet");
        File.WriteAllText(path, "#!/bin/sh\n" + script);
        File.SetUnixFileMode(path, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        string[] rows = [.. Enumerable.Range(3001, 13).Select(id => $"{id}")];
        string program = Path.Combine(AppContext.BaseDirectory, "Workshop");
        var start = new ProcessStartInfo(program, ["sweep", "creatures", .. rows, "--cores", "2"])
        {
            RedirectStandardOutput = true,
            Environment = { ["DOTNET_ROOT"] = Path.GetDirectoryName(Environment.ProcessPath), ["PATH"] = folder },
        };
        using var process = Process.Start(start)!;
        string table = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        Directory.Delete(folder, recursive: true);
        Assert.Equal(1, process.ExitCode);
        Assert.All(rows, row => Assert.Matches($"(?m)^{row} +FAILED .*{end}", table));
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
        Assert.True(process.HasEnded);
    }

    sealed class MissingWeapon : Sweep
    {
        public override IEnumerable<string> Rows => ["first", "second"];

        protected override string Try(string row)
        {
            using var arena = new Arena();
            new EntityAttack().Init(arena.SpawnDummy(), AttackID: 99999);
            return "fine";
        }
    }
}
