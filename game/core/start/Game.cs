using Engine.App;
using Engine.Assets;

namespace Kilnheart;

public static partial class Game
{
    public const string Title = "Kilnheart";

    /// <summary>
    /// Whether the player wants the clay world that shows what the engine can do, and whether it shall be crowded.
    /// </summary>
    public static bool InShowroom { get; private set; }
    public static bool Crowded { get; private set; }

    /// <summary>
    /// Opens the window and plays. --showroom: goes to the showroom; --crowd: it is full of creatures.
    /// </summary>
    public static int Start(string[] args)
    {
        (InShowroom, Crowded) = (args.Contains("--showroom"), args.Contains("--crowd"));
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
