/*
 * Draw empties both buffers, sorts the triangles into bands of rows and fills the bands in
 * parallel, keeping the greatest z at a pixel and the number of its triangle. Triangle and Covered
 * only read those buffers, so they answer for the last Draw. Before the first one nearest holds 0,
 * which would read as triangle 0, not as the -1 of an empty pixel.
 */
using System.Numerics;
using Engine.Steps;

namespace Engine.Clay;

/// <summary>
/// Posed triangles, and which of them is nearest at each pixel. Works without a graphics card, on all cores.
/// </summary>
sealed class Rasterizer(int width, int height)
{
    const int Band = 32;

    readonly float[] depth = new float[width * height];
    readonly int[] nearest = new int[width * height];

    public int Width => width;

    /// <summary>corners: three to a triangle; x and y in pixels, a greater z is nearer.</summary>
    public void Draw(Vector3[] corners)
    {
        Array.Fill(depth, float.MinValue);
        Array.Fill(nearest, -1);
        var bands = TrianglesInBands(corners);
        // No two bands share a row, so the threads write to depth and nearest without locks.
        Cores.Share(
            bands.Length,
            band =>
            {
                int top = band * Band;
                int end = Math.Min(height, top + Band);
                foreach (int triangle in bands[band])
                    Fill(
                        triangle,
                        corners[triangle * 3],
                        corners[triangle * 3 + 1],
                        corners[triangle * 3 + 2],
                        top,
                        end
                    );
            }
        );
    }

    List<int>[] TrianglesInBands(Vector3[] corners)
    {
        // Rounded up: a height of 100 gives 4 bands, the last with only rows 96 to 99.
        var bands = new List<int>[(height + Band - 1) / Band];
        for (int band = 0; band < bands.Length; band++)
            bands[band] = [];
        for (int i = 0; i < corners.Length; i += 3)
        {
            float low = MathF.Min(corners[i].Y, MathF.Min(corners[i + 1].Y, corners[i + 2].Y));
            float high = MathF.Max(corners[i].Y, MathF.Max(corners[i + 1].Y, corners[i + 2].Y));
            int first = Math.Max(0, (int)(low / Band));
            int last = Math.Min(bands.Length - 1, (int)(high / Band));
            for (int band = first; band <= last; band++)
                bands[band].Add(i / 3);
        }
        return bands;
    }

    void Fill(int number, Vector3 a, Vector3 b, Vector3 c, int top, int end)
    {
        // A pixel counts by its centre: y from 2.2 to 4.7 gives rows 2 to 4, with centres 2.5 to
        // 4.5.
        int y0 = Math.Max(top, (int)MathF.Ceiling(MathF.Min(a.Y, MathF.Min(b.Y, c.Y)) - .5f));
        int y1 = Math.Min(end - 1, (int)MathF.Floor(MathF.Max(a.Y, MathF.Max(b.Y, c.Y)) - .5f));
        if (y0 > y1)
            return;
        int x0 = Math.Max(0, (int)MathF.Ceiling(MathF.Min(a.X, MathF.Min(b.X, c.X)) - .5f));
        int x1 = Math.Min(width - 1, (int)MathF.Floor(MathF.Max(a.X, MathF.Max(b.X, c.X)) - .5f));
        // Twice the area, with a sign that depends on the winding. Dividing by it cancels the sign
        // in u and v, so triangles of both windings are filled.
        float area = (b.X - a.X) * (c.Y - a.Y) - (c.X - a.X) * (b.Y - a.Y);
        if (MathF.Abs(area) < 1e-9f)
            return;
        for (int y = y0; y <= y1; y++)
        for (int x = x0; x <= x1; x++)
        {
            float px = x + .5f;
            float py = y + .5f;
            float u = ((px - a.X) * (c.Y - a.Y) - (c.X - a.X) * (py - a.Y)) / area;
            float v = ((b.X - a.X) * (py - a.Y) - (px - a.X) * (b.Y - a.Y)) / area;
            if (u < 0 || v < 0 || u + v > 1)
                continue;
            float z = a.Z + (b.Z - a.Z) * u + (c.Z - a.Z) * v;
            int at = y * width + x;
            // On equal z the earlier triangle stays. Bands list triangles in rising order, so the
            // outcome doesn't depend on the timing of threads.
            if (z > depth[at])
            {
                depth[at] = z;
                nearest[at] = number;
            }
        }
    }

    public int Triangle(int x, int y) => nearest[y * width + x];

    /// <summary>
    /// How much of a soft spot around this place lies nearer than z. The neighbours' shifts (0 to 1) fill its gaps.
    /// </summary>
    public float Covered(float x, float y, float z, float blur, Vector2 shift)
    {
        // Counts hits among 5 x 5 samples set blur pixels apart; 10 hits give .4. Samples beyond
        // the picture add nothing but still count in the 25.
        float sum = 0;
        x += (shift.X - .5f) * blur;
        y += (shift.Y - .5f) * blur;
        for (int j = -2; j <= 2; j++)
        for (int i = -2; i <= 2; i++)
        {
            int u = (int)(x + i * blur);
            int v = (int)(y + j * blur);
            if (u >= 0 && v >= 0 && u < width && v < height && depth[v * width + u] > z)
                sum++;
        }
        return sum / 25;
    }
}
