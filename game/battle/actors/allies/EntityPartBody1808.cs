/*
 * Sets up a summoned fighter from the hero's values at the moment of the call, so later changes to
 * the hero's do not reach it here. Its share comes from the treasure's level.
 */
namespace Kilnheart;

/// <summary>The summoned fighter. Its health and attack are a share of the hero's; it can be hit, and comes along.</summary>
public sealed class EntityPartBody1808 : EntityPartBodyBase
{
    const int SummonTreasure = 9;

    protected override bool IsVulnerable => true;

    protected override void InitCharacter()
    {
        base.InitCharacter();
        var hero = GameLogic.Self!.m_EntityData;
        // A treasure without an entry gives 0, which counts as level 1.
        int level = Math.Max(1, LocalSave.Instance.GetTreasureInfo().mList.GetValueOrDefault(SummonTreasure));
        float share = LocalModelManager
            .Instance.Treasure_TreasureModel.GetMercenarySkillByskillIdAndLevel(SummonTreasure, level)
            .proptyNum;
        var own = m_EntityData.attribute;
        // Fractions are cut off: .3 of 1001 gives 300. Health never starts below 1.
        own.HPValue.InitValueCount(Math.Max(1, (long)(share * hero.MaxHP)));
        own.AttackValue.InitValueCount((long)(share * hero.attribute.AttackValue.Value));
        m_EntityData.MaxHP = own.HPValue.Value;
        m_EntityData.CurrentHP = m_EntityData.MaxHP;
    }

    protected override void OnGotoNextRooms(RoomGenerateBase.Room room) => SetPosition(GameLogic.Self!.position);
}
