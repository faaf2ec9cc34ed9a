using System.Globalization;
using System.Reflection;

namespace Kilnheart;

/// <summary>A behaviour that is written down in an actor's template instead of programmed.</summary>
public sealed class AIDigitial : AIScript
{
    List<ActionEditBase> storedSteps = [];

    public void SetEditAI(List<ActionEditBase> list) => storedSteps = list;

    /// <summary>Summons count at the top of the list and one level below it.</summary>
    protected override void OnInitOnce()
    {
        foreach (var step in storedSteps)
            GetCallInArray(
                step.aiType is AIActionType.ActionSequence or AIActionType.ActionChooseRandom ? step.aiList : [step]
            );
        base.OnInitOnce();
    }

    protected override void OnInit()
    {
        foreach (var step in storedSteps)
            AddAction(ConvertEditAI(step));
    }

    void GetCallInArray(List<ActionEditBase> steps)
    {
        foreach (var step in steps.Where(step => step.aiType == AIActionType.ActionCall))
            InitCallData(
                new CallData(step.id, alivecount: step.weight, Unlimited, percount: step.time, step.min, step.max)
            );
    }

    ActionBase? ConvertEditAI(ActionEditBase step)
    {
        if (step.onlyElites && !IsElite)
            return null;
        ActionBase? action = step.aiType switch
        {
            AIActionType.ActionSequence => Sequence([.. ConvertChildren(step).Select(child => child.Step)]),
            AIActionType.ActionChooseRandom => OneOf([.. ConvertChildren(step)]),
            AIActionType.ActionWaitRandom => GetActionWaitRandom(step.min, step.max),
            AIActionType.ActionAttack => GetActionAttack(step.id, step.bValue),
            AIActionType.ActionMove => MakeMove(step),
            AIActionType.ActionCall when GetCanCall(step.id) => GetActionCall(step.id),
            _ => null,
        };
        action?.name = step.aiName;
        return action;
    }

    IEnumerable<(int Weight, ActionBase Step)> ConvertChildren(ActionEditBase parent)
    {
        foreach (var child in parent.aiList)
            if (ConvertEditAI(child) is { } action)
                yield return (child.weight, action);
    }

    /// <summary>Only moves are made from a name: a list can't call any other constructor.</summary>
    public static Type? FindMove(string name) =>
        Array.Find(
            typeof(AIMoveBase).Assembly.GetExportedTypes(),
            type => type.Name == name && type.IsSubclassOf(typeof(AIMoveBase)) && !type.IsAbstract
        );

    AIMoveBase? MakeMove(ActionEditBase step)
    {
        object?[] values = [m_Entity, .. step.objValueList.Select(value => value.ObjectValue)];
        if (
            FindMove(step.moveAIType)?.GetConstructors() is [var constructor, ..]
            && FitArguments(constructor.GetParameters(), values)
        )
            return (AIMoveBase)constructor.Invoke(values);
        Log.Once(
            $"Actor {m_Entity.ClassID}: \"{step.moveAIType}\" is no move that takes its {values.Length - 1} values."
        );
        return null;
    }

    /// <summary>A template tells a value's type only by its spelling, so a whole number also serves as a float or a text.</summary>
    static bool FitArguments(ParameterInfo[] parameters, object?[] values)
    {
        if (parameters.Length != values.Length)
            return false;
        for (int i = 0; i < values.Length; i++)
        {
            var wanted = parameters[i].ParameterType;
            if (values[i] is int whole && (wanted == typeof(float) || wanted == typeof(string)))
                values[i] = Convert.ChangeType(whole, wanted, CultureInfo.InvariantCulture);
            if (!wanted.IsInstanceOfType(values[i]))
                return false;
        }
        return true;
    }
}
