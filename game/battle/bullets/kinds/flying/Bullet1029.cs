namespace Kilnheart;

/// <summary>Garlic vampire: drops a bullet to either side every few units.</summary>
public sealed class Bullet1029 : BulletBase
{
    const int SideBulletId = 3005;
    const float Spacing = 4;

    float nextDrop;

    protected override void OnInit() => nextDrop = Spacing;

    protected override void OnFrame()
    {
        if (CurrentDistance < nextDrop)
            return;
        nextDrop += Spacing;
        SpawnRing(SideBulletId, 2, Node.Position, bulletAngle + 90);
    }
}
