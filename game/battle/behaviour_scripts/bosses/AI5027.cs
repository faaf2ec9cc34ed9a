namespace Kilnheart;

/// <summary>Darts about, and falls into six.</summary>
public sealed class AI5027 : AIScript
{
    protected override void OnInit() => Add(GetActionWaitRandom(200, 400), new AIMove1004(m_Entity));

    protected override void OnDeadBefore() => Divide(3073, 6);
}
