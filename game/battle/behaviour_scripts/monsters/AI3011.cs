namespace Kilnheart;

/// <summary>The gingerbread man chases the hero for as long as it lives.</summary>
public class AI3011 : AIScript
{
    protected override void OnInit() => Add(new AIMove1011(m_Entity, 0, 0));
}
