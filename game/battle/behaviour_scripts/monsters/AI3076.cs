namespace Kilnheart;

/// <summary>The pepper mill dashes anywhere, leaving bullets on its way. An elite splits in two.</summary>
public sealed class AI3076 : AIScript
{
    const int DashEffect = 3100014;

    protected override void OnInit() =>
        Add(
            GetActionWindUp(),
            new AIMove1056(m_Entity, 1000, aimChance: 0, createdis: .86f, showEffect: true, DashEffect),
            GetActionWait(350)
        );

    protected override void OnDeadBefore()
    {
        if (IsElite)
            Divide(3006, 2);
    }
}
