namespace Kilnheart;

/// <summary>
/// A shield ahead of the actor catches some bullets. Args: the name of its object, touches, seconds until the next.
/// </summary>
public sealed class SkillAlone1091 : SkillAloneBase
{
    static readonly Vector3 ahead = new(0, 0, 1.5f);

    string text = "";
    int attackTime;
    int cd;
    int curCd;
    SkillAlone1091Ctrl? shield;

    protected override void OnInstall()
    {
        ExpectArgs(3);
        text = TextArg(0);
        attackTime = IntArg(1);
        cd = IntArg(2);
        CreateDefence();
        Every(1, Tick);
    }

    protected override void OnUninstall() => RemoveShield();

    void Tick()
    {
        if (shield is { IsSpent: true })
            RemoveShield();
        else if (shield == null && --curCd <= 0)
            CreateDefence();
    }

    void CreateDefence()
    {
        curCd = cd;
        var obj = TakeRegistered(text, attackTime);
        obj.Nest(m_Entity.m_Body.HeadTopEffect);
        obj.LocalPosition = ahead;
        shield = obj.Get<SkillAlone1091Ctrl>();
    }

    void RemoveShield()
    {
        SkillAloneAttrGoodBase.Return(shield?.Node);
        shield = null;
    }
}
