using System.Diagnostics;
using System.Runtime.InteropServices;
using Engine.App;
using Engine.Assets;
using Engine.Audio;
using Engine.Clay;
using Engine.Drawing;
using Engine.Interface;
using Engine.Objects;
using Engine.Platform;
using Engine.Steps;
using Kilnheart;
using TableTool;
using Workshop.Derive;
using Model = Engine.Clay.Model;

namespace Workshop;

/// <summary>What the game would make when it first needs it is made now, by asking for it as the game does.</summary>
public sealed partial class BuildVerb : Verb
{
    public override string Help =>
        "makes ahead all that the game loads, as far as it has changed: meshes, pictures, sounds, tables. "
        + "--beside PROCESS: gives way to that game, and ends with it";

    /// <summary>How long a piece of work gives way to the game that is played beside it.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(10);

    bool isBesideGame;

    public override int Run(Arguments arguments)
    {
        if (arguments.Option("beside") is { } id)
        {
            isBesideGame = true;
            RightOfWay.Game = int.Parse(id);
            EndWith(RightOfWay.Game);
        }
        BuiltFile.Asked = new();
        MakeAll();
        return 0;
    }

    /// <summary>Whatever is in the making then is dropped: a file is there as a whole or not at all.</summary>
    static void EndWith(int processId)
    {
        var ending = new Thread(() =>
        {
            try
            {
                using var process = Process.GetProcessById(processId);
                process.WaitForExit();
            }
            catch (ArgumentException) { } // it has ended already
            if (OperatingSystem.IsWindows())
                Environment.Exit(1);
            Log.ToConsole = false; // a save that finds its folder gone is no trouble any more
            TemporaryFolder.Delete();
            ExitAtOnce(1); // an orderly end takes the driver away from those who still draw, and crashes
        })
        {
            IsBackground = true,
        };
        ending.Start();
    }

    [LibraryImport("libc", EntryPoint = "_exit")]
    private static partial void ExitAtOnce(int status);

    /// <summary>In the order in which a newcomer may come across it, who plays meanwhile.</summary>
    void MakeAll()
    {
        // Pictures are painted for the size that the game's window will have.
        bool hasWindow = Display.Present && Window.Show(Game.Title, hidden: true);
        using (var making = new Making("the first run"))
            making.Run(FirstSights.JobsOf(FirstSights.Run));
        using (var making = new Making("the first chapter"))
            making.Run([.. FirstChapter(), .. Flying()]);
        if (hasWindow)
            using (var making = new Making("pictures"))
                making.Run([.. Yielding(Pictures())]);
        using (var making = new Making("clay and sounds"))
        {
            Action[] jobs = [.. Yielding([.. Meshes(), .. Sound.EffectsToPrepare()])];
            var work = Task.Run(() => making.Run(jobs));
            ReadTables();
            work.Wait();
        }
        if (hasWindow)
        {
            using (var making = new Making("clay in windows"))
                making.Run([.. Yielding(BodiesInWindows())]);
            Kit.NotePainted();
            Window.Close();
        }
        else
            Console.WriteLine(
                "pictures: none, since there is no display to make them for. The game makes them when it needs them."
            );
        BuiltFolder.ListFiles();
        BuiltFolder.ClearUnread();
    }

    /// <summary>
    /// Each gives way to the game that is played beside it. The first chapter can't: the game would have to make it itself.
    /// </summary>
    IEnumerable<Action> Yielding(IEnumerable<Action> jobs) =>
        isBesideGame ? jobs.Select(static job => (Action)(() => GiveWay(job))) : jobs;

    static void GiveWay(Action job)
    {
        RightOfWay.Await(patience);
        job();
    }

    /// <summary>A broken one ends the making, as it has to.</summary>
    static void ReadTables()
    {
        foreach (var table in LocalModelManager.RowTypes.Keys)
            Resources.Need(typeof(TableFile), "ExcelData/" + table);
        _ = LocalModelManager.Instance.All.Count();
    }

