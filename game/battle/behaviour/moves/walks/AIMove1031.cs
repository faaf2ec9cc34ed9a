namespace Kilnheart;

/// <summary>Flies at the hero in a swinging line, for flytime seconds, or for good where that is not above 0.</summary>
public sealed class AIMove1031(EntityBase entity, float flytime = -1) : AIMoveBase(entity)
{
    const float WidestSwingDegrees = 50;

    /// <summary>While others are at the hero it flies round them.</summary>
    const float CircleDegrees = 100;

    /// <summary>Degrees of swing in a frame.</summary>
    public float peradd = 1;

    float swingDegrees;
    int circleSign;
    int swingSign;

    protected override void OnInitBase()
    {
        swingSign = MathQel.RandomSymbol();
        circleSign = swingSign;
        if (flytime > 0)
            TimeLimit = flytime;
        StartMoving();
    }

    protected override void OnMoveUpdate()
    {
        swingDegrees += swingSign * peradd;
        if (Math.Abs(swingDegrees) >= WidestSwingDegrees)
            swingSign = -Math.Sign(swingDegrees);
        if (Hero is { } hero)
        {
            float angle = Utils.getAngle(hero.position - Position);
            UpdateMoveData(m_Entity.KeepApart(Utils.GetDirection(angle + swingDegrees)));
            if (HasToWait())
                UpdateMoveData(Circle(angle));
        }
        KeepMoving();
    }

    Vector3 Circle(float angle)
    {
        if (Obstacles.IsHeldUp)
        {
            circleSign = -circleSign;
            Obstacles.Reset();
        }
        return Utils.GetDirection(angle + circleSign * CircleDegrees);
    }
}
