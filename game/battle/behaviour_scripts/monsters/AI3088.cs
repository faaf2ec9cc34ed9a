namespace Kilnheart;

/// <summary>
/// The juggling bear wanders for two to four legs, and then throws a cross of bullets that moves with it.
/// </summary>
public sealed class AI3088 : AIScript
{
    const int Shots = 4;

    int legsLeft;

    protected override void OnInit()
    {
        DrawLegs();
        Add(new AIMove1002(m_Entity, 800, 1500), If(() => --legsLeft == 0, GetActionWaitShot(0, ThrowCross)));
    }

    void DrawLegs() => legsLeft = GameLogic.Random(2, 5);

    void ThrowCross()
    {
        for (int i = 0; i < Shots; i++)
            m_Entity.Shoot(WeaponID, m_Entity.m_Body.EffectMask.Position, i * 360f / Shots)?.RideOn(m_Entity.Node);
        DrawLegs();
    }
}
