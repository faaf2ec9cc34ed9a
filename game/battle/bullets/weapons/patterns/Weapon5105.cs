namespace Kilnheart;

/// <summary>The Thunder Drummer: five to seven rebounding bullets at random angles.</summary>
public sealed class Weapon5105 : WeaponBase
{
    protected override void OnAttack()
    {
        PlayVolleySound(VolleySounds.Puff);
        for (int left = GameLogic.Random(5, 8); left > 0; left--)
            CreateBulletOverride(Angles.Within(75))?.SetRebounds(2);
    }
}
