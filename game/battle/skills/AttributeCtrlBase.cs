using System.Globalization;

namespace Kilnheart;

/// <summary>
/// What every skill effect has: the attributes and the visual of its Skill_alone row, and the numbers of the skill that
/// installed it. An effect reads its numbers before it changes anything: a bad one ends its install with a report.
/// </summary>
public abstract class AttributeCtrlBase
{
    Node? effect;
    bool bInit;
    bool started;

    public string ClassName => GetType().Name;

    /// <summary>The number at the end of the class's name.</summary>
    public int ClassID => int.TryParse(ClassName[^4..], out int id) ? id : 0;
    public EntityBase m_Entity { get; private set; } = null!;
    public Skill_alone m_Data { get; private set; } = null!;
    public Skill_skill m_SkillData { get; private set; } = null!;
    protected EntityData Data => m_Entity.m_EntityData;

    public void Install(EntityBase entity, Skill_skill skill, Skill_alone row, object[] args)
    {
        bInit = true;
        m_Entity = entity;
        m_SkillData = skill;
        m_Data = row;
        CreateEffect();
        InstallAttrs(1);
        try
        {
            if (args.Length > 0)
                OnInstall(args);
            else
                OnInstall();
            started = true;
        }
        catch (FormatException fault)
        {
            SdkManager.Bugly_Report(ClassName, fault.Message);
        }
    }

    /// <summary>Only the first call counts.</summary>
    public void Uninstall()
    {
        if (!bInit)
            return;
        bInit = false;
        RemoveEffect();
        InstallAttrs(-1);
        StopListening();
        if (started)
            OnUninstall();
    }

    protected virtual void OnInstall(object[] args) => OnInstall();

    protected virtual void OnInstall() { }

    protected virtual void OnUninstall() { }

    private protected abstract void StopListening();

    protected void ExpectArgs(int count)
    {
        if (m_SkillData.Args.Length != count)
            throw BadArgument($"args.length:{m_SkillData.Args.Length} != {count}");
    }

    protected string TextArg(int index)
    {
        if (index >= m_SkillData.Args.Length)
            throw new FormatException($"{ClassName} m_SkillData.Args.Length = {m_SkillData.Args.Length}");
        return m_SkillData.Args[index] != "" ? m_SkillData.Args[index] : throw BadArgument($"args[{index}] is null.");
    }

    protected float FloatArg(int index) =>
        float.TryParse(TextArg(index), CultureInfo.InvariantCulture, out float number)
            ? number
            : throw BadArgument($"args[{index}] is not a float type.");

    /// <summary>Seconds between two ticks of a clock, which must be more than none.</summary>
    protected float IntervalArg(int index) =>
        FloatArg(index) is > 0 and var seconds ? seconds : throw BadArgument($"args[{index}] is invalid.");

    protected int IntArg(int index) =>
        int.TryParse(TextArg(index), out int number) ? number : throw BadArgument($"args[{index}] is not a int type.");

    protected long LongArg(int index) =>
        long.TryParse(TextArg(index), out long number)
            ? number
            : throw BadArgument($"args[{index}] is not a int type.");

    protected Goods_goods.GoodData AttributeArg(int index) =>
        TextArg(index).Split(' ').Length == 3 && Goods_goods.GetGoodData(TextArg(index)) is { goodType: not "" } parsed
            ? parsed
            : throw BadArgument($"args[{index}] is invalid.");

    /// <summary>A number of the effect's own row, which holds for every skill that has it; 0 where there is none.</summary>
    protected float EffectArg(int index) =>
        float.TryParse(m_Data.Args.ElementAtOrDefault(index), CultureInfo.InvariantCulture, out float number)
            ? number
            : 0;

    protected FormatException BadArgument(string fault) => new($"SkillID:{m_SkillData.SkillID} {fault}");

    void CreateEffect() => effect = m_Entity.GetEffect(m_Data.CreateEffectID);

    void RemoveEffect() => GameLogic.EffectCache(ref effect);

    void InstallAttrs(int sign)
    {
        foreach (string text in m_Data.Attributes)
            Data.ExcuteAttributes(Goods_goods.GetGoodData(text), sign);
    }
}
