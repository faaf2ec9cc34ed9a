namespace Kilnheart;

/// <summary>Leaps onto where its target stood, and lands with four diagonal bullets.</summary>
public sealed class AIMove1054(EntityBase entity) : JumpMove(entity)
{
    const int Bullet = 5077;

    protected override void OnInitBase()
    {
        if (Target is not { position: var spot })
        {
            End();
            return;
        }
        Jump(spot, height: 0, crouch: .4f, flight: .6f, rest: 1.1f);
        CrossesObstacles = true;
        TurnTo(spot);
        MarkLanding();
        AddClipSpeed(Skill, -.5f);
        PlaySkill();
    }

    protected override void OnLanded() => m_Entity.ShootRing(Bullet, m_Entity.Above(), count: 4, firstHeading: 45);
}
