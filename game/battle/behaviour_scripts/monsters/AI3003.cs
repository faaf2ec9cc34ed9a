/*
 * Queues waits and one shot of WeaponID; an elite skips the second wait and rests 200 to 400 ms
 * afterwards, not 400 to 600.
 */
namespace Kilnheart;

/// <summary>The toadstool stands and shoots.</summary>
public sealed class AI3003 : AIScript
{
    protected override void OnInit()
    {
        if (IsElite)
            Add(GetActionWaitRandom(600, 1000), GetActionAttackWait(WeaponID, 200, 400));
        else
            Add(GetActionWaitRandom(600, 1000), GetActionWaitRandom(300, 700), GetActionAttackWait(WeaponID, 400, 600));
    }
}
