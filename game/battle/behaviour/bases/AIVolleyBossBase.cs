namespace Kilnheart;

/// <summary>A boss that fires one of four volleys, the later two being the longer ones, and then walks up to the hero.</summary>
public abstract class AIVolleyBossBase(int firstWeapon, int longestWalkMs) : AIBase
{
    protected override void OnInit() =>
        Add(
            GetActionWaitRandom(200, 500),
            WhenTarget(
                OneOf((20, Volley(0, 2000)), (20, Volley(1, 2000)), (20, Volley(2, 2500)), (20, Volley(3, 2500)))
            )
        );

    ActionSequence Volley(int index, int restMs) =>
        Sequence(
            GetActionAttack(firstWeapon + index),
            GetActionWait(restMs),
            new AIMove1018(m_Entity, 1000, longestWalkMs)
        );
}
