namespace Kilnheart;

/// <summary>The Old Stump: five fans that start from a narrow and a wide row by turns.</summary>
public sealed class Weapon5007 : WeaponBase
{
    const float DegreesApart = 20;
    const float NarrowSpacing = .2f;
    const float WideSpacing = .4f;

    protected override void OnAttack() => QueueBurst(5, interval: .15f, FireRound);

    void FireRound(int round)
    {
        PlayVolleySound(VolleySounds.Spray);
        float spacing = round % 2 == 0 ? NarrowSpacing : WideSpacing;
        for (int place = -2; place <= 2; place++)
            CreateBulletOverride(Vector3.UnitX * (place * spacing), place * DegreesApart);
    }
}
