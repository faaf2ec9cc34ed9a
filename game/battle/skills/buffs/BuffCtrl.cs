namespace Kilnheart;

/// <summary>The buffs and debuffs on one actor.</summary>
public sealed class BuffCtrl(EntityBase entity)
{
    /// <summary>At most one of each id: a new application refreshes it.</summary>
    readonly List<BuffAloneBase> mBuffs = [];

    /// <summary>Those that stack: each application runs by itself.</summary>
    readonly List<BuffAloneBase> mOverBuffs = [];
    readonly List<BuffAloneBase> pass = [];
    bool removed;

    public int Count => mBuffs.Count + mOverBuffs.Count;

    public bool Has(int buffId) => Find(mBuffs, buffId) != null || Find(mOverBuffs, buffId) != null;

    public void AddBuff(EntityBase? source, int buffId, ReadOnlySpan<float> args)
    {
        if (RowOf(buffId) is not { } row)
            return;
        if (Find(mBuffs, buffId) is { } running)
        {
            running.ResetBuffTime(force: false);
            return;
        }
        var buff = getBuff(source, row, args);
        // Its first hit may have killed the holder.
        if (removed)
            buff.Remove();
        else
            (row.OverType == 0 ? mBuffs : mOverBuffs).Add(buff);
    }

    /// <summary>Stacking buffs are not touched: they run out by themselves.</summary>
    public void RemoveBuff(int buffId)
    {
        if (RowOf(buffId) != null && Find(mBuffs, buffId) is { } buff)
            End(buff);
    }

    public void OnUpdate()
    {
        // A tick may add buffs, or end all of them by killing the holder.
        pass.AddRange(mBuffs);
        for (int i = mOverBuffs.Count - 1; i >= 0; i--)
            pass.Add(mOverBuffs[i]);
        foreach (var buff in pass)
            buff.OnUpdate();
        foreach (var buff in pass)
            if (buff.IsEnd)
                End(buff);
        pass.Clear();
    }

    /// <summary>Ends every buff, when the actor leaves play.</summary>
    public void OnRemove()
    {
        removed = true;
        while (mBuffs.Count > 0)
            End(mBuffs[0]);
        while (mOverBuffs.Count > 0)
            End(mOverBuffs[0]);
    }

    BuffAloneBase getBuff(EntityBase? source, Buff_alone row, ReadOnlySpan<float> args)
    {
        var buff = Names.Make<BuffAloneBase>(BuffRule.Of(row).ClassName) ?? new BuffAloneBase();
        buff.Init(entity, source, row, args);
        return buff;
    }

    static Buff_alone? RowOf(int buffId)
    {
        var row = LocalModelManager.Instance.Buff_alone.GetBeanById(buffId);
        if (row == null)
            Log.Once($"There is no buff {buffId}.");
        return row;
    }

    static BuffAloneBase? Find(List<BuffAloneBase> buffs, int buffId)
    {
        foreach (var buff in buffs)
            if (buff.BuffID == buffId)
                return buff;
        return null;
    }

    void End(BuffAloneBase buff)
    {
        if (mBuffs.Remove(buff) || mOverBuffs.Remove(buff))
            buff.Remove();
    }
}
