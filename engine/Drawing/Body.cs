using System.Numerics;
using Engine.Clay;
using Engine.Interface;
using Engine.Objects;

namespace Engine.Drawing;

/// <summary>
/// A clay model that moves. Its bones are nodes below its own; clips turn them, weapons hang on them.
/// </summary>
public sealed class Body : Component, ISorted, IDrawnOnPage
{
    /// <summary>Orders from here on lie above everything that stands: what flies over stones.</summary>
    public const int Above = 100;

    string model = "";
    string colours = "";
    Model? clay;

    /// <summary>The bones of an earlier model may stand below its node, in their old places.</summary>
    bool replaced;
    Node[] nodes = [];
    BodyOnPage? page;
    internal Matrix4x4[] Bones = [];

    /// <summary>The path of a model under content/models.</summary>
    [Stored]
    public string Model
    {
        get => model;
        set
        {
            if (model == value)
                return;
            replaced = model != "";
            model = value;
            clay = null;
            if (created)
                Dress();
        }
    }

    /// <summary>The path of a .colours file beside the models: the same clay in another dress.</summary>
    [Stored]
    public string Colours
    {
        get => colours;
        set
        {
            if (colours != value)
            {
                colours = value;
                clay = null;
            }
        }
    }

    /// <summary>Times the clay's own colours.</summary>
    [Stored]
    public Colour Colour { get; set; } = Colour.White;

    [Stored]
    public float Opacity { get; set; } = 1;

    /// <summary>0 to 1: towards plain white, for a hit.</summary>
    [Stored]
    public float Flash { get; set; }

    /// <summary>A coloured shine that is strongest at the edge. Power 1 colours the whole body, 0 is none.</summary>
    [Stored]
    public Colour Rim { get; set; } = Colour.White;

    [Stored]
    public float RimPower { get; set; }

    /// <summary>A line around the body, in pixels.</summary>
    [Stored]
    public Colour Outline { get; set; } = new(.17f, .14f, .25f);

    [Stored]
    public float OutlineWidth { get; set; }

    [Stored]
    public bool CastsShadow { get; set; } = true;

    /// <summary>
    /// Bodies stand before and behind each other by their place; only the order Above and higher matters.
    /// </summary>
    [Stored]
    public int Order { get; set; }

    [Stored]
    public string SortingLayer { get; set; } = "Player";

    public Model Clay => clay ??= Engine.Clay.Model.Get(model, colours);

    /// <summary>Where a clip player belongs.</summary>
    public Node? Root => nodes.Length > AttachmentPoints.Root ? nodes[AttachmentPoints.Root] : null;

    /// <summary>The node of a bone, or of a place to hang things.</summary>
    public Node? Bone(string name) => Clay.BoneNumber(name) is >= 0 and var i && i < nodes.Length ? nodes[i] : null;

    /// <summary>False while it is made beside the running game: until then the body can't be seen.</summary>
    internal bool HasMesh => !FrameBudget.IsInForce || Clay.HasMesh(Detail.Battle);

    internal bool Plain => Flash <= 0 && RimPower <= 0 && Colour is { R: 1, G: 1, B: 1 };

    protected internal override void Created()
    {
        if (model != "")
            Dress();
    }

    protected internal override void Enabled() => Bodies.All.Add(this);

    protected internal override void Disabled() => Bodies.All.Remove(this);

    // ---- on a page: one unit of the model is as many layout units as the node's scale says

    /// <summary>What hangs on another body is drawn with that one.</summary>
    bool Whole => Node.Parent?.GetAbove<Body>() == null;

    Vector4 IDrawnOnPage.PageBounds
    {
        get
        {
            if (!Whole)
                return new(float.MaxValue, float.MaxValue, float.MinValue, float.MinValue);
            page ??= new();
            page.Measure(this);
            return new(page.Low, page.High.X, page.High.Y);
        }
    }

    void IDrawnOnPage.DrawOnPage(Surface surface, float opacity)
    {
        if (Whole && Opacity > 0)
            page?.Draw(this, surface, opacity);
    }

    void Dress()
    {
        nodes = new Node[Clay.Bones.Count];
        Clay.MakeBones(Node, nodes, rest: replaced);
        Bones = new Matrix4x4[Clay.ClayBones];
        if (FrameBudget.IsInForce)
            Clay.PrepareMesh(Detail.Battle);
    }

    /// <summary>The bones as they are now; false if there is nothing to draw.</summary>
    internal bool Pose()
    {
        if (Bones.Length == 0)
            return false;
        Engine.Clay.Pose.Read(Clay, nodes, Bones);
        return true;
    }
}
