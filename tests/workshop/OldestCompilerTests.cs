using System.Collections.Concurrent;
using System.Reflection;
using Engine.Assets;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Text;

namespace Tests;

/// <summary>
/// Linux distributions ship the first SDKs of .NET 10. Their compiler refuses some code that a newer one takes, so
/// everything that these tests are made from is compiled with it once more, in memory.
/// </summary>
public class OldestCompilerTests
{
    const string Way = "The first SDKs of .NET 10 (10.0.1xx), which Linux distributions ship, can't build this:";

    static readonly ConcurrentDictionary<string, MetadataReference> libraries = [];

    [Fact]
    public void The_first_SDKs_of_this_NET_can_build_the_game()
    {
        Assert.True(
            typeof(Compilation).Assembly.GetName().Version == new Version(5, 0, 0, 0),
            "Microsoft.CodeAnalysis.CSharp stays at 5.0.0, the compiler of the first SDKs of .NET 10."
        );
        string root = Path.GetDirectoryName(Content.Folder)!;
        var calls = Directory
            .GetFiles(Path.Combine(root, "artifacts", "obj"), "compiler-call.txt", SearchOption.AllDirectories)
            .Where(static file => File.Exists(Path.Combine(AppContext.BaseDirectory, ProjectOf(file) + ".dll")))
            .ToArray();
        Assert.Contains("Game", calls.Select(ProjectOf));
        string[] faults = [.. calls.AsParallel().SelectMany(call => Compile(call, root)).Distinct()];
        if (faults.Length > 0)
            Assert.Fail(string.Join('\n', faults.Take(20).Prepend(Way)));
    }

    /// <summary>From "obj/Game/debug/compiler-call.txt".</summary>
    static string ProjectOf(string file) => Path.GetFileName(Path.GetDirectoryName(Path.GetDirectoryName(file)!)!);

    static IEnumerable<string> Compile(string call, string root)
    {
        string[] lines = File.ReadAllLines(call);
        string builtAt = lines[0].TrimEnd('/', '\\');
        string[] words = [.. lines.Skip(1).Select(word => word.Replace(builtAt, root))];
        var line = CSharpCommandLineParser.Default.Parse(words[1..], baseDirectory: words[0], sdkDirectory: null);
        Compilation compilation = CSharpCompilation.Create(
            line.CompilationName,
            line.SourceFiles.AsParallel().Select(file => Read(file.Path, line.ParseOptions)),
            line.MetadataReferences.Select(static one =>
                libraries.GetOrAdd(one.Reference, static file => MetadataReference.CreateFromFile(file))
            ),
            line.CompilationOptions
        );
        List<string> faults = [];
        List<ISourceGenerator> generators = [];
        foreach (var one in line.AnalyzerReferences)
        {
            var reference = new AnalyzerFileReference(one.FilePath, new Loader());
            bool isOurs = one.FilePath.StartsWith(root);
            reference.AnalyzerLoadFailed += (_, failure) =>
            {
                if (isOurs)
                    faults.Add(failure.Message);
            };
            generators.AddRange(reference.GetGenerators(LanguageNames.CSharp));
        }
        CSharpGeneratorDriver
            .Create(generators, parseOptions: line.ParseOptions)
            .RunGeneratorsAndUpdateCompilation(compilation, out compilation, out var told);
        return
        [
            .. faults,
            .. told.Concat(compilation.GetDiagnostics())
                .Where(static one => one.Severity == DiagnosticSeverity.Error || one.IsWarningAsError)
                .Select(static one => one.ToString()),
        ];
    }

    static SyntaxTree Read(string path, CSharpParseOptions options)
    {
        using var file = File.OpenRead(path);
        return CSharpSyntaxTree.ParseText(SourceText.From(file), options, path);
    }

    sealed class Loader : IAnalyzerAssemblyLoader
    {
        public void AddDependencyLocation(string fullPath) { }

        public Assembly LoadFromPath(string fullPath) => Assembly.LoadFrom(fullPath);
    }
}
