using System.Diagnostics;
using Engine.Assets;

namespace Tests;

/// <summary>A small project, built by the function that ./play, ./kiln and ./test share, with a compiler that only counts its calls.</summary>
public sealed class BuildScriptTests : IDisposable
{
    const string Compiler = """
        #!/usr/bin/env bash
        echo called >>calls
        [[ ! -e broken && "${TMPDIR:-/}" == /* && "${TMPDIR:-}" != *" "* ]] || exit 1
        mkdir -p artifacts/bin/Toy/release
        cat game/*.cs >artifacts/bin/Toy/release/Toy.dll
        """;

    readonly string folder = Directory.CreateTempSubdirectory("build").FullName;

    public BuildScriptTests()
    {
        if (!OperatingSystem.IsLinux())
            return;
        string script = Path.Combine(Path.GetDirectoryName(Content.Folder)!, "workshop", "setup.sh");
        foreach (string part in new[] { "engine", "game", "tests", "workshop", "tools/sdk" })
            Directory.CreateDirectory(Path.Combine(folder, part));
        File.Copy(script, Path.Combine(folder, "workshop", "setup.sh"));
        Run(
            "touch Kilnheart.csproj Toy.csproj; echo a >game/a.cs; echo b >game/b.cs; cat >tools/dotnet; chmod +x tools/dotnet",
            Compiler
        );
        Assert.Equal(1, CallsWhileBuilding());
    }

    public void Dispose() => Directory.Delete(folder, true);

    [Theory]
    [InlineData("true", 0)]
    [InlineData("rm game/b.cs", 1)]
    [InlineData("mv game/b.cs game/c.cs", 1)]
    [InlineData("echo c >game/b.cs; touch -d 2001-01-01 game/b.cs", 1)]
    [InlineData("echo '<Project/>' >Toy.csproj", 1)]
    [InlineData("echo '<Project/>' >Directory.Build.props", 1)]
    [InlineData("rm -r artifacts/bin", 1)]
    [InlineData("echo other >artifacts/bin/Toy/release/Toy.dll", 1)]
    [InlineData("echo text >game/b.cs; touch broken", 2)] // one that failed is tried again
    public void Code_is_built_whenever_anything_has_changed(string change, int calls)
    {
        if (!OperatingSystem.IsLinux())
            return; // elsewhere the scripts always call the compiler
        Run("touch artifacts/ready; sleep .05"); // the clock of files ticks a few milliseconds at a time
        Run(change);
        Run(
            ". workshop/setup.sh; has_changed_since artifacts/ready artifacts/bin/Toy/release && touch artifacts/changed"
        );
        Assert.Equal(calls > 0, File.Exists(Path.Combine(folder, "artifacts", "changed")));
        Assert.Equal(Math.Min(calls, 1), CallsWhileBuilding());
        Assert.Equal(Math.Max(calls - 1, 0), CallsWhileBuilding());
    }

    [Theory]
    [InlineData("CDPATH=.")]
    [InlineData("TMPDIR=$PWD/missing")]
    [InlineData("TMPDIR=missing")]
    [InlineData("TMPDIR=/proc/missing")]
    [InlineData("TMPDIR=$PWD/with' 'space")]
    public void Code_is_built_whatever_the_shell_has_been_told(string told)
    {
        if (!OperatingSystem.IsLinux())
            return;
        Run(
            "mkdir .ci; echo c >game/c.cs; cat >.ci/run",
            ". $(dirname $0)/../workshop/setup.sh; build Toy.csproj release"
        );
        Run($"PATH=$PWD/tools:$PATH; {told} bash .ci/run && touch built");
        Assert.True(File.Exists(Path.Combine(folder, "built")));
    }

    [Theory]
    [InlineData("Kilnheart.slnx : Solution file error MSB5010: No file format header found.", true)] // SDK 8 and older
    [InlineData("error NETSDK1045: Das aktuelle .NET SDK unterstützt .NET 10.0 nicht als Ziel.", true)]
    [InlineData("No .NET SDKs were found.", true)]
    [InlineData("game/a.cs(1,1): error CS1002: ; expected", false)]
    public void Who_has_an_old_SDK_is_told_the_right_one(string said, bool isOld)
    {
        if (!OperatingSystem.IsLinux())
            return;
        Run("echo c >game/c.cs; cat >tools/dotnet", $"#!/usr/bin/env bash\necho '{said}'; exit 1");
        Run("PATH=$PWD/tools:$PATH; . workshop/setup.sh; build Toy.csproj release 2>told");
        string told = File.ReadAllText(Path.Combine(folder, "told"));
        Assert.Contains(said, told);
        Assert.Equal(isOld, told.Contains("needs the .NET SDK 10"));
    }

