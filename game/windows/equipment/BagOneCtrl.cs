namespace Kilnheart;

/// <summary>A cell that shows whatever lies in the bag.</summary>
public class BagOneCtrl : Component
{
    public ButtonCtrl mButton = null!;
    public Node equipparent = null!;
    public EquipOneCtrl mEquip = null!;
    public GemOneCtrl mGem = null!;
    public ItemOneCtrl mItem = null!;
    public Action<BagOneCtrl>? OnButtonClick;

    public BagEntry Entry { get; private set; }

    /// <summary>None while it shows something else than a piece.</summary>
    public EquipOneCtrl? EquipIcon => Entry.Piece == null ? null : mEquip;
    public GemOneCtrl? GemIcon => Entry.Gem == null ? null : mGem;

    public void Init(BagEntry entry)
    {
        Entry = entry;
        mEquip.Node.Active = entry.Piece != null;
        mGem.Node.Active = entry.Gem != null;
        mItem.Node.Active = entry.Item != null;
        if (entry.Piece != null)
        {
            mEquip.equipdata = entry.Piece;
            mEquip.Refresh(isFreshClick: false);
            mEquip.UpdateWear();
        }
        else if (entry.Gem != null)
        {
            mGem.Init(entry.Gem);
            mGem.SetButtonEnable(false);
        }
        else if (entry.Item != null)
        {
            mItem.Init(entry.Item);
            mItem.SetButtonEnable(false);
            mItem.SetCountShow(true);
        }
    }

    protected override void Created() => mButton.onClick = () => OnButtonClick?.Invoke(this);

    /// <summary>An icon sets itself up when it first wakes. That is to be now, and not in the middle of a scroll.</summary>
    protected override void FirstFrame()
    {
        foreach (var icon in equipparent.Children)
        {
            bool isShown = icon.Active;
            icon.Active = true;
            icon.Active = isShown;
        }
    }
}

public sealed class BagInfinity : InfinityBase<BagOneCtrl>;
