using Engine.Drawing;

namespace Kilnheart;

/// <summary>How the windows of the corps read and show its levels.</summary>
static class CorpsLevels
{
    public const int LevelsPerRank = 10;

    /// <summary>The level at which the thief joins.</summary>
    public const int OfThief = 30;

    public static Mercenary_Mercenary Current => Row(LocalSave.Instance.GetUserInfo().MercenaryLevel);

    /// <summary>Beyond the top it is the top level's row.</summary>
    public static Mercenary_Mercenary Row(int level) =>
        LocalModelManager.Instance.Mercenary_MercenaryModel.GetBeanById(
            Math.Clamp(level, 1, LocalSave.Instance.maxMercenaryLevel)
        )!;

    /// <summary>The rank's name with the step within it, 1 to 10.</summary>
    public static string Title(Mercenary_Mercenary row) => Say(row.LevelName, (row.Level - 1) % LevelsPerRank + 1);

    public static Sprite? Shield(Mercenary_Mercenary row) =>
        SpriteManager.GetMercenaryIcon($"Rank{(row.Level - 1) / LevelsPerRank + 1}");

    /// <summary>Health, energy, attack and resistance.</summary>
    public static List<string> Bonuses(Mercenary_Mercenary row) =>
        LocalModelManager.Instance.Mercenary_MercenaryModel.GetMercenaryShowAddAttr(row.GetProptyAdd, IsBaby: false);
}
