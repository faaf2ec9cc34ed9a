namespace Kilnheart;

/// <summary>Again and again, something comes down on the nearest opponent. The first argument is the interval.</summary>
/// <param name="effectPath">What is seen where it comes down.</param>
/// <param name="rangeArg">The number of the argument that holds its range.</param>
public abstract class SkillAloneStrikeBase(string effectPath, int rangeArg) : SkillAloneBase
{
    float range;

    protected abstract void Strike(EntityBase target);

    protected override void OnInstall()
    {
        range = FloatArg(rangeArg);
        Every(IntervalArg(0), OnAttack);
    }

    void OnAttack()
    {
        if (NearestOpponent(range) is not { } target)
            return;
        GameLogic.PlayEffect(effectPath, target.position);
        Strike(target);
    }
}
