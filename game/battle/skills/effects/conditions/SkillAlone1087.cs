namespace Kilnheart;

/// <summary>
/// A chance to dodge that comes every few seconds and goes when a move starts. Args: seconds, the attribute.
/// </summary>
public sealed class SkillAlone1087 : SkillAloneConditionBase
{
    protected override void OnInstall()
    {
        ExpectArgs(2);
        float time = IntervalArg(0);
        Bonus = AttributeArg(1) with { goodType = "MissRate%" };
        Every(time, () => Hold(true));
        m_Entity.OnMoveEvent += OnChangeMove;
    }

    protected override void OnUninstall()
    {
        m_Entity.OnMoveEvent -= OnChangeMove;
        base.OnUninstall();
    }

    void OnChangeMove(bool isMove)
    {
        const string Tag = nameof(SkillAlone1087);
        var dodge = Data.attribute.MissRate;
        Debugger.Log(Tag, $"闪避{dodge.Value}");
        if (isMove)
            Hold(false);
        Debugger.Log(Tag, $"当前闪避{dodge.Value}");
    }
}
