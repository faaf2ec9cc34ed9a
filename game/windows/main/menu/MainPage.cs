namespace Kilnheart;

/// <summary>The pages of the main menu from left to right; the number is that of the tab too.</summary>
public enum MainPage
{
    Shop,
    Equip,
    Battle,
    Idle,
    Mercenary,
    Camp,
}
