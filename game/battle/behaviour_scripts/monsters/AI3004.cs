namespace Kilnheart;

/// <summary>The snapping flower stands and shoots, except in the tutorial.</summary>
public sealed class AI3004 : AIScript
{
    protected override void OnInit()
    {
        if (!GameLogic.Hold.Guide.GetFlowerAttack())
            return;
        if (IsElite)
            Add(GetActionWaitRandom(200, 400), GetActionAttackWait(WeaponID, 100, 300));
        else
            Add(GetActionWaitRandom(300, 600), GetActionWaitRandom(300, 600), GetActionAttackWait(WeaponID, 100, 500));
    }
}
