using System.Numerics;
using Engine.Drawing;
using Engine.Objects;
using Engine.Steps;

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
        var renderer = new ClayRenderer(Frame(shape, bones, width, height, pitch));
        renderer.Add(shape, bones);
        return renderer.Render(shadow, ground);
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
        Vector3 low = new(float.MaxValue);
        Vector3 high = new(float.MinValue);
        foreach (ref readonly var point in shape.Points.AsSpan())
        {
            var at = new Vector3(
                flat.ToPixel(Vector3.Transform(point.At, bones[point.First])) - new Vector2(width, height) / 2,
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
            ref readonly var point = ref shape.Points[i];
            var (at, normal) = Pose.Move(point, bones);
            corners.Add(
                new(
                    at,
                    Vector3.Normalize(normal),
                    new Vector3(point.Colour & 255, point.Colour >> 8 & 255, point.Colour >> 16 & 255) / 255,
                    point.Glow
                )
            );
        }
    }

    /// <summary>
    /// shadow: falls on the ground at height 0. ground: its colour; none leaves the picture clear there.
    /// </summary>
    public byte[] Render(bool shadow = true, Colour? ground = null)
    {
        var shading = new Shading(view, samples, corners, light, shadow, ground);
        var pixels = new byte[view.Width * view.Height * 4];
        Cores.Share(
            view.Height,
            y =>
            {
                for (int x = 0; x < view.Width; x++)
                {
                    var colour = shading.PixelColour(x, y) * 255;
                    int offset = (y * view.Width + x) * 4;
                    for (int channel = 0; channel < 4; channel++)
                        pixels[offset + channel] = (byte)(colour[channel] + .5f);
                }
            }
        );
        return pixels;
    }

    /// <summary>What each sample of a picture shows. It has several samples in each pixel's width and height.</summary>
    sealed class Shading
    {
        const float ClayBlur = 1.6f;
        const float GroundBlur = 3.5f;
        const float ShadowOpacity = .42f;
        static readonly Vector4 shadowColour = new(.09f, .08f, .2f, 1);

        readonly View view;
        readonly int samples;
        readonly int width;
        readonly int height;
        readonly float samplesPerUnit;
        readonly Vector3 light;
        readonly Vector3 eye;
        readonly Vector3 halfway;
        readonly bool hasShadow;
        readonly Colour? ground;

        readonly List<Corner> corners;
        readonly Vector3[] projected;
        readonly Rasterizer rasterizer;
        readonly SunView sun;

        public Shading(View view, int samples, List<Corner> corners, Vector3 light, bool hasShadow, Colour? ground)
        {
            this.view = view;
            this.samples = samples;
            this.corners = corners;
            this.light = light;
            this.hasShadow = hasShadow;
            this.ground = ground;
            width = view.Width * samples;
            height = view.Height * samples;
            samplesPerUnit = view.PixelsPerUnit * samples;
            eye = view.Eye;
            halfway = Vector3.Normalize(light + eye);
            projected = [.. corners.Select(corner => Project(corner.At))];
            rasterizer = new(width, height);
            rasterizer.Draw(projected);
            sun = new(corners, light, Math.Clamp(Math.Max(view.Width, view.Height) * 3, 96, 1024));
        }

        /// <summary>The mean of its samples.</summary>
        public Vector4 PixelColour(int x, int y)
        {
            var sum = Vector4.Zero;
            for (int row = 0; row < samples; row++)
            for (int column = 0; column < samples; column++)
                sum += SampleColour(x * samples + column, y * samples + row);
            return Vector4.Clamp(sum / (samples * samples), Vector4.Zero, Vector4.One);
        }

        /// <summary>In samples from the upper left corner; z grows towards the viewer.</summary>
        Vector3 Project(Vector3 point)
        {
            point -= view.Centre;
            return new(
                width / 2f + point.X * samplesPerUnit,
                height / 2f - Vector3.Dot(point, view.Up) * samplesPerUnit,
                Vector3.Dot(point, view.Eye)
            );
        }

        Vector4 SampleColour(int x, int y)
        {
            int triangle = rasterizer.Triangle(x, y);
            return triangle < 0 ? GroundColour(x, y) : ClayColour(triangle * 3, x, y);
        }

        Vector4 ClayColour(int first, int x, int y)
        {
            var a = corners[first];
            var b = corners[first + 1];
            var c = corners[first + 2];
            var (u, v) = Barycentric(projected[first], projected[first + 1], projected[first + 2], x + .5f, y + .5f);
            float w = 1 - u - v;
            var normal = Vector3.Normalize(a.Normal * w + b.Normal * u + c.Normal * v);
            var lifted = a.At * w + b.At * u + c.At * v + normal * .02f; // or it would lie in its own shadow
            float sunlight = 1 - sun.Shade(lifted, ClayBlur, ShadowOffset(x, y));
            sunlight = MathF.Max(sunlight, a.Glow * w + b.Glow * u + c.Glow * v);
            var clay = a.Colour * w + b.Colour * u + c.Colour * v;
            var lit = Light.On(normal, clay, sunlight, light, eye, halfway);
            return new(Vector3.Clamp(lit, Vector3.Zero, Vector3.One), 1);
        }

        /// <summary>The shares of the second and the third corner.</summary>
        static (float U, float V) Barycentric(Vector3 a, Vector3 b, Vector3 c, float x, float y)
        {
            float area = (b.X - a.X) * (c.Y - a.Y) - (c.X - a.X) * (b.Y - a.Y);
            float fromX = x - a.X;
            float fromY = y - a.Y;
            return (
                (fromX * (c.Y - a.Y) - (c.X - a.X) * fromY) / area,
                ((b.X - a.X) * fromY - fromX * (b.Y - a.Y)) / area
            );
        }

        /// <summary>Neighbouring samples look at different places of a soft shadow, and fill each other's gaps.</summary>
        Vector2 ShadowOffset(int x, int y) => new((x % samples + .5f) / samples, (y % samples + .5f) / samples);

        Vector4 GroundColour(int x, int y)
        {
            if (!hasShadow && ground == null)
                return default;
            float up = (height / 2f - y - .5f) / samplesPerUnit;
            float side = (x + .5f - width / 2f) / samplesPerUnit;
            var point = view.Centre + new Vector3(side, 0, 0) + view.Up * up;
            bool seesGround = eye.Y > .05f;
            if (seesGround)
                point -= eye * (point.Y / eye.Y); // along the view onto the ground
            float shade =
                hasShadow && seesGround
                    ? sun.Shade(point + new Vector3(0, .01f, 0), GroundBlur, ShadowOffset(x, y))
                    : 0;
            if (ground is not { } colour)
                return shadowColour * (shade * ShadowOpacity);
            var plain = new Vector3(colour.R, colour.G, colour.B);
            return new(plain * Vector3.Lerp(Vector3.One, Light.Shadow, shade), 1);
        }
    }

    /// <summary>What the sun sees: anything farther from it lies in shadow.</summary>
    sealed class SunView
    {
        readonly Rasterizer map;
        readonly Vector3 light;
        readonly Vector3 side;
        readonly Vector3 up;
        readonly Vector3 centre;
        readonly float scale;

        public SunView(List<Corner> corners, Vector3 light, int size)
        {
            map = new(size, size);
            this.light = light;
            side = Vector3.Normalize(Vector3.Cross(light, Vector3.UnitZ));
            up = Vector3.Cross(light, side);
            Vector3 low = new(float.MaxValue);
            Vector3 high = new(float.MinValue);
            foreach (var corner in corners)
            {
                low = Vector3.Min(low, corner.At);
                high = Vector3.Max(high, corner.At);
            }
            centre = (low + high) / 2;
            scale = size * .95f / (high - low).Length();
            map.Draw([.. corners.Select(corner => Project(corner.At))]);
        }

        Vector3 Project(Vector3 point)
        {
            point -= centre;
            return new(
                map.Width / 2f + Vector3.Dot(point, side) * scale,
                map.Width / 2f + Vector3.Dot(point, up) * scale,
                Vector3.Dot(point, light)
            );
        }

        public float Shade(Vector3 point, float blur, Vector2 shift)
        {
            var at = Project(point);
            return map.Covered(at.X, at.Y, at.Z + .015f, blur * scale * .006f, shift);
        }
    }
}
