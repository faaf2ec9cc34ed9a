namespace Kilnheart;

/// <summary>The poison frog hops, and fires as it lands. An elite also spits bursts.</summary>
public class AI3013 : AIScript
{
    protected virtual int EliteWeapon => 1090;

    protected virtual ActionBase Rest() => GetActionWaitRandom(300, 600);

    protected override void OnInit()
    {
        var choice = OneOf((5, Sequence(GetActionWaitRandom(500, 1000), new AIMove1013(m_Entity), Rest())));
        if (IsElite)
            choice.AddAction(5, GetActionAttackWait(EliteWeapon, 1000, 1500));
        Add(choice);
    }
}
