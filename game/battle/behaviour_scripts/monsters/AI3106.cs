namespace Kilnheart;

/// <summary>The worried sheep runs from bombs, and never attacks.</summary>
public sealed class AI3106 : AIScript
{
    protected override void OnInit() => Add(new AIMoveBombField(m_Entity, 3), GetActionWait(600));
}
