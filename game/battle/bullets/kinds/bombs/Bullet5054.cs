namespace Kilnheart;

/// <summary>A drop of rain: it is put on a spot of the ground, and falls there from high above.</summary>
public sealed class Bullet5054 : BulletSlopeBase
{
    const float FallHeight = 14;

    protected override void OnInit()
    {
        Node.Position = StartPosition.AtHeight(FallHeight);
        base.OnInit();
    }
}
