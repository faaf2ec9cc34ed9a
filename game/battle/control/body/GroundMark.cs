namespace Kilnheart;

/// <summary>A mark under an actor's feet that stays on the ground while the actor jumps.</summary>
public sealed class GroundMark : Component
{
    protected override void LateFrame()
    {
        var feet = Node.Parent!.Position;
        Node.Position = feet.AtHeight(Math.Min(feet.Y, 0));
    }
}
