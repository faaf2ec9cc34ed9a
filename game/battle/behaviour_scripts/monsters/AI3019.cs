namespace Kilnheart;

/// <summary>The double burr rolls with hardly a rest, and splits in two.</summary>
public class AI3019 : AIScript
{
    protected override void OnInit() => Add(GetActionWaitRandom(200, 400), new AIMove1004(m_Entity));

    protected override void OnDeadBefore() => Divide(3002, 2);
}
