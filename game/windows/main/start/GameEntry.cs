using Engine.App;
using Engine.Assets;

namespace Kilnheart;

/// <summary>How the program begins.</summary>
public static class GameEntry
{
    extension(Game)
    {
        public static string Title => "Kilnheart";

        /// <summary>Opens the window and plays.</summary>
        public static int Start(string[] args)
        {
            App.Icon = "tabs/window-icon";
            App.NeedsPlayer = static () => ApplicationEvent.NeedsPlayer;
            return App.Run(Game.Title, Game.MakeScene, args);
        }

        /// <summary>The one scene of the game. Everything else begins with what stands in it.</summary>
        public static void MakeScene()
        {
            PhysicsRules.Apply();
            ((Template)Resources.Need(typeof(Template), StartNotice.IsDue ? "StartNotice" : "Scene")).Make();
        }
    }
}
