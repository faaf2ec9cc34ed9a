using Engine.App;
using Engine.Assets;

namespace Kilnheart;

public static partial class Game
{
    public const string Title = "Kilnheart";

    /// <summary>Opens the window and plays.</summary>
    public static int Start(string[] args)
    {
        App.Icon = "tabs/window-icon";
        return App.Run(Title, MakeScene, args);
    }

    /// <summary>The one scene of the game. Everything else begins with what stands in it.</summary>
    public static void MakeScene()
    {
        PhysicsRules.Apply();
        ((Template)Resources.Need(typeof(Template), "Scene")).Make();
    }
}
