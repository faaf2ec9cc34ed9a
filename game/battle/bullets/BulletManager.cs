namespace Kilnheart;

/// <summary>Reusable bullets by their id.</summary>
public sealed partial class BulletManager
{
    readonly HoldPoolManager idle = new();

    public Node? Get(int id) => idle.Get("Game/Bullet/Bullet" + id, GameNode.m_PoolParent);

    public void Cache(Node obj) => idle.Cache(obj, GameNode.m_PoolParent);
}
