namespace Kilnheart;

/// <summary>What is asked before a purchase. Each question that fails tells the player why.</summary>
public static class Checkout
{
    /// <summary>From the foot of the screen, as a share of its height.</summary>
    const float BelowOffer = .2f;

    public static bool IsOnline()
    {
        if (!USDKUtils.UCommon.IsHaveInternet)
            TipsUIManager.Instance.Show(ETips.Tips_NetError);
        return USDKUtils.UCommon.IsHaveInternet;
    }

    /// <summary>Who is short in the menu is also offered the day's free diamonds, while there are any.</summary>
    public static bool HasDiamonds(long price, ETips tip = ETips.Tips_DiamondNotEnough)
    {
        if (LocalSave.Instance.GetDiamond() >= price)
            return true;
        if (DiamondLackedUICtrl.HasOffer)
        {
            WindowUI.ShowWindow(WindowID.WindowID_DiamondLacked);
            TipsUIManager.Instance.Show(Say(tip.ToString()), GameLogic.Height * BelowOffer);
        }
        else
            TipsUIManager.Instance.Show(tip);
        return false;
    }

    /// <summary>
    /// The same, and the shop scrolls to its diamonds for who is short. Its gold may also be on sale over another page, which
    /// then stays where it is.
    /// </summary>
    public static bool HasDiamondsInShop(long price, ETips tip = ETips.Tips_DiamondNotEnough)
    {
        if (HasDiamonds(price, tip))
            return true;
        if (!WindowUI.IsWindowOpened(WindowID.WindowID_ShopSingle))
            Facade.Instance.SendNotification(NotifyConst.MainUI.GotoShop, ShopUICtrl.String_ShopOneDiamond);
        return false;
    }
}
