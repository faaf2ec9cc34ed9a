namespace Kilnheart;

/// <summary>
/// Pays for a chest, grants what it holds and has it opened. It is paid with the first of these that the player has:
/// the daily opening, a banked free one, credits, diamonds.
/// </summary>
public sealed class ChestPurchase
{
    readonly DiamondChest chest;
    readonly BoxOpenSingleProxy.Transfer mTransfer;

    public ChestPurchase(DiamondChest chest)
    {
        this.chest = chest;
        mTransfer = new BoxOpenSingleProxy.Transfer
        {
            source = chest.Source,
            boxtype = chest.Type,
            retry_callback = Open,
        };
    }

    /// <summary>Whether the next free opening comes after a video: the large chest's daily one, and every second normal one.</summary>
    public static bool IsVideoNext(DiamondChest chest) =>
        chest.IsLarge
            ? chest.DailyOpens > 0 && VideoPlace.LargeChest.IsOffered()
            : !Save.IsAdFree(chest.Type) && VideoPlace.NormalChest.IsOffered();

    static LocalSave Save => LocalSave.Instance;

    /// <summary>A tap in the shop: the prices begin again at their first.</summary>
    public void OpenFirst()
    {
        mTransfer.diamonds = chest.Prices;
        mTransfer.ResetCount();
        Open();
    }

    void Open()
    {
        if (!Checkout.IsOnline())
            return;
        if (chest.DailyOpens > 0)
            OpenDaily();
        else if (chest.BankedOpens > 0)
            OpenBanked();
        else if (chest.HasCredits)
            PayWithCredits();
        else if (Checkout.HasDiamondsInShop(mTransfer.GetCurrentDiamond()))
            PayWithDiamonds();
    }

    void OpenDaily()
    {
        if (IsVideoNext(chest))
            VideoPlace.LargeChest.Play(PayWithDailyOpen);
        else
            PayWithDailyOpen();
    }

    // A video that fails does not keep the player from what the timer has earned.
    void OpenBanked()
    {
        if (IsVideoNext(chest))
            VideoPlace.NormalChest.Play(PayWithBankedOpen, onFailed: PayWithBankedOpen);
        else
            PayWithBankedOpen();
    }

    void PayWithDailyOpen()
    {
        if (chest.DailyOpens < 1)
            return;
        var boxes = Save.GetTimeBoxData()!;
        boxes.list[chest.Type].extraAdCount = 0;
        boxes.Refresh();
        Facade.Instance.SendNotification(NotifyConst.MainUI.ShopRedCountUpdate);
        Grant();
    }

    void PayWithBankedOpen()
    {
        if (chest.BankedOpens < 1)
            return;
        if (!chest.IsLarge)
            Save.SetWatchTime(1);
        Save.Modify_TimeBoxCount(chest.Type, -1, over: false);
        Grant();
    }

    void PayWithCredits()
    {
        Save.Modify_DiamondExtraCount(chest.Single.Type, -chest.CreditCost);
        Grant();
    }

    void PayWithDiamonds()
    {
        Save.Modify_Diamond(-mTransfer.GetCurrentDiamond(), updateui: true);
        mTransfer.AddCount();
        Grant();
    }

    // Price and prize reach the disk together before the lid lifts: ending the game neither loses them nor rolls anew.
    void Grant()
    {
        mTransfer.data = chest.Roll();
        NetManager.GetItemPacket(mTransfer.data, addequipmust: true);
        Save.SaveNow();
        BoxOpenSingleUICtrl.Show(mTransfer);
    }
}
