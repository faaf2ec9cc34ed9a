namespace Kilnheart;

/// <summary>Mortar camel: a piece of debris that comes down around its shooter's nearest enemy.</summary>
public sealed class Bullet1047 : BulletBase
{
    const float LargestMiss = 3;

    protected override void OnInit()
    {
        Speed *= GameLogic.Random(1f, 1.5f);
        Parabola_MaxHeight = GameLogic.Random(2f, 5f);
        float distance = GameLogic.Random(-LargestMiss, LargestMiss);
        if (m_Entity.Exists() && GameLogic.FindTarget(m_Entity) is { } enemy)
            distance += Vector3.Distance(m_Entity.position, enemy.position);
        SetPosFromTarget(distance);
    }
}
