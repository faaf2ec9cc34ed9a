/*
 * Turns the store's name, set on the component, into the store object and the channel number that
 * the toolkit uses. Initialize does this in one step, so sdkInstance and USDKUtils.curChannel
 * always change together there. Until it has run, sdkInstance is the plain base object.
 */
namespace Kilnheart;

/// <summary>Knows for which store the game was built.</summary>
public sealed class USDKManager : Component
{
    static USDKManager? instance;

    /// <summary>The store's name, such as "baidu"; empty for none.</summary>
    public string scriptDefineSymbol = "";
    public bool lowDevice;

    /// <summary>
    /// Looks in the scene before it makes a node. One made here has an empty symbol, so Initialize
    /// then picks no store.
    /// </summary>
    public static USDKManager Instance =>
        instance.Exists() ? instance : instance = World.Get<USDKManager>() ?? new Node("SDKManager").Add<USDKManager>();

    public USDKInstance sdkInstance { get; private set; } = new();

    public void Initialize()
    {
        Log.Note("scriptDefineSymbol===" + scriptDefineSymbol);
        // Case does not matter: "Baidu" and "baidu" both give channel 4. An unknown name counts as
        // no store.
        var (store, channel) = scriptDefineSymbol.ToLowerInvariant() switch
        {
            "baidu" => (USDKType.Baidu, UGameChannel.Baidu),
            "qihoo" => (USDKType.Qihoo, UGameChannel.Qihoo),
            "letv" => (USDKType.LeTV, UGameChannel.LeTV),
            "pps" => (USDKType.PPS, UGameChannel.PPS),
            "anzhi" => (USDKType.AnZhi, UGameChannel.AnZhi),
            "momo" => (USDKType.Momo, UGameChannel.Momo),
            _ => (USDKType.None, UGameChannel.@default),
        };
        sdkInstance = USDKFactory.CreateSDKInstance(store);
        USDKUtils.curChannel = channel;
        if (JavaBridge.HasLibrary)
            sdkInstance.Init();
    }

    /// <summary>
    /// The first one to be created stays, and a later one destroys itself.
    /// </summary>
    protected override void Created()
    {
        if (instance.Exists() && instance != this)
            Destroy();
        else
            instance = this;
    }
}
