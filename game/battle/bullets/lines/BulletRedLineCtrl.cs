namespace Kilnheart;

/// <summary>One straight piece of an aim line. It lies on the ground below its node, along the node's heading.</summary>
public sealed class BulletRedLineCtrl : Component
{
    /// <summary>The height at which aim lines look for walls.</summary>
    internal const float RayHeight = .5f;

    public LineStrip line = null!;

    float widthFrom = 1;
    float widthTo = 1;
    float widthSeconds;
    double widthStartTime;

    public float Length => line.Length;

    /// <summary>A line from the run's effect pool; whoever takes it gives it back.</summary>
    public static BulletRedLineCtrl Take(string template = "Game/Bullet/Bullet1066_RedLine") =>
        GameLogic.EffectGet(template)!.Get<BulletRedLineCtrl>()!;

    public void Place(Vector3 from, float heading)
    {
        Node.Position = from;
        Node.Rotation = Ballistics.Yaw(heading);
    }

    /// <summary>Only the last piece of a line has a tip.</summary>
    public void SetLine(bool islast, float length)
    {
        line.SetLength(length);
        line.End?.Active = islast && length > 0;
    }

    /// <summary>Reaches to the first wall that a shot of this width would touch.</summary>
    public void UpdateLine(bool throughinsidewall, float width) =>
        SetLine(true, DistanceToWall(throughinsidewall, width));

    public float DistanceToWall(bool throughinsidewall, float width)
    {
        float heading = Node.Angles.Y;
        var from = Node.Position.AtHeight(RayHeight);
        var side = Utils.GetDirection(heading + 90) * (width / 2);
        RayCastManager.CastMinDistance(from + side, heading, throughinsidewall, out float right);
        RayCastManager.CastMinDistance(from - side, heading, throughinsidewall, out float left);
        return MathF.Min(left, right);
    }

    /// <summary>The width goes from one share of its own to another.</summary>
    public void PlayLineWidth(float start = 0, float end = 1, float time = .3f)
    {
        widthFrom = start;
        widthTo = end;
        widthSeconds = time;
        widthStartTime = Updater.AliveTime;
    }

    // The line hangs on bodies of any size and height, and must show true lengths all the same.
    protected override void LateFrame()
    {
        float share = widthSeconds > 0 ? MathQel.Clamp01(Clock.Since(widthStartTime) / widthSeconds) : 1;
        var inherited = Vector3.Max(Node.WorldScale, new(.01f));
        line.Node.LocalScale = new Vector3(float.Lerp(widthFrom, widthTo, share), 1, 1) / inherited;
        line.Node.Position = Node.Position.AtHeight(0);
        line.Node.Rotation = Ballistics.Yaw(Node.Angles.Y);
    }
}
