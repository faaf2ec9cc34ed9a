namespace Kilnheart;

/// <summary>The goose charges, and soon charges again.</summary>
public class AI3018 : AI3001
{
    protected override ActionBase Chase() => new AIMove1006(m_Entity, 1000, 1600);

    protected override ActionBase Wander() =>
        Sequence(GetActionWaitRandom(100, 300), new AIMove1002(m_Entity, 600, 800));
}
