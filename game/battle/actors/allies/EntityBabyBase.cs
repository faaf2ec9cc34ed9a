namespace Kilnheart;

/// <summary>A pet. It shares its owner's pet attributes and pet skills, passes every wall, and comes along into each room.</summary>
public class EntityBabyBase : EntityCallBase
{
    const float ArrivalSpreadDegrees = 80;

    public override string ModelPath => "Game/Baby/BabyNode";

    /// <summary>Replaces what it had of its owner's pet attributes by the current ones.</summary>
    public void UpdateAttributes()
    {
        RemoveAlreadyAddAttributes();
        foreach (string attribute in m_Parent!.m_EntityData.mBabyAttributes)
        {
            m_EntityData.mSelfAttributes.Add(attribute);
            m_EntityData.ExcuteAttributes(attribute);
        }
    }

    public void RemoveAlreadyAddAttributes()
    {
        foreach (string attribute in m_EntityData.mSelfAttributes)
            m_EntityData.ExcuteAttributes(Opposite(attribute));
        m_EntityData.mSelfAttributes.Clear();
    }

    public void UpdateSkillIds()
    {
        foreach (int skillId in m_Parent!.m_EntityData.mBabySkillIds)
            AddSkill(skillId);
    }

    public override bool SetHitted(HittedData data) => false;

    protected virtual AttackControl InitAttackControl() => new();

    protected override void OnInit()
    {
        InitControls(new MoveControl(), InitAttackControl());
        Registry.SetBaby(this);
        UpdateAttributes();
        SetCollider(m_Parent!.m_EntityData.mBabyResistBulletCount > 0);
        ShowHP(false);
        RemoveColliders();
        ReleaseModeManager.OnGotoNextRoom += OnGotoNextRoom;
    }

    protected override void OnDeInitLogic()
    {
        ReleaseModeManager.OnGotoNextRoom -= OnGotoNextRoom;
        base.OnDeInitLogic();
    }

    protected override void UpdateProcess(float delta)
    {
        base.UpdateProcess(delta);
        m_AttackCtrl.UpdateProgress();
    }

    protected override void UpdateFixed() => m_MoveCtrl.UpdateProgress();

    protected virtual void OnGotoNextRoom(RoomGenerateBase.Room room)
    {
        var way = Utils.GetDirection(GameLogic.Random(-ArrivalSpreadDegrees, ArrivalSpreadDegrees));
        SetPosition(m_Parent!.position + way * GameLogic.Random(0f, 1f));
    }

    static string Opposite(string attribute) =>
        attribute.Contains(" + ") ? attribute.Replace(" + ", " - ") : attribute.Replace(" - ", " + ");
}
