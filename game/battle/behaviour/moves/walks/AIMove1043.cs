namespace Kilnheart;

/// <summary>Walks for time milliseconds toward where its target stood, and scatters bullets on the way.</summary>
public sealed class AIMove1043(EntityBase entity, int time) : AIMoveBase(entity)
{
    const int Bullet = 5046;
    const float ShotSeconds = .3f;

    protected override void OnInitBase()
    {
        TimeLimit = time / 1000f;
        UpdateMoveData(HeadingToOrAny(Target?.position ?? Position));
        StartMoving();
    }

    protected override void OnMoveUpdate()
    {
        if (Every(ShotSeconds))
            m_Entity.Shoot(Bullet, m_Entity.Above(2), GameLogic.Random(0f, 360f));
        KeepMoving();
    }
}
