namespace Kilnheart;

/// <summary>The weepy onion strolls and shoots like the chilli in boots, with shorter pauses.</summary>
public class AI3007 : AI3006
{
    protected override ActionBase Shoot() => GetActionAttackWait(WeaponID, 300, 500);
}
