using Engine.Interface;

namespace Kilnheart;

/// <summary>One owned piece of equipment, or one stack of material. Its owner asks for the marks that it wants.</summary>
public sealed class EquipOneCtrl : CellBase
{
    public Node[] obj_Stars = [];

    /// <summary>The sign of where it is worn.</summary>
    public Image Image_Type = null!;
    public Node levelparent = null!;
    public Label Text_Level = null!;
    public Label Text_Count = null!;
    public RedNodeCtrl mRedCtrl = null!;
    public Node Tag_New = null!;
    public Node wearparent = null!;
    public Node upparent = null!;
    public Action<EquipOneCtrl>? OnClickEvent;

    EquipWearCtrl? mWearCtrl;

    public LocalSave.EquipOne equipdata { get; set; } = null!;

    public void Init(LocalSave.EquipOne item)
    {
        equipdata = item;
        Refresh();
    }

    /// <param name="isFreshClick">False: it is seen, but can't be tapped.</param>
    public void Refresh(bool isFreshClick = true)
    {
        ShowStars(obj_Stars, equipdata.Stage);
        SetBGShow(true);
        ShowKind();
        SetButtonEnable(isFreshClick);
        SetBGQuality(equipdata.Quality);
        Image_Icon.Sprite = equipdata.Icon;
        Tag_New.Active = false;
        mRedCtrl.Value = 0;
    }

    public void ShowLevel(bool value) => levelparent.Active = value;

    public void SetCountShow(bool value) => Text_Count.Node.Active = value;

    public void miss_all_type() => Image_Type.Node.Active = false;

    public Group GetCanvasGroup() => Get<Group>()!;

    public void UpdateWear()
    {
        wearparent.Active = equipdata is { IsWear: true };
        if (wearparent.Active)
            mWearCtrl ??= UIResourceCreator.Instance.GetEquipWear(wearparent);
    }

    /// <summary>Shows that it could be worn, or that it is new. Either way the player has seen it now.</summary>
    public void UpdateRedShow()
    {
        bool fitsEmptySlot =
            equipdata is { PropType: EquipType.eEquip, IsWear: false }
            && LocalSave.Instance.Equip_FitsEmptySlot(equipdata);
        mRedCtrl.Value = 0;
        if (fitsEmptySlot)
            ShowBadge(mRedCtrl, RedNodeType.eRedWear);
        Tag_New.Active = equipdata.bNew && !fitsEmptySlot && !equipdata.IsWear;
        if (equipdata.bNew)
            LocalSave.Instance.mEquip.SetNew(equipdata.UniqueID);
    }

    /// <summary>Always shows the forge's mark on what can be merged, whatever type is named.</summary>
    public void SetRedNodeType(RedNodeType _) => ShowBadge(mRedCtrl, RedNodeType.eWarning);

    public void UpdateUpShow() => SetUpShow(equipdata.IsWear && equipdata.CanLevelUp);

    public void SetUpShow(bool value)
    {
        upparent.Active = value;
        if (value && upparent.Children.Count == 0)
            UIResourceCreator.Instance.GetEquipOne_UP(upparent);
    }

    protected override void OnClickButton() => OnClickEvent?.Invoke(this);

    void ShowKind()
    {
        miss_all_type();
        switch (equipdata.PropType)
        {
            case EquipType.eMaterial:
                ShowLevel(false);
                SetCountShow(true);
                Text_Count.Text = CountText(equipdata.Count);
                break;
            case EquipType.eEquip:
                ShowLevel(true);
                SetCountShow(false);
                Image_Type.Node.Active = true;
                Image_Type.Sprite = equipdata.TypeIcon;
                Text_Level.Text = SayLevel(equipdata.Level);
                break;
            default:
                SdkManager.Bugly_Report(
                    "EquipOneCtrl",
                    Utils.FormatString(
                        "Init Equip[{0}]  PropType[{1}] is not achieve! ",
                        equipdata.EquipID,
                        equipdata.PropType
                    )
                );
                break;
        }
    }
}
