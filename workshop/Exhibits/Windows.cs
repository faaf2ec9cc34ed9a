using Engine.App;
using Engine.Assets;
using Engine.Drawing;
using Engine.Objects;
using Engine.Platform;
using Engine.Steps;
using Kilnheart;

namespace Workshop;

/// <summary>The game's windows as they open. --language DE, --frames 60: how long it has been open by then.</summary>
public sealed class Windows : Exhibit
{
    const string Behind = """
        Behind at=fill
          Sky at=fill +Image sprite=scene/sky-meadow
          Island at=middle size=900x900 place=0,-30 +Image sprite=clay/places/meadow/island@900,180,18
        """;

    public override string Kind => "windows";
    public override IEnumerable<string> Names => WindowExample.All.Select(WindowExample.NameOf);

    public override void Save(string name, string file, int width, int height, Arguments arguments)
    {
        Open(name, width, height, arguments);
        WindowExample.Open(Enum.Parse<WindowID>("WindowID_" + name, ignoreCase: true));
        Finish(file, arguments);
    }

    /// <summary>A scene with the game's services, and a page behind.</summary>
    internal static void Open(string name, int width, int height, Arguments arguments)
    {
        if (!Display.Present || !Window.Show(name, width > 0 ? width : 720, height > 0 ? height : 1280))
            throw new Flaw(name, 0, App.NoDisplay);
        GameLogic.Width = 720;
        GameLogic.Height = (int)Picture.Layout.Y;
        var scene = new Node("scene");
        scene.Add<HoldManager>();
        scene.Add<ReleaseManager>();
        GameLogic.Hold!.Language.ChangeLanguage(arguments.Option("language", "EN"));
        Template.Parse(Behind).Make(GameNode.m_UIMain);
    }

    internal static void Finish(string file, Arguments arguments)
    {
        for (int left = int.Parse(arguments.Option("frames", "60")); left > 0; left--)
            Loop.Step();
        Picture.Save(file);
        WindowUI.DeInit();
        World.Clear();
        Window.Close();
    }
}
