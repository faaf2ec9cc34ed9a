namespace Kilnheart;

/// <summary>The sneezy pincushion wanders, and every two seconds scatters bullets all around.</summary>
public sealed class AI3064 : AIScript
{
    const int Shots = 15;

    protected override void OnInit()
    {
        Add(new AIMove1002(m_Entity, 1000));
        ShootEvery(2, Scatter);
    }

    void Scatter()
    {
        for (int i = 0; i < Shots; i++)
            m_Entity.Shoot(WeaponID, m_Entity.Above(), GameLogic.Random(0f, 360f));
    }
}
