using System.Numerics;

namespace Engine.Clay;

/// <summary>
/// Mean squared distance to a set of planes, kept as the ten numbers of a symmetric matrix and a weight.
/// </summary>
struct Quadric
{
    double xx;
    double xy;
    double xz;
    double xw;
    double yy;
    double yz;
    double yw;
    double zz;
    double zw;
    double ww;
    double weight;

    /// <summary>distance: of the plane from the origin, against its normal.</summary>
    public void AddPlane(Vector3 normal, float distance, float planeWeight)
    {
        xx += planeWeight * normal.X * normal.X;
        xy += planeWeight * normal.X * normal.Y;
        xz += planeWeight * normal.X * normal.Z;
        xw += planeWeight * normal.X * distance;
        yy += planeWeight * normal.Y * normal.Y;
        yz += planeWeight * normal.Y * normal.Z;
        yw += planeWeight * normal.Y * distance;
        zz += planeWeight * normal.Z * normal.Z;
        zw += planeWeight * normal.Z * distance;
        ww += planeWeight * distance * distance;
        weight += planeWeight;
    }

    public void Add(in Quadric other)
    {
        xx += other.xx;
        xy += other.xy;
        xz += other.xz;
        xw += other.xw;
        yy += other.yy;
        yz += other.yz;
        yw += other.yw;
        zz += other.zz;
        zw += other.zw;
        ww += other.ww;
        weight += other.weight;
    }

    public readonly double Error(Vector3 point) =>
        Math.Max(
            0,
            (
                ww
                + point.X * (xx * point.X + 2 * (xy * point.Y + xz * point.Z + xw))
                + point.Y * (yy * point.Y + 2 * (yz * point.Z + yw))
                + point.Z * (zz * point.Z + 2 * zw)
            ) / weight
        );

    /// <summary>The point nearest to all planes. False if they don't pin one down.</summary>
    public readonly bool TryFindNearest(out Vector3 point)
    {
        // The adjugate of the upper left 3 x 3 matrix, which is symmetric too.
        double adjugateXX = yy * zz - yz * yz;
        double adjugateXY = xz * yz - xy * zz;
        double adjugateXZ = xy * yz - xz * yy;
        double adjugateYY = xx * zz - xz * xz;
        double adjugateYZ = xy * xz - xx * yz;
        double adjugateZZ = xx * yy - xy * xy;
        double determinant = xx * adjugateXX + xy * adjugateXY + xz * adjugateXZ;
        point =
            new Vector3(
                (float)(adjugateXX * xw + adjugateXY * yw + adjugateXZ * zw),
                (float)(adjugateXY * xw + adjugateYY * yw + adjugateYZ * zw),
                (float)(adjugateXZ * xw + adjugateYZ * yw + adjugateZZ * zw)
            ) / -(float)determinant;
        return Math.Abs(determinant) > 1e-4 * weight * weight * weight;
    }
}
