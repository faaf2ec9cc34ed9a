namespace Kilnheart;

/// <summary>A boss whose shots bounce off the walls once. It never takes the same weapon twice in a row.</summary>
public abstract class AIReboundBossBase(params int[] weapons) : AIBossBase
{
    readonly WeightRandomCount patterns = new(1, weapons.Length);

    protected override void OnInitOnce()
    {
        foreach (string name in (string[])["ReboundWall", "ReboundWallMin", "ReboundWallMax"])
            m_Entity.m_EntityData.ExcuteAttributes(name, 1);
    }

    protected override void OnInit() =>
        Add(
            WhenTarget(
                GetActionAttack(weapons[patterns.GetRandom()]),
                GetActionWait(2000),
                new AIMove1018(m_Entity, 1000, 1000)
            )
        );
}
