/*
 * Passes Loot the monster's CharID and a callback that appends the DropManager's draws to whatever
 * the inherited list still holds.
 */
namespace Kilnheart;

/// <summary>Materials and equipment, by chance.</summary>
public class DropDefault : DropBase
{
    public override List<BattleDropData> GetDropDead() =>
        GameLogic.BattleData.Loot(
            m_Data.CharID,
            () =>
            {
                GameLogic.Hold.Drop.GetRandomLevel(mList, m_Data);
                return mList;
            }
        );
}
