namespace Kilnheart;

/// <summary>The baby jelly bounces about.</summary>
public class AI3010 : AIBase
{
    protected override void OnInit() => Add(new AIMove1007(m_Entity));
}
