namespace Kilnheart;

/// <summary>Materials and equipment, by chance.</summary>
public class DropDefault : DropBase
{
    public override List<BattleDropData> GetDropDead()
    {
        GameLogic.Hold.Drop.GetRandomLevel(mList, m_Data);
        return mList;
    }
}
