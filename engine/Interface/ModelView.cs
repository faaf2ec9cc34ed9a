using System.Numerics;
using Engine.Clay;
using Engine.Drawing;
using Engine.Objects;
using Engine.Platform;

namespace Engine.Interface;

/// Live clay on a page, in its place between the widgets: it takes opacity, masks and order like an image.
/// The clay itself stands on a stage of its own, far from the world of play; hang weapons and clip players there.
public sealed class ModelView : Graphic
{
    internal static readonly List<ModelView> All = [];
    static int stages;

    readonly Vector3 place = new(0, -5000, 100 * (stages++ % 1000));
    readonly List<Body> bodies = [];
    Target? target;
    Node? stage;

    /// A model to begin with; more can be put on the stage.
    [Stored] public string Model { get; set { if (field != value) { field = value; if (created) Dress(); } } } = "";
    /// 180 looks at us.
    [Stored] public float Heading { get; set { field = value; if (stage.Exists()) stage.LocalAngles = new(0, value, 0); } } = 160;
    /// How steeply we look down.
    [Stored] public float Pitch { get; set; } = 12;
    /// World units from the lower to the upper edge.
    [Stored] public float Span { get; set; } = 2.6f;
    /// The height that is seen in the middle.
    [Stored] public float Middle { get; set; } = 1;

    /// Everything below is shown.
    public Node Stage
    {
        get
        {
            if (!stage.Exists()) stage = new Node($"Stage of {Node.Name}") { Position = place, LocalAngles = new(0, Heading, 0), Active = Running };
            return stage;
        }
    }
    /// The body of Model.
    public Body? Body { get; private set; }

    protected internal override void Created() { base.Created(); Dress(); }
    protected internal override void Enabled() { base.Enabled(); All.Add(this); Stage.Active = true; }
    protected internal override void Disabled() { All.Remove(this); if (stage.Exists()) stage.Active = false; }
    protected internal override void Destroyed() { if (stage.Exists()) stage.Destroy(); target?.Release(); target = null; }

    void Dress()
    {
        if (Model == "") return;
        if (Body.Exists()) Body.Node.DestroyNow();
        Body = new Node("Model", Stage) { LocalPosition = default }.Add<Body>(b => b.Model = Model);
    }

    protected override void Build(Mesh mesh)
    {
        if (target?.Texture is not { } texture) return;
        mesh.Texture = texture;
        mesh.Snaps = true;
        mesh.Box(Rect.Low, Rect.High, new(0, 0, 1, 1), Colour.Premultiplied);
    }

    /// Draws what can be seen now; the page is drawn after it.
    internal static void DrawAll(float pixelsPerUnit)
    {
        bool any = false;
        var screen = new Vector4(0, 0, Canvas.Screen.X, Canvas.Screen.Y);
        for (int i = 0; i < All.Count; i++)
        {
            var view = All[i];
            if (view.Colour.A <= 0 || !Boxes.Meet(Boxes.Of(view.Node.ToWorld, view.Rect.Low, view.Rect.High), screen)) continue;
            view.Draw(pixelsPerUnit);
            any = true;
        }
        if (!any) return;
        Gpu.Begin();
        Target.Window.Use();
    }

    void Draw(float pixelsPerUnit)
    {
        // Drawn at twice its size and then shrunk, which smooths every edge.
        float fine = pixelsPerUnit * MathF.Min(2, 2048 / MathF.Max(1, MathF.Max(Rect.Width, Rect.Height) * pixelsPerUnit));
        int width = Math.Max(1, (int)MathF.Round(Rect.Width * fine)), height = Math.Max(1, (int)MathF.Round(Rect.Height * fine));
        if (target?.Width != width || target.Height != height)
        {
            target?.Release();
            target = new(width, height, withDepth: true);
            Redraw();
        }
        bodies.Clear();
        Stage.CollectBelow(bodies);
        target.Use();
        Gpu.Begin();
        Gpu.Clear();
        var view = new View(place + new Vector3(0, Middle, 0), Span / 2, width, height, Pitch);
        Bodies.Begin();
        foreach (var body in bodies)
            if (body.Opacity > 0 && body.Pose()) Bodies.Add(body, body.Clay.Mesh(Detail.Menu), view, view.Clip, 1, large: true);
        Bodies.Send(view, Light.FrontSun);
    }
}
