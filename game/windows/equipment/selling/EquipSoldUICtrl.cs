/*
 * Lists spare pieces whose quality can still go up and sells the ones that the player picks. Open
 * hands the close callback over in a proxy; OnOpen takes it from there and lets InitUI build the
 * list. mList sets which piece each cell shows, while chooseSold holds the picks themselves, so a
 * pick belongs to a piece and not to a cell. Every change to the picks ends in ShowTotal, which
 * brings the sum, the button and the heap up to date.
 */
namespace Kilnheart;

public sealed class EquipSoldMediator() : MediatorBase("EquipSoldPanel");

public sealed class EquipSoldProxy(EquipSoldProxy.Transfer data) : Proxy(nameof(EquipSoldProxy), data)
{
    public sealed class Transfer
    {
        public Action? onClose;
    }
}

/// <summary>Sells any number of spare pieces for gold.</summary>
public sealed class EquipSoldUICtrl : MediatorCtrlBase
{
    const int ByStarsTab = 1;
    const float EmptyHeapScale = .7f;

    /// <summary>The heap of gold has its full size with so many pieces picked.</summary>
    const float FullHeapCount = 8;

    public EquipSoldInfinity mInfinity = null!;
    public BagBedsCtrl Beds = null!;
    public TabRowCtrl Orders = null!;
    public Node BagEmpty = null!;
    public Node Heap = null!;
    public CountingNumber txt_CoinNum = null!;
    public ButtonCtrl Button_SoldSure = null!;
    public ButtonCtrl Button_Close = null!;

    readonly List<LocalSave.EquipOne> chooseSold = [];
    List<LocalSave.EquipOne> mList = [];
    /// <summary>
    /// Kept from OnOpen so that OnClose can still reach the callback.
    /// </summary>
    EquipSoldProxy.Transfer? mTransfer;

    public static void Open(Action? onClose) =>
        WindowUI.Reopen(WindowID.WindowID_EquipSold, new EquipSoldProxy(new() { onClose = onClose }));

    public override void OnInit()
    {
        Button_Close.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_EquipSold);
        Button_SoldSure.onClick = Sell;
        Orders.OnChosen = _ => InitUI(fromTop: true);
        mInfinity.updatecallback = UpdateChildCallBack;
        mInfinity.Init(0);
    }

    public override void OnOpen()
    {
        WindowUI.CloseWindow(WindowID.WindowID_Power);
        WindowArguments.Take(nameof(EquipSoldProxy), nameof(EquipSoldUICtrl), ref mTransfer);
        txt_CoinNum.Set(0);
        InitUI(fromTop: true);
    }

    public override void OnClose() => mTransfer?.onClose?.Invoke();

    public override void OnLanguageChange() { }

    void InitUI(bool fromTop)
    {
        // On any other tab the first sort key is 0 for every piece, so quality decides, then
        // EquipID. On this tab a stage 3 piece comes before a stage 2 piece of higher quality.
        bool isByStage = Orders.Current == ByStarsTab;
        // A rebuilt list starts with nothing picked, so choosing another order also drops the
        // picks.
        chooseSold.Clear();
        mList =
        [
            .. LocalSave
                .Instance.GetHaveEquips(haveWear: false)
                .Where(static piece => piece.QualityCanUp)
                .OrderByDescending(piece => isByStage ? piece.Stage : 0)
                .ThenByDescending(static piece => piece.Quality)
                .ThenByDescending(static piece => piece.EquipID),
        ];
        BagEmpty.Active = mList.Count == 0;
        mInfinity.Show(mList.Count, fromTop);
        Beds.Show(mList.Count);
        ShowTotal();
    }

    void UpdateChildCallBack(int index, EquipSoldOne cell)
    {
        cell.Init(mList[index]);
        cell.mChoose_First.Active = chooseSold.Contains(mList[index]);
        // Set only while it is empty, so a cell that is filled repeatedly keeps one handler. The
        // handler reads the piece from the cell when it is clicked, not from this index.
        cell.OnButtonClick ??= OnClickOne;
    }

    void OnClickOne(BagOneCtrl cell)
    {
        var piece = cell.Entry.Piece!;
        if (piece.IsWear)
        {
            TipsUIManager.Instance.ShowText("Unistall_Equip_Tips");
            return;
        }
        // Remove returns false if the piece was not picked yet; so the first click adds it and the
        // second takes it back.
        if (!chooseSold.Remove(piece))
            chooseSold.Add(piece);
        mInfinity.Refresh();
        ShowTotal();
    }

    void ShowTotal()
    {
        // Summed as long, so that a large total does not overflow an int.
        txt_CoinNum.CountTo(chooseSold.Sum(static piece => (long)piece.SoldCoin));
        Button_SoldSure.SetGray(chooseSold.Count > 0);
        // A scaling that still runs from the last click would pull against the new one.
        Tweens.Kill(Heap);
        // Four picks give 4 / 8 = .5 and a scale of .85; from eight on it stays at 1.
        // FullHeapCount is a float, which keeps the division from dropping its fraction.
        float fullness = MathF.Min(1, chooseSold.Count / FullHeapCount);
        Heap.ScaleTo(float.Lerp(EmptyHeapScale, 1, fullness), .3f).Ease(Ease.BackOut);
    }

    void Sell()
    {
        if (chooseSold.Count == 0)
            return;
        Smithy.Sell(chooseSold);
        InitUI(fromTop: false); // the cheap ones lie at the end
    }
}

public sealed class EquipSoldExample : WindowExample
{
    public override void Open() => EquipSoldUICtrl.Open(onClose: null);
}
