namespace Kilnheart;

/// <summary>What one monster carries: what it loses when it is hit, and what it leaves when it dies.</summary>
public abstract class DropBase
{
    protected readonly List<BattleDropData> mList = [];
    protected Soldier_soldier m_Data = null!;
    protected long MaxHP;

    public void Init(Soldier_soldier row, long maxHP)
    {
        m_Data = row;
        MaxHP = maxHP;
        OnInit();
    }

    public abstract List<BattleDropData> GetDropDead();

    /// <summary>change: negative for damage. The list holds until the next change.</summary>
    public virtual List<BattleDropData>? GetHittedList(long change) => null;

    protected virtual void OnInit() { }
}
