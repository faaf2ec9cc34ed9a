namespace Kilnheart;

/// <summary>Bounces about.</summary>
public class AI3060 : AIScript
{
    protected override void OnInit() => Add(new AIMove1007(m_Entity));
}
