namespace Kilnheart;

/// <summary>The camps by number.</summary>
public enum CampType
{
    None,
    Knight,
    Mercenary,
    War,
    Mage,
    Wanderer,
}
