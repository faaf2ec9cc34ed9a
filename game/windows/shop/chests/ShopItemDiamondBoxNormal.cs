namespace Kilnheart;

/// <summary>The card of the wooden chest, to which a new player is led for the first free opening.</summary>
public sealed class ShopItemDiamondBoxNormal()
    : ShopItemDiamondBoxBase(DiamondChest.Normal),
        AdsRequestHelper.AdsCallback
{
    const int GuideAtChest = 1;
    const int GuideDone = 2;

    public override void Init()
    {
        base.Init();
        LocalSave.Instance.mGuideData.CheckDiamondBox(Button_Get.Node, GuideAtChest);
    }

    protected override void Enabled() => AdsRequestHelper.getRewardedAdapter().AddCallback(this);

    protected override void Disabled() => AdsRequestHelper.getRewardedAdapter().RemoveCallback(this);

    protected override void OnClickButton(ChestPurchase purchase)
    {
        LocalSave.Instance.mGuideData.SetIndex(GuideDone);
        base.OnClickButton(purchase);
    }
}
