using System.Numerics;

namespace Engine.Objects;

/// <summary>Is told once when a node's place, layer or existence has changed, until it reads the place again.</summary>
public interface IFollower
{
    void PlaceChanged();
}

// Where a node stands. The world matrix is made when somebody reads it.
public sealed partial class Node
{
    const float Degrees = MathF.PI / 180;
    Vector3 position;
    Vector3 scale = Vector3.One;
    Quaternion turn = Quaternion.Identity;
    Vector3 angles;
    bool anglesKnown = true;
    Matrix4x4 world;
    bool stale = true;
    List<IFollower>? followers;

    /// <summary>The interface rectangle, for nodes that live on a canvas.</summary>
    public Rect? Rect { get; private set; }

    public Rect MakeRect()
    {
        if (Rect == null)
        {
            Rect = new(this);
            MarkMoved();
            RefreshPage();
        }
        return Rect;
    }

    /// <summary>It or a node above it has a rectangle: it is seen on a page, and not in the world.</summary>
    public bool OnPage { get; private set; }

    void RefreshPage()
    {
        bool now = Rect != null || Parent is { OnPage: true };
        if (now == OnPage)
            return;
        OnPage = now;
        foreach (var child in children)
            child.RefreshPage();
    }

    public Vector3 LocalPosition
    {
        get => Rect == null ? position : Rect.LocalPosition(position.Z);
        set
        {
            position = value;
            if (Rect != null)
                Rect.LocalPlace = new(value.X, value.Y);
            MarkMoved();
        }
    }
    public Quaternion LocalRotation
    {
        get => turn;
        set
        {
            turn = value;
            anglesKnown = false;
            MarkMoved();
        }
    }
    public Vector3 LocalScale
    {
        get => scale;
        set
        {
            scale = value;
            MarkMoved();
        }
    }

    /// <summary>In degrees, 0 to 360, turned about z, then x, then y.</summary>
    public Vector3 LocalAngles
    {
        get
        {
            if (!anglesKnown)
            {
                angles = AnglesOf(turn);
                anglesKnown = true;
            }
            return angles;
        }
        set
        {
            angles = new(Whole(value.X), Whole(value.Y), Whole(value.Z));
            turn = TurnOf(angles);
            anglesKnown = true;
            MarkMoved();
        }
    }

    public Matrix4x4 ToWorld
    {
        get
        {
            if (!stale)
                return world;
            world =
                Matrix4x4.CreateScale(scale)
                * Matrix4x4.CreateFromQuaternion(turn)
                * Matrix4x4.CreateTranslation(LocalPosition);
            if (Parent != null)
                world *= Parent.ToWorld;
            stale = false;
            return world;
        }
    }

    public Vector3 Position
    {
        get => ToWorld.Translation;
        set => LocalPosition = Parent == null ? value : Parent.ToLocalPoint(value);
    }
    public Quaternion Rotation
    {
        get => Parent == null ? turn : Parent.Rotation * turn;
        set => LocalRotation = Parent == null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }
    public Vector3 Angles
    {
        get => Parent == null ? LocalAngles : AnglesOf(Rotation);
        set
        {
            if (Parent == null)
                LocalAngles = value;
            else
                Rotation = TurnOf(value);
        }
    }

    /// <summary>Sizes multiplied up the tree; exact while no turned node stands under an unevenly scaled one.</summary>
    public Vector3 WorldScale => Parent == null ? scale : Parent.WorldScale * scale;

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 ToWorldPoint(Vector3 local) => Vector3.Transform(local, ToWorld);

    public Vector3 ToLocalPoint(Vector3 point) =>
        Matrix4x4.Invert(ToWorld, out var back) ? Vector3.Transform(point, back) : default;

    /// <summary>Along its own axes, or the world's.</summary>
    public void Move(Vector3 way, bool ownAxes = true) => Position += ownAxes ? Vector3.Transform(way, Rotation) : way;

    public void Turn(Vector3 degrees) => LocalRotation = turn * TurnOf(degrees);

    public void LookAt(Vector3 point)
    {
        var way = point - Position;
        if (way.LengthSquared() < 1e-12f)
            return;
        Angles = new(
            -MathF.Atan2(way.Y, MathF.Sqrt(way.X * way.X + way.Z * way.Z)) / Degrees,
            MathF.Atan2(way.X, way.Z) / Degrees,
            0
        );
    }

    /// <summary>
    /// About z, then x, then y. Worked out here because .NET has to compile its own method for this when it is first called,
    /// which costs a picture.
    /// </summary>
    public static Quaternion TurnOf(Vector3 degrees)
    {
        var half = degrees * (Degrees / 2);
        var (sinX, cosX) = MathF.SinCos(half.X);
        var (sinY, cosY) = MathF.SinCos(half.Y);
        var (sinZ, cosZ) = MathF.SinCos(half.Z);
        return new(
            cosY * sinX * cosZ + sinY * cosX * sinZ,
            sinY * cosX * cosZ - cosY * sinX * sinZ,
            cosY * cosX * sinZ - sinY * sinX * cosZ,
            cosY * cosX * cosZ + sinY * sinX * sinZ
        );
    }

    public static Vector3 AnglesOf(Quaternion q)
    {
        Vector3 ahead = Vector3.Transform(Vector3.UnitZ, q);
        Vector3 right = Vector3.Transform(Vector3.UnitX, q);
        Vector3 up = Vector3.Transform(Vector3.UnitY, q);
        float x = MathF.Asin(Math.Clamp(-ahead.Y, -1, 1));
        // Looking straight up or down, only the sum of the two other turns is known.
        bool upright = MathF.Abs(ahead.Y) < .99999f;
        float y = upright ? MathF.Atan2(ahead.X, ahead.Z) : MathF.Atan2(-right.Z, right.X);
        float z = upright ? MathF.Atan2(right.Y, up.Y) : 0;
        return new(Whole(x / Degrees), Whole(y / Degrees), Whole(z / Degrees));
    }

    static float Whole(float degrees)
    {
        degrees %= 360;
        if (degrees < 0)
            degrees += 360;
        return degrees < 360 ? degrees : 0; // a hair below 0 is rounded up
    }

    public void Follow(IFollower follower) => (followers ??= []).Add(follower);

    public void Unfollow(IFollower follower) => followers?.Remove(follower);

    internal void NotifyFollowers()
    {
        if (followers != null)
            for (int i = 0; i < followers.Count; i++)
                followers[i].PlaceChanged();
    }

    /// <summary>A stale node has only stale nodes below it, and all their followers know.</summary>
    internal void MarkMoved()
    {
        if (stale)
            return;
        stale = true;
        NotifyFollowers();
        for (int i = 0; i < children.Count; i++)
            children[i].MarkMoved();
    }
}
