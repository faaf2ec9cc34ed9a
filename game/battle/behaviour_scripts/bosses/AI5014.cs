namespace Kilnheart;

/// <summary>Bounces from wall to wall, and splits in two.</summary>
public sealed class AI5014 : AIBase
{
    protected override void OnInit() => Add(new AIMove1007(m_Entity));

    protected override void OnDeadBefore() => Divide(3058, 2);
}
