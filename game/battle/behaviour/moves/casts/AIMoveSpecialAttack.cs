using Engine.Physics;

namespace Kilnheart;

/// <summary>
/// The fanned attack from one of the body's numbered points, if bulletPos begins with such a number. Those bullets stay on
/// the point, and their boxes get a size of their own.
/// </summary>
public sealed class AIMoveSpecialAttack(
    EntityBase entity,
    int bulletCount,
    int waveCount,
    Vector3 startPos,
    Vector3 posOffset,
    float startAngle,
    float angleOffset,
    string preAniName,
    string endAniName,
    int bulletId,
    float randAngle,
    float waveDely,
    bool lookTarget,
    bool showRedLine,
    int reboundCount,
    string bulletPos,
    Vector3 bulletBoxScale
)
    : AIMoveAttack(
        entity,
        bulletCount,
        waveCount,
        startPos,
        posOffset,
        startAngle,
        angleOffset,
        preAniName,
        endAniName,
        bulletId,
        randAngle,
        waveDely,
        lookTarget,
        showRedLine,
        reboundCount
    )
{
    readonly Node? point = int.TryParse(bulletPos.Split(',')[0], out int number)
        ? entity.m_Body.tran_points.ElementAtOrDefault(number)
        : null;

    protected override bool HasLooseLines => true;
    protected override Node Emitter => point ?? m_Entity.m_Body.Node;
    protected override float EmitterHeading => point?.Angles.Y ?? Facing;

    protected override void OnFired(BulletBase bullet)
    {
        if (point == null)
            return;
        bullet.RideOn(point);
        bullet.Get<BoxCollider>()?.Size = bulletBoxScale;
    }
}
