using Engine.Assets;
using Engine.Drawing;
using Kilnheart;

namespace Qel.Util;

/// <summary>Whole figures from their parts.</summary>
public static class ModelUtils
{
    /// <summary>
    /// A body with its weapon in its left hand. One that has no such hand leaves the weapon where it was made.
    /// </summary>
    public static Node? GenerateModel(string bodyPath, string? weaponPath = null)
    {
        var body = ResourceManager.Load<Template>(bodyPath)?.Make();
        if (
            body == null
            || string.IsNullOrEmpty(weaponPath)
            || ResourceManager.Load<Template>(weaponPath)?.Make() is not { } weapon
        )
            return body;
        if (body.Get<BodyMask>()?.LeftWeapon is not { } hand)
            return body;
        GameTools.SetParentNormal(weapon, hand);
        if (weapon.GetBelow<Body>(true) is { } clay)
            clay.OutlineWidth = 0;
        return body;
    }
}
