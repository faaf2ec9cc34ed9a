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
        if (isMove)
            Hold(false);
    }
}
