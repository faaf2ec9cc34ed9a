namespace Kilnheart;

/// <summary>The usual script: its list begins with the start wait.</summary>
public abstract class AIScript : AIBase
{
    protected override void OnInitOnce() => AddStartWait();
}
