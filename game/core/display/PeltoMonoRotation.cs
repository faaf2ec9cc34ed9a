namespace Kilnheart;

public sealed class PeltoMonoRotation : Component
{
    /// <summary>Degrees a second about each axis, its own or the world's.</summary>
    public Vector3 rotSpeed;
    public bool ownAxes = true;

    /// <summary>Instead: rotAngle degrees a second about rotAxis.</summary>
    public bool isAngle;
    public Vector3 rotAxis = Vector3.UnitY;
    public float rotAngle;

    protected override void Frame()
    {
        var turn = isAngle
            ? Quaternion.CreateFromAxisAngle(
                Vector3.Normalize(rotAxis),
                float.DegreesToRadians(rotAngle * Updater.delta)
            )
            : Node.TurnOf(rotSpeed * Updater.delta);
        Node.Rotation = ownAxes ? Node.Rotation * turn : turn * Node.Rotation;
    }
}
