namespace Kilnheart;

/// <summary>Flies at the hero in a swinging line, for flytime seconds, or for good where that is not above 0.</summary>
public sealed class AIMove1031(EntityBase entity, float flytime = -1) : AIMoveBase(entity)
{
    const float WidestSwingDegrees = 50;

    /// <summary>Degrees of swing in a frame.</summary>
    public float peradd = 1;

    float swingDegrees;
    int swingSign;

    protected override void OnInitBase()
    {
        swingSign = MathQel.RandomSymbol();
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
            UpdateMoveData(Utils.GetDirection(Utils.getAngle(hero.position - Position) + swingDegrees));
        KeepMoving();
    }
}
