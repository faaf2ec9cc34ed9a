using Engine.Drawing;
using Engine.Physics;
using Kilnheart;

namespace Qel.Util;

/// <summary>Headings on the ground: degrees clockwise from above, 0 up the screen, 90 to the right.</summary>
public static partial class Utils
{
    /// <summary>How much deeper than wide a cell of a room is.</summary>
    internal const float DepthStretch = GameLogic.RoomScaleZ;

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

    /// <summary>Shifts the place of something so wide as far sideways as it would leave the screen.</summary>
    public static Vector3 KeepOnScreen(Vector3 place, float width)
    {
        const float Margin = 8;
        float mostAway = Math.Max(0, (GameLogic.Width - width) / 2 - Margin);
        float middle = GameLogic.Width / 2f;
        return place with { X = Math.Clamp(place.X, middle - mostAway, middle + mostAway) };
    }

    /// <summary>The heading of one shot among count (2 or more) spread over allangle degrees around 0.</summary>
    public static float GetBulletAngle(int current, int count, float allangle)
    {
        if (allangle >= 360)
            SdkManager.Bugly_Report("Utils.GetBulletAngle", FormatString("allangle：{0} >= 360f!!!", allangle));
        return allangle / (count - 1) * current + allangle * -.5f;
    }

    /// <summary>The heading after a rebound: mirrored on the face of the wall that the heading runs into.</summary>
    public static float ExcuteReboundWall(float angle, in Hit wall)
    {
        var against = GetDirection(angle) * wall.Normal;
        return against.Z < against.X ? 180 - angle : -angle;
    }

    /// <summary>The same for who only knows the wall. One that is out of reach counts as met from the side.</summary>
    /// <param name="offsetdir">Where to look from, along the heading: below 0 for who may stand in the wall.</param>
    public static float ExcuteReboundWall(Vector3 position, float angle, Collider o, float offsetdir)
    {
        const float Reach = 100;
        var way = GetDirection(angle);
        hits.Clear();
        Space.CastAll(Form.Point(position + way * offsetdir), way, Reach, 1 << o.Node.Layer, hits);
        foreach (var hit in hits)
            if (hit.Collider.Node == o.Node)
                return ExcuteReboundWall(angle, hit);
        return -angle;
    }

    /// <summary>For bullets and bouncing movers.</summary>
    public static float ExcuteReboundWallSkill(float angle, Vector3 position, SphereCollider? s, Collider o) =>
        ExcuteReboundWall(position, angle, o, -3);

    /// <summary>For a line that begins at the transform, and points where that looks.</summary>
    public static float ExcuteReboundWallRedLine(Node transform, Collider o) =>
        ExcuteReboundWall(transform.Position, transform.Angles.Y, o, 0);
}
