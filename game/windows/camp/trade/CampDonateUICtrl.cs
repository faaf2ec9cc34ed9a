using Engine.Interface;

namespace Kilnheart;

public sealed class CampDonateMediator() : MediatorBase("CampDonatePanel");

/// <summary>Gold and diamonds for prestige, a few times a day over all camps.</summary>
public sealed class CampDonateUICtrl() : CampWindowCtrl(WindowID.WindowID_CampDonate)
{
    const string Gold = "金币";
    public const string Diamonds = "钻石";

    public Label Text_Describe = null!;
    public CampDonateOffer[] Offer = [];

    public override void OnHandleNotification(INotification notification)
    {
        if (notification.Name == NotifyConst.PUB_UI_UPDATE_CURRENCY)
            InitUI();
    }

    protected override void InitUI()
    {
        Text_Title.Text = Say("Camp_Donate");
        Text_Describe.Text = Say("Camp_Donate_Des") + $"<color=#FFDA63>{Digits.Grouped(Camps.Prestige)}</color>";
        foreach (var (index, offer) in Offer.Index())
            offer.Init(Camp.DonateLst[index], Camp.DonateNum[index], () => OnClickDonate(index));
    }

    void OnClickDonate(int index)
    {
        var offer = Offer[index];
        string? currency = Camp.DonateLst[index].goodType;
        if (!CanPay(currency, offer.Price))
            return;
        if (Camp.DonateNum[index] < offer.Count)
        {
            Camps.Tip("Camp_DonateMax");
            return;
        }
        if (currency == Gold)
            Save.Modify_Gold(-offer.Price, updateui: true);
        else
            Save.Modify_Diamond(-offer.Price, updateui: true);
        Camp.ChangeDonateNum(index, -offer.Count);
        Camps.AddPrestige(offer.Gain);
        offer.Count = 1;
        InitUI();
        Host.Rejoice();
        SoundUIType.eSettle.Play();
        Camps.Tip("CampDonate_Success");
    }

    /// <summary>Tells the player what is lacking.</summary>
    static bool CanPay(string? currency, int price)
    {
        switch (currency)
        {
            case Gold when Save.GetGold() < price:
                WindowUI.ShowShopSingle(ShopSingleProxy.SingleType.eGold);
                return false;
            case Diamonds when Save.GetDiamond() < price:
                TipsUIManager.Instance.Show(ETips.Tips_DiamondNotEnough);
                return false;
            case Gold or Diamonds:
                return true;
            default:
                Log.Error(
                    $"请添加当前兑换使用的货币: a camp asks for \"{currency}\", but takes only {Gold} and {Diamonds}."
                );
                return false;
        }
    }
}
