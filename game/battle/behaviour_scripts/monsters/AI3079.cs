namespace Kilnheart;

/// <summary>Charges, and leaves fire behind.</summary>
public sealed class AI3079 : AI3001
{
    public const int FireTrailSkill = 1100014;

    protected override void OnInitOnce()
    {
        m_Entity.AddSkill(FireTrailSkill);
        base.OnInitOnce();
    }
}