    static IEnumerable<Action> FirstChapter()
    {
        var stills = Of(Place.All[0].Model("")).Select(path => Mesh(Model.Get(path), Detail.Still));
        var residents = Creatures.Read().Where(creature => creature.Home == 1);
        return stills.Concat(residents.Select(one => Mesh(Model.Get($"creatures/{one.Id}"), Detail.Battle)));
    }

    /// <summary>Rooms are drawn finer than bodies; who stands on pages is finest.</summary>
    static IEnumerable<Action> Meshes()
    {
        string[] pages = [.. Of("heroes/"), .. Of("weapons/"), .. Of("wear/")];
        string[] rooms = [.. Of("places/"), .. Of("goods/")];
        string[] bodies = [.. Model.All.Except(Of("places/")), .. Place.All.SelectMany(Gates)];
        return
        [
            .. pages.Select(path => Mesh(Model.Get(path), Detail.Menu)),
            .. rooms.Select(path => Mesh(Model.Get(path), Detail.Still)),
            .. bodies.Select(path => Mesh(Model.Get(path), Detail.Battle)),
            .. Model.AllColours.Select(name => Mesh(Coloured(name), Detail.Battle)),
        ];

        static Model Coloured(string name) => Model.Get(name[..name.LastIndexOf('_')], name);

        static string[] Gates(Place place) => [place.Model("gate"), place.Model("gate-open")];
    }

    static Action Mesh(Model model, Detail detail) => () => model.Mesh(detail);

    static IEnumerable<Action> Pictures()
    {
        var effects = EffectPictures.Sheet;
        _ = Resources.LoadAll<ParticleEffect>("");
        var textures = Texture.Postpone(() =>
        {
            foreach (var page in Kit.Textures())
                page.Prepare();
            ShowThingsOfBag();
            _ = Resources.LoadAll<Template>("");
        });
        return
        [
            .. textures.OrderByDescending(texture => texture.Width * texture.Height).Select(one => (Action)one.Prepare),
        ];
    }

    static IEnumerable<Action> Flying() =>
        StampsInTemplates().Select(stamp => (Action)(() => Stamps.Prepare(stamp.Model, stamp.Headings)));

    static void ShowThingsOfBag()
    {
        var tables = LocalModelManager.Instance;
        BagEntry[] things =
        [
            .. tables.Equip_equip.GetBeanKeyList().Select(id => new LocalSave.EquipOne { EquipID = id }),
            .. tables.Gem_gem.GetBeanKeyList().Select(id => new LocalSave.GemOne { GemID = id }),
            .. tables
                .TreasureCurrency_TreasureCurrencyModel.GetBeanKeyList()
                .Select(id => new LocalSave.TreasureCurrencyOne { Id = id }),
        ];
        foreach (var thing in things)
            _ = ShowpieceCtrl.PictureOf(thing);
    }

    /// <summary>Clay in flight and on the floor: each model in as many headings as a template asks for.</summary>
    static List<(string Model, int Headings)> StampsInTemplates()
    {
        var asleep = new Node("Templates") { Active = false };
        foreach (var template in Resources.LoadAll<Template>("Game").Where(template => !template.IsInterface))
            template.Make(asleep);
        var stamps = asleep.GetAllBelow<Stamp>(inactiveToo: true);
        var found = stamps.Select(stamp => (stamp.Model, stamp.Headings)).Distinct().ToList();
        asleep.DestroyNow();
        return found;
    }

    /// <summary>Whatever clay the windows' code asks for, beyond their panels.</summary>
    static IEnumerable<Action> BodiesInWindows()
    {
        Log.Notes = false;
        using var game = App.Headless(Game.MakeScene, new() { Forgiving = true });
        game.Step();
        SamplePlayer.Rich.Become();
        var models = new HashSet<Model>();
        foreach (var id in WindowExample.All)
        {
            WindowExample.Open(id);
            game.Play(1);
            models.UnionWith(World.GetAll<Body>().Where(body => body.Node.OnPage).Select(body => body.Clay));
            WindowUI.CloseWindow(id);
            WindowUI.CloseAllWindows();
        }
        return [.. models.Select(model => Mesh(model, Detail.Menu))];
    }

    static IEnumerable<string> Of(string folder) =>
        Model.All.Where(path => path.StartsWith(folder, StringComparison.OrdinalIgnoreCase));
}
