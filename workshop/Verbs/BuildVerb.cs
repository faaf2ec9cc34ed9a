using System.Diagnostics;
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
using Model = Engine.Clay.Model;

namespace Workshop;

/// <summary>What the game would make when it first needs it is made now, by asking for it as the game does.</summary>
public sealed class BuildVerb : Verb
{
    public override string Help =>
        "makes ahead all that the game loads, as far as it has changed: meshes, pictures, sounds, tables";

    public override int Run(Arguments arguments)
    {
        bool seen = Display.Present && Window.Show(Game.Title, hidden: true); // pictures are painted for the size that the game's window will have
        Step("tables and texts", Tables);
        Step("meshes", Meshes);
        Step("sounds", Sounds);
        if (!seen)
        {
            Console.WriteLine(
                "pictures: none, since there is no display to make them for. The game makes them when it needs them."
            );
            return 0;
        }
        Step("effects", () => EffectPictures.Names.Count() + Resources.LoadAll<ParticleEffect>("").Count);
        Step("interface", AtlasPages);
        Step("things of the bag at large", Showpieces);
        Step("templates", () => Resources.LoadAll<Template>("").Count);
        Step("clay in flight and on the floor", MakeStamps);
        Step("windows", OpenWindows);
        Window.Close();
        return 0;
    }

    /// <summary>A broken one ends the making, as it has to.</summary>
    static int Tables()
    {
        foreach (var table in LocalModelManager.RowTypes.Keys)
            Resources.Need(typeof(TableFile), "ExcelData/" + table);
        return LocalModelManager.Instance.All.Count();
    }

    static int Sounds()
    {
        var sounds = Resources.LoadAll<Sound>("Sound");
        Parallel.ForEach(sounds, sound => sound.Prepare());
        return sounds.Count;
    }

    /// <summary>Rooms are drawn finer than bodies; who stands on pages is finest.</summary>
    static int Meshes()
    {
        string[] rooms = [.. Of("places/"), .. Of("bullets/"), .. Of("goods/"), .. Of("pickups/")],
            pages = [.. Of("heroes/"), .. Of("weapons/"), .. Of("wear/")];
        string[] bodies = [.. Model.All.Except(Of("places/")), .. Place.All.SelectMany(Gates)];
        Model.Prepare(rooms, Detail.Still);
        Model.Prepare(bodies);
        Model.Prepare(pages, Detail.Menu);
        foreach (string colours in Model.AllColours)
            Model.Get(colours[..colours.LastIndexOf('_')], colours).Mesh(Detail.Battle);
        return rooms.Length + bodies.Length + pages.Length;

        static string[] Gates(Place place) => [place.Model("gate"), place.Model("gate-open")];
    }

    static int AtlasPages()
    {
        var pages = Kit.Textures().ToList();
        pages.ForEach(page => page.Prepare());
        return pages.Count;
    }

    static int Showpieces()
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
        return things.Select(ShowpieceCtrl.PictureOf).Distinct().Count();
    }

    /// <summary>Each model in as many headings as a template asks for.</summary>
    static int MakeStamps()
    {
        var asleep = new Node("Templates") { Active = false };
        foreach (var template in Resources.LoadAll<Template>("").Where(template => !template.IsInterface))
            template.Make(asleep);
        var stamps = asleep.GetAllBelow<Stamp>(inactiveToo: true);
        int count = stamps.Select(stamp => Stamps.Of(stamp.Model, stamp.Headings)).Distinct().Count();
        asleep.DestroyNow();
        return count;
    }

    /// <summary>Whatever clay the windows' code asks for, beyond their panels.</summary>
    static int OpenWindows()
    {
        Log.Notes = false;
        using var game = App.Headless(Game.MakeScene, new() { Forgiving = true });
        game.Step();
        SamplePlayer.Rich.Become();
        foreach (var id in WindowExample.All)
        {
            WindowExample.Open(id);
            game.Play(1);
            Picture.Draw();
            WindowUI.CloseWindow(id);
            WindowUI.CloseAllWindows();
        }
        return WindowExample.All.Count();
    }

    static IEnumerable<string> Of(string folder) =>
        Model.All.Where(path => path.StartsWith(folder, StringComparison.OrdinalIgnoreCase));

    static void Step(string what, Func<int> make)
    {
        int before = Kept();
        var clock = Stopwatch.StartNew();
        int all = make(),
            made = Kept() - before;
        Console.WriteLine(
            FormattableString.Invariant(
                $"{what}: {all}, {(made == 0 ? "nothing new" : $"{made} files made anew")}, {clock.Elapsed.TotalSeconds:0.0} s"
            )
        );
    }

    static int Kept() =>
        Directory.Exists(Content.BuiltFolder)
            ? Directory.EnumerateFiles(Content.BuiltFolder, "*", SearchOption.AllDirectories).Count()
            : 0;
}
