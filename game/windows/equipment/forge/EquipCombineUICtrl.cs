using Engine.Interface;

namespace Kilnheart;

public sealed class EquipCombineMediator() : MediatorBase("EquipCombineUIPanel");

public sealed class EquipCombineProxy(EquipCombineProxy.Transfer data) : Proxy(nameof(EquipCombineProxy), data)
{
    public sealed class Transfer
    {
        public Action? onClose;

        /// <summary>Lies on the anvil from the start, unless the forge opens to merge.</summary>
        public LocalSave.EquipOne? equipOne;
    }
}

/// <summary>The forge: one list of the player's things, and an anvil that levels them, merges them or sets gems into them.</summary>
public sealed partial class EquipCombineUICtrl : MediatorCtrlBase
{
    static readonly string[] titles = ["Main_LevelUp", "EquipUI_Combine", "EquipUI_ButtonMosaic"];

    public Label Text_Title = null!;
    public Label Text_Guide = null!;
    public SmithCtrl Smith = null!;

    /// <summary>Over the anvil: the piece that is worked on, or what a merge will make.</summary>
    public ShowpieceCtrl Showpiece = null!;
    public Node Shine = null!;
    public EquipCombineUpLvCtrl CombineUpLvCtrl = null!;
    public EquipMosaicGemCtrl MosaicGemCtrl = null!;
    public EquipCombineInfinity mInfinity = null!;
    public BagBedsCtrl Beds = null!;
    public FlyingCell Flying = null!;
    public TabRowCtrl Modes = null!;
    public ButtonCtrl Button_Close = null!;

    readonly List<BagEntry> entries = [];
    EquipCombineProxy.Transfer? mTransfer;

    /// <summary>The piece that gets levels or gems.</summary>
    LocalSave.EquipOne? chosen;

    static LocalSave Save => LocalSave.Instance;
    static EquipUIType Mode => Save.CurEquipUIType;

    public static void Open(EquipUIType mode, EquipCombineProxy.Transfer transfer)
    {
        Save.CurEquipUIType = mode;
        WindowUI.Reopen(WindowID.WindowID_EquipCombine, new EquipCombineProxy(transfer));
    }

    public override void OnInit()
    {
        Button_Close.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_EquipCombine);
        Modes.OnChosen = SwitchMode;
        CombineUpLvCtrl.OnLevelUp = MosaicGemCtrl.OnInlaid = OnImproved;
        Button_Combine.onClick = Merge;
        mCombineParent.OnCombineDown = OnClickSlot;
        mInfinity.updatecallback = UpdateChildCallBack;
        mInfinity.Init(0);
    }

    public override void OnOpen()
    {
        WindowUI.CloseWindow(WindowID.WindowID_Power);
        WindowArguments.Take(nameof(EquipCombineProxy), nameof(EquipCombineUICtrl), ref mTransfer);
        InitUI(Mode == EquipUIType.Combine ? null : mTransfer?.equipOne);
    }

    public override void OnClose()
    {
        Flying.Land();
        mTransfer?.onClose?.Invoke();
    }

    public override void OnHandleNotification(INotification notification)
    {
        if (notification.Name == NotifyConst.PUB_UI_UPDATE_CURRENCY)
            CombineUpLvCtrl.Price.UpdateTextRed();
    }

    public override void OnLanguageChange() => ShowAnvil();

    void SwitchMode(int mode)
    {
        Flying.Land();
        Save.CurEquipUIType = (EquipUIType)mode;
        InitUI(null);
    }

    void InitUI(LocalSave.EquipOne? preselected)
    {
        chosen = preselected;
        mCombineParent.Clear();
        Modes.Show((int)Mode);
        entries.Clear();
        entries.AddRange(Mode == EquipUIType.Combine ? ForgeOrder.ToMerge() : ForgeOrder.Pieces());
        mInfinity.Show(entries.Count, fromTop: true);
        if (chosen != null)
            mInfinity.ScrollTo(entries.IndexOf(chosen));
        Beds.Show(entries.Count);
        ShowAnvil();
    }

    void UpdateChildCallBack(int index, EquipCombineOne cell)
    {
        var entry = entries[index];
        cell.Init(entry);
        cell.OnButtonClick ??= OnClickOne;
        if (Mode == EquipUIType.Combine)
            cell.Show(MergeStateOf(entry));
        else if (chosen == null)
            cell.Show(EquipCombineOne.State.Free);
        else
            cell.Show(entry.Piece == chosen ? EquipCombineOne.State.Main : EquipCombineOne.State.Other);
    }

    void OnClickOne(BagOneCtrl cell)
    {
        Flying.Land();
        if (Mode == EquipUIType.Combine)
        {
            OnClickToMerge(cell);
            return;
        }
        chosen = cell.Entry.Piece == chosen ? null : cell.Entry.Piece;
        mInfinity.Refresh();
        ShowAnvil();
        if (chosen == null)
            return;
        Showpiece.Node.Active = false;
        Flying.Fly(chosen, FlyingCell.MiddleOf(cell.Node), Showpiece.Node.Position, onLanded: PresentAnvil);
    }

    void OnImproved()
    {
        Smith.Strike();
        mInfinity.Refresh();
        PresentAnvil();
    }

    void PresentAnvil()
    {
        ShowAnvil();
        FlyingCell.Bump(Showpiece.Node);
    }

    void ShowAnvil()
    {
        Text_Title.Text = Say(titles[(int)Mode]);
        Text_Guide.Text = Say(GuideText());
        CombineUpLvCtrl.Node.Active = Mode == EquipUIType.UpLV;
        CombineUpLvCtrl.InitUI(chosen);
        MosaicGemCtrl.Node.Active = Mode == EquipUIType.Mosaic;
        MosaicGemCtrl.InitUI(chosen);
        mCombineParent.Node.Active = Mode == EquipUIType.Combine;
        Button_Combine.Node.Active = mCombineParent.IsFull;

        Shine.Active = Showpiece.Node.Active = chosen != null || mCombineParent.IsFull;
        if (chosen != null)
            Showpiece.Show(chosen);
        else if (mCombineParent.IsFull)
            Showpiece.Show(mCombineParent.Main!.Value.Likeness(qualitiesAbove: 1));
    }

    string GuideText() =>
        Mode switch
        {
            EquipUIType.Combine when mCombineParent.IsFull => "combine_guide_2",
            EquipUIType.Combine => mCombineParent.Main == null ? "combine_guide_0" : "combine_guide_1",
            _ when chosen == null => "Choose_First",
            EquipUIType.Mosaic => "Forge_GuideGems",
            _ => chosen is { IsMax: true, QualityCanUp: true } ? "Equip_UpQualityFirst" : "Forge_GuideLevel",
        };
}

public sealed class EquipCombineExample : WindowExample
{
    public override void Open() => EquipCombineUICtrl.Open(EquipUIType.Combine, new());
}
