namespace Kilnheart;

/// <summary>One owned gem.</summary>
public sealed class GemOneCtrl : CellBase
{
    public Node[] obj_Stars = [];
    public RedNodeCtrl mRedCtrl = null!;
    public Action<GemOneCtrl>? OnClickEvent;

    public LocalSave.GemOne gemdata { get; set; } = null!;

    public void Init(LocalSave.GemOne gem)
    {
        gemdata = gem;
        Refresh();
    }

    public void Refresh()
    {
        SetBGShow(true);
        SetButtonEnable(true);
        SetBGQuality(gemdata.Stage);
        ShowStars(obj_Stars, gemdata.Stage);
        Image_Icon.Sprite = gemdata.Icon;
        mRedCtrl.Value = 0;
    }

    public override void SetBGQuality(int stage) => base.SetBGQuality(QualityOfGem(stage));

    /// <summary>Always shows the forge's mark on what can be merged, whatever type is named.</summary>
    public void SetRedNodeType(RedNodeType _) => ShowBadge(mRedCtrl, RedNodeType.eWarning);

    /// <summary>Shows that it is new; the player has seen it now.</summary>
    public void UpdateRedShow()
    {
        if (!gemdata.bNew)
        {
            mRedCtrl.Value = 0;
            return;
        }
        ShowBadge(mRedCtrl, RedNodeType.eRedNew);
        LocalSave.Instance.mGem.SetNew(gemdata.UniqueID);
    }

    protected override void OnClickButton() => OnClickEvent?.Invoke(this);
}
