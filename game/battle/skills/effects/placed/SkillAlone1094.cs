namespace Kilnheart;

/// <summary>
/// Plughole: now and then a vortex lies in wait for a knock-back. Args: the name of its object, interval, seconds open,
/// hit ratio.
/// </summary>
public sealed class SkillAlone1094 : SkillAloneBase
{
    string text = "";
    float Cd;
    float Attack;

    protected override void OnInstall()
    {
        text = TextArg(0);
        Cd = FloatArg(2);
        Attack = FloatArg(3);
        Every(IntervalArg(1), LayVortex);
    }

    protected override void OnUninstall() => SkillAloneAttrGoodBase.Return(GameLogic.Skill_Obj?.Node);

    void LayVortex()
    {
        if (GameLogic.Skill_Obj is { IsOpen: false } waiting)
            SkillAloneAttrGoodBase.Return(waiting.Node);
        SkillAloneAttrGoodBase.Add(m_Entity, SkillObjects.Take(text), bGotoRoomDeInit: true, Cd, Attack);
    }
}