    [Theory]
    [InlineData("true", "^Tests: 6 passed, 0 failed, 0 skipped 0$")]
    [InlineData("[ $1 != build ] || exit 1", "^No test has run. 1$")]
    [InlineData("[ $2 != check ] || exit 1", "^Tests: 6 passed, 1 failed, 0 skipped 1$")]
    [InlineData("[ $share != 2/2 ] || { say Failed 2 1; exit 1; }", "^Tests: 4 passed, 2 failed, 0 skipped 1$")]
    [InlineData("[ $share != 2/2 ] || { say Passed 0 2; exit 1; }", "^Tests: 5 passed, 1 failed, 0 skipped 1$")] // a test hung
    [InlineData("[ $share != 2/2 ] || exit 1", "^Tests: 3 passed, 1 failed, 0 skipped 1$")] // it crashed
    [InlineData("[ $share != 2/2 ] || exit 0", "^Tests: 3 passed, 1 failed, 0 skipped 1$")]
    [InlineData("[ $share != 2/2 ] || { kill $PPID; sleep 99; }", "^Tests: [0-9]+ passed, [1-9] failed, 0 skipped 1$")]
    public void The_last_line_of_all_tests_tells_of_every_failure(string trouble, string last)
    {
        if (!OperatingSystem.IsLinux())
            return;
        File.Copy(Path.Combine(Path.GetDirectoryName(Content.Folder)!, "test"), Path.Combine(folder, "test"));
        string runner = $$"""
            #!/usr/bin/env bash
            say() { echo "$1!  - Failed:     $2, Passed:     $3, Skipped:     0, Total:     3, Duration: 1 s"; }
            share=none
            [ $1 != test ] || share=$TEST_SHARE
            {{trouble}}
            case "$*" in
              build*) mkdir -p artifacts/bin/Tests/debug ;;
              *check) echo "All content is sound." ;;
              test*) say Passed 0 3 ;;
            esac
            """;
        Run("cat >tools/dotnet; echo 'echo 4' >tools/nproc; chmod +x tools/nproc", runner);
        Run("PATH=$PWD/tools:$PATH; ./test >said 2>&1; status=$?; echo \"$(tail -n 1 said) $status\" >last");
        Assert.Matches(last, File.ReadAllText(Path.Combine(folder, "last")).TrimEnd());
    }

    [Theory]
    [InlineData("play", "--data saves", "tests/a caller")]
    [InlineData("kiln", "save saves", "tests/a caller")]
    [InlineData("test", "--settings saves", "")] // a caller's folder may ask for another SDK
    public void Programs_run_in_the_folder_that_relative_paths_mean(string script, string words, string where)
    {
        if (!OperatingSystem.IsLinux())
            return;
        File.Copy(Path.Combine(Path.GetDirectoryName(Content.Folder)!, script), Path.Combine(folder, script));
        Run(
            $"""
            cat >tools/dotnet
            for name in Kilnheart Workshop; do
              install -D tools/dotnet artifacts/bin/$name/release/$name
            done
            mkdir -p artifacts/built saves/Save "tests/a caller"
            ln -s ../../{script} "tests/a caller/link"
            touch artifacts/built/made-from artifacts/ready-release
            """,
            "#!/usr/bin/env bash\n[ $1 = build ] || echo $* >>said"
        );
        Run(
            $"export PATH=$PWD/tools:$PATH DISPLAY=:0; cd 'tests/a caller'; (../../{script} {words}; ./link {words}) 2>told"
        );
        string[] said = File.ReadAllLines(Path.Combine(folder, where, "said"));
        Assert.Equal(2, said.Count(line => line.EndsWith(words)));
        string told = File.ReadAllText(Path.Combine(folder, "tests", "a caller", "told"));
        Assert.Equal(script == "play", told.Contains($"--data \"{folder}/saves\"")); // where a player of that name is
    }

    int CallsWhileBuilding()
    {
        Run("rm -f calls; PATH=$PWD/tools:$PATH; . workshop/setup.sh; build Toy.csproj release");
        string calls = Path.Combine(folder, "calls");
        return File.Exists(calls) ? File.ReadAllLines(calls).Length : 0;
    }

    void Run(string command, string input = "")
    {
        var start = new ProcessStartInfo("bash", ["-c", command])
        {
            WorkingDirectory = folder,
            RedirectStandardInput = true,
            RedirectStandardError = true,
        };
        using var shell = Process.Start(start)!;
        shell.StandardInput.Write(input);
        shell.StandardInput.Close();
        shell.StandardError.ReadToEnd();
        shell.WaitForExit();
    }
}
