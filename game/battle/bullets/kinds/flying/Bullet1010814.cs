namespace Kilnheart;

/// <summary>A disc that passes walls, stops at the first enemy and grinds everything around it there.</summary>
public sealed class Bullet1010814 : BulletBase
{
    const float FlyingRadius = .3f;
    const float GrindingRadius = 2.8f;
    const float GrindSeconds = 3;

    /// <summary>The size of the grinding disc's picture, as a factor on the flying one's.</summary>
    const float GrindingScale = 4;

    bool passedWall;
    float? grindEnds;

    protected override void OnInit()
    {
        passedWall = false;
        grindEnds = null;
        SetRadius(FlyingRadius);
        childMesh?.LocalScale = Vector3.One;
    }

    protected override void HitWall()
    {
        if (passedWall)
            return;
        passedWall = true;
        BeginSecondPass();
    }

    protected override void TriggerExtra(EntityBase entity)
    {
        grindEnds ??= Age + GrindSeconds;
        SetRadius(GrindingRadius);
        childMesh?.LocalScale = new(GrindingScale);
        base.TriggerExtra(entity);
    }

    protected override void OnUpdate()
    {
        if (grindEnds is not { } end)
            OnMove(FrameDistance);
        else if (HasReached(end))
            DeInit();
    }
}
