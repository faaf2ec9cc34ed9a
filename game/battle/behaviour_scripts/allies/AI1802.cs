namespace Kilnheart;

/// <summary>
/// The knight's helmet, a helper: it circles its owner until there is an enemy, then backs off and dashes at it.
/// </summary>
public sealed class AI1802 : AIScript
{
    protected override void OnInit() => Add(new AIMove1003((EntityCallBase)m_Entity), new AIMove1005(m_Entity));
}
