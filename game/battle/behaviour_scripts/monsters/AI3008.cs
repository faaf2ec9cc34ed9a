namespace Kilnheart;

/// <summary>Bounces about, and splits in two.</summary>
public sealed class AI3008 : AIBase
{
    protected override void OnInit() => Add(new AIMove1007(m_Entity));

    protected override void OnDeadBefore() => Divide(3009, 2);
}
