namespace Kilnheart;

/// <summary>Grumpy hare and The Cauldron: sheds a cross of curving bullets every few units.</summary>
public sealed class Bullet5062 : BulletBase
{
    internal const int ShedBulletId = 5063;
    const float Spacing = 3.5f;

    float nextBurst;

    protected override void OnInit() => nextBurst = Spacing;

    protected override void OnFrame()
    {
        if (CurrentDistance <= nextBurst)
            return;
        nextBurst += Spacing;
        SpawnRing(ShedBulletId, 4, Node.Position, GameLogic.Random(0f, 360f));
    }
}
