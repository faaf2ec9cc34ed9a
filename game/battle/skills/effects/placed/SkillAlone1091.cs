namespace Kilnheart;

/// <summary>
/// Umbrella: a shield ahead of the actor catches some bullets. Args: the name of its object, touches, seconds until the
/// next.
/// </summary>
public sealed class SkillAlone1091 : SkillAloneDefenceBase
{
    static readonly Vector3 ahead = new(0, 0, 1.5f);

    string text = "";
    int attackTime;
    SkillAlone1091Ctrl shield = null!;

    protected override bool IsSpent => shield.IsSpent;

    protected override void OnInstall()
    {
        ExpectArgs(3);
        text = TextArg(0);
        attackTime = IntArg(1);
        StartDefending(IntArg(2));
    }

    protected override void CreateDefence()
    {
        var obj = TakeRegistered(text, attackTime);
        obj.Nest(m_Entity.m_Body.HeadTopEffect);
        obj.LocalPosition = ahead;
        shield = obj.Get<SkillAlone1091Ctrl>()!;
    }

    protected override void RemoveDefence() => SkillAloneAttrGoodBase.Return(shield.Node);
}
