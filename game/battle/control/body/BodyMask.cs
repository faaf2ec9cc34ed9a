using Engine.Assets;
using Engine.Drawing;

namespace Kilnheart;

/// <summary>An actor's model: the nodes where things hang, its size, and whether it is in view.</summary>
public sealed partial class BodyMask : PauseObject
{
    const float EliteExtraScale = .2f;
    const float ViewTestSeconds = .1f;
    const float SinkSeconds = .3f;
    const float HeadTopRadius = 1.5f;
    const float HeadTopDegreesApart = 120;

    /// <summary>How much of the clay's reach counts as solid: ears, wings and tails do not.</summary>
    const float SolidShare = .75f;

    /// <summary>The radius that the ring under an elite is drawn for.</summary>
    const float EliteRingRadius = .65f;

    /// <summary>However large the body, its shots start low and near enough to meet a hero who stands before it.</summary>
    const float HighestMuzzle = 1;
    const float FarthestMuzzle = 1.2f;

    public Node LeftWeapon = null!;
    public Node RightWeapon = null!;
    public Node LeftBullet = null!;
    public Node EffectMask = null!;
    public Node HPMask = null!;
    public Node FootMask = null!;
    public Node HeadMask = null!;
    public Node BulletHitMask = null!;
    public Node SpecialHitMask = null!;
    public Node HeadTopEffect = null!;
    public Node BodyCenter = null!;

    /// <summary>Lifts, turns and sizes the visible body.</summary>
    public Node RotateMask = null!;

    /// <summary>Carries the clip player.</summary>
    public Node AnimatorBodyObj = null!;

    /// <summary>Extra muzzles, and numbered points that attacks start from.</summary>
    [Optional]
    public Node[] BulletList = [];

    [Optional]
    public Node[] tran_points = [];

    readonly Dictionary<int, Node> mWeaponPosList = [];
    readonly OrderedDictionary<int, Node> mHeadTopList = [];
    EntityBase? m_Entity;
    Node? eliteRing;
    Vector3? restingMuzzle;
    float m_fAddScale;
    double nextViewTest;
    bool bVisible;
    bool bFlyStone;

    /// <summary>The visible body as a whole.</summary>
    public Node Body => AnimatorBodyObj;

    /// <summary>At the feet; it is sized with the body, but never lifted.</summary>
    public Node ZeroMask => field ??= new Node("Zero", Node);

    /// <summary>Where the puff of its death and the lines of effects aim.</summary>
    public Node DeadNode => BodyCenter;

    /// <summary>How far its solid clay reaches from its middle, in world units.</summary>
    public float Radius => Clay.Clay.Reach * SolidShare * Size;

    /// <summary>The same without what has been added to its size.</summary>
    public float RadiusOfKind => Radius * SizeOfKind / Size;

    public Colour MainColour => Clay.Clay.MainColour;

    Body Clay => field ??= Get<Body>()!;

    float SizeOfKind => m_Entity?.m_Data.BodyScale ?? 1;
    float Size => SizeOfKind + m_fAddScale;

    public void SetEntity(EntityBase entity)
    {
        m_Entity = entity;
        bVisible = entity.IsSelf;
        m_fAddScale = 0;
        AddScale(entity.IsElite ? EliteExtraScale : 0);
        InitLook(entity);
        if (entity.IsElite)
        {
            eliteRing = Template.Make("Effect/mark/elite", FootMask);
            eliteRing?.LocalScale = new Vector3(Math.Max(1, Radius / EliteRingRadius));
        }
    }

    /// <summary>Its actor has left play. It keeps its size while it falls.</summary>
    public void DeInit()
    {
        eliteRing?.Destroy();
        eliteRing = null;
        ClearElements();
    }

    /// <summary>At death a body that is in the air comes down.</summary>
    public void DeadDown()
    {
        ClearElements();
        if (RotateMask.LocalPosition.Y <= 0)
            return;
        Tweens.Kill(RotateMask);
        var ground = RotateMask.LocalPosition with { Y = 0 };
        Tweens
            .To(() => RotateMask.LocalPosition, place => RotateMask.LocalPosition = place, ground, SinkSeconds)
            .For(RotateMask);
    }

