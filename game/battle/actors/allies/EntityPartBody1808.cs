namespace Kilnheart;

/// <summary>The summoned fighter. Its health and attack are a share of the hero's; it can be hit, and comes along.</summary>
public sealed class EntityPartBody1808 : EntityPartBodyBase
{
    const int SummonTreasure = 9;

    protected override bool IsVulnerable => true;

    protected override void InitCharacter()
    {
        var hero = GameLogic.Self!.m_EntityData;
        int level = Math.Max(1, LocalSave.Instance.GetTreasureInfo().mList.GetValueOrDefault(SummonTreasure));
        float share = LocalModelManager
            .Instance.Treasure_TreasureModel.GetMercenarySkillByskillIdAndLevel(SummonTreasure, level)
            .proptyNum;
        m_Data.HP = Math.Max(1, (int)(share * hero.MaxHP));
        base.InitCharacter();
        m_EntityData.attribute.AttackValue.InitValueCount((long)(share * hero.attribute.AttackValue.Value));
    }

    protected override void OnGotoNextRooms(RoomGenerateBase.Room room) => SetPosition(GameLogic.Self!.position);
}
