namespace Kilnheart;

/// <summary>Drifts to one side as it flies, until it has come a given way or is at the room's wall.</summary>
public class BulletFlyOffsetBase : BulletBase
{
    /// <summary>How far it drifts to the left; negative to the right.</summary>
    public float offsetposx;

    /// <summary>Units a second of the drift.</summary>
    public float speed;

    float drifted;

    public void SetOffset(float x, float speed)
    {
        offsetposx = x;
        this.speed = speed;
    }

    protected override void OnInit() => drifted = 0;

    protected override void OnUpdate()
    {
        float step = Math.Clamp(MathF.Abs(offsetposx) - drifted, 0, MathF.Abs(speed) * Updater.delta);
        drifted += step;
        var drift = Leftward * MathF.CopySign(step, offsetposx);
        if (GameLogic.Map.IsInRoom(Node.Position + drift))
            Node.Position += drift;
        base.OnUpdate();
    }
}
