namespace Kilnheart;

public sealed class PeltoMonoMove : Component
{
    /// <summary>Units a second, along its own axes or the world's.</summary>
    public Vector3 moveSpeed;
    public bool ownAxes = true;

    protected override void Frame() => Node.Move(moveSpeed * Updater.delta, ownAxes);
}
