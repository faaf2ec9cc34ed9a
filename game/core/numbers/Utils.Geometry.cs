using Engine.Drawing;
using Engine.Physics;
using Kilnheart;

namespace Qel.Util;

/// <summary>Headings on the ground: degrees clockwise from above, 0 up the screen, 90 to the right.</summary>
public static partial class Utils
{
    /// <summary>How much deeper than wide a cell of a room is.</summary>
    internal const float DepthStretch = 1.23f;
    static readonly List<Hit> hits = [];

    /// <summary>0 up to, but not including, 360, cut to two decimals.</summary>
    public static float getAngle(float x, float y)
    {
        float a = MathF.Atan2(y, x) * -57.29578f + 90;
        a = (a + 360) % 360;
        return (int)(a * 100) / 100f;
    }

    public static float getAngle(Vector2 dir) => getAngle(dir.X, dir.Y);

    public static float getAngle(Vector3 dir) => getAngle(dir.X, dir.Z);

    public static Vector3 GetDirection(float angle) => new(MathQel.Sin(angle), 0, MathQel.Cos(angle));

    /// <summary>Where a point of the room lies on the screen, which is 720 wide.</summary>
    public static Vector3 World2Screen(Vector3 worldpos)
    {
        if (GameNode.m_Camera?.Get<Camera>() is not { } camera)
            return default;
        var share = camera.ToShare(worldpos);
        return new(share.X * GameLogic.Width, share.Y * GameLogic.Height, 0);
    }

    /// <summary>The heading of one shot among count (2 or more) spread over allangle degrees around 0.</summary>
    public static float GetBulletAngle(int current, int count, float allangle)
    {
        if (allangle >= 360)
            SdkManager.Bugly_Report("Utils.GetBulletAngle", FormatString("allangle：{0} >= 360f!!!", allangle));
        return allangle / (count - 1) * current + allangle * -.5f;
    }

    public static float ExcuteReboundWallRedLine(Node transform, Collider o) =>
        ExcuteReboundWall(transform.Position, transform.Angles.Y, o, 0);

    /// <summary>For bullets and bouncing movers, which may stand a little inside the wall already.</summary>
    public static float ExcuteReboundWallSkill(float angle, Vector3 position, SphereCollider? s, Collider o) =>
        ExcuteReboundWall(position, angle, o, -3);

    /// <summary>The heading after meeting a wall that is a box.</summary>
    public static float ExcuteReboundWall(Vector3 position, float angle, Collider o, float offsetdir)
    {
        var dir = GetDirection(angle);
        if (Meet(position + dir * offsetdir, dir, 100, o.Node) is not { } hit)
            return -angle;
        var (d, ratio) = FaceOf(hit);
        return MathF.Abs(d.X) < MathF.Abs(d.Z) * ratio ? 180 - angle : -angle;
    }

    /// <summary>The same with a short look only; 0 where the wall is out of reach.</summary>
    public static float ExcuteReboundWall(float angle, Vector3 pos, Node o)
    {
        var dir = GetDirection(angle);
        if (Meet(pos - dir, dir, 2, o) is not { } hit)
            return 0;
        var (d, ratio) = FaceOf(hit);
        return d.Z != 0 && MathF.Abs(d.X) <= MathF.Abs(d.Z) * ratio ? 180 - angle : -angle;
    }

    static Hit? Meet(Vector3 from, Vector3 dir, float length, Node wall)
    {
        hits.Clear();
        Space.CastAll(Form.Point(from), dir, length, 1 << wall.Layer, hits);
        foreach (var hit in hits)
            if (hit.Collider.Node == wall)
                return hit;
        return null;
    }

    // Where the wall was met from its middle, and how wide the box is for its depth.
    static (Vector3 From, float Ratio) FaceOf(in Hit hit)
    {
        var node = hit.Collider.Node;
        var size = ((BoxCollider)hit.Collider).Size;
        var scale = node.LocalScale;
        return (hit.Point - node.Position, size.X * scale.X / (size.Z * DepthStretch * scale.Z));
    }
}
