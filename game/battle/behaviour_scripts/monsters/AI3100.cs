namespace Kilnheart;

/// <summary>The generous squirrel wanders, and half of the time throws a burr, which then rolls by itself.</summary>
public sealed class AI3100 : AIScript
{
    const int Burr = 3002;
    const int ThrownBurrWeapon = 1081;

    protected override void OnInitOnce()
    {
        bReRandom = true;
        InitCallData(Burr, alivecount: 3, Unlimited, percount: 1, radiusmin: 1, radiusmax: 10);
        base.OnInitOnce();
    }

    protected override void OnInit()
    {
        Add(Times(GameLogic.Random(1, 3), () => new AIMove1002(m_Entity, 500, 1000)));
        if (GameLogic.Roll(.5f) && GetCanCall(Burr))
            AddActionAddCall(Burr, ThrownBurrWeapon);
    }
}
