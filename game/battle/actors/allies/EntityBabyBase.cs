namespace Kilnheart;

/// <summary>A pet. It shares its owner's pet attributes and pet skills, passes every wall, and comes along into each room.</summary>
public class EntityBabyBase : EntityCallBase
{
    const float ArrivalSpreadDegrees = 80;

    List<Goods_goods.GoodData> mSelfAttributes = [];

    /// <summary>Replaces what it had of its owner's pet attributes by the current ones.</summary>
    public void UpdateAttributes()
    {
        RemoveAlreadyAddAttributes();
        mSelfAttributes = m_Parent!.m_EntityData.mBabyAttributes.ConvertAll(static text =>
            Goods_goods.GetGoodData(text)
        );
        mSelfAttributes.ForEach(m_EntityData.ExcuteAttributes);
    }

    public void RemoveAlreadyAddAttributes()
    {
        foreach (var attribute in mSelfAttributes)
            m_EntityData.ExcuteAttributes(attribute.goodType, -attribute.value);
        mSelfAttributes.Clear();
    }

    public void UpdateSkillIds()
    {
        foreach (int skillId in m_Parent!.m_EntityData.mBabySkillIds)
            AddSkill(skillId);
    }

    public override bool SetHitted(in HittedData data) => false;

    protected virtual AttackControl InitAttackControl() => new();

    protected override void OnInit()
    {
        InitControls(new MoveControl(), InitAttackControl());
        GameLogic.Entities.SetBaby(this);
        UpdateAttributes();
        if (!m_Parent!.m_EntityData.GetBabyResistBullet())
            SetCollider(false);
        SetTrigger(true); // it may stop bullets, but never stands in anybody's way
        ShowHP(false);
        RemoveColliders();
        GameLogic.Release.Mode.OnGotoNextRoom += OnGotoNextRoom;
    }

    protected override void OnDeInitLogic()
    {
        GameLogic.Release.Mode.OnGotoNextRoom -= OnGotoNextRoom;
        base.OnDeInitLogic();
    }

    protected override void UpdateProcess(float delta)
    {
        base.UpdateProcess(delta);
        m_AttackCtrl.UpdateProgress();
    }

    protected override void UpdateFixed() => m_MoveCtrl.UpdateProgress();

    protected override int ObstacleLayers() => LayerManager.Move_Fly;

    protected virtual void OnGotoNextRoom(RoomGenerateBase.Room room)
    {
        m_AIBase?.RemoveCurrentAction(); // it may be on its way to a spot of the room that it left
        var way = Utils.GetDirection(GameLogic.Random(-ArrivalSpreadDegrees, ArrivalSpreadDegrees));
        SetPosition(m_Parent!.position + way * GameLogic.Random(0f, 1f));
    }
}
