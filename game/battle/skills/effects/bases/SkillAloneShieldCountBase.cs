/*
 * Adds a number of shields to the actor's count and shows one effect while the reported count is
 * above zero, however many shields are left.
 */
namespace Kilnheart;

/// <summary>Shields that each take one whole hit. Args: how many.</summary>
public abstract class SkillAloneShieldCountBase : SkillAloneBase
{
    long shieldcount;
    Node? mShieldObj;

    protected override void OnInstall()
    {
        shieldcount = LongArg(0);
        Data.AddShieldCountAction(OnShieldCount);
        Data.AddShieldCount(shieldcount);
    }

    protected override void OnUninstall()
    {
        // Unhooked before the count drops; the direct call with 0 then puts the effect away,
        // whatever count remains.
        Data.RemoveShieldCountAction(OnShieldCount);
        Data.AddShieldCount(-shieldcount);
        OnShieldCount(0);
    }

    protected void ResetShieldCount() => Data.ResetShieldCount();

    void OnShieldCount(long count)
    {
        if (count > 0)
            mShieldObj ??= GameLogic.PlayEffect("Game/SkillPrefab/SkillAlone1038", m_Entity.m_Body.EffectMask);
        else
            GameLogic.EffectCache(ref mShieldObj);
    }
}
