namespace Kilnheart;

/// <summary>
/// Plays a wind-up, and then puts waves of bullets onto cells within range of its target; with centerOne the first of each
/// wave onto the target itself.
/// </summary>
public sealed class AITargetAttack(
    EntityBase entity,
    int bulletCount,
    int waveCount,
    string preAniName,
    string endAniName,
    int bulletId,
    float waveDely,
    bool centerOne,
    int range
) : VolleyMove(entity, waveCount, waveDely)
{
    float windUpSeconds;

    protected override void OnInitBase()
    {
        windUpSeconds = PlaySkill(preAniName);
        m_Entity.m_AttackCtrl.RotateHero(Target);
    }

    protected override void OnMoveUpdate()
    {
        if (!Reached(windUpSeconds))
            return;
        TimeLimit = Elapsed + PlaySkill(endAniName);
        StartWaves();
    }

    protected override void CreateFire()
    {
        if (Target is not { } target)
            return;
        for (int i = 0; i < bulletCount; i++)
        {
            var spot = centerOne && i == 0 ? target.position : SpotNear(target, range);
            m_Entity.Shoot(bulletId, spot.AtHeight(target.position.Y), Facing);
        }
    }
}
