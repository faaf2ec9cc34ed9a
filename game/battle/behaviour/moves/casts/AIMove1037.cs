namespace Kilnheart;

/// <summary>Stands, and between its two fire clips sets three lines of fire into the room.</summary>
public sealed class AIMove1037(EntityBase entity) : AIMoveBase(entity)
{
    const int Bullet = 5037;
    const int Shots = 3;

    float windUpSeconds;

    protected override void OnInitBase() => windUpSeconds = PlaySkill("FireAttackPrev1");

    protected override void OnMoveUpdate()
    {
        if (!Reached(windUpSeconds))
            return;
        TimeLimit = Elapsed + PlaySkill("FireAttackEnd1");
        for (int i = 0; i < Shots; i++)
            m_Entity.Shoot(Bullet, Map.RandomPosition(), 90 * GameLogic.Random(0, 2));
    }
}