    /// <summary>Adds to the size that the actor's row gives it.</summary>
    public void AddScale(float scale)
    {
        m_fAddScale += scale;
        var size = new Vector3(Size);
        RotateMask.LocalScale = size;
        ZeroMask.LocalScale = size;
        EffectMask.Parent!.LocalScale = size;
        HPMask.Parent!.LocalScale = size;
        restingMuzzle ??= LeftBullet.LocalPosition;
        var limit = new Vector3(float.MaxValue, HighestMuzzle / Size, FarthestMuzzle / Size);
        LeftBullet.LocalPosition = Vector3.Min(restingMuzzle.Value, limit);
    }

    /// <summary>Draws the clay out above 1 and squashes it below. Its volume stays.</summary>
    public void SetStretch(float height)
    {
        float width = 1 / MathF.Sqrt(height);
        RotateMask.LocalScale = new Vector3(width, height, width) * Size;
    }

    /// <summary>A factor on the whole model, for skills that let an actor grow or shrink.</summary>
    public void SetBodyScale(float value) => Node.LocalScale = new Vector3(value);

    public float GetBodyScale() => Node.LocalScale.X;

    public void SetLocalPosition(float x, float z) => Node.LocalPosition = new Vector3(x, 0, z);

    public void SetFlyStone(bool fly)
    {
        if (fly == bFlyStone)
            return;
        bFlyStone = fly;
        SetOrder();
    }

    /// <summary>What flies over stones is drawn above them, with all that it holds.</summary>
    public void SetOrder()
    {
        foreach (var part in Node.GetAllBelow<Body>(inactiveToo: true))
            part.Order = bFlyStone ? Engine.Drawing.Body.Above : 0;
    }

    /// <summary>An extra muzzle; the usual one where there is no such.</summary>
    public Node GetBullet(int index) => index >= 0 && index < BulletList.Length ? BulletList[index] : LeftBullet;

    /// <summary>A node that stays where another one was at the first call, and that no clip moves.</summary>
    public Node GetWeaponNode(int index, Node t)
    {
        if (mWeaponPosList.TryGetValue(index, out var node))
            return node;
        node = new Node("WeaponNode_" + index, EffectMask.Parent) { Position = t.Position };
        mWeaponPosList.Add(index, node);
        return node;
    }

    /// <summary>Hangs a skill's icon over its head.</summary>
    public void AddHeadTop(int skillaloneid, Node o)
    {
        if (!mHeadTopList.TryAdd(skillaloneid, o))
            return;
        o.Nest(HeadTopEffect);
        UpdateHeadTop();
    }

    public void RemoveHeadTop(int skillaloneid)
    {
        if (mHeadTopList.Remove(skillaloneid))
            UpdateHeadTop();
    }

    public Vector3 GetHeadPosition(int skillaloneid)
    {
        if (mHeadTopList.TryGetValue(skillaloneid, out var icon))
            return icon.Position;
        SdkManager.Bugly_Report(
            "BodyMask_HeadTop",
            Utils.FormatString("GetHeadPosition[{0}] dont have!", skillaloneid)
        );
        return Node.Position;
    }

    public void CacheEffect() => CacheNode(EffectMask);

    /// <summary>Gives all children of a node back to their pools.</summary>
    public static void CacheNode(Node? node)
    {
        for (int i = (node?.Children.Count ?? 0) - 1; i >= 0; i--)
            if (i < node!.Children.Count)
                GameLogic.EffectCache(node.Children[i]);
    }

    public void SetIsVislble(bool value) => bVisible = value;

    public bool GetIsInCamera() => bVisible;

    protected override void UpdateProcess()
    {
        UpdateFlash();
        UpdateWindUp();
        if (m_Entity is { IsSelf: false } && Updater.AliveTime >= nextViewTest)
            TestInView();
    }

    void TestInView()
    {
        if (GameLogic.Release.Game.RoomState != RoomState.Runing)
            return;
        nextViewTest = Updater.AliveTime + ViewTestSeconds;
        var point = Utils.World2Screen(Node.Position);
        bVisible = point.X >= 0 && point.X <= GameLogic.Width && point.Y >= 0 && point.Y <= GameLogic.Height;
    }

    /// <summary>The icons form a fan that is centred in front.</summary>
    void UpdateHeadTop()
    {
        float first = -HeadTopDegreesApart * (mHeadTopList.Count - 1) / 2;
        for (int i = 0; i < mHeadTopList.Count; i++)
            mHeadTopList.GetAt(i).Value.LocalPosition =
                Utils.GetDirection(first + HeadTopDegreesApart * i) * HeadTopRadius;
    }
}
