namespace Kilnheart;

/// <summary>Turns its node about the vertical axis, from the orientation that it starts with.</summary>
public sealed class Rotate : Component
{
    const float DegreesPerSecond = 100;

    protected override void Frame() =>
        Node.LocalRotation = Node.TurnOf(new Vector3(0, DegreesPerSecond * Clock.Delta, 0)) * Node.LocalRotation;
}
