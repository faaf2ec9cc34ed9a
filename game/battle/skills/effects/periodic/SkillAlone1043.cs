/*
 * Keeps a beam on one opponent through three repeating calls that share the target field.
 * FindTarget renews it every half second, OnAttack hits it at the interval from the arguments, and
 * UpdateLine redraws the beam each frame between the two effect masks.
 */
namespace Kilnheart;

/// <summary>
/// Burning glass: a beam of fire stays on the nearest opponent. Args: interval of its hits, hit ratio.
/// </summary>
public sealed class SkillAlone1043 : SkillAloneBase
{
    const float Range = 10;
    const float SearchSeconds = .5f;
    const int BurnBuff = 1023;

    FireLineCtrl linectrl = null!;
    EntityBase? target;
    float hitratio;

    protected override void OnInstall()
    {
        float interval = IntervalArg(0);
        hitratio = FloatArg(1);
        linectrl = SkillObjects.Take("1043_One").Get<FireLineCtrl>()!;
        linectrl.Node.Active = false;
        // Searches at once, so the first frame needn't wait for the half-second timer.
        FindTarget();
        Every(SearchSeconds, FindTarget);
        Every(interval, OnAttack);
        EveryFrame(UpdateLine);
    }

    protected override void OnUninstall() => GameLogic.EffectCache(linectrl.Node);

    void FindTarget() => target = NearestOpponent(Range);

    void OnAttack() => GameLogic.SendHit_Skill(target, -(long)(hitratio * Data.GetAttack(0)));

    void UpdateLine(float delta)
    {
        // Read before Active is overwritten: the burn buff goes out only in the frame in which the
        // beam appears.
        bool wasShown = linectrl.Node.Active;
        linectrl.Node.Active = target.IsAlive();
        if (!target.IsAlive())
            return;
        linectrl.UpdateLine(m_Entity.m_Body.EffectMask.Position, target.m_Body.EffectMask.Position);
        if (!wasShown)
            GameLogic.SendBuff(target, m_Entity, BurnBuff);
    }
}
