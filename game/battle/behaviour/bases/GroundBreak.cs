using Engine.Animation;
using Engine.Assets;

namespace Kilnheart;

/// <summary>The ring of broken ground around a burrower. It hangs on the actor, and goes with it.</summary>
public sealed class GroundBreak(EntityBase actor)
{
    /// <summary>So long before a burrower comes up, the ground stirs there.</summary>
    public const float StirSeconds = .7f;

    const float StirRadius = .6f;

    readonly ClipPlayer? clips = Template
        .Make("Game/Models/3028_GroundBreak", actor.Node)
        ?.Find("scale/sprite")
        ?.Get<ClipPlayer>();

    public static void Stir(EntityBase burrower, Vector3 spot) =>
        GameLogic
            .PlayEffect("Effect/ground/stir", spot)
            ?.LocalScale = new(Math.Max(1, burrower.m_Body.Radius / StirRadius));

    public void Show(bool value) => clips?.Play(value ? "3028_GroundBreak_Show" : "3028_GroundBreak_Miss");
}
