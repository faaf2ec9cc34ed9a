/*
 * Picks effect template paths by element; each method has a fallback path, so neither rejects an
 * element.
 */
namespace Kilnheart;

/// <summary>The templates by which a bullet shows its shooter's elements.</summary>
public static class ElementLooks
{
    /// <summary>
    /// Every element but eIce, even eFire, gets the poison trail.
    /// </summary>
    public static string TrailPath(EElementType element) =>
        element == EElementType.eIce ? "Effect/Attributes/IceTrail" : "Effect/Attributes/PoisonTrail";

    public static string HeadPath(EElementType element) =>
        element switch
        {
            EElementType.eThunder => "Effect/Attributes/ThunderHead",
            EElementType.eFire => "Effect/Attributes/FireHead",
            _ => "Effect/Attributes/ThunderFireHead",
        };
}
