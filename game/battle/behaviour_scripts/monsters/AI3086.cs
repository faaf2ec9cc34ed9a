namespace Kilnheart;

/// <summary>The barrel donkey walks straight at its target.</summary>
public sealed class AI3086 : AIScript
{
    protected override void OnInit() => Add(new AIMove1006(m_Entity, 1800, 2500));
}
