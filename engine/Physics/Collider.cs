using System.Numerics;
using Engine.Objects;

namespace Engine.Physics;

/// <summary>
/// A shape that casts find and contacts are made of. It follows its node, and may be changed at any time:
/// the next cast or physics step sees it as it is then.
/// </summary>
public abstract class Collider : Component, IFollower
{
    static int made;
    internal readonly int Age = Interlocked.Increment(ref made);
    internal Form Form;
    internal PhysicalBody? Body;
    internal LayerGroup? Group;
    internal int Place;
    internal Listeners Heard;
    bool trigger;
    bool stale;

    /// <summary>Triggers are touched and hit by casts, but push nobody.</summary>
    [Stored]
    public bool Trigger
    {
        get => trigger;
        set => trigger = value;
    }

    [Stored]
    public Vector3 Centre
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>In world units: so much wider is it for casts that ask for margins. Contacts never feel it.</summary>
    [Stored]
    public float CastMargin
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>In world units: so much wider is it for contacts in which one side or both is a trigger. Casts never feel it.</summary>
    [Stored]
    public float ContactMargin
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Its shape in the world, as it stands now.</summary>
    public Form Shape
    {
        get
        {
            if (stale)
                Renew();
            return Running ? Form : InWorld();
        }
    }

    protected abstract Form InWorld();

    protected void Change<T>(ref T field, T value)
    {
        field = value;
        PlaceChanged();
    }

    protected internal override void Enabled()
    {
        Node.Follow(this);
        PlaceChanged();
    }

    protected internal override void Disabled()
    {
        Node.Unfollow(this);
        PlaceChanged();
    }

    public void PlaceChanged()
    {
        if (stale || Node == null)
            return;
        stale = true;
        Space.Stale.Add(this);
    }

    internal void Renew()
    {
        stale = false;
        var group = Running && !Doomed ? Space.Groups[Node.Layer] : null;
        if (group != Group)
        {
            Group?.Remove(this);
            group?.Add(this);
            Group = group;
        }
        if (group == null)
            return;
        Form = InWorld();
        Body = PhysicalBody.Of(Node);
        group.Bounds[Place] = new(Form, Space.LastingGap / 2 + ContactMargin);
        group.WidestMargin = MathF.Max(group.WidestMargin, CastMargin);
    }

    /// <summary>
    /// The node's own axes in the world, and how far each is stretched. Shapes are stretched, never sheared.
    /// </summary>
    protected (Quaternion Turn, Vector3 Stretch) Stand()
    {
        var matrix = Node.ToWorld;
        return (
            Node.Rotation,
            new(
                new Vector3(matrix.M11, matrix.M12, matrix.M13).Length(),
                new Vector3(matrix.M21, matrix.M22, matrix.M23).Length(),
                new Vector3(matrix.M31, matrix.M32, matrix.M33).Length()
            )
        );
    }
}

public sealed class BoxCollider : Collider
{
    [Stored]
    public Vector3 Size
    {
        get;
        set => Change(ref field, value);
    } = Vector3.One;

    protected override Form InWorld()
    {
        var (turn, stretch) = Stand();
        return Form.Box(Node.ToWorldPoint(Centre), Size * stretch / 2, turn);
    }
}

public sealed class SphereCollider : Collider
{
    [Stored]
    public float Radius
    {
        get;
        set => Change(ref field, value);
    } = .5f;

    protected override Form InWorld()
    {
        var stretch = Stand().Stretch;
        return Form.Ball(Node.ToWorldPoint(Centre), Radius * MathF.Max(stretch.X, MathF.Max(stretch.Y, stretch.Z)));
    }
}

public enum Axis
{
    X,
    Y,
    Z,
}

public sealed class CapsuleCollider : Collider
{
    [Stored]
    public float Radius
    {
        get;
        set => Change(ref field, value);
    } = .5f;

    /// <summary>From tip to tip, the round ends included; never less than a ball.</summary>
    [Stored]
    public float Height
    {
        get;
        set => Change(ref field, value);
    } = 1;

    [Stored]
    public Axis Axis
    {
        get;
        set => Change(ref field, value);
    } = Axis.Y;

    protected override Form InWorld()
    {
        var (turn, stretch) = Stand();
        var (along, across, way) = Axis switch
        {
            Axis.X => (stretch.X, MathF.Max(stretch.Y, stretch.Z), Vector3.UnitX),
            Axis.Y => (stretch.Y, MathF.Max(stretch.X, stretch.Z), Vector3.UnitY),
            _ => (stretch.Z, MathF.Max(stretch.X, stretch.Y), Vector3.UnitZ),
        };
        float radius = Radius * across;
        var half = Vector3.Transform(way * MathF.Max(0, Height * along / 2 - radius), turn);
        var centre = Node.ToWorldPoint(Centre);
        return Form.Capsule(centre - half, centre + half, radius);
    }
}
