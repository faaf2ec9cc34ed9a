namespace Kilnheart;

/// <summary>The spoon thief shoots, and stalks the hero.</summary>
public class AI3081 : AIScript
{
    protected override void OnInit() =>
        Add(
            GetActionAttackWait(WeaponID, 1000, 1500),
            new AIMove1018(m_Entity, 500, 1500),
            GetActionWaitRandom(200, 400)
        );
}
