/*
 * Repeats a wait, an aimed attack and two more waits; being an elite changes only the lengths of
 * the waits.
 */
namespace Kilnheart;

/// <summary>The candle apprentice stands, takes aim and shoots.</summary>
public sealed class AI3097 : AIScript
{
    protected override void OnInit()
    {
        // The three waits add up to 900 to 1800 for an elite, against 1500 to 3000 otherwise.
        if (IsElite)
            Add(
                GetActionWaitRandom(400, 800),
                GetActionAttackSpecial(WeaponID),
                GetActionWaitRandom(200, 400),
                GetActionWaitRandom(300, 600)
            );
        else
            Add(
                GetActionWaitRandom(600, 1200),
                GetActionAttackSpecial(WeaponID),
                GetActionWaitRandom(400, 800),
                GetActionWaitRandom(500, 1000)
            );
    }
}
