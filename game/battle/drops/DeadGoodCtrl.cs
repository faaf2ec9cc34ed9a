/*
 * Spawns the given drops at a fixed pace and sends each to a random landing point. The constructor
 * looks up the free cells once and registers OnUpdate with the Updater; each due frame then spawns
 * one drop through Spawn. The due frame after the last drop calls DeInit, which unregisters the
 * update and sets IsOver, by which the owner knows that it can let go.
 */
namespace Kilnheart;

/// <summary>Lets pickups jump out of one place, one after another, onto the free cells around it.</summary>
public sealed class DeadGoodCtrl
{
    const int FramesPerPickup = 3;
    const int CentrePercent = 30;

    /// <summary>How far from the middle of its cell a pickup lands, and how far the walls push it back.</summary>
    const float Spread = .45f;
    const float SideWallNudge = .15f;
    const float EndWallNudge = .2f;

    readonly BattleDropData[] goodslist;
    readonly Vector3 pos;
    readonly Node MapGoodsDrop;
    readonly List<Vector2Int> Goldslist;
    readonly Vector2Int GoldsCenter;
    int currentFrame;
    int currentindex;

    public DeadGoodCtrl(Vector3 position, BattleDropData[] drops, int radius, Node parent)
    {
        pos = position with { Y = 0 };
        goodslist = drops;
        MapGoodsDrop = parent;
        Goldslist = GameLogic.Map.GetNearEmptyList(position, out GoldsCenter, radius);
        Updater.AddUpdate(nameof(DeadGoodCtrl), OnUpdate);
    }

    public bool IsOver { get; private set; }

    public void DeInit()
    {
        // Both OnUpdate and the owner may end the scatter, so the update is removed only the first
        // time.
        if (!IsOver)
            Updater.RemoveUpdate(nameof(DeadGoodCtrl), OnUpdate);
        IsOver = true;
    }

    static string PathOf(BattleDropData drop) =>
        drop.type switch
        {
            FoodType.eEquip => "Game/Food/1010101",
            FoodType.eCamp => "Game/Food/Treasure",
            _ => $"Game/Food/{(int)drop.childtype}",
        };

    void OnUpdate(float delta)
    {
        // The counter moves only in frames with a positive delta, so a pause doesn't use up the
        // wait. Two drops come out at counts 0 and 3, and count 6 ends the scatter.
        if (IsOver || delta <= 0 || currentFrame++ % FramesPerPickup != 0)
            return;
        if (currentindex < goodslist.Length)
            Spawn(goodslist[currentindex++]);
        else
            DeInit();
    }

    void Spawn(BattleDropData drop)
    {
        // A drop without a usable pickup is skipped, as the index has already moved on.
        if (GameLogic.EffectGet(PathOf(drop))?.Get<FoodBase>() is not { } pickup)
            return;
        pickup.Node.Nest(MapGoodsDrop);
        pickup.Init(drop);
        pickup.SetEndPosition(pos, GetRandomEndPosition());
    }

    Vector3 GetRandomEndPosition()
    {
        var map = GameLogic.Map;
        bool inCentre = GameLogic.Roll(CentrePercent / 100f) && map.IsEmpty(GoldsCenter);
        var cell = inCentre ? GoldsCenter : Goldslist[GameLogic.Random(0, Goldslist.Count)];
        var place = map.GetWorldPosition(cell);
        place.X += GameLogic.Random(-Spread, Spread) + SideWallNudge * Inward(cell.x, map.width);
        place.Z += GameLogic.Random(-Spread, Spread) - EndWallNudge * Inward(cell.y, map.height);
        return place;
    }

    /// <summary>
    /// With 11 cells, index 0 gives 1, index 10 gives -1 and the rest 0. The caller subtracts it
    /// for Z, so row 0 is pushed toward lower Z.
    /// </summary>
    static int Inward(int index, int count) =>
        index == 0 ? 1
        : index == count - 1 ? -1
        : 0;
}
