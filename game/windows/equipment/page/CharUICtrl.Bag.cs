/*
 * Fills the bag's list from the save and answers taps on its cells. Choosing a tab or refreshing
 * the page leads to CheckList, which rebuilds entries and gives the list their number. The list
 * then calls UpdateChildCallBack with an index into entries, so the two must change together. A
 * tap opens the item window for an item, and goes to ShowInfo for a piece or a gem.
 */
namespace Kilnheart;

/// <summary>
/// The values are the indexes of the tabs, because nowBagType casts bagTypes.Current, so both must
/// keep the same order.
/// </summary>
public enum BagType
{
    All,
    Equip,
    Gem,
    Material,
}

// The bag and its four tabs.
public sealed partial class CharUICtrl
{
    /// <summary>Layout units a second above which a tap only stops the list.</summary>
    const float RollingSpeed = 60;
    const int CellsInView = 10;

    public TabRowCtrl bagTypes = null!;
    public MainUIScrollRectInsideCtrl bagBase = null!;
    public BagInfinity BagInfinity = null!;
    public Node BagEmpty = null!;
    public BagBedsCtrl Beds = null!;

    readonly List<BagEntry> entries = [];

    BagType nowBagType => (BagType)bagTypes.Current;

    void InitBag()
    {
        bagTypes.OnChosen = _ => Refresh(fromTop: true);
        BagInfinity.updatecallback = UpdateChildCallBack;
        BagInfinity.Init(0);
    }

    void CheckList(bool fromTop)
    {
        // The order of the blocks is the order in the All tab. Pieces must come first there,
        // because CellToWearFirst looks for one among the first ten cells only.
        entries.Clear();
        if (nowBagType is BagType.All or BagType.Equip)
        {
            entries.AddRange(GetEquipOnes().Select(static piece => (BagEntry)piece));
            Save.Equip_SetRefresh();
            mCombineRedCtrl.Value = Save.Equip_can_combine_count() + Save.Gem_can_combine_count();
        }
        if (nowBagType is BagType.All or BagType.Gem)
            entries.AddRange(Save.GetHaveGems(havewear: false).Select(static gem => (BagEntry)gem));
        if (nowBagType is BagType.All or BagType.Material)
            entries.AddRange(Save.GetHaveTreasure(isShow: true).Select(static item => (BagEntry)item));
        BagEmpty.Active = entries.Count == 0;
        Beds.Show(entries.Count);
        BagInfinity.Show(entries.Count, fromTop);
    }

    static IEnumerable<LocalSave.EquipOne> GetEquipOnes() =>
        Save.GetProps(EquipType.eEquip, haveWear: false)
            .OrderByDescending(static piece => piece.Quality)
            .ThenByDescending(static piece => piece.Stage)
            .ThenBy(static piece => piece.EquipID);

    void UpdateChildCallBack(int index, BagOneCtrl cell)
    {
        cell.Init(entries[index]);
        cell.EquipIcon?.UpdateRedShow();
        // A cell can come back with another index. Its handler is set once and reads cell.Entry at
        // the time of the tap, so it needn't be replaced.
        cell.OnButtonClick ??= OnClickBagOne;
    }

    void OnClickBagOne(BagOneCtrl cell)
    {
        if (MathF.Abs(bagBase.Speed.Y) > RollingSpeed)
            return;
        if (cell.Entry.Item is { } item)
        {
            ItemInfoUICtrl.Open(new() { one = item, OnClose = UpdateEquipsList });
            return;
        }
        if (cell.Entry.Piece != null)
            Guide.CurrentOver(PickStep);
        ShowInfo(cell.Entry, cell.Node);
    }

    /// <summary>Of the pieces in view the first that the hero may wear.</summary>
    BagOneCtrl? CellToWearFirst() =>
        BagInfinity
            .Cells.Take(CellsInView)
            .FirstOrDefault(cell => cell.Entry.Piece is { } piece && Save.Equip_GetRefusal(piece, nowRoleId) == null);
}
