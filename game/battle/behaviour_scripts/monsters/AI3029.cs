namespace Kilnheart;

/// <summary>The apple worm comes up beside the hero, and shoots.</summary>
public sealed class AI3029 : AIGroundBase
{
    protected override void OnInit() => Add(new AIMove1027(m_Entity, 2), GetActionAttackWait(WeaponID, 300, 600));
}
