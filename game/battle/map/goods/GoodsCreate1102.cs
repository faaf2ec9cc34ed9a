/*
 * Moves the launched node along its heading until it has gone Range or touches something that
 * stops it, then plays an effect and hands the node back to the pool. Init has to run at each
 * launch, as a reused node still holds its last distance.
 */
using Engine.Physics;

namespace Kilnheart;

/// <summary>Flies straight ahead until it meets a wall, a stone or the hero.</summary>
public sealed class GoodsCreate1102 : GoodsCreateBase
{
    const float UnitsPerSecond = 15;
    const float Range = 100;
    const int BreakEffect = 1001004;

    Vector3 move;
    float currentdis;

    public override void Init()
    {
        // Flattened but not rescaled, so a tilted launch covers less ground than currentdis
        // counts.
        move = Vector3.Transform(Vector3.UnitZ, Node.Rotation) with { Y = 0 };
        currentdis = 0;
    }

    protected override void Frame()
    {
        float step = UnitsPerSecond * Updater.delta;
        currentdis += step;
        Node.Position += move * step;
        if (currentdis >= Range)
            Break();
    }

    protected override void TriggerEntered(Collider other)
    {
        bool isWall = other.Node.Layer == LayerManager.MapOutWall || other.Node.Layer == LayerManager.Stone;
        if (Running && (isWall || GameLogic.Entities.IsSelfObject(other.Node)))
            Break();
    }

    void Break()
    {
        GameLogic.PlayEffect(BreakEffect, Node.Position);
        Cache();
    }
}
