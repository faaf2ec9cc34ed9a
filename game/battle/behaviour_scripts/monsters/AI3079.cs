namespace Kilnheart;

/// <summary>The coal hound charges, and is hot to the touch.</summary>
public sealed class AI3079 : AI3001
{
    public const int HeatSkill = 1100014;

    protected override void OnInitOnce()
    {
        m_Entity.AddSkill(HeatSkill);
        base.OnInitOnce();
    }
}
