using Engine.Animation;
using Engine.Assets;

namespace Kilnheart;

/// <summary>
/// The ring under the hero's target and the pointer over its health bar. They follow the target without hanging on it,
/// since its model and its bar go back to their pools when it dies.
/// </summary>
public sealed class TargetMark : Component
{
    /// <summary>The radii of the bodies that the two rings are drawn for.</summary>
    const float RingFits = .5f;
    const float BossRingFits = 1.25f;

    public Node Ring = null!;
    public Node RingBoss = null!;

    Node pointer = null!;
    ClipPlayer clips = null!;
    EntityBase? target;

    public static TargetMark? Create() => Template.Make("Effect/Target", GameNode.m_Battle)?.Get<TargetMark>();

    /// <summary>Marks an actor, or nobody.</summary>
    public void Show(EntityBase? actor)
    {
        if (actor == target)
            return;
        target = actor;
        if (actor != null)
            clips.PlayAnew("TargetShow");
    }

    protected override void Created()
    {
        clips = Get<ClipPlayer>()!;
        pointer = Template.Make("Game/UI/Target_Red", GameNode.m_InGame)!;
        pointer.Active = false;
    }

    protected override void Destroyed() => pointer.Destroy();

    protected override void LateFrame()
    {
        var marked = target.IsAlive() ? target : null;
        bool isBoss = marked?.Type == EntityType.Boss;
        Ring.Active = marked != null && !isBoss;
        RingBoss.Active = isBoss;
        var bar = marked?.m_HPSlider;
        pointer.Active = bar.Exists() && bar.Node.ActiveInTree && !isBoss;
        if (marked == null)
            return;
        Node.Position = marked.position with { Y = 0 };
        float radius = Math.Max(RingFits, marked.m_Body.Radius); // what a boss splits into is small, and a boss too
        Node.LocalScale = new Vector3(radius / (isBoss ? BossRingFits : RingFits));
        if (pointer.Active)
            pointer.Position = bar!.Node.Position;
    }
}
