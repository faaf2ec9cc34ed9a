using Engine.Physics;

namespace Kilnheart;

/// <summary>Tells its goods in every frame who stands within its box.</summary>
public sealed class GoodsColliderBase : PauseObject
{
    public GoodsBase m_Goods = null!;
    public Vector3 HalfSize;

    readonly List<Hit> hits = [];

    protected override void UpdateProcess()
    {
        hits.Clear();
        Space.CastAll(Form.Box(Node.Position, HalfSize, Node.Rotation), Vector3.UnitY, 0, LayerManager.HitEntity, hits);
        foreach (var hit in hits)
            m_Goods.ChildTriggerEnter(hit.Collider.Node);
    }
}
