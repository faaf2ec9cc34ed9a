namespace Kilnheart;

/// <summary>The birthday cake, a turret, fires rings.</summary>
public sealed class AI3049 : AIScript
{
    protected override void OnInit() =>
        Add(
            GetActionWaitShot(3000, () => m_Entity.ShootRing(WeaponID, m_Entity.m_Body.LeftBullet.Position, count: 10))
        );
}
