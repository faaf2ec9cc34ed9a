using System.Numerics;
using Engine.Drawing;
using Engine.Objects;

namespace Engine.Clay;

/// <summary>
/// Pictures of clay with soft edges and shadows, made without a window: for stamps and icons, and to look at a model
/// while making it.
/// </summary>
public sealed class ClayRenderer(View view, int samples = 3)
{
    /// <summary>The share of a picture that clay fills when it is fitted into it: room for soft edges.</summary>
    internal const float Filled = .84f;

    readonly record struct Corner(Vector3 At, Vector3 Normal, Vector3 Colour, float Glow);

    readonly List<Corner> corners = [];
    readonly Vector3 light = view.Eye.Y > .7f ? Light.Sun : Light.FrontSun;

    /// <summary>
    /// Saves a picture of a model with its shadow on plain ground, filling the frame.
    /// heading: 180 looks at us. pose: may move the bones, given the node "Root".
    /// </summary>
    public static void Save(
        string model,
        string file,
        int width,
        int height,
        float heading = 155,
        Action<Node>? pose = null,
        float pitch = 20,
        Detail detail = Detail.Menu
    )
    {
        var clay = Model.Get(model);
        var pixels = Of(clay, width, height, heading, pitch, detail, pose, new Colour(.66f, .74f, .56f));
        Picture.Save(file, pixels, width, height);
    }

    /// <summary>As fine as the eye can tell in a picture that the model fills.</summary>
    internal static Detail DetailAt(Model model, int width, int height)
    {
        const float FinestPixelsPerUnitOfStill = 85;
        var size = model.High - model.Low;
        float largest = MathF.Max(size.X, MathF.Max(size.Y, size.Z));
        return Filled * Math.Max(width, height) / largest > FinestPixelsPerUnitOfStill ? Detail.Menu : Detail.Still;
    }

    /// <summary>Premultiplied rgba, from the upper row down. Without a pose it may be called from any thread.</summary>
    public static byte[] Of(
        Model model,
        int width,
        int height,
        float heading,
        float pitch = 20,
        Detail? detail = null,
        Action<Node>? pose = null,
        Colour? ground = null,
        bool shadow = true
    )
    {
        var bones = pose == null ? Unposed(model, heading) : Posed(model, heading, pose);
        var shape = model.MeshForPicture(detail ?? DetailAt(model, width, height));
        var photo = new ClayRenderer(Frame(shape, bones, width, height, pitch));
        photo.Add(shape, bones);
        return photo.Develop(shadow, ground);
    }

    /// <summary>The bones of a model that nobody has moved. heading: in degrees.</summary>
    internal static Matrix4x4[] Unposed(Model model, float heading)
    {
        var bones = new Matrix4x4[model.ClayBones];
        Array.Fill(bones, Matrix4x4.CreateRotationY(heading * MathF.PI / 180));
        return bones;
    }

    static Matrix4x4[] Posed(Model model, float heading, Action<Node> pose)
    {
        var holder = new Node("photo") { LocalAngles = new(0, heading, 0) };
        try
        {
            var nodes = new Node[model.Bones.Count];
            model.MakeBones(holder, nodes);
            pose(nodes[AttachmentPoints.Root]);
            var bones = new Matrix4x4[nodes.Length];
            Pose.Read(model, nodes, bones);
            return bones;
        }
        finally
        {
            holder.DestroyNow();
        }
    }

    /// <summary>The view in which the posed shape just fills the picture.</summary>
    internal static View Frame(Shape shape, Matrix4x4[] bones, int width, int height, float pitch)
    {
        var flat = new View(default, height / 2f, width, height, pitch);
        Vector3 low = new(float.MaxValue),
            high = new(float.MinValue);
        foreach (ref readonly var p in shape.Points.AsSpan())
        {
            var at = new Vector3(
                flat.ToPixel(Vector3.Transform(p.At, bones[p.First])) - new Vector2(width, height) / 2,
                0
            );
            low = Vector3.Min(low, at);
            high = Vector3.Max(high, at);
        }
        var size = high - low;
        float scale = Filled * MathF.Min(width / size.X, height / size.Y);
        var middle = (low + high) / 2;
        return new(new Vector3(middle.X, 0, 0) + flat.Up * middle.Y, height / scale / 2, width, height, pitch);
    }

    public void Add(Shape shape, ReadOnlySpan<Matrix4x4> bones)
    {
        foreach (var i in shape.Triangles)
        {
            ref readonly var p = ref shape.Points[i];
            var (at, normal) = Pose.Move(p, bones);
            corners.Add(
                new(
                    at,
                    Vector3.Normalize(normal),
                    new Vector3(p.Colour & 255, p.Colour >> 8 & 255, p.Colour >> 16 & 255) / 255,
                    p.Glow
                )
            );
        }
    }

