using Engine.Assets;

namespace Workshop;

public sealed class ShowVerb : Verb
{
    /// <summary>An editor may write a file in several steps.</summary>
    static readonly TimeSpan savingTime = TimeSpan.FromMilliseconds(100);

    public override string Help =>
        "THING [--out FILE.png] [--size WxH] [--language CODE] [--watch]: a picture of anything; alone: the kinds, and KIND: with a colon their names; clips:NAME where several kinds have that name; --watch draws it again whenever content is saved";

    public override string MoreHelp =>
        "Some also take --at --chapter --clip --clips --columns --dodge --elite --frames --from --heading --hero --model "
        + "--moments --pitch --player --room --round --scale --seconds --shoot --skills --style --tab --tap --times --to "
        + "--width --wither: their classes in workshop/Exhibits tell.";

    public override int Run(Arguments arguments)
    {
        if (arguments.Has("watch"))
            Watch([.. arguments.Words, .. arguments.Options.Where(text => text != "--watch")]);
        var exhibits = Program.All<Exhibit>().OrderBy(e => e.Kind, StringComparer.Ordinal).ToList();
        if (arguments.Words.Count == 0)
        {
            foreach (var kind in exhibits)
                Console.WriteLine($"{kind.Names.Count(), 5} {kind.Kind}");
            Console.WriteLine("\"./kiln show KIND:\" names them all, such as \"./kiln show windows:\".");
            return 0;
        }
        if (exhibits.Find(kind => Is(kind.Kind + ":", arguments.Words[0])) is { } named)
        {
            Console.WriteLine(string.Join('\n', named.Names));
            return 0;
        }
        if (
            arguments.Words.Count > 1
            && arguments.Words[0] is not (Fights.Word or SkillStrips.Word or Shots.Word or Cast.Word)
        )
            return arguments.Words.Max(word => Program.Anew(["show", .. arguments.For(word)])); // each has its window
        var (width, height) = arguments.Size;
        var wanted = arguments.Words[0];
        var all = exhibits.SelectMany(e => e.Names, (e, name) => (Exhibit: e, Name: name)).ToList();
        var found = all.Find(f => Is(f.Name, wanted) || Is($"{f.Exhibit.Kind}:{f.Name}", wanted));
        if (found.Exhibit == null)
            // The last part of a path is enough.
            found = all.Find(f => f.Name.EndsWith("/" + wanted, StringComparison.OrdinalIgnoreCase));
        if (found.Exhibit == null)
        {
            Console.Error.WriteLine($"There is no \"{wanted}\". \"./kiln show\" lists what there is.");
            return 1;
        }
        var file = arguments.Option("out") ?? Program.InCheckout($"artifacts/{Path.GetFileName(found.Name)}.png");
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        found.Exhibit.Save(found.Name, file, width, height, arguments);
        Console.WriteLine(file);
        return 0;
    }

    /// <summary>Until it is interrupted. Each picture has a process of its own, which reads everything anew.</summary>
    static void Watch(string[] wanted)
    {
        using var saved = new AutoResetEvent(true);
        using var watcher = new FileSystemWatcher(Content.Folder) { IncludeSubdirectories = true };
        watcher.Changed += (_, _) => saved.Set();
        watcher.Created += (_, _) => saved.Set();
        watcher.Deleted += (_, _) => saved.Set();
        watcher.Renamed += (_, _) => saved.Set();
        watcher.EnableRaisingEvents = true;
        while (saved.WaitOne())
        {
            Thread.Sleep(savingTime);
            saved.Reset();
            Program.Anew(["show", .. wanted]);
        }
    }

    static bool Is(string name, string wanted) => name.Equals(wanted, StringComparison.OrdinalIgnoreCase);
}
