using static Kilnheart.WindowMediator.LayerType;

namespace Kilnheart;

/// <summary>What the window manager knows of each window. The rows stand in WindowTable, beside the windows.</summary>
public static class UIResourceDefine
{
    /// <summary>Panels lie below it in the resources.</summary>
    public const string UIPrefabPath = "UIPanel/";

    /// <summary>Where a window belongs.</summary>
    public enum WindowState
    {
        /// <summary>Outside of runs: it closes when a run begins.</summary>
        Menu,

        /// <summary>It opens in runs only, and closes when the menu opens.</summary>
        Run,
        Everywhere,

        /// <summary>Everywhere, and nobody is told that it opens or closes.</summary>
        Unlisted,
    }

    /// <summary>What becomes of the fight while a window lies over it.</summary>
    public enum FightBeneath
    {
        Stands,
        GoesOn,

        /// <summary>It goes on, but the player can't reach the hero.</summary>
        GoesOnUnsteered,
    }

    /// <summary>
    /// Make: a new mediator, for one opening. LayerType: on which layer its panel stands. isPop: it pops up in a frame
    /// of its own.
    /// </summary>
    public sealed record WindowData(
        string ClassName,
        Func<WindowMediator> Make,
        WindowMediator.LayerType LayerType,
        WindowState State,
        bool isPop,
        FightBeneath Fight
    )
    {
        public bool HoldsFight => Fight == FightBeneath.Stands;
    }

    /// <summary>The storey above fills it at its start.</summary>
    public static OrderedDictionary<WindowID, WindowData> windowClass { get; internal set; } = [];

    public static WindowMediator.LayerType GetWindowLayerType(string className) => Find(className)?.LayerType ?? eRoot;

    public static bool GetWindowPop(string className) => Find(className)?.isPop ?? false;

    static WindowData? Find(string className)
    {
        foreach (var row in windowClass.Values)
            if (row.ClassName == className)
                return row;
        return null;
    }
}
