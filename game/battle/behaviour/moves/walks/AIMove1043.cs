namespace Kilnheart;

/// <summary>
/// Walks for time milliseconds toward where its target stood, round what holds it up, and scatters bullets on the way.
/// </summary>
public sealed class AIMove1043(EntityBase entity, int time) : AIMoveBase(entity)
{
    const int Bullet = 5046;
    const float ShotSeconds = .3f;

    Vector3 goal;
    bool goesRound;

    protected override void OnInitBase()
    {
        TimeLimit = time / 1000f;
        goal = Target?.position ?? Position;
        Head();
        StartMoving();
    }

    protected override void OnMoveUpdate()
    {
        if (Every(ShotSeconds))
            m_Entity.Shoot(Bullet, m_Entity.Above(2), GameLogic.Random(0f, 360f));
        if (IsHeldUp || goesRound)
            Head();
        KeepMoving();
    }

    /// <summary>Once the way to the goal is clear, it keeps this heading, also beyond the goal.</summary>
    void Head()
    {
        var next = Obstacles.FindNextPoint(goal);
        goesRound = next != goal;
        UpdateMoveData(HeadingToOrAny(next));
    }
}
