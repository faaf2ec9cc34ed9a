using Engine.Physics;

namespace Kilnheart;

/// <summary>
/// An actor's colliders: the capsule on its node, which bullets and other actors meet, and a copy at ground level for each
/// kind of obstacle, so that each kind can be crossed by itself.
/// </summary>
public sealed class EntityHitCtrl
{
    public const string Entity2MapOutWall = "Entity2MapOutWall";
    public const string Entity2Stone = "Entity2Stone";
    public const string Entity2Water = "Entity2Water";

    /// <summary>The widest blocker that still passes between two stones that are one cell apart.</summary>
    const float CorridorRadius = .45f;

    /// <summary>Bodies up to this radius take the corridors; larger ones look too wide for them.</summary>
    const float LargeBodyRadius = .8f;

    /// <summary>Even the largest boss passes a way that is two cells wide.</summary>
    const float WideWayRadius = .9f;
    const float SmallestRadius = .35f;

    /// <summary>Between the capsule's round ends: it reaches from below the floor to above the highest muzzle.</summary>
    const float CoreHeight = 1.6f;

    static readonly string[] obstacleLayers = [Entity2MapOutWall, Entity2Stone, Entity2Water];

    readonly List<Blocker> blockers = [];
    CapsuleCollider? capsule;
    bool bEnable = true;
    bool unseen;
    int triggerCount;

    public void Init(EntityBase entity)
    {
        capsule = entity.Get<CapsuleCollider>();
        if (capsule == null)
            return;
        foreach (string layer in obstacleLayers)
        {
            var node = new Node(layer, entity.Node) { Layer = Layers.Number(layer) };
            var collider = node.Add<CapsuleCollider>();
            collider.Centre = capsule.Centre with { Y = 0 };
            collider.Radius = capsule.Radius;
            collider.Height = capsule.Height;
            blockers.Add(new Blocker(collider));
        }
    }

    /// <summary>
    /// Sizes the colliders for a body, unless the template has given them a radius. An elite takes the ways that its kind
    /// takes, although it is larger.
    /// </summary>
    public void FitTo(float bodyRadius, float radiusOfKind)
    {
        if (capsule is not { Radius: 0 })
            return;
        float radius = Math.Max(SmallestRadius, bodyRadius);
        Resize(capsule, radius);
        foreach (var blocker in blockers)
            Resize(blocker.Collider, Math.Min(radius, radiusOfKind < LargeBodyRadius ? CorridorRadius : WideWayRadius));

        static void Resize(CapsuleCollider collider, float radius)
        {
            collider.Radius = radius;
            collider.Height = CoreHeight + radius * 2;
        }
    }

    /// <summary>Blockers of obstacles that the actor crosses stay off.</summary>
    public void SetCollider(bool enable)
    {
        bEnable = enable;
        capsule?.On = GetColliderEnable();
        foreach (var blocker in blockers)
            blocker.Collider.On = enable && !blocker.Crosses;
    }

    public bool GetColliderEnable() => bEnable && !unseen;

    /// <summary>In the dark nothing hits or touches the actor, but walls still stop it.</summary>
    public void SetUnseen(bool value)
    {
        unseen = value;
        SetCollider(bEnable);
    }

    /// <summary>Multiplies the radius that bullets and actors meet. Walls still meet the old one.</summary>
    public void SetBodyScale(float scale) => capsule?.Radius *= scale;

    /// <summary>Multiplies the capsule's radius; the blockers get this factor alone.</summary>
    public void SetCollidersScale(float scale)
    {
        SetBodyScale(scale);
        foreach (var blocker in blockers)
            blocker.Collider.Node.LocalScale = new Vector3(scale);
    }

    /// <summary>Counts requests: while there is one, the actor passes through others.</summary>
    public void SetTrigger(bool value)
    {
        triggerCount += value ? 1 : -1;
        capsule?.Trigger = triggerCount > 0;
    }

    public bool GetTrigger() => capsule?.Trigger ?? true;

    public bool GetColliderTrigger() => capsule?.Trigger ?? false;

    public float GetColliderHeight() => capsule?.Height ?? 0;

    /// <summary>The radius with which it meets other actors.</summary>
    public float GetBodyRadius() => (capsule?.Radius ?? 0) * (capsule?.Node.LocalScale.X ?? 1);

    /// <summary>The radius with which it meets walls.</summary>
    public float GetCollidersSize() =>
        blockers is [var wall, ..] ? wall.Collider.Radius * wall.Collider.Node.LocalScale.X : capsule?.Radius ?? 0;

    public void SetFlyOne(string layer, bool fly)
    {
        foreach (var blocker in blockers)
            if (blocker.Collider.Node.Name == layer)
                blocker.Crosses = fly;
        SetCollider(bEnable);
    }

    public void RemoveColliders()
    {
        foreach (var blocker in blockers)
            blocker.Collider.Node.Destroy();
        blockers.Clear();
    }

    sealed class Blocker(CapsuleCollider collider)
    {
        public CapsuleCollider Collider => collider;
        public bool Crosses { get; set; }
    }
}
