namespace Kilnheart;

/// <summary>The button for the same chest once more. A price that has changed in this row has the first one beside it.</summary>
public sealed class BoxOpenSingleRetryCtrl : Component
{
    public ChestButtonCtrl Button_Retry = null!;
    public GoldTextCtrl mGoldOld = null!;

    DiamondChest chest;
    int price;
    int firstPrice;
    int shownFreeOpens;

    int FreeOpens => chest.DailyOpens + chest.BankedOpens;

    public void Show(DiamondChest chest, int now, int old)
    {
        this.chest = chest;
        price = now;
        firstPrice = old;
        Node.Active = true;
        Refresh();
    }

    // A new day or the chest's timer may bring a free opening meanwhile.
    protected override void Frame()
    {
        if (FreeOpens != shownFreeOpens)
            Refresh();
    }

    void Refresh()
    {
        shownFreeOpens = FreeOpens;
        bool costsDiamonds = Button_Retry.Show(chest, price, badge: chest.BankedOpens);
        mGoldOld.Node.Active = costsDiamonds && price != firstPrice;
        mGoldOld.SetValue(Digits.Grouped(firstPrice));
    }
}
