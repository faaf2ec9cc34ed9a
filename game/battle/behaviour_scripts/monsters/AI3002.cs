namespace Kilnheart;

/// <summary>The chestnut burr rolls in a random direction, and rests.</summary>
public class AI3002 : AIScript
{
    protected override void OnInit() => Add(GetActionWaitRandom(500, 800), new AIMove1004(m_Entity));
}
