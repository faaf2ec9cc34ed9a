using Engine.Interface;

namespace Kilnheart;

public sealed class EquipCombineUpMediator() : MediatorBase("EquipCombineUpUIPanel");

public sealed class EquipCombineUpProxy(EquipCombineUpProxy.Transfer data) : Proxy(nameof(EquipCombineUpProxy), data)
{
    /// <param name="Returns">What the materials gave back. It has been granted.</param>
    public sealed record Transfer(BagEntry Before, BagEntry After, List<Drop_DropModel.DropData> Returns);
}

/// <summary>Reveals a merge that is done already: the materials shake, join and burst into the new thing.</summary>
public sealed class EquipCombineUpUICtrl : MediatorCtrlBase
{
    const int JoinCurve = 200001;
    const float MaterialDistance = 200;
    const float ShakeDegrees = 7;
    const float ShakeSeconds = 1;
    const float JoinSeconds = .7f;
    const float AdmireSeconds = .7f;
    const float RiseSeconds = .6f;
    const float BeatSeconds = .3f;
    const float RisenY = 300;

    /// <summary>The effect runs together for so long before it bursts.</summary>
    const float GatherSeconds = .45f;

    static readonly WindowArguments.Faults faults = new("Proxy is null.", "Proxy is null.");

    public Node iconparent = null!;

    /// <summary>Left, right, and the third in the middle.</summary>
    public BagOneCtrl[] Material = [];
    public ShowpieceCtrl Showpiece = null!;
    public Node effect_thunder = null!;
    public Node effect_bomb = null!;
    public Node effect_rotate = null!;
    public Node successparent = null!;
    public Label Text_Name = null!;
    public Label Text_Quality = null!;
    public Node attributeparent = null!;
    public EquipCombineAttCtrl[] Change = [];
    public ButtonCtrl Button_Hurry = null!;
    public ButtonCtrl Button_Sure = null!;

    EquipCombineUpProxy.Transfer? mTransfer;
    Tween? reveal;

    public static void Open(EquipCombineUpProxy.Transfer transfer) =>
        WindowUI.Reopen(WindowID.WindowID_EquipCombineUp, new EquipCombineUpProxy(transfer));

    public override void OnInit()
    {
        Button_Sure.onClick = Leave;
        Button_Hurry.onClick = () => reveal?.Finish();
    }

    public override void OnOpen()
    {
        if (!WindowArguments.Take(nameof(EquipCombineUpProxy), nameof(EquipCombineUpUICtrl), ref mTransfer, faults))
        {
            Leave();
            return;
        }
        Node[] later =
        [
            Showpiece.Node,
            effect_bomb,
            effect_rotate,
            successparent,
            attributeparent,
            Button_Sure.Node,
            Button_Hurry.Node,
        ];
        foreach (var node in later)
            node.Active = false;
        iconparent.Rect!.Place = Vector2.Zero;
        Text_Name.Text = mTransfer.After.Name;
        Text_Quality.Text = mTransfer.After.QualityName;
        Text_Name.Colour = Text_Quality.Colour = mTransfer.After.Colour;
        SoundUIType.eWonder.Play();

        reveal = Tweens.Sequence(this);
        AddJoin(reveal, mTransfer.Before);
        reveal
            .Call(Burst)
            .Wait(AdmireSeconds)
            .Then(iconparent.PlaceYTo(RisenY, RiseSeconds).Ease(Ease.InOut))
            .Call(() => Pop(successparent))
            .Wait(BeatSeconds)
            .Call(() => attributeparent.Active = true);
        AddRows(reveal, AttributeChange.OfMerge(mTransfer.Before, mTransfer.After));
        reveal.Call(End);
    }

    public override void OnClose() => reveal?.Kill();

    public override void OnLanguageChange() { }

    void AddJoin(Tween sequence, BagEntry before)
    {
        var join = LocalModelManager.Instance.Curve_curve.GetCurve(JoinCurve);
        float[] places = [-MaterialDistance, MaterialDistance, 0];
        foreach (var (index, cell) in Material.Index())
        {
            cell.Node.Active = index < before.MergeCount;
            cell.Init(before);
            cell.EquipIcon?.ShowLevel(false);
            cell.Node.Rect!.Place = new Vector2(places[index], 0);
            cell.Node.LocalRotation = Quaternion.Identity;
            sequence.At(0, cell.Node.Shake(index == 0 ? ShakeDegrees : -ShakeDegrees, ShakeSeconds));
            sequence.At(ShakeSeconds, cell.Node.PlaceXTo(0, JoinSeconds).Ease(join));
        }
        effect_thunder.Active = true;
        effect_thunder.LocalScale = Vector3.One;
        sequence.At(ShakeSeconds, effect_thunder.ScaleTo(new Vector3(0, 1, 1), JoinSeconds).Ease(join));
        sequence.At(ShakeSeconds + JoinSeconds - GatherSeconds, () => effect_bomb.Active = true);
    }

    void Burst()
    {
        SoundUIType.eChestOpens.Play();
        foreach (var cell in Material)
            cell.Node.Active = false;
        effect_thunder.Active = false;
        Button_Hurry.Node.Active = true;
        Showpiece.Show(mTransfer!.After);
        Pop(Showpiece.Node);
        Pop(effect_rotate);
    }

    void AddRows(Tween sequence, List<AttributeChange> changes)
    {
        foreach (var (index, row) in Change.Index())
        {
            row.Node.Active = index < changes.Count;
            if (!row.Node.Active)
                continue;
            row.UpdateUI(changes[index]);
            row.Get<Group>()!.Opacity = 0;
            sequence.Call(() => ShowRow(row)).Wait(BeatSeconds);
        }
    }

    static void ShowRow(EquipCombineAttCtrl row)
    {
        SoundUIType.eReward.Play();
        row.Get<Group>()!.Opacity = 1;
        Pop(row.Node);
    }

    void End()
    {
        Button_Hurry.Node.Active = false;
        Pop(Button_Sure.Node);
        WindowUI.ShowRewardSimple(mTransfer!.Returns);
    }

    static void Pop(Node node)
    {
        node.Active = true;
        node.LocalScale = new Vector3(.3f);
        node.ScaleTo(1, BeatSeconds).Ease(Ease.BackOut);
    }

    static void Leave() => WindowUI.CloseWindow(WindowID.WindowID_EquipCombineUp);
}

public sealed class EquipCombineUpExample : EquipmentExample
{
    public override void Open()
    {
        var piece = SamplePiece;
        var before = ((BagEntry)piece).Likeness();
        piece.QualityUp();
        EquipCombineUpUICtrl.Open(new(before, piece, []));
    }
}
