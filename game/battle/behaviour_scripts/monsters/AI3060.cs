namespace Kilnheart;

/// <summary>The last spoonful of pudding bounces about.</summary>
public class AI3060 : AIScript
{
    protected override void OnInit() => Add(new AIMove1007(m_Entity));
}
