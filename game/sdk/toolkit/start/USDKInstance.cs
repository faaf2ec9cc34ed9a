/*
 * Lets each store's build replace steps of the toolkit's life, such as start, login and exit.
 * USDKManager picks a USDKType from the build's symbol, has USDKFactory make the matching object
 * and calls Init on it. The base class does nothing except on exit, and the store classes differ
 * from it only there.
 */
namespace Kilnheart;

/// <summary>
/// These numbers are not those of UGameChannel: Baidu is 2 here and 4 there, so a cast from one to
/// the other gives a wrong store.
/// </summary>
public enum USDKType
{
    None,
    Qihoo,
    Baidu,
    PPS,
    AnZhi,
    Momo,
    LeTV,
}

/// <summary>The stores, as the publisher numbers them.</summary>
public enum UGameChannel
{
    @default = 0,
    Qihoo = 1,
    Baidu = 4,
    PPS = 13,
    AnZhi = 15,
    Momo = 16,
    LeTV = 17,
}

/// <summary>What a store may want to do its own way.</summary>
public class USDKInstance
{
    public Node? mJavaClass { get; set; }

    public virtual void Init() { }

    public virtual void Login() { }

    public virtual void SwitchAccount() { }

    public virtual void ExitGame()
    {
        // The page log is flushed first, since nothing after the exit can be relied on to run.
        ULogPageManager.Instance.Flush();
        VyrSDK.ExitGame();
    }

    public virtual void OnGamePause() { }
}

/// <summary>A build for a store does not leave through the publisher.</summary>
public abstract class UStoreSDKInstance : USDKInstance
{
    /// <summary>
    /// The base is not called, so the page log is not flushed here either.
    /// </summary>
    public override void ExitGame() { }
}

public sealed class UBaiduSDKInstance : UStoreSDKInstance;

public sealed class UPPSSDKInstance : UStoreSDKInstance;

public sealed class UQihooSDKInstance : UStoreSDKInstance;

public sealed class UAnZhiSDKInstance : UStoreSDKInstance;

public sealed class ULeTVSdkInstance : UStoreSDKInstance;

public sealed class UMomoSDKInstance : UStoreSDKInstance;

public static class USDKFactory
{
    /// <summary>
    /// None, and a value outside the enum, give the plain base object, so the result is never null.
    /// </summary>
    public static USDKInstance CreateSDKInstance(USDKType type) =>
        type switch
        {
            USDKType.Qihoo => new UQihooSDKInstance(),
            USDKType.Baidu => new UBaiduSDKInstance(),
            USDKType.PPS => new UPPSSDKInstance(),
            USDKType.AnZhi => new UAnZhiSDKInstance(),
            USDKType.Momo => new UMomoSDKInstance(),
            USDKType.LeTV => new ULeTVSdkInstance(),
            _ => new USDKInstance(),
        };
}