    /// <summary>
    /// shadow: falls on the ground at height 0. ground: its colour; none leaves the picture clear there.
    /// </summary>
    public byte[] Develop(bool shadow = true, Colour? ground = null)
    {
        int width = view.Width * samples,
            height = view.Height * samples;
        float scale = view.PixelsPerUnit * samples;
        var seen = new Rasterizer(width, height);
        Vector3[] flat = [.. corners.Select(c => See(c.At))];
        seen.Draw(flat);
        var sun = new SunView(corners, light, Math.Clamp(Math.Max(view.Width, view.Height) * 3, 96, 1024));
        var pixels = new byte[view.Width * view.Height * 4];
        Vector3 eye = view.Eye,
            half = Vector3.Normalize(light + eye);
        Parallel.For(
            0,
            view.Height,
            y =>
            {
                for (int x = 0; x < view.Width; x++)
                {
                    var sum = Vector4.Zero;
                    for (int j = 0; j < samples; j++)
                    for (int i = 0; i < samples; i++)
                        sum += Sample(x * samples + i, y * samples + j);
                    sum = Vector4.Clamp(sum / (samples * samples), Vector4.Zero, Vector4.One) * 255;
                    int at = (y * view.Width + x) * 4;
                    for (int k = 0; k < 4; k++)
                        pixels[at + k] = (byte)(sum[k] + .5f);
                }
            }
        );
        return pixels;

        // From the upper left corner; z grows towards the viewer.
        Vector3 See(Vector3 p)
        {
            p -= view.Centre;
            return new(
                width / 2f + p.X * scale,
                height / 2f - Vector3.Dot(p, view.Up) * scale,
                Vector3.Dot(p, view.Eye)
            );
        }

        Vector4 Sample(int x, int y)
        {
            int t = seen.Triangle(x, y) * 3;
            if (t < 0)
                return Floor(x, y);
            Corner a = corners[t],
                b = corners[t + 1],
                c = corners[t + 2];
            Vector3 p = flat[t],
                q = flat[t + 1],
                r = flat[t + 2];
            float area = (q.X - p.X) * (r.Y - p.Y) - (r.X - p.X) * (q.Y - p.Y),
                px = x + .5f - p.X,
                py = y + .5f - p.Y;
            float u = (px * (r.Y - p.Y) - (r.X - p.X) * py) / area,
                v = ((q.X - p.X) * py - px * (q.Y - p.Y)) / area,
                w = 1 - u - v;
            var normal = Vector3.Normalize(a.Normal * w + b.Normal * u + c.Normal * v);
            float reach = 1 - sun.Shade(a.At * w + b.At * u + c.At * v + normal * .02f, 1.6f, Shift(x, y));
            reach = MathF.Max(reach, a.Glow * w + b.Glow * u + c.Glow * v);
            return new(
                Vector3.Clamp(
                    Light.On(normal, a.Colour * w + b.Colour * u + c.Colour * v, reach, light, eye, half),
                    Vector3.Zero,
                    Vector3.One
                ),
                1
            );
        }

        Vector2 Shift(int x, int y) => new((x % samples + .5f) / samples, (y % samples + .5f) / samples);

        Vector4 Floor(int x, int y)
        {
            if (!shadow && ground == null)
                return default;
            float up = (height / 2f - y - .5f) / scale,
                side = (x + .5f - width / 2f) / scale;
            var point = view.Centre + new Vector3(side, 0, 0) + view.Up * up;
            if (eye.Y > .05f)
                point -= eye * (point.Y / eye.Y); // along the view onto the ground
            float shade = shadow && eye.Y > .05f ? sun.Shade(point + new Vector3(0, .01f, 0), 3.5f, Shift(x, y)) : 0;
            if (ground is { } c)
                return new(new Vector3(c.R, c.G, c.B) * Vector3.Lerp(Vector3.One, Light.Shadow, shade), 1);
            return new Vector4(.09f, .08f, .2f, 1) * (shade * .42f);
        }
    }

    /// <summary>What the sun sees: anything farther from it lies in shadow.</summary>
    sealed class SunView
    {
        readonly Rasterizer map;
        readonly Vector3 light,
            side,
            up,
            centre;
        readonly float scale;

        public SunView(List<Corner> corners, Vector3 light, int size)
        {
            map = new(size, size);
            this.light = light;
            side = Vector3.Normalize(Vector3.Cross(light, Vector3.UnitZ));
            up = Vector3.Cross(light, side);
            Vector3 low = new(float.MaxValue),
                high = new(float.MinValue);
            foreach (var c in corners)
            {
                low = Vector3.Min(low, c.At);
                high = Vector3.Max(high, c.At);
            }
            centre = (low + high) / 2;
            scale = size * .95f / (high - low).Length();
            map.Draw([.. corners.Select(c => See(c.At))]);
        }

        Vector3 See(Vector3 p)
        {
            p -= centre;
            return new(
                map.Width / 2f + Vector3.Dot(p, side) * scale,
                map.Width / 2f + Vector3.Dot(p, up) * scale,
                Vector3.Dot(p, light)
            );
        }

        public float Shade(Vector3 p, float blur, Vector2 shift)
        {
            var at = See(p);
            return map.Covered(at.X, at.Y, at.Z + .015f, blur * scale * .006f, shift);
        }
    }
}
