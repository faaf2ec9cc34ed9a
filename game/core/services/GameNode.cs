using Engine.Animation;
using Engine.Audio;
using Engine.Interface;

namespace Kilnheart;

/// <summary>The fixed nodes of the scene, found or made when first asked for.</summary>
public static class GameNode
{
    static Node? monster;

    // ---- the world

    /// <summary>Everything that belongs to a run.</summary>
    public static Node m_Battle => Have(ref field, "BattleRoot");
    public static Node m_Room => field.Exists() ? field : field = new("Room", m_Battle);
    public static Node m_Monster => monster.Exists() ? monster : monster = new("Monster", m_Room);
    public static Node m_SurviveResRoot => field.Exists() ? field : field = new("SurviveResRoot", m_Battle);
    public static Node m_MainMapRoot => Have(ref field, "MainMapRoot");

    /// <summary>Room maps that are kept for reuse within a run.</summary>
    public static Node MapCacheNode => Have(ref field, "MapCache");

    /// <summary>Idle effects, and idle effects of the room.</summary>
    public static Node m_PoolParent => Have(ref field, "PoolParent");
    public static Node m_PoolMapParent => Have(ref field, "PoolMapParent");
    public static Node m_PlayerBullet => Have(ref field, "PlayerBullet");
    public static Node m_BulletParent => Have(ref field, "BulletParent");
    public static Node SoundNode => Have(ref field, "SoundNode");
    public static Node m_Net => Have(ref field, "NetNode");

    /// <summary>The one source of the music.</summary>
    public static Speaker BackgroundMusic
    {
        get
        {
            if (!field.Exists())
                field =
                    World.Find("backgroundmusic")?.Get<Speaker>()
                    ?? new Node("backgroundmusic").Add<Speaker>(s => s.Music = s.Loop = true);
            return field;
        }
    }

    public static Node? m_CameraParent => field.Exists() ? field : field = World.Find("CameraControlM");
    public static ClipPlayer? m_CameraAni => m_CameraParent?.Get<ClipPlayer>();
    public static Node? m_Camera => field.Exists() ? field : field = m_CameraParent?.Find("Child/Camera");
    public static Node? m_Light => field.Exists() ? field : field = m_CameraParent?.Parent?.Find("light");

    /// <summary>Destroys every monster of the room. The next one gets a new parent.</summary>
    public static void DestroyMonsterNode()
    {
        if (monster.Exists())
            monster.Destroy();
        monster = null;
    }

    // ---- the interface: what windows and tips hang on, from the lowest layer to the highest

    public static Node m_Root => Layer(ref field, "Canvas", 0);
    public static Node m_UIMain => Under(ref field, "Main");
    public static Node m_HP => Under(ref field, "InGame/HPParent");
    public static Node m_Joy => Under(ref field, "InGame/Joy");
    public static Node m_InGame => Under(ref field, "InGame/GameUI");
    public static Node m_InGame2 => Under(ref field, "InGame/GameUI2");
    public static Node m_Tips => Under(ref field, "InGame/Tips");
    public static Node m_Front => Layer(ref field, "Front", 100);
    public static Node m_FrontEvent => Layer(ref field, "FrontEvent", 200);
    public static Node m_Front2 => Layer(ref field, "Front2", 300);
    public static Node m_Front3 => Layer(ref field, "Front3", 400);
    public static Node m_FrontMask => Layer(ref field, "FrontMask", 500);
    public static Node m_FrontNet => Layer(ref field, "FrontNet", 600);
    public static Node m_TipsUI => Layer(ref field, "FrontTips", 700);

    static Node Layer(ref Node? node, string name, int order)
    {
        // A panel may have a node of the same name.
        if (node.Exists() || (node = World.Find(name)).Exists() && node.Get<Canvas>() != null)
            return node;
        node = new(name);
        node.Add<Canvas>(c => c.Order = order);
        return node;
    }

    static Node Under(ref Node? node, string path)
    {
        if (node.Exists())
            return node;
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
