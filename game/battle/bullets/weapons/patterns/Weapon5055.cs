namespace Kilnheart;

/// <summary>The Hall Organ: a wide fan that rebounds again and again.</summary>
public sealed class Weapon5055 : WeaponBase
{
    static readonly float[] angles = Angles.Fan(5, degrees: 150);

    protected override void OnAttack()
    {
        PlayVolleySound(VolleySounds.Puff);
        foreach (float angle in angles)
            CreateBulletOverride(angle)?.SetRebounds(6);
    }
}
