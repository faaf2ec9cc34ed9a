namespace Kilnheart;

/// <summary>The Hall Organ: a rain on free cells all over the room.</summary>
public sealed class Weapon5054 : WeaponBase
{
    protected override void OnAttack() => QueueBurst(23, interval: .05f, _ => FireAt(GameLogic.Map.RandomPosition()));
}
