/*
 * Ties a resistance bonus and a visual to the actor's move events. Installing grants nothing by
 * itself; the first event that reports standing does.
 */
namespace Kilnheart;

/// <summary>Less damage while standing. Args: ten-thousandths of resistance.</summary>
public sealed class SkillAlone3003 : SkillAloneConditionBase
{
    const int StandingEffect = 3100013;

    Node? obj;

    protected override void OnInstall()
    {
        Bonus = new() { goodType = "DamageResist%", value = LongArg(0) };
        m_Entity.OnMoveEvent += OnMoveEvent;
    }

    protected override void OnUninstall()
    {
        m_Entity.OnMoveEvent -= OnMoveEvent;
        // Acts as if a move began, which takes back the bonus and returns the effect.
        OnMoveEvent(move: true);
    }

    void OnMoveEvent(bool move)
    {
        Hold(!move);
        if (move)
            GameLogic.EffectCache(ref obj);
        else
            obj ??= m_Entity.GetEffect(StandingEffect);
    }
}
