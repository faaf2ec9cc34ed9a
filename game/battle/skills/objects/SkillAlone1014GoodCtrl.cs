namespace Kilnheart;

/// <summary>One patch of a trail. It swells as it is laid, and shrinks away at its end.</summary>
public sealed class SkillAlone1014GoodCtrl : SkillAloneGoodCtrlBase
{
    const float SwellShare = .04f;
    const float ShrinkShare = .15f;

    public Node Look = null!;

    protected override void OnInit() => Look.LocalScale = Vector3.Zero;

    protected override void UpdateProcess()
    {
        Look.LocalScale = new Vector3(MathQel.Clamp01(Math.Min(LifeShare / SwellShare, (1 - LifeShare) / ShrinkShare)));
        base.UpdateProcess();
    }
}
