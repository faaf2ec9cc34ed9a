namespace Kilnheart;

/// <summary>A low, quick hop over whatever lies between it and a cell range cells away.</summary>
public sealed class AIMove1024(EntityBase entity, int range) : JumpMove(entity)
{
    protected override void OnInitBase()
    {
        if (Hero == null)
        {
            End();
            return;
        }
        var spot = SpotOnRing(m_Entity, range);
        Jump(spot, height: .5f, crouch: .15f, flight: .35f, rest: .8f);
        CrossesObstacles = true;
        TurnTo(spot);
        PlaySkill();
    }
}
