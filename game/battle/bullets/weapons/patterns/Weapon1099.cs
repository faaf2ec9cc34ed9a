namespace Kilnheart;

/// <summary>Vulture in a collar: a fan that starts on a ring around its owner.</summary>
public sealed class Weapon1099 : WeaponBase
{
    protected override void OnAttack()
    {
        foreach (float angle in (ReadOnlySpan<float>)[-60, -20, 20, 60])
            FireOutward(angle, radius: 2);
    }
}
