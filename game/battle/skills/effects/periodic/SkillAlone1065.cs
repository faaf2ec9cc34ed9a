namespace Kilnheart;

/// <summary>A debuff for the nearest opponent. Args: interval, range, the debuff.</summary>
public sealed class SkillAlone1065 : SkillAloneBase
{
    public const string EffectPath = "Game/SkillPrefab/SkillAlone1065_Effect";

    float range;
    int debuffid;

    protected override void OnInstall()
    {
        range = FloatArg(1);
        debuffid = IntArg(2);
        Every(IntervalArg(0), OnUpdate);
    }

    void OnUpdate()
    {
        if (NearestOpponent(range) is not { } target)
            return;
        GameLogic.PlayEffect(EffectPath, target.position);
        GameLogic.SendBuff(target, m_Entity, debuffid);
    }
}
