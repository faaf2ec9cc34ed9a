namespace Kilnheart;

/// <summary>Starts the publisher's toolkit from the scene, and holds its settings.</summary>
public sealed class USDKLinker : Component
{
    static USDKLinker? instance;

    /// <summary>The game's number at the publisher.</summary>
    public int appId;
    public bool isGPGame;

    /// <summary>Empty: it is asked of the publisher at the first need.</summary>
    public string chanelId = "";

    /// <summary>For testers on a desktop: the user's id, and one remote setting that is laid over the package list.</summary>
    public string testUIDPC = "";
    public string testParamKey = "";
    public string testParamValue = "";

    /// <summary>Nothing waits on a server, so a desktop counts as connected unless a tester says otherwise.</summary>
    public bool testInternetPC = true;

    public bool hasInited { get; private set; }

    /// <summary>The one in the scene. Where there is none, as in tools, its values stand as at the start.</summary>
    public static USDKLinker Instance
    {
        get
        {
            if (instance.Exists())
                return instance;
            instance = World.Get<USDKLinker>(inactiveToo: true);
            instance?.CreateLayout();
            return instance ??= new();
        }
    }

    static USDKLinker() => Game.Resetting += static () => instance = null;

    public void CreateLayout()
    {
        Log.Note($"CreateLayout: {hasInited}, True");
        if (hasInited)
            return;
        hasInited = true;
        var toolkit = World.Get<UVelmorn>() ?? new Node(SDKLinkUI.ObjectName, Node).Add<UVelmorn>();
        toolkit.initSDK();
    }

    protected override void Created()
    {
        Log.Note("Awake");
        instance = this;
        CreateLayout();
    }
}
