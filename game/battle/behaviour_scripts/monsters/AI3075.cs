namespace Kilnheart;

/// <summary>The lonely boot runs straight at its target.</summary>
public sealed class AI3075 : AIScript
{
    protected override void OnInit() => Add(new AIMove1006(m_Entity, 800, 1000));
}
