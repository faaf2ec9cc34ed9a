using Engine.App;
using Engine.Assets;

namespace Kilnheart;

public static class Game
{
    public const string Title = "Kilnheart";

    /// Whether the player wants the clay world that shows what the engine can do, and whether it shall be crowded.
    public static bool InShowroom { get; private set; }
    public static bool Crowded { get; private set; }

    /// Opens the window and plays. --showroom: goes to the showroom; --crowd: it is full of creatures.
    public static int Start(string[] args)
    {
        (InShowroom, Crowded) = (args.Contains("--showroom"), args.Contains("--crowd"));
        return App.Run(Title, MakeScene, args);
    }

    /// The one scene of the game. Everything else begins with what stands in it.
    public static void MakeScene()
    {
        PhysicsRules.Apply();
        ((Template)Resources.Need(typeof(Template), "Scene")).Make();
    }
}
