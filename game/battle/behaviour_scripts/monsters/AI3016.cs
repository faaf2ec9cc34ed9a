namespace Kilnheart;

/// <summary>The training dummy stands still.</summary>
public sealed class AI3016 : AIBase
{
    protected override void OnInit() => Add(new AIMove1020(m_Entity));
}
