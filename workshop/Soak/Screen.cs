using Engine.Objects;
using Kilnheart;

namespace Workshop.Soaking;

/// <summary>What the player has in front of him.</summary>
static class Screen
{
    public static bool IsInRun =>
        WindowUI.IsWindowOpened(WindowID.WindowID_Battle)
        || WindowUI.IsWindowOpened(WindowID.WindowID_HangUpChallengeBattle);
    public static bool IsInMenu => WindowUI.IsWindowOpened(WindowID.WindowID_Main);

    /// <summary>A window lies over the menu's pages or the fight. The idle page and its challenges count as those.</summary>
    public static bool IsCovered =>
        WindowUI
            .OtherOpenPanels()
            .Any(panel =>
                panel != WindowUI.PanelOf(WindowID.WindowID_HangUp)
                && panel != WindowUI.PanelOf(WindowID.WindowID_HangUpChallengeBattle)
            );

    /// <summary>A run is on, and a window lies over it that has to hold it.</summary>
    public static bool IsFightHidden =>
        IsInRun && GameLogic.InGame && OpenWindows().Any(static id => UIResourceDefine.windowClass[id].HoldsFight);

    /// <summary>A run that no window interrupts.</summary>
    public static bool IsFighting =>
        IsInRun
        && !IdleBattle.IsSettingUp
        && GameLogic.Self.Exists()
        && !GameLogic.IsPauseHeld
        && !WindowUI.IsWindowOpened(WindowID.WindowID_GameOver);

    /// <summary>The menu's battle page, with nothing over it.</summary>
    public static bool IsHome => IsInMenu && !WindowUI.IsOtherWindowOpened() && Finger.Find("Button_Start") != null;

    public static string Windows => string.Join(", ", OpenWindows().Select(id => id.ToString()["WindowID_".Length..]));

    public static string Description =>
        $"Windows: {Windows}. Buttons: {string.Join(", ", Finger.Reachable().Select(button => button.Node.Name).Distinct())}."
        + (IsInRun && GameLogic.Self.Exists() ? $" {Fight}" : "");

    static string Fight =>
        $"{GameLogic.BattleData.GetMode()} {GameLogic.BattleData.ActiveID}, room {GameLogic.Room?.GetCurrentRoomID()}, "
        + $"map {GameLogic.Map.MapID}, door open: {GameLogic.Room?.IsDoorOpen()}, actors: "
        + string.Join(
            ", ",
            GameLogic
                .Entities.GetEntities()
                .Prepend(GameLogic.Self!)
                .Select(actor => $"{actor.ClassID} at {actor.position:0.0} with {actor.m_EntityData.CurrentHP}")
        );

    public static IEnumerable<WindowID> OpenWindows() =>
        UIResourceDefine.windowClass.Keys.Where(WindowUI.IsWindowOpened);

    /// <summary>The names from a node's panel down to it.</summary>
    public static string PathOf(Node node)
    {
        const int CanvasAndLayers = 2;
        var names = new List<string>();
        for (var at = node; at != null; at = at.Parent)
            names.Insert(0, at.Name);
        return string.Join('/', names.Skip(CanvasAndLayers).Where(name => name != "offset"));
    }
}
