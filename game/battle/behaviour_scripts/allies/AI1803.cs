namespace Kilnheart;

/// <summary>The wind-up racer, a helper: it arms itself after a second, and then runs at an enemy.</summary>
public sealed class AI1803 : AIBase
{
    protected override void OnInitOnce()
    {
        bReRandom = true;
        Add(GetActionWaitDelegate(1000, () => m_Entity.SetCollider(true)));
    }

    protected override void OnInit() => Add(new AIMove1006(m_Entity, 600, 1000), new AIMove1009(m_Entity));
}
