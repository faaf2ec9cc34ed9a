using Engine.Animation;
using Engine.Assets;

namespace Kilnheart;

/// <summary>The ring of broken ground around a burrower. It hangs on the actor, and goes with it.</summary>
public sealed class GroundBreak(EntityBase actor)
{
    readonly ClipPlayer? clips = Template
        .Make("Game/Models/3028_GroundBreak", actor.Node)
        ?.Find("scale/sprite")
        ?.Get<ClipPlayer>();

    public void Show(bool value) => clips?.Play(value ? "3028_GroundBreak_Show" : "3028_GroundBreak_Miss");
}
