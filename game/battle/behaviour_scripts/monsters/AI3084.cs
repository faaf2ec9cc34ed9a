namespace Kilnheart;

/// <summary>The spider in socks jumps about, sometimes onto the hero.</summary>
public sealed class AI3084 : AIScript
{
    protected override void OnInit() =>
        Add(
            GetActionWaitRandom(800, 1600),
            new AIMove1035(m_Entity, range: 4, playerrange: 7, ratio: .2f),
            GetActionWaitRandom(600, 1000)
        );
}
