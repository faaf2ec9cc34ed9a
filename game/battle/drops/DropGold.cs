namespace Kilnheart;

/// <summary>A monster of the gold activity loses its gold piece by piece, as it loses health.</summary>
public sealed class DropGold : DropDefault
{
    readonly List<BattleDropData> mHittedList = [];
    long currentHP;

    /// <summary>The pieces it began with, and those that its health entitled it to at the last change.</summary>
    int listcount;
    int allcount;

    public override List<BattleDropData> GetHittedList(long change)
    {
        currentHP += change;
        int keep = (int)(currentHP / (float)Math.Max(1, MaxHP) * listcount);
        int release = Math.Clamp(allcount - keep, 0, mList.Count);
        allcount = keep;
        mHittedList.Clear();
        for (int i = 0; i < release; i++)
            mHittedList.Add(mList[i]);
        mList.RemoveRange(0, release);
        return mHittedList;
    }

    protected override void OnInit()
    {
        DropManager.GetRandomGoldHitted(mList, m_Data);
        currentHP = MaxHP;
        listcount = mList.Count;
        allcount = mList.Count;
    }
}
