using Engine.App;
using Engine.Assets;
using Engine.Drawing;
using Engine.Files;
using Engine.Interface;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;
using SkiaSharp;

namespace Workshop;

/// <summary>
/// The game's windows as they open, from a fresh save on a fixed day; "windows" is a contact sheet of all. What is wrong
/// with one is printed. --player new|mid|rich|old, --hero 1004, --language DE, --tap Button_A,Button_B: what to tap first,
/// --frames 60: how long it has been open by then.
/// </summary>
public sealed class Windows : Exhibit
{
    const string All = "windows";
    const int SheetColumns = 5;
    const int SheetWindows = 10;
    const int SheetWidth = 360;
    const string Behind = """
        Behind at=fill
          Sky at=fill +Image sprite=scene/sky-meadow
          Island at=middle size=900x900 place=0,-30 +Image sprite=clay/places/meadow/island@900,180,18
        """;

    public override string Kind => "windows";
    public override IEnumerable<string> Names => [All, .. WindowExample.All.Select(WindowExample.NameOf)];

    public override void Save(string name, string file, int width, int height, Arguments arguments)
    {
        using var window = new Film(width, height);
        if (name == All)
            SaveSheets(file, arguments);
        else
            Photograph(name, file, arguments);
    }

    static void Photograph(string name, string file, Arguments arguments)
    {
        var id = Enum.Parse<WindowID>("WindowID_" + name, ignoreCase: true);
        Open(arguments);
        WindowExample.Open(id);
        if (GameLogic.InGame)
            GameNode.m_UIMain.Active = false;
        Finish(file, arguments, WindowUI.PanelOf(id));
    }

    /// <summary>A scene with the game's services and a player of its own, and a page behind.</summary>
    internal static void Open(Arguments arguments)
    {
        string language = arguments.Option("language", "EN");
        if (!LanguageManager.languagedic.ContainsKey(language))
            throw new WrongArgument(
                "--language",
                $"Take one of {string.Join(", ", LanguageManager.languagedic.Keys)}."
            );
        var date = new Conditions().Date;
        Clock.Calendar = () => date.AddSeconds(Clock.UnscaledTime);
        Chance.Seed = 1;
        DataFolder.Home = Directory.CreateTempSubdirectory("show").FullName;
        GameLogic.Width = 720;
        GameLogic.Height = (int)Picture.Layout.Y;
        var scene = new Node("scene");
        scene.Add<HoldManager>();
        scene.Add<SoundManager>();
        scene.Add<ReleaseManager>();
        LocalSave.Instance.InitData();
        SamplePlayer.Named(arguments.Option("player", "new")).Become(arguments.Hero());
        GameLogic.Hold.Guide.Init();
        GameLogic.Hold.BattleData.InitState();
        GameLogic.Hold!.Language.ChangeLanguage(language);
        MakeLayers();
        Template.Parse(Behind).Make(GameNode.m_UIMain);
    }

    /// <summary>From the lowest to the highest. Made when first asked for, a health bar's layer would cover a window.</summary>
    static void MakeLayers()
    {
        _ = GameNode.m_UIMain;
        _ = GameNode.m_HP;
        _ = GameNode.m_Joy;
        _ = GameNode.m_InGame;
        _ = GameNode.m_InGame2;
        _ = GameNode.m_Tips;
    }

    internal static void Finish(string file, Arguments arguments, Node? window)
    {
        int frames = arguments.Whole("frames", 60);
        foreach (string name in arguments.Option("tap", "").Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            Step(frames);
            var buttons = World.GetAll<ButtonCtrl>();
            var button =
                Pick(buttons, name)
                ?? throw new WrongArgument(
                    "--tap",
                    $"Take one of {string.Join(", ", buttons.Select(one => one.Node.Name).Distinct())}."
                );
            Pointers.Click(button.Node);
        }
        Step(frames);
        foreach (string finding in window.Exists() ? WindowFindings.Of(window) : [])
            Console.Error.WriteLine(finding);
        Picture.Save(file);
        Game.Reset();
        Directory.Delete(DataFolder.Home, recursive: true);
    }

    /// <summary>The last button of that name, or in a node of that name. "copyone:2" is the third of its list.</summary>
    static ButtonCtrl? Pick(List<ButtonCtrl> buttons, string name)
    {
        if (name.Split(':') is [var cell, var number])
            return Pick(buttons, cell)?.Node.Parent!.Children.ElementAtOrDefault(int.Parse(number))?.Get<ButtonCtrl>();
        return buttons.FindLast(one => one.Node.Name == name)
            ?? buttons.FindLast(one => one.Node.Path.Contains($"/{name}/"));
    }

    static void Step(int frames)
    {
        for (; frames > 0; frames--)
            Loop.Step();
    }

    /// <summary>Ten windows on each sheet: FILE.png, FILE-2.png and so on. Every window gets a game of its own.</summary>
    static void SaveSheets(string file, Arguments arguments)
    {
        var folder = Directory.CreateTempSubdirectory("windows");
        string PictureOf(string name) => Path.Combine(folder.FullName, name + ".png");
        string[] names = [.. WindowExample.All.Select(WindowExample.NameOf)];
        foreach (string name in names)
            Photograph(name, PictureOf(name), arguments);
        foreach (var (index, sheet) in names.Chunk(SheetWindows).Index())
        {
            var pictures = sheet.Select(PictureOf).Select(SKBitmap.Decode).ToList();
            Sheets.Save(
                index == 0 ? file : Path.ChangeExtension(file, null) + $"-{index + 1}.png",
                pictures,
                SheetColumns,
                SheetWidth
            );
        }
        folder.Delete(recursive: true);
    }
}
