namespace Kilnheart;

/// <summary>Bounces about, and splits in two once more.</summary>
public sealed class AI3009 : AIBase
{
    protected override void OnInit() => Add(new AIMove1007(m_Entity));

    protected override void OnDeadBefore() => Divide(3010, 2);
}
