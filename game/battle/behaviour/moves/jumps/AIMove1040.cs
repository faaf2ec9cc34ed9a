namespace Kilnheart;

/// <summary>Jumps to a cell range cells from the hero, and lands with a ring of bullets.</summary>
public sealed class AIMove1040(EntityBase entity, int range) : JumpMove(entity)
{
    /// <summary>Seconds in the air.</summary>
    const float FlightSeconds = .65f;
    const int Bullet = 5043;

    protected override int? CurveId => 100010;

    protected override void OnInitBase()
    {
        var spot = SpotOnRing(Hero ?? m_Entity, range);
        Jump(spot, height: 6, crouch: 0, FlightSeconds, rest: Math.Max(0, PlaySkill() - FlightSeconds));
        TurnTo(spot);
        MarkLanding();
    }

    protected override void OnLanded() => m_Entity.ShootRing(Bullet, m_Entity.Above(), count: 8);
}
