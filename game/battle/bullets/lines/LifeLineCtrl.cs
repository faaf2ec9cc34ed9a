namespace Kilnheart;

/// <summary>The life link between two actors. It returns to its pool when one of them dies.</summary>
public sealed class LifeLineCtrl : LineEffect
{
    /// <summary>Called when the line ends by itself.</summary>
    public Action? mCacheEvent;

    EntityBase? source;
    EntityBase? target;
    bool bStart;

    public void UpdateEntity(EntityBase source, EntityBase target)
    {
        this.source = source;
        this.target = target;
        bStart = true;
    }

    protected override void LateFrame()
    {
        if (!bStart)
            return;
        if (source.IsAlive() && target.IsAlive())
        {
            UpdateLine(source.m_Body.EffectMask.Position, target.m_Body.EffectMask.Position);
            return;
        }
        mCacheEvent?.Invoke();
        Cache();
    }

    public void Cache()
    {
        if (!bStart)
            return;
        bStart = false;
        mCacheEvent = null;
        GameLogic.EffectCache(Node);
    }
}
