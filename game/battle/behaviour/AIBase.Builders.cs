namespace Kilnheart;

// The words in which scripts are written. All durations are milliseconds.
public abstract partial class AIBase
{
    /// <summary>Appends steps to the list.</summary>
    protected void Add(params ReadOnlySpan<ActionBase> steps)
    {
        foreach (var step in steps)
            AddAction(step);
    }

    protected static ActionSequence Sequence(params ReadOnlySpan<ActionBase> steps)
    {
        var sequence = new ActionSequence();
        foreach (var step in steps)
            sequence.AddAction(step);
        return sequence;
    }

    /// <summary>So many steps of one kind in a row.</summary>
    protected static ActionSequence Times(int count, Func<ActionBase> step)
    {
        var sequence = new ActionSequence();
        for (int i = 0; i < count; i++)
            sequence.AddAction(step());
        return sequence;
    }

    protected static ActionChooseRandom OneOf(params ReadOnlySpan<(int Weight, ActionBase Step)> options)
    {
        var choice = new ActionChooseRandom();
        foreach (var (weight, step) in options)
            choice.AddAction(weight, step);
        return choice;
    }

    /// <summary>Runs the first option whose <see cref="When"/> holds, or that has none.</summary>
    protected static ActionChooseIf FirstOf(params ReadOnlySpan<ActionBase> options)
    {
        var choice = new ActionChooseIf();
        foreach (var option in options)
            choice.AddAction(option);
        return choice;
    }

    protected static ActionChoose If(Func<bool> condition, ActionBase? then, ActionBase? otherwise = null) =>
        new()
        {
            Condition = condition,
            ResultTrue = then,
            ResultFalse = otherwise,
        };

    /// <summary>Steps that are skipped unless the condition holds when they are due.</summary>
    protected static ActionSequence When(Func<bool> condition, params ReadOnlySpan<ActionBase> steps)
    {
        var sequence = Sequence(steps);
        sequence.ConditionBase = condition;
        return sequence;
    }

    protected ActionSequence WhenTarget(params ReadOnlySpan<ActionBase> steps) => When(GetHaveHatred, steps);

    protected ActionSequence WhenCanCall(int callid, params ReadOnlySpan<ActionBase> steps) =>
        When(() => GetCanCall(callid), steps);

    protected static ActionWait GetActionWait(int waitTime) => new() { waitTime = waitTime / 1000f };

    /// <summary>Drawn anew at each start; the upper end is left out.</summary>
    protected static ActionWaitRandom GetActionWaitRandom(int min, int max) => new(min, max);

    protected static ActionDelegate GetActionDelegate(Action action) => new() { action = action };

    protected static ActionSequence GetActionWaitDelegate(int time, Action action) =>
        Sequence(GetActionWait(time), GetActionDelegate(action));

    /// <summary>rotate: it turns to its target first; otherwise it fires where it faces.</summary>
    protected ActionAttack GetActionAttack(int attackId, bool rotate = true) =>
        new(this, attackId, rotate, special: false);

    /// <summary>An attack that the class "EntityAttack" + id carries out.</summary>
    protected ActionAttack GetActionAttackSpecial(int attackId, bool rotate = true) =>
        new(this, attackId, rotate, special: true);

    /// <summary>An attack and a wait after it. Without a maximum the wait is exact.</summary>
    protected ActionSequence GetActionAttackWait(int attackID, int waittime, int waitmaxtime = -1) =>
        Sequence(GetActionAttack(attackID), GetActionWaitRandom(waittime, waitmaxtime == -1 ? waittime : waitmaxtime));

    protected ActionRotate GetActionRotate(float angle) => new(m_Entity, () => angle);

    protected ActionRotateToEntity GetActionRotateToEntity(EntityBase? target) => new(m_Entity, target);

    protected ActionRotateToPos GetActionRotateToPos(Vector3 pos) => new(m_Entity, pos);

    protected ActionDivide GetActionDivide(int entityId, int count) => new(entityId, count, Divide);

    protected ActionDelegate GetActionRemoveMove() => GetActionDelegate(RemoveMove);

    protected ActionDelegate GetActionRemoveAttack() => GetActionDelegate(RemoveAttack);
}
