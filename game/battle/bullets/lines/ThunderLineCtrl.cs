namespace Kilnheart;

/// <summary>A line between the middles of two actors: chained lightning, a buff that is handed on.</summary>
public sealed class ThunderLineCtrl : LineEffect
{
    EntityBase? from;
    EntityBase? to;

    public void UpdateEntity(EntityBase from, EntityBase to)
    {
        this.from = from;
        this.to = to;
        LateFrame();
    }

    protected override void LateFrame()
    {
        if (from.Exists() && to.Exists() && from.m_Body.Exists() && to.m_Body.Exists())
            UpdateLine(from.m_Body.DeadNode.Position, to.m_Body.DeadNode.Position);
    }
}
