using Engine.Interface;

namespace Kilnheart;

/// <summary>A player's face in its frame.</summary>
public static class Portrait
{
    /// <param name="frameName">Empty for no frame.</param>
    public static void Show(Image face, Image frame, string faceName, string frameName)
    {
        face.Sprite = SpriteManager.GetRoleIcon(faceName);
        frame.Node.Active = frameName != "";
        if (frameName != "")
            frame.Sprite = SpriteManager.GetRoleKuangIcon(frameName);
    }
}
