using Engine.Drawing;

namespace Kilnheart;

/// <summary>Beside a camera that looks at a chest: keeps the same width in view on every screen.</summary>
public sealed class BoxCameraCtrl : Component
{
    protected override void Created() => Get<Camera>()!.Size *= GameLogic.WidthScale;
}
