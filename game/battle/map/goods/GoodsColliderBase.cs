/*
 * Casts a box on each update and passes what it hits to the goods above, so OnHeroEnter repeats
 * while the hero stays inside instead of firing once on entry.
 */
using Engine.Physics;

namespace Kilnheart;

/// <summary>Tells its goods in every frame who stands within its box.</summary>
public sealed class GoodsColliderBase : PauseObject
{
    public Vector3 HalfSize;

    readonly List<Hit> hits = [];
    GoodsBase m_Goods = null!;

    protected override void Created() => m_Goods = Node.GetAbove<GoodsBase>()!;

    protected override void UpdateProcess()
    {
        hits.Clear();
        Space.CastAll(Form.Box(Node.Position, HalfSize, Node.Rotation), Vector3.UnitY, 0, LayerManager.HitEntity, hits);
        foreach (var hit in hits)
            m_Goods.ChildTriggerEnter(hit.Collider.Node);
    }
}
