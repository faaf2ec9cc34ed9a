namespace Kilnheart;

public sealed class GemChooseMediator() : MediatorBase("GemChoosePanel");

public sealed class GemEquipProxy(GemEquipProxy.Transfer data) : Proxy(nameof(GemEquipProxy), data)
{
    /// <param name="index">The socket.</param>
    public sealed record Transfer(LocalSave.EquipOne EquipOne, int index, Action? onClose);
}

/// <summary>The free gems, of which the player picks one for a socket.</summary>
public sealed class GemChooseUICtrl : MediatorCtrlBase
{
    public GemInfinity mInfinity = null!;
    public Node Empty = null!;
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;

    List<LocalSave.GemOne> mList = [];
    GemEquipProxy.Transfer? mTransfer;

    public static void Open(GemEquipProxy.Transfer transfer) =>
        WindowUI.Reopen(WindowID.WindowID_GemChoose, new GemEquipProxy(transfer));

    public override void OnInit()
    {
        Button_Close.onClick = Button_Shadow.onClick = Leave;
        mInfinity.updatecallback = FillRow;
        mInfinity.Init(0);
    }

    public override void OnOpen()
    {
        if (!WindowArguments.Take(nameof(GemEquipProxy), nameof(GemChooseUICtrl), ref mTransfer))
        {
            Leave();
            return;
        }
        mList = LocalSave.Instance.GetHaveGems(havewear: false);
        Empty.Active = mList.Count == 0;
        mInfinity.Show(mList.Count, fromTop: true);
    }

    public override void OnClose() => mTransfer?.onClose?.Invoke();

    public override void OnLanguageChange() { }

    void FillRow(int index, GemInfo row)
    {
        row.Init(mList[index]);
        row.OnClickButton ??= Pick;
    }

    void Pick(GemInfo row)
    {
        Smithy.Inlay(mTransfer!.EquipOne, mTransfer.index, row.Gem.gemdata);
        Leave();
    }

    static void Leave() => WindowUI.CloseWindow(WindowID.WindowID_GemChoose);
}

public sealed class GemChooseExample : EquipmentExample
{
    public override void Open() => GemChooseUICtrl.Open(new(SamplePiece, index: 1, onClose: null));
}
