using Engine.Drawing;

namespace Kilnheart;

/// <summary>Scrolls the texture of the line or trail on its node, in a material of its own.</summary>
public sealed class AnimationScrollTexture : Component
{
    /// <summary>Whole textures a second.</summary>
    public float SpeedX = .25f;
    public float SpeedY = .25f;

    Material? mRenderMat;

    protected override void Created() => mRenderMat = Get<Painter>()?.Material;

    protected override void Frame()
    {
        if (mRenderMat == null)
            return;
        var offset = mRenderMat.Offset + new Vector2(SpeedX, SpeedY) * Clock.Delta;
        mRenderMat.Offset = offset - new Vector2(MathF.Floor(offset.X), MathF.Floor(offset.Y));
    }
}
