using System.Diagnostics;
using Engine.Assets;

namespace Tests;

/// <summary>The program that makes clay, pictures and sounds while somebody plays, on a folder of its own.</summary>
public sealed class MakerTests : IDisposable
{
    const int FewestFiles = 20;
    static readonly TimeSpan patience = TimeSpan.FromMinutes(2);

    readonly string root = Directory.CreateTempSubdirectory("maker").FullName;

    string Built => Path.Combine(root, "artifacts", "built");
    string Temporary => Path.Combine(root, "temporary");

    public void Dispose() => Directory.Delete(root, true);

    [Fact]
    public void Makers_side_by_side_leave_whole_files_and_no_others_when_one_is_killed_and_the_other_ends_with_the_game()
    {
        if (OperatingSystem.IsWindows())
            return; // links need rights there
        CopyProgram();
        using var game = Process.Start("sleep", "600");
        using var killed = StartMaker(game);
        using var other = StartMaker(game);
        try
        {
            Assert.True(SpinWait.SpinUntil(() => WholeFiles().Length >= FewestFiles, patience));
            killed.Kill();
            Assert.False(other.HasExited);
            game.Kill();
            Assert.True(other.WaitForExit(patience));
            Assert.Equal(1, other.ExitCode);
            killed.WaitForExit();
            Assert.Equal([Path.Combine(Temporary, $"workshop-{killed.Id}")], Directory.GetDirectories(Temporary));
            using var next = StartMaker(game);
            Assert.True(next.WaitForExit(patience));
            Assert.Empty(Directory.GetDirectories(Temporary));
        }
        finally
        {
            game.Kill();
            killed.Kill();
            other.Kill();
        }
        Assert.All(
            WholeFiles(),
            static file =>
            {
                using var stream = BuiltFile.OpenIfIntact(file);
                Assert.NotNull(stream);
            }
        );
    }

    /// <summary>Those in the making have another ending.</summary>
    string[] WholeFiles() =>
        Directory.Exists(Built)
            ? [.. Directory.GetFiles(Built, "*", SearchOption.AllDirectories).Where(file => !Path.HasExtension(file))]
            : [];

    /// <summary>It looks for the content above its own folder, and keeps what it makes beside that.</summary>
    void CopyProgram()
    {
        string program = Path.Combine(root, "program");
        Directory.CreateDirectory(program);
        Directory.CreateSymbolicLink(Path.Combine(root, "content"), Content.Folder);
        foreach (string entry in Directory.GetFileSystemEntries(AppContext.BaseDirectory))
        {
            string copy = Path.Combine(program, Path.GetFileName(entry));
            if (Path.GetFileName(entry).StartsWith("Workshop."))
                File.Copy(entry, copy);
            else
                File.CreateSymbolicLink(copy, entry);
        }
    }

    Process StartMaker(Process game)
    {
        string program = Path.Combine(root, "program", "Workshop.dll");
        var start = new ProcessStartInfo("dotnet", [program, "build", "--beside", $"{game.Id}"])
        {
            RedirectStandardOutput = true,
        };
        Directory.CreateDirectory(Temporary);
        start.Environment["TMPDIR"] = Temporary;
        start.Environment.Remove("DISPLAY");
        start.Environment["DOTNET_PROCESSOR_COUNT"] = "2";
        return Process.Start(start)!;
    }
}
