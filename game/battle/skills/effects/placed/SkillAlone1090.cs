namespace Kilnheart;

/// <summary>
/// An orb makes the actor invincible until it bursts. Args: its share of health, the name of its object, hit ratio,
/// seconds until the next.
/// </summary>
public sealed class SkillAlone1090 : SkillAloneBase
{
    float hp;
    string text = "";
    int attack;
    int cd;
    int curCd;
    Node? obj;
    SkillAlone1090Ctrl orb = null!;

    protected override void OnInstall()
    {
        ExpectArgs(4);
        hp = FloatArg(0);
        text = TextArg(1);
        attack = IntArg(2);
        cd = IntArg(3);
        CreatDefence();
        Every(1, Tick);
    }

    protected override void OnUninstall() => RemoveOrb();

    void Tick()
    {
        if (obj != null && orb.HasBurst)
            RemoveOrb();
        else if (obj == null && --curCd <= 0)
            CreatDefence();
    }

    void CreatDefence()
    {
        curCd = cd;
        obj = TakeRegistered(text, attack, hp);
        orb = obj.GetBelow<SkillAlone1090Ctrl>()!;
        m_Entity.AddNewRotateAttribute(obj);
    }

    void RemoveOrb()
    {
        SkillAloneAttrGoodBase.Remove(obj);
        m_Entity.RemoveRotateAttribute(obj);
        obj = null;
    }
}
