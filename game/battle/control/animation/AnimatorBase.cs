using Engine.Animation;

namespace Kilnheart;

/// <summary>An actor's way to its animation machine. Every call is harmless while the actor has no model yet.</summary>
public sealed class AnimatorBase
{
    EntityBase? m_Entity;

    AnimationCtrlBase? Machine => m_Entity?.mAniCtrlBase;

    /// <summary>Builds the machine for the actor's model, and lets it stand idle.</summary>
    public void Init(EntityBase entity)
    {
        m_Entity = entity;
        Machine?.DeInit();
        entity.mAniCtrlBase = new AnimationCtrlBase(entity, entity.m_Body.AnimatorBodyObj.Get<ClipPlayer>()!);
        entity.mAniCtrlBase.SetHittedCallBack(() => entity.m_HitEdit?.HittedAnimationCallBack());
        SendEvent(AnimationCtrlBase.Idle, force: true);
    }

    public void DeInit() => Machine?.DeInit();

    public void SendEvent(string eventName, bool force = false) => Machine?.SendEvent(eventName, force);

    public void Reborn() => Machine?.Reborn();

    public void SetTouchMoveJoy(bool value) => Machine?.TouchMoveJoy = value;

    /// <summary>Lets a state play another clip; the empty name gives it its own back.</summary>
    public void SetString(string name, string value = "") => Machine?.SetAnimationValue(name, value);

    /// <summary>Takes a state's clip away, so that the state is never entered.</summary>
    public void ClearString(string name) => Machine?.SetAnimationClear(name);

    public string GetString(string name) => Machine?.GetAnimationValue(name) ?? name;

    public string GetAnimationValue(string eventName) => Machine?.GetAnimationValue(eventName) ?? "";

    /// <summary>Seconds of one play of a state at its current speed.</summary>
    public float GetAnimationTime(string eventName) => Machine?.GetAnimationTime(eventName) ?? 1;

    public void DeadDown() => m_Entity?.m_Body.DeadDown();
}
