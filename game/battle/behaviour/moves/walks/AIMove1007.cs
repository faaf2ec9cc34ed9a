namespace Kilnheart;

/// <summary>Sets off along a diagonal, and bounces off walls for good.</summary>
public sealed class AIMove1007(EntityBase entity) : AIMoveBase(entity)
{
    const float FirstLegSpeedFactor = 1.4142f;

    Vector3 heading;
    float speedFactor;

    protected override void OnInitBase()
    {
        heading = Unit(new Vector3(MathQel.RandomSymbol(), 0, MathQel.RandomSymbol()));
        speedFactor = FirstLegSpeedFactor;
        StartMoving();
    }

    protected override void OnMoveUpdate()
    {
        if (Bounce(ref heading, speedFactor, out var way))
            speedFactor = 1;
        UpdateMoveData(way, speedFactor);
        m_Entity.m_AttackCtrl.SetRotate(m_MoveData.angle);
        KeepMoving();
    }
}
