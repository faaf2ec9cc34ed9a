namespace Kilnheart;

/// <summary>The polished beetle walks less than the ram, and butts farther.</summary>
public sealed class AI3023 : AI3014
{
    protected override int LongestWalkMs => 1000;

    protected override ActionBase Butt() => new AIMove1021(m_Entity, 600);
}
