namespace Kilnheart;

/// <summary>The ram walks up to the hero and butts; an elite three times.</summary>
public class AI3014 : AIScript
{
    protected virtual int LongestWalkMs => 1500;

    protected virtual ActionBase Butt() => new AIMove1014(m_Entity, 400);

    protected override void OnInit() =>
        Add(
            GetActionWait(1100),
            new AIMove1011(m_Entity, 600, LongestWalkMs),
            Times(IsElite ? 3 : 1, () => Sequence(Butt(), GetActionWait(400)))
        );
}
