namespace Kilnheart;

/// <summary>Strolls and shoots, with shorter pauses.</summary>
public class AI3007 : AI3006
{
    protected override ActionBase Shoot() => GetActionAttackWait(WeaponID, 300, 500);
}
