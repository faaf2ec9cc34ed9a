namespace Kilnheart;

/// <summary>The sniper mosquito takes long aim, fires through walls, and flies on.</summary>
public sealed class AI3093 : AIScript
{
    protected override void OnInit() =>
        Add(
            WhenTarget(
                GetActionWaitRandom(200, 600),
                new AIMove1051(m_Entity, redshowtime: 1, delaytime: .4f),
                GetActionWait(100),
                new AIMove1052(m_Entity, 3),
                GetActionWaitRandom(300, 700)
            )
        );
}
