namespace Kilnheart;

/// <summary>An effect whose bonus holds only under a condition. It is never granted twice, and never left behind.</summary>
public abstract class SkillAloneConditionBase : SkillAloneBase
{
    protected Goods_goods.GoodData Bonus { get; set; }
    protected bool Holds { get; private set; }

    protected void Hold(bool holds)
    {
        if (holds == Holds)
            return;
        Holds = holds;
        Data.ExcuteAttributes(Bonus, holds ? 1 : -1);
    }

    protected override void OnUninstall() => Hold(false);
}
