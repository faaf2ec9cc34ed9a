using Engine.Drawing;

namespace Kilnheart;

/// <summary>Puts the interface's camera over the whole page.</summary>
public sealed class UICameraCtrl : Component
{
    public Camera? mCamera;

    protected override void FirstFrame()
    {
        if (mCamera != null)
            mCamera.Size = GameLogic.Height / 2;
        Node.LocalPosition = new(GameLogic.Width / 2, GameLogic.Height / 2, -100);
        Destroy();
    }
}
