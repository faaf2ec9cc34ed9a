namespace Kilnheart;

/// <summary>An object that acts by itself for some seconds, and then tells its creator.</summary>
public abstract class SkillCreateBase : Component
{
    Action<SkillCreateBase>? mCallback;

    protected EntityBase m_Entity { get; private set; } = null!;

    /// <param name="args">Its life in seconds, and then what its kind needs.</param>
    public void Init(EntityBase entity, float[] args)
    {
        m_Entity = entity;
        OnInit(args);
        if (args[0] == 0)
            SdkManager.Bugly_Report(nameof(SkillCreateBase), $"Init {GetType().Name} time is 0");
        Tweens.Sequence(this).Wait(args[0]).Call(() => mCallback?.Invoke(this));
    }

    public void SetTimeCallback(Action<SkillCreateBase> callback) => mCallback = callback;

    public void Deinit()
    {
        Tweens.Kill(this);
        OnDeinit();
        GameLogic.EffectCache(Node);
    }

    protected virtual void OnInit(float[] args) { }

    protected virtual void OnDeinit() { }
}
