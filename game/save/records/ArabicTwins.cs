using Engine.App;

namespace Kilnheart;

/// <summary>The warrior and his weapons look different to those who read Arabic: there their twins stand in.</summary>
static class ArabicTwins
{
    /// <summary>From a number to its twin's.</summary>
    const int Offset = 10;
    const int FirstPiece = 1010401;
    const int LastPiece = 1010406;

    public static bool AreShown => Texts.GetLanguage() == SystemLanguage.Arabic;

    /// <summary>The number of the body to show for a hero.</summary>
    public static int BodyOf(int hero) => hero == Heroes.Warrior && AreShown ? hero + Offset : hero;

    /// <summary>The number of the icon to show for a weapon.</summary>
    public static int WeaponOf(int weapon) =>
        weapon is >= FirstPiece and <= LastPiece && AreShown ? weapon + Offset : weapon;

    /// <summary>The number of the model or icon to show for a weapon in this hero's hands.</summary>
    public static int WeaponOf(int weapon, int hero) => hero == Heroes.Warrior ? WeaponOf(weapon) : weapon;
}
