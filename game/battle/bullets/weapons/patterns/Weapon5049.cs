namespace Kilnheart;

/// <summary>The Lobster Emperor: two fans that weave against each other.</summary>
public sealed class Weapon5049 : WeaponBase
{
    protected override void OnAttack() => QueueBurst(2, interval: .15f, FireRound);

    void FireRound(int round)
    {
        int curveId = round == 0 ? Bullet5046.WeaveCurveId : Bullet5046.MirroredWeaveCurveId;
        foreach (float angle in (ReadOnlySpan<float>)[-45, -15, 15, 45])
            CreateBulletOverride(angle)?.SetArgs(curveId);
    }
}
