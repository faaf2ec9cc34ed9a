namespace Kilnheart;

/// <summary>A burrower. Broken ground lies around it while it is up.</summary>
public abstract class AIGroundBase : AIScript
{
    GroundBreak? ground;

    public void GroundShow(bool value) => ground?.Show(value);

    protected override void OnInitOnce()
    {
        ground ??= new GroundBreak(m_Entity);
        base.OnInitOnce();
    }
}
