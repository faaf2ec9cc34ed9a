using System.Numerics;
using Engine.Clay;

namespace Engine.Drawing;

/// <summary>A <see cref="Still"/> as it stands in the room's picture.</summary>
sealed class StillClay
{
    /// <summary>Nothing lower than this casts a shadow that anyone sees.</summary>
    const float FlatHeight = .1f;
    const int BoxCorners = 8;

    readonly string model;
    readonly Colour colour;

    public StillClay(Still still, Vector3 up)
    {
        model = still.Model;
        colour = still.Colour;
        Shape = Model.Get(model).Mesh(Detail.Still);
        World = still.Node.ToWorld;
        Matrix4x4.Invert(World, out var back);
        Upright = Matrix4x4.Transpose(back);
        Top = Vector3.Transform(new(0, Shape.High.Y, 0), World).Y;
        for (int i = 0; i < BoxCorners; i++)
        {
            var corner = Corner(i);
            Seen = Seen.With(OnPicture(corner));
            if (corner.Y > FlatHeight)
                Covered = Covered.With(OnPicture(corner - Light.Sun * (corner.Y / Light.Sun.Y)));
        }
        Covered = Covered.With(Seen);

        Vector2 OnPicture(Vector3 point) => new(point.X, Vector3.Dot(point, up));
    }

    public Shape Shape { get; }
    public Matrix4x4 World { get; }

    /// <summary>For normals, which stay upright on stretched clay.</summary>
    public Matrix4x4 Upright { get; }
    public Vector3 Tint => new(colour.R, colour.G, colour.B);
    public float Top { get; }
    public bool CastsShadow => Top > FlatHeight;

    /// <summary>What it hides.</summary>
    public Area Seen { get; } = Area.None;

    /// <summary>What it hides and what it shades.</summary>
    public Area Covered { get; } = Area.None;

    public bool Matches(Still still) => still.Node.ToWorld == World && still.Model == model && still.Colour == colour;

    Vector3 Corner(int i)
    {
        Vector3 low = Shape.Low;
        Vector3 high = Shape.High;
        return Vector3.Transform(
            new((i & 1) == 0 ? low.X : high.X, (i & 2) == 0 ? low.Y : high.Y, (i & 4) == 0 ? low.Z : high.Z),
            World
        );
    }
}
