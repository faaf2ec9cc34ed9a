using Engine.App;

namespace Kilnheart;

public static class Game
{
    public const string Title = "Kilnheart";

    /// Opens the window and plays. --showroom: the clay world that shows what the engine can do.
    public static int Start(string[] args) => App.Run(Title, () => Showroom.Showroom.Open(args.Contains("--crowd")), args);
}
