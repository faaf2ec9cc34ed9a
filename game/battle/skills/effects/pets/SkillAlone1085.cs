namespace Kilnheart;

/// <summary>In each new room a pet may heal its owner. Args: chance in percent, points.</summary>
public sealed class SkillAlone1085 : SkillAloneBase
{
    const float DelaySeconds = 1;

    int percent;
    int addValue;
    EntityBase mParent = null!;

    protected override void OnInstall()
    {
        ExpectArgs(2);
        percent = IntArg(0);
        addValue = IntArg(1);
        mParent = OwnerOfPet();
        AtEveryDoor(OnGotoNextRoom);
    }

    void OnGotoNextRoom(RoomGenerateBase.Room room)
    {
        if (mParent.IsAlive() && GameLogic.Roll(percent / 100f))
            After(DelaySeconds, Heal);
    }

    void Heal()
    {
        m_Entity.m_AniCtrl.SendEvent(AnimationCtrlBase.Skill, force: true);
        mParent.m_EntityData.ExcuteAttributes("HPRecoverFixed", addValue);
    }
}
