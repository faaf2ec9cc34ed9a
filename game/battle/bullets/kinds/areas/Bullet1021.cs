namespace Kilnheart;

/// <summary>Flying pig: a rock that appears high over its spot, hangs there, and drops.</summary>
public sealed class Bullet1021 : BulletHitOnceBase
{
    const float GrowSeconds = .3f;
    const float DropStarts = 1.2f;
    const float DropEnds = 1.4f;
    const float HangHeight = 5;

    protected override void OnInit()
    {
        base.OnInit();
        BulletModelShow(true);
        OnFrame();
    }

    protected override void OnFrame()
    {
        float dropped = MathQel.Clamp01((Age - DropStarts) / (DropEnds - DropStarts));
        childMesh?.LocalScale = new(MathQel.Clamp01(Age / GrowSeconds));
        childMesh?.Position = Node.Position.AtHeight(HangHeight * (1 - dropped));
    }
}
