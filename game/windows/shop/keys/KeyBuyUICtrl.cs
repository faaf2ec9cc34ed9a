namespace Kilnheart;

/// <summary>The window that sells energy.</summary>
// TODO: the window itself.
public sealed partial class KeyBuyUICtrl
{
    /// <summary>Where the player came from.</summary>
    public static KeyBuySource Source { get; private set; }

    public static void SetSource(KeyBuySource source) => Source = source;

    public static void Offer(KeyBuySource source)
    {
        SetSource(source);
        // TODO: the tip goes when the window is there.
        if (source == KeyBuySource.EMAIN_BATTLE && !WindowUI.IsBuilt(WindowID.WindowID_KeyBuy))
            TipsUIManager.Instance.Show(ETips.Tips_KeyNotEnough);
        else
            WindowUI.ShowWindowIfBuilt(WindowID.WindowID_KeyBuy);
    }
}
