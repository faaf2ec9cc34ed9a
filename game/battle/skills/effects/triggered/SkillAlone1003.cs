namespace Kilnheart;

/// <summary>
/// Farewell thunder: where a monster dies, the timed object of this class's name stays. Args: those of that object.
/// </summary>
public class SkillAlone1003 : SkillAloneKillBase
{
    readonly List<SkillCreateBase> mClouds = [];
    float[] numbers = [];

    protected virtual int ArgCount => 4;

    protected override void OnInstall()
    {
        numbers = [.. Enumerable.Range(0, ArgCount).Select(FloatArg)];
        base.OnInstall();
        AtEveryDoor(_ => RemoveClouds());
    }

    protected override void OnUninstall()
    {
        base.OnUninstall();
        RemoveClouds();
    }

    protected override void DeadAction(EntityBase dead)
    {
        if (Place(dead.position)?.Get<SkillCreateBase>() is not { } cloud)
            return;
        cloud.Init(m_Entity, numbers);
        cloud.SetTimeCallback(OnTimeUp);
        mClouds.Add(cloud);
    }

    void OnTimeUp(SkillCreateBase cloud)
    {
        cloud.Deinit();
        mClouds.Remove(cloud);
    }

    void RemoveClouds()
    {
        mClouds.ForEach(static cloud => cloud.Deinit());
        mClouds.Clear();
    }
}
