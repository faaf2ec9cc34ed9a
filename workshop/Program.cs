using System.Diagnostics;
using System.Globalization;
using System.Runtime.CompilerServices;
using Engine.Assets;
using Engine.Files;
using Engine.Objects;

namespace Workshop;

public static class Program
{
    public static int Main(string[] args)
    {
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        // So that the game's classes are known by name.
        RuntimeHelpers.RunModuleConstructor(typeof(Kilnheart.Game).Module.ModuleHandle);
        Kilnheart.PhysicsRules.Apply(); // templates name its layers
        var verb = args.Length > 0 ? Verbs().FirstOrDefault(v => Word(v) == args[0]) : null;
        if (verb == null)
        {
            Console.WriteLine("./kiln makes, checks, shows and measures everything that is authored:");
            foreach (var one in Verbs())
                Console.WriteLine($"  {Word(one), -10} {one.Help}");
            return args.Length == 0 ? 0 : 2;
        }
        if (args.Contains("--help"))
        {
            Console.WriteLine(HelpOf(verb));
            return 0;
        }
        if (Array.Find(args, word => IsOption(word) && !verb.Knows(word)) is { } unknown)
        {
            Console.Error.WriteLine($"{unknown} says nothing here.\n{HelpOf(verb)}");
            return 2;
        }
        string folder = TemporaryFolder.Make();
        if (!verb.ReadsPlayer)
            DataFolder.Home = Path.Combine(folder, "player");
        try
        {
            return verb.Run(new(args[1..]));
        }
        catch (Exception e) when (e is Flaw or WrongArgument)
        {
            Console.Error.WriteLine(e.Message);
            return 1;
        }
    }

    /// <summary>The way from the caller's folder to something in the checkout.</summary>
    public static string InCheckout(string path) =>
        Path.GetRelativePath(".", Path.Combine(Path.GetDirectoryName(Content.Folder)!, path));

    /// <summary>The status with which a process ends that is killed.</summary>
    public static int KilledStatus => OperatingSystem.IsWindows() ? -1 : 137;

    /// <summary>The same program in a process of its own. The answer is 0 if it ended well, or else 1.</summary>
    public static int Anew(params string[] arguments)
    {
        using var process = Process.Start(Path.Combine(AppContext.BaseDirectory, "Workshop"), arguments);
        process.WaitForExit();
        return process.ExitCode == 0 ? 0 : 1; // on Windows the status of a crash is less than 0
    }

    /// <summary>Starts the same program for a caller that talks to it, or reads what it prints.</summary>
    public static ProcessStartInfo Command(params string[] arguments) =>
        new("dotnet", [typeof(Program).Assembly.Location, .. arguments])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            Environment = { ["DOTNET_TieredPGO"] = "0" },
        };

    /// <summary>Also one with a dash too few, but not a number.</summary>
    static bool IsOption(string word) => word is ['-', '-' or (>= 'a' and <= 'z'), ..];

    static string HelpOf(Verb verb) => $"./kiln {Word(verb)} {verb.Help}\n{verb.MoreHelp}".TrimEnd();

    static IEnumerable<Verb> Verbs() => All<Verb>().OrderBy(Word);

    static string Word(Verb verb) => verb.GetType().Name.Replace("Verb", "").ToLowerInvariant();

    public static IEnumerable<T> All<T>()
        where T : class => Names.Of<T>().OrderBy(t => t.Name, StringComparer.Ordinal).Select(t => (T)Names.Make(t));
}
