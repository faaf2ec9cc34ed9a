/*
 * Carries arguments from the opener of a window to the window. Each proxy joins a fixed name to a
 * data object; the window hands that name to Take, which looks the proxy up in the Facade and
 * checks the type of its Data. The proxy must therefore be registered before the window asks.
 * Callbacks in the data lead back from the window to the opener.
 */
using System.Diagnostics.CodeAnalysis;

namespace Kilnheart;

// What the openers of windows hand over to them. A window fetches its proxy by name when it opens.

public static class WindowArguments
{
    /// <summary>
    /// Puts what the opener said into transfer. Without arguments a window keeps those of the last time, and reports
    /// it; of the wrong kind they leave it with none.
    /// </summary>
    public static bool Take<T>(string proxy, string window, [NotNullWhen(true)] ref T? transfer, Faults? faults = null)
        where T : class
    {
        // This exit leaves transfer untouched, so it may hold arguments while the result is false.
        // Callers should tell by the result whether they are new.
        if (Facade.Instance.RetrieveProxy(proxy) is not { } found)
        {
            SdkManager.Bugly_Report(window, faults?.NoProxy ?? $"OnOpen {proxy} is null");
            return false;
        }
        // Null fails this test as well as a wrong type; the lines below tell the two apart.
        if (found.Data is T data)
        {
            transfer = data;
            return true;
        }
        // A window that asks for PopWindowProxy.Transfer but finds a PopWindowOneProxy.Transfer
        // ends with null. Had Data been null, it would keep what it held.
        if (found.Data != null)
            transfer = null;
        string? fault = found.Data == null ? faults?.NoData : faults?.WrongKind;
        // The general text steps in when the window gave no words of its own for the case.
        SdkManager.Bugly_Report(window, fault ?? $"OnOpen {proxy}.Data is null");
        return false;
    }

    /// <summary>A window's own words for its reports.</summary>
    public sealed record Faults(string NoProxy, string? NoData = null, string? WrongKind = null);
}

public enum NetDoingType
{
    /// <summary>
    /// Starts at 1, so a Transfer whose type was never set holds 0, which matches no name here.
    /// </summary>
    netdoing_http = 1,
}

public enum CoinExchangeSource
{
    EKEY,
    EEQUIP_UPGRADE,
    ETALENT,
    EBLACK_SHOP,
    EFIRST_SHOP,
}

public sealed class NetDoingProxy(NetDoingProxy.Transfer data) : Proxy("NetDoingProxy", data)
{
    public sealed class Transfer
    {
        public NetDoingType type;
    }
}

public sealed class RewardSimpleProxy(RewardSimpleProxy.Transfer data) : Proxy("RewardSimpleProxy", data)
{
    public sealed class Transfer
    {
        /// <summary>
        /// Starts empty instead of null, so a reader can loop over it even if the opener added
        /// nothing.
        /// </summary>
        public List<Drop_DropModel.DropData> list = [];

        /// <summary>When the reward is taken, or the window closes.</summary>
        public Action? action;
    }
}

public sealed class RewardShowProxy(RewardShowProxy.Transfer data) : Proxy("RewardShowProxy", data)
{
    /// <summary>In the order in which they are revealed.</summary>
    public sealed class Transfer
    {
        public List<Drop_DropModel.DropData> list = [];
    }
}

/// <summary>
/// Registered as "GoldBuy", not under the class name; Take finds it only by that string.
/// </summary>
public sealed class GoldBuyModuleProxy(GoldBuyModuleProxy.Transfer data) : Proxy("GoldBuy", data)
{
    public sealed class Transfer
    {
        public CoinExchangeSource buytype;

        /// <summary>What is missing.</summary>
        public long gold;

        /// <summary>Gets the diamonds that were paid.</summary>
        public Action<int>? callback;
    }
}

public sealed class ShopSingleProxy(ShopSingleProxy.Transfer data) : Proxy("ShopSingleProxy", data)
{
    public enum SingleType
    {
        /// <summary>
        /// The value 0, and so what a Transfer holds if the opener sets no type.
        /// </summary>
        eDiamond,
        eGold,
    }

    public sealed class Transfer
    {
        public SingleType type;
    }
}

public sealed class ServerAssertProxy(ServerAssertProxy.Transfer data) : Proxy("ServerAssertProxy", data)
{
    public sealed class Transfer
    {
        public long assertendtime;
    }
}

public sealed class PowerWindowProxy(PowerWindowProxy.Transfer data) : Proxy("PowerWindowProxy", data)
{
    public sealed class Transfer
    {
        public int num;
    }
}

public sealed class AdInsideProxy(AdInsideProxy.Transfer data) : Proxy("AdInsideProxy", data)
{
    public enum EnterSource
    {
        eKey,
        eGameTurn,
    }

    public sealed class Transfer
    {
        public EnterSource source;
        /// <summary>
        /// Null unless the opener sets it, so it has to be checked before the call.
        /// </summary>
        public Action? finish_callback;
    }
}

public sealed class BattleLoadProxy(BattleLoadProxy.BattleLoadData data) : Proxy("BattleLoadProxy", data)
{
    public enum LoadingType
    {
        eMiss,
        eFirstBattle,
    }

    public sealed class BattleLoadData
    {
        public Action? LoadingDo;
        public Action? LoadEnd1Do;
        public Action? LoadEnd2Do;
        public LoadingType loadingType;
        /// <summary>
        /// Follows from loadingType, which starts as eMiss; it is true only once the opener has set
        /// eFirstBattle.
        /// </summary>
        public bool showLoading => loadingType == LoadingType.eFirstBattle;
    }
}

public sealed class ChangeAccountProxy(ChangeAccountProxy.Transfer data) : Proxy("ChangeAccountProxy", data)
{
    public sealed class Transfer
    {
        public Action? callback_sure;
        public Action? callback_confirm;
    }
}

public sealed class PopWindowProxy(PopWindowProxy.Transfer data) : Proxy(NAME, data)
{
    /// <summary>
    /// The constructor registers under this same constant, so a window that asks by NAME can't
    /// drift from it.
    /// </summary>
    public const string NAME = "PopWindowProxy";

    public sealed class Transfer
    {
        public string title = "";
        public string content = "";
        public Action? callback;
    }
}

public sealed class PopWindowOneProxy(PopWindowOneProxy.Transfer data) : Proxy(NAME, data)
{
    public const string NAME = "PopWindowOneProxy";

    /// <summary>
    /// A type of its own despite the fields it shares with PopWindowProxy.Transfer: Take treats one
    /// in place of the other as the wrong kind.
    /// </summary>
    public sealed class Transfer
    {
        public string title = "";
        public string content = "";
        public string sure = "";
        /// <summary>
        /// False unless set, so an opener that wants the button has to ask for it.
        /// </summary>
        public bool showclosebutton;
        public Action? callback;
    }
}
