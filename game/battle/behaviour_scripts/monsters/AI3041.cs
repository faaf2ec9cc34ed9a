namespace Kilnheart;

/// <summary>The four-way jug, a turret, aims along a cross, and then fires.</summary>
public sealed class AI3041 : AIScript
{
    readonly AimedCross cross = new();

    protected override void OnInit() =>
        Add(
            GetActionWait(2000),
            GetActionDelegate(() => cross.Aim(m_Entity)),
            GetActionWait(1000),
            GetActionDelegate(() => cross.Fire(m_Entity, WeaponID)),
            GetActionWait(2000)
        );

    protected override void OnAIDeInit() => cross.RemoveLines();
}
