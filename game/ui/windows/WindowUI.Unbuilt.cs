namespace Kilnheart;

// TODO: this file goes when every window of the table has its classes.
public static partial class WindowUI
{
    public static bool IsBuilt(WindowID id) => Names.TypeOf(UIResourceDefine.windowClass[id].ClassName) != null;

    /// <summary>Opens the window, or tells the player that it is still to come.</summary>
    public static void ShowWindowIfBuilt(WindowID id)
    {
        if (IsBuilt(id))
            ShowWindow(id);
        else
            TipsUIManager.Instance.Show(GameLogic.Hold.Language.GetLanguageByTID("Main_CommingSoon"));
    }
}
