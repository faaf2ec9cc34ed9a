using Engine.Animation;

namespace Kilnheart;

/// <summary>A flat bird that flies along its up axis, and turns that axis toward a node.</summary>
public sealed class SeagullFollowController : Component
{
    public Node targetTransform = null!;
    public float speed = 1;

    /// <summary>How quickly it turns.</summary>
    public float dampTime = 2;

    /// <summary>How far, and how fast, its goal swings sideways.</summary>
    public float scatter;
    public float scatterSpeed = 1;

    /// <summary>A factor on speed and offset.</summary>
    public float orthoCamScale = 1;
    public bool isUseOffset;
    public Vector3 offset;

    StatePlayer? animator;

    protected override void FirstFrame() => animator = Get<StatePlayer>();

    protected override void Frame()
    {
        var goal = targetTransform.Position + (isUseOffset ? offset * orthoCamScale : Vector3.Zero);
        goal.X += scatter * (float)Math.Sin(Clock.Time * scatterSpeed);
        var way = goal - Node.Position;
        var heading = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(-way.X, way.Y));
        Node.Rotation = Quaternion.Slerp(Node.Rotation, heading, MathQel.Clamp01(dampTime * Clock.Delta));
        Node.Position += Node.Up * speed * orthoCamScale * Clock.Delta;
        animator?.SetNumber("Facing", -Node.Up.Y);
    }
}
