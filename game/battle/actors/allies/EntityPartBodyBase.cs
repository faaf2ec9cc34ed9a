namespace Kilnheart;

/// <summary>An ally that an actor calls for a while. As a rule nothing can hurt it, and it stays behind at the door.</summary>
public class EntityPartBodyBase : EntityCallBase
{
    /// <summary>Fights beside a hero whose treasure has called it.</summary>
    public const int FighterId = 1808;

    const int SummonEffect = ConstString.Effect.CallID;

    /// <summary>Called once with its character id, whichever way it goes.</summary>
    public Action<int>? OnRemoveEvent;

    /// <summary>It goes because the hero has left the room.</summary>
    public bool bGotoRoomRemove;

    ConditionTime? mCondition;

    protected virtual bool IsVulnerable => false;

    public void SetAliveTime(float seconds) => mCondition = new ConditionTime { time = seconds };

    protected override void OnInit()
    {
        InitControls(new MoveControl(), new AttackControl());
        GameLogic.Entities.SetPartBody(this);
        if (!IsVulnerable)
        {
            m_EntityData.Modify_Invincible(true);
            SetCollider(false);
        }
        GameLogic.Release.Mode.OnGotoNextRoom += OnGotoNextRooms;
    }

    protected override void StartInit()
    {
        ShowHP(IsVulnerable);
        PlayEffect(SummonEffect, m_Body.EffectMask.Position);
    }

    protected override void OnDeInitLogic()
    {
        GameLogic.Release.Mode.OnGotoNextRoom -= OnGotoNextRooms;
        GameLogic.Entities.ForgetPartBody(this);
        OnRemoveEvent?.Invoke(ClassID);
        OnRemoveEvent = null;
        if (!bGotoRoomRemove)
            GameLogic.PlayEffect(SummonEffect, position);
        base.OnDeInitLogic();
    }

    protected override void UpdateProcess(float delta)
    {
        base.UpdateProcess(delta);
        m_AttackCtrl.UpdateProgress();
        if (mCondition?.IsEnd() == true)
            GameLogic.Entities.RemovePartBody(this);
    }

    protected override void UpdateFixed() => m_MoveCtrl.UpdateProgress();

    protected virtual void OnGotoNextRooms(RoomGenerateBase.Room room) =>
        GameLogic.Entities.RemovePartBody(this, gotonextroom: true);
}
