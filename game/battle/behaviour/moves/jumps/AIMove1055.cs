namespace Kilnheart;

/// <summary>Stamps on where the hero stood. A stun brings it down early, but with the same shock.</summary>
public sealed class AIMove1055(EntityBase entity) : JumpMove(entity)
{
    const int ShockBullet = 5095;

    protected override void OnInitBase()
    {
        Jump(Hero?.position ?? Position, height: 5, crouch: .2f, flight: .4f);
        PlaySkill();
        MarkLanding();
    }

    protected override void OnMoveEnd()
    {
        SetOnGround();
        if (IsInPlay)
            m_Entity.Shoot(ShockBullet, m_Entity.m_Body.FootMask.Position, heading: 0);
    }
}
