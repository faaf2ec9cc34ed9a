namespace Kilnheart;

/// The fixed nodes of the scene, found or made when first asked for.
public static class GameNode
{
    static Node? battle, poolParent, poolMapParent, soundNode, camera;

    /// Everything that belongs to a run.
    public static Node m_Battle => Have(ref battle, "BattleRoot");
    /// Idle effects, and idle effects of the room.
    public static Node m_PoolParent => Have(ref poolParent, "PoolParent");
    public static Node m_PoolMapParent => Have(ref poolMapParent, "PoolMapParent");
    public static Node SoundNode => Have(ref soundNode, "SoundNode");

    public static Node? m_Camera
    {
        get
        {
            if (!camera.Exists()) camera = World.Find("CameraControlM")?.Find("Child/Camera");
            return camera;
        }
    }

    static Node Have(ref Node? node, string name)
    {
        if (!node.Exists()) node = World.Find(name) ?? new(name);
        return node;
    }
}
