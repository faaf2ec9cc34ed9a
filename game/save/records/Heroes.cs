namespace Kilnheart;

/// <summary>The four heroes by name, as tables, saves and the battle number them. RoleIds lists their other forms too.</summary>
public static class Heroes
{
    public const int Archer = (int)RoleIds.role01;
    public const int Warrior = (int)RoleIds.role02;
    public const int Mage = (int)RoleIds.role03;
    public const int Thief = (int)RoleIds.role04;

    public static readonly int[] All = [Archer, Warrior, Mage, Thief];

    public static bool Has(int id) => id is >= Archer and <= Thief;

    /// <summary>Its place in lists that have one entry for each hero.</summary>
    public static int IndexOf(int hero) => hero - Archer;

    public static string NameOf(int hero) => Say($"Role_{IndexOf(hero)}");
}
