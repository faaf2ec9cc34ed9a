namespace Kilnheart;

/// <summary>The button for the same chest once more. A price that has changed in this row has the first one beside it.</summary>
public sealed class BoxOpenSingleRetryCtrl : Component
{
    public ChestButtonCtrl Button_Retry = null!;
    public GoldTextCtrl mGoldOld = null!;

    public void Show(DiamondChest chest, int now, int old)
    {
        Node.Active = true;
        bool costsDiamonds = Button_Retry.Show(chest, now, badge: chest.BankedOpens);
        mGoldOld.Node.Active = costsDiamonds && now != old;
        mGoldOld.SetValue(Digits.Grouped(old));
    }
}
