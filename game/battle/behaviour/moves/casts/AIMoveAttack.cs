namespace Kilnheart;

/// <summary>
/// Plays a wind-up, with aim lines if asked, and then fires waves of fanned bullets while the closing clip plays. Bullet i
/// starts at startPos + i * posOffset, seen from the body, and flies startAngle + i * angleOffset off its facing.
/// </summary>
public class AIMoveAttack(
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
    int reboundCount
) : VolleyMove(entity, waveCount, waveDely)
{
    const float TurnSeconds = .1f;

    readonly RedLinesCtrl mRedLinesCtrl = new();
    float fireTime;

    /// <summary>The heading of the middle of the aim lines, while a wave has yet to follow them.</summary>
    float? lineAim;

    /// <summary>The lines follow the target until the shot, and no bullet is bound to them.</summary>
    protected virtual bool HasLooseLines => false;
    protected virtual Node Emitter => showRedLine ? m_Entity.m_Body.EffectMask : m_Entity.m_Body.Node;
    protected virtual float EmitterHeading => Facing;

    protected virtual void OnFired(BulletBase bullet) { }

    protected override void OnInitBase()
    {
        fireTime = float.PositiveInfinity;
        lineAim = null;
        if (!showRedLine)
            return;
        mRedLinesCtrl.Init(m_Entity, throughwall: false, reboundCount, bulletCount, angleOffset);
        AimLines();
    }

    protected override void OnMoveUpdate()
    {
        bool turning = lookTarget && !HasPassed(TurnSeconds);
        if (turning)
            m_Entity.m_AttackCtrl.RotateHero(Target);
        if (showRedLine && (turning || HasLooseLines))
            AimLines();
        if (Reached(TurnSeconds))
            fireTime = Elapsed + PlaySkill(preAniName);
        if (!Reached(fireTime))
            return;
        mRedLinesCtrl.DeInit();
        TimeLimit = Elapsed + (endAniName is "" or SkillEnd ? 0 : PlaySkill(endAniName));
        StartWaves();
    }

    protected override void OnMoveEnd() => mRedLinesCtrl.DeInit();

    protected override void CreateFire()
    {
        for (int i = 0; i < bulletCount; i++)
        {
            float heading = lineAim is { } aim
                ? aim + ((bulletCount - 1) / 2f - i) * angleOffset
                : EmitterHeading + startAngle + i * angleOffset + GameLogic.Random(-randAngle, randAngle);
            var from = Emitter.Position + Vector3.Transform(startPos + i * posOffset, Ballistics.Yaw(EmitterHeading));
            if (m_Entity.Shoot(bulletId, from, heading) is not { } bullet)
                continue;
            bullet.SetTarget(Target);
            OnFired(bullet);
        }
        lineAim = null;
    }

    void AimLines()
    {
        mRedLinesCtrl.Update();
        if (!HasLooseLines)
            lineAim = Target is { } target ? Utils.getAngle(target.position - Position) : Facing;
    }
}
