/*
 * Static front to UDataSupport, whose Instance is read anew at each use, so no state is kept here.
 * Only ChangeItemCount decides anything itself.
 */
namespace Kilnheart;

/// <summary>How the toolkit itself reads and changes the player's things.</summary>
public static class UInnerDataManager
{
    /// <summary>
    /// Inside this class the name Game means this property, not the class whose Resetting event is
    /// used elsewhere.
    /// </summary>
    static UDataSupport Game => UDataSupport.Instance;

    public static void OpenLevel(int levelTo) => Game.OpenLevel(levelTo);

    public static int MaxLevel => Game.PassedGameLevel;
    public static int CurrentLevel => Game.CurrentGameLevel;
    public static bool IsGaming => Game.IsGaming;
    public static string PakcageData => Game.GetPakcageData();

    public static int GetItemLevel(int itemId) => Game.GetItemLevel(itemId);

    public static void UpgradeItemLevel(int itemId, int levelUp) => Game.UpgradeItemLevel(itemId, levelUp);

    public static int GetItemCount(int itemId) => Game.GetItemCount(itemId);

    public static string? GetItemName(int itemId) => Game.GetItemName(itemId);

    public static void ChangeItemCount(int itemId, int count)
    {
        // The sign picks the way: 5 adds five, -3 uses three, and 0 counts as adding.
        if (count >= 0)
            Game.AddItemCount(itemId, count);
        else
            Game.UseItemCount(itemId, -count);
    }
}
