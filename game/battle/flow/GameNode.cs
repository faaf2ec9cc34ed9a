/*
 * Hands out the scene's shared nodes through static properties, each backed by a field that is
 * filled on first use. A getter trusts its field only while the node still exists; otherwise it
 * looks in the scene by name and, for all but the camera, makes what is missing. Have serves plain
 * nodes, Layer the canvases with their drawing order, and Under the nodes that lie on a path below
 * m_Root. A node destroyed with a run is therefore replaced at the next request.
 */
using Engine.Audio;
using Engine.Interface;

namespace Kilnheart;

/// <summary>The fixed nodes of the scene, found or made when first asked for.</summary>
public static class GameNode
{
    static Node? battle,
        poolParent,
        poolMapParent,
        soundNode,
        camera;
    static Speaker? music;
    static Node? root,
        uiMain,
        inGame,
        tips,
        front,
        frontEvent,
        front2,
        front3,
        frontMask,
        frontNet,
        tipsUI;

    /// <summary>Everything that belongs to a run.</summary>
    public static Node m_Battle => Have(ref battle, "BattleRoot");

    /// <summary>Idle effects, and idle effects of the room.</summary>
    public static Node m_PoolParent => Have(ref poolParent, "PoolParent");
    public static Node m_PoolMapParent => Have(ref poolMapParent, "PoolMapParent");
    public static Node SoundNode => Have(ref soundNode, "SoundNode");

    /// <summary>The one source of the music.</summary>
    public static Speaker BackgroundMusic
    {
        get
        {
            // A node of that name without a Speaker also ends in the making of a new one.
            if (!music.Exists())
                music =
                    World.Find("backgroundmusic")?.Get<Speaker>()
                    ?? new Node("backgroundmusic").Add<Speaker>(s => s.Music = s.Loop = true);
            return music;
        }
    }

    public static Node? m_Camera
    {
        get
        {
            // The camera is only looked up, never made. A failed search leaves null, so the next
            // request searches again.
            if (!camera.Exists())
                camera = World.Find("CameraControlM")?.Find("Child/Camera");
            return camera;
        }
    }

    // ---- the interface: what windows and tips hang on, from the lowest layer to the highest

    public static Node m_Root => Layer(ref root, "Canvas", 0);
    public static Node m_UIMain => Under(ref uiMain, "Main");
    public static Node m_InGame => Under(ref inGame, "InGame/GameUI");
    public static Node m_Tips => Under(ref tips, "InGame/Tips");
    public static Node m_Front => Layer(ref front, "Front", 100);
    public static Node m_FrontEvent => Layer(ref frontEvent, "FrontEvent", 200);
    public static Node m_Front2 => Layer(ref front2, "Front2", 300);
    public static Node m_Front3 => Layer(ref front3, "Front3", 400);
    public static Node m_FrontMask => Layer(ref frontMask, "FrontMask", 500);
    public static Node m_FrontNet => Layer(ref frontNet, "FrontNet", 600);
    public static Node m_TipsUI => Layer(ref tipsUI, "FrontTips", 700);

    static Node Layer(ref Node? node, string name, int order)
    {
        // A canvas found in the scene keeps the order it has there; the order given here reaches
        // new ones only.
        if (node.Exists() || (node = World.Find(name)).Exists())
            return node;
        node = new(name);
        node.Add<Canvas>(c => c.Order = order);
        return node;
    }

    static Node Under(ref Node? node, string path)
    {
        if (node.Exists())
            return node;
        // The field itself walks down the path. For "InGame/GameUI" it holds the root, then
        // InGame, then GameUI, and InGame is reused when "InGame/Tips" is asked for.
        node = m_Root;
        foreach (var name in path.Split('/'))
        {
            var above = node;
            if (above.Find(name) is { } there)
            {
                node = there;
                continue;
            }
            node = new(name, above);
            node.MakeRect().Fill();
        }
        return node;
    }

    static Node Have(ref Node? node, string name)
    {
        if (!node.Exists())
            node = World.Find(name) ?? new(name);
        return node;
    }
}
