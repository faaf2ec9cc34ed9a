namespace Kilnheart;

/// <summary>Pounces on a hero who is nearer than findrange; otherwise hops to a cell nearby.</summary>
public sealed class AIMove1045(EntityBase entity, float findrange) : JumpMove(entity)
{
    protected override void OnInitBase()
    {
        var spot = Hero is { } hero && DistanceTo(hero.position) < findrange ? hero.position : SpotNear(m_Entity, 3);
        Jump(spot, height: 3, crouch: .15f, flight: .6f);
        TurnTo(spot);
        PlaySkill();
    }
}
