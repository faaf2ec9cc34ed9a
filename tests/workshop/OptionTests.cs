using System.Diagnostics;
using System.Text.RegularExpressions;
using Engine.Assets;
using Workshop;

namespace Tests;

public sealed partial class OptionTests
{
    [Theory]
    [InlineData("run --chaptr 3", "--chaptr says nothing here.\n./kiln run .*--chapter")]
    [InlineData("run -chapter 3", "-chapter says nothing here.\n./kiln run .*--chapter")]
    [InlineData("simulate newcomers --player 1", "--player says nothing here.\n./kiln simulate .*--players")]
    public void An_unknown_option_is_refused_before_anything_begins(string words, string expected)
    {
        var start = Program.Command(words.Split(' '));
        start.RedirectStandardError = true;
        using var process = Process.Start(start)!;
        string told = process.StandardError.ReadToEnd();
        process.WaitForExit();
        Assert.Matches($"^{expected}", told);
        Assert.Equal(2, process.ExitCode);
    }

    [Fact]
    public void Each_option_that_the_code_asks_for_is_known()
    {
        string workshop = Path.Combine(Path.GetDirectoryName(Content.Folder)!, "workshop");
        var unknown =
            from file in Directory.EnumerateFiles(workshop, "*.cs", SearchOption.AllDirectories)
            from Match asked in AskedOptions().Matches(File.ReadAllText(file))
            let option = $"--{asked.Groups["name"].Value.ToLowerInvariant()}"
            where !IsKnown(option, file)
            select $"{option} in {Path.GetFileName(file)}";
        Assert.Empty(unknown);
    }

    /// <summary>To the verb that the file belongs to; what several share may ask for the options of any.</summary>
    static bool IsKnown(string option, string file)
    {
        string? reader = Path.GetFileName(Path.GetDirectoryName(file)) switch
        {
            "Exhibits" => nameof(ShowVerb),
            "Measurements" => nameof(BenchVerb),
            "Simulate" => nameof(SimulateVerb),
            "Verbs" => Path.GetFileNameWithoutExtension(file),
            _ => null,
        };
        return Program.All<Verb>().Any(verb => (reader == null || verb.GetType().Name == reader) && verb.Knows(option));
    }

    /// <summary>Such as arguments.Whole("seed", 1) and arguments.Hero().</summary>
    [GeneratedRegex(
        """\b[aA]rguments\s*\.((Option|Has|Whole|WholeNumbers|Number|Numbers)\(\s*"(?<name>[^"]+)"|(?<name>Hero|Chapter|Size)\b)"""
    )]
    private static partial Regex AskedOptions();
}
