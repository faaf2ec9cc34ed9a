namespace Kilnheart;

/// <summary>A mastery, found by the name "SkillMastery" + a number of three digits. Once learned it stays for the run.</summary>
[FoundByName]
public abstract class SkillMasteryBase
{
    protected EntityBase m_Entity { get; private set; } = null!;
    protected string mData { get; private set; } = "";

    public void Init(EntityBase entity, string data)
    {
        m_Entity = entity;
        mData = data;
        OnInit();
    }

    protected abstract void OnInit();
}
