using Engine.Physics;

namespace Kilnheart;

public partial class EntityBase
{
    /// <summary>The sweep starts this far behind the actor, so that it finds what the actor already touches.</summary>
    const float SweepBackOff = .1f;
    const float SweepSkin = .02f;
    const int DivideFrames = 5;

    static readonly List<Hit> sweepHits = [];

    Vector3 divideStep;
    int divideFramesLeft;

    /// <summary>The family of pieces that it belongs to. Only the first value counts.</summary>
    public string DivideID
    {
        get;
        set
        {
            if (field != "" || value == "")
                return;
            field = value;
            GameLogic.Entities.AddDivide(value, new EntityManager.DivideTransfer(value, ClassID, Type));
        }
    } = "";

    /// <summary>Its place, or where it lands if it is flying out of its parent.</summary>
    public Vector3 Destination => position + divideStep * divideFramesLeft;

    /// <summary>Moves it as far as stones and water allow.</summary>
    public void SetPositionBy(Vector3 offset)
    {
        if (!Gone && GetCanPositionBy())
            SetPositionByInternal(GetMoveDistance(offset));
    }

    /// <summary>A move of its own will, which a stun prevents.</summary>
    public void SelfMoveBy(Vector3 offset)
    {
        if (!m_EntityData.IsDizzy())
            SetPositionBy(offset);
    }

    public void SetPositionByInternal(Vector3 offset)
    {
        Node.Move(offset);
        Event_PositionBy?.Invoke(offset);
        OnSetPositionBy(offset);
    }

    /// <summary>
    /// What is left of a move: it slides along obstacles, and a knock-back stops at them. The hero is left to physics.
    /// </summary>
    public Vector3 GetMoveDistance(Vector3 move)
    {
        float length = move.Length();
        int obstacles = ObstacleLayers();
        if (length == 0 || IsSelf || obstacles == LayerManager.Move_Fly)
            return move;
        var way = move / length;
        var centre = position - way * SweepBackOff;
        var half = Vector3.UnitY * (GetColliderHeight() - 1) / 2;
        float radius = Node.LocalScale.X * GetCollidersSize() - SweepBackOff - SweepSkin;
        sweepHits.Clear();
        var form = Form.Capsule(centre + half, centre - half, radius);
        Space.CastAll(form, way, length + SweepBackOff, obstacles, sweepHits);
        foreach (var hit in sweepHits)
        {
            if (State == EntityState.Hitted)
                return way * (hit.Distance - SweepBackOff);
            move = SlideAlong(move, hit.Normal);
        }
        return move;
    }

    /// <summary>
    /// Sends a fresh piece of a split actor to the next cell in this direction where it has room. It flies over everything
    /// and without its colliders: all pieces start in one point, and would push each other aside.
    /// </summary>
    public void DivideAction(float x, float z)
    {
        var map = GameLogic.Map;
        var cell = map.GetRoomXY(position);
        var next = map.GetWorldPosition(cell.x + (int)MathF.Round(x), cell.y - (int)MathF.Round(z));
        var target = map.FindRoomFor(map.GetWorldPosition(map.GetRoomXYInside(next)));
        divideStep = (target - position) / DivideFrames;
        divideFramesLeft = DivideFrames;
        SetCollider(false);
        Updater.AddUpdate(nameof(DivideAction), OnDivideUpdate);
    }

    protected virtual bool GetCanPositionBy() => true;

    protected virtual void OnSetPositionBy(Vector3 offset) { }

    static Vector3 SlideAlong(Vector3 move, Vector3 normal)
    {
        float sideways = Math.Abs(normal.X) - Math.Abs(normal.Z);
        bool stopsDepth = sideways == 0 ? Math.Abs(move.X) > Math.Abs(move.Z) : sideways < 0;
        return stopsDepth ? move with { Z = 0 } : move with { X = 0 };
    }

    /// <summary>
    /// The room's walls are left to physics, but that pushes back nobody who is frozen, or who vanishes while a knock-back
    /// carries it on.
    /// </summary>
    protected virtual int ObstacleLayers()
    {
        int ground = GetFlying() ? LayerManager.Move_Fly : LayerManager.Move_Ground;
        bool needsWalls = State == EntityState.Hitted || rigid is { Frozen: true };
        return needsWalls ? ground | 1 << LayerManager.MapOutWall : ground;
    }

    void OnDivideUpdate(float delta)
    {
        SetPositionByInternal(divideStep);
        if (--divideFramesLeft > 0)
            return;
        RemoveDivideUpdate();
        SetCollider(true);
    }

    void RemoveDivideUpdate() => Updater.RemoveUpdate(nameof(DivideAction), OnDivideUpdate);
}
