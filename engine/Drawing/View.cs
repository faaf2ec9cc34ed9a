using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// A parallel view of the world: what stands in its middle, how much it shows, and from how steep it looks. Pixels are
/// counted from the lower left corner, y up. This is the only place that knows how the left-handed world meets the
/// screen.
/// </summary>
public readonly struct View
{
    /// <summary>
    /// Looking down so steeply that the cells of rooms, which are stretched along z, come out square.
    /// </summary>
    public const float UsualPitch = 54.4f;

    /// <summary>Depth that fits in front of and behind the centre.</summary>
    public const float Reach = 40;

    public readonly Vector3 Centre;

    /// <summary>World units from the middle of the picture to its upper edge.</summary>
    public readonly float HalfHeight;
    public readonly int Width;
    public readonly int Height;

    /// <summary>Toward the eye, and what is up on the screen; right is always x.</summary>
    public readonly Vector3 Eye;
    public readonly Vector3 Up;

    /// <summary>World to clip space, for row vectors.</summary>
    public Matrix4x4 Clip { get; private init; }

    public View(Vector3 centre, float halfHeight, int width, int height, float pitch = UsualPitch)
    {
        var (sin, cos) = MathF.SinCos(pitch * MathF.PI / 180);
        Centre = centre;
        HalfHeight = halfHeight;
        Width = width;
        Height = height;
        Eye = new(0, sin, -cos);
        Up = new(0, cos, sin);
        float y = 1 / halfHeight;
        float x = y * height / width;
        float z = -1 / Reach;
        Clip =
            Matrix4x4.CreateTranslation(-centre)
            * new Matrix4x4(x, 0, 0, 0, 0, Up.Y * y, Eye.Y * z, 0, 0, Up.Z * y, Eye.Z * z, 0, 0, 0, 0, 1);
    }

    /// <summary>
    /// The same view with its depth counted from another point than its centre: that of a still picture, which keeps
    /// its depth.
    /// </summary>
    public View WithDepthFrom(Vector3 point) =>
        this with
        {
            Clip = Clip with { M43 = Vector3.Dot(point, Eye) / Reach },
        };

    public float PixelsPerUnit => Height / (2 * HalfHeight);

    /// <summary>Half of what the view shows from side to side.</summary>
    public float HalfWidth => HalfHeight * Width / Height;

    public Vector2 ToPixel(Vector3 point)
    {
        var from = point - Centre;
        return new Vector2(Width, Height) / 2 + new Vector2(from.X, Vector3.Dot(from, Up)) * PixelsPerUnit;
    }

    /// <summary>The point at this height of the world that lies under a pixel.</summary>
    public Vector3 ToWorld(Vector2 pixel, float height = 0)
    {
        var from = (pixel - new Vector2(Width, Height) / 2) / PixelsPerUnit;
        return new(Centre.X + from.X, height, Centre.Z + (from.Y - (height - Centre.Y) * Up.Y) / Up.Z);
    }

    /// <summary>
    /// The same view, moved so that the world's zero falls on a whole pixel: what stands still then never shimmers.
    /// </summary>
    public View OnWholePixels()
    {
        float pixel = 1 / PixelsPerUnit;
        float up = Vector3.Dot(Centre, Up);
        var centre = Centre + Up * (MathF.Round(up / pixel) * pixel - up);
        centre.X = MathF.Round(Centre.X / pixel) * pixel;
        return new(centre, HalfHeight, Width, Height, MathF.Asin(Eye.Y) * 180 / MathF.PI);
    }
}
