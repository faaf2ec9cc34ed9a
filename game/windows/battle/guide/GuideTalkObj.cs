using Engine.Animation;
using Engine.Physics;

namespace Kilnheart;

/// <summary>The snowdrop of the tutorial rooms. It springs up when the hero comes by, and goes with its hint.</summary>
public sealed class GuideTalkObj : Component
{
    public Node model = null!;
    public ClipPlayer ani = null!;

    protected override void Enabled() => model.Active = false;

    protected override void TriggerEntered(Collider other)
    {
        if (model.Active || other.Node != GameLogic.Self?.Node)
            return;
        model.Active = true;
        ani.PlayAt("Event_Demon_Miss", speed: -1);
        LocalModelManager.Instance.Guide_guide.CurGuidComplete();
    }
}
