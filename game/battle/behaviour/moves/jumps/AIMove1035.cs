namespace Kilnheart;

/// <summary>
/// Jumps to a cell range cells away, or with the chance ratio onto a hero within playerrange. An elite lands with a ring
/// of bullets.
/// </summary>
public sealed class AIMove1035(EntityBase entity, int range, float playerrange, float ratio) : JumpMove(entity)
{
    const float UnitsPerSecond = 7;
    const int JumpSound = 5100007;
    const int Bullet = 5061;

    protected override int? CurveId => 100023;

    protected override void OnInitBase()
    {
        var spot =
            Hero is { } hero && DistanceTo(hero.position) < playerrange && GameLogic.Roll(ratio)
                ? hero.position
                : SpotOnRing(m_Entity, range);
        Jump(spot, height: 5, crouch: 0, flight: DistanceTo(spot) / UnitsPerSecond);
        TurnTo(spot);
        PlaySound(JumpSound);
        PlaySkill("Jump3011");
    }

    protected override void OnLanded()
    {
        if (m_Entity.IsElite)
            m_Entity.ShootRing(Bullet, m_Entity.Above(.5f), count: 6, GameLogic.Random(0, 360));
    }
}
