using Engine.Assets;
using Engine.Input;

namespace Kilnheart;

/// <summary>What the template of a toolkit panel says of it.</summary>
public sealed record UPanelInfo(Template trans, UPanelType type, bool canReturn, bool destoryOnLoad);

/// <summary>
/// The stack of the toolkit's panels, and the way of its tips. A scene that wants them has this component and the nodes
/// "_NormalRoot" and "_PopupRoot"; the game's scene has none.
/// </summary>
public sealed class UPanelManager : USingletonMono<UPanelManager>
{
    const string PREFAB_PATH = "UIPrefabs/";

    public bool UseDefaultBackKey;

    /// <summary>The back key only tells the top panel, which closes as it likes.</summary>
    public bool useOnCloseEvent;
    public bool AutoCanvasOrder;

    readonly Dictionary<string, UPanelInfo> panelInfoMap = [];

    /// <summary>Every panel that has been made, hidden ones too.</summary>
    readonly Dictionary<string, Node> panelTransformMap = [];
    readonly Dictionary<string, Action> returnAction = [];

    /// <summary>The last is on top.</summary>
    readonly List<string> mShownPanelStack = [];
    readonly Dictionary<UPanelType, URootsLayer> roots = [];
    UTools? tools;

    /// <summary>Shows a tip. Without one, tips go unseen.</summary>
    public Action<string>? ShowTipEvent { get; set; }

    public bool HasPanelShown => mShownPanelStack.Count > 0;
    public string TopPanelName => mShownPanelStack.LastOrDefault("");

    public void ShowTips(string tip) => ShowTipEvent?.Invoke(tip);

    public bool IsPanelShown(string panelName) => mShownPanelStack.Contains(panelName);

    public Node? GetTopShownPanel() => panelTransformMap.GetValueOrDefault(TopPanelName);

    public List<Node> GetAllShownsPanel() => mShownPanelStack.ConvertAll(name => panelTransformMap[name]);

    /// <summary>The topmost of this kind.</summary>
    public Node? GetCurrentOpenPanel(UPanelType type) =>
        GetAllShownsPanel().FindLast(panel => panel.Parent == RootOf(type)?.Node);

    public int GetPanelRootsLayer(UPanelType type) => RootOf(type)?.rootsLayer ?? 0;

    public void SetPanelRootsLayer(UPanelType type, int layer) => RootOf(type)?.rootsLayer = layer;

    public void SetPanelSpecialFunction(string panelName, Action action) => returnAction[panelName] = action;

    /// <param name="open">False only makes it, for later.</param>
    public void OpenPanel(string toPanelName, string fromPanelName, bool open)
    {
        Init();
        if (LoadPanel(toPanelName) is not { } info)
            return;
        if (!panelTransformMap.TryGetValue(toPanelName, out var panel))
            panelTransformMap[toPanelName] = panel = MakePanel(toPanelName, info);
        if (!open)
            return;
        mShownPanelStack.Remove(toPanelName);
        mShownPanelStack.Add(toPanelName);
        panel.Active = true;
        if (panel.Active)
            panel.Get<UVisualPanel>()?.UpdateLayerOnEnable();
    }

    public void HidePanel(string panelName, bool isDestoryOnHide)
    {
        mShownPanelStack.Remove(panelName);
        returnAction.Remove(panelName);
        if (!panelTransformMap.TryGetValue(panelName, out var panel))
            return;
        panel.Active = false;
        if (!isDestoryOnHide)
            return;
        panel.Destroy();
        panelTransformMap.Remove(panelName);
    }

    /// <summary>What the back key does.</summary>
    public void PanelReturn()
    {
        if (GetTopShownPanel() is not { } top)
            return;
        string name = TopPanelName;
        if (useOnCloseEvent)
            top.Get<UVisualPanel>()?.OnClose();
        else if (returnAction.TryGetValue(name, out var special))
            special();
        else
        {
            HidePanel(name, isDestoryOnHide: false);
            if (HasPanelShown && panelInfoMap.GetValueOrDefault(name)?.type == UPanelType.Normal)
                OpenPanel(TopPanelName, name, open: true);
        }
    }

    /// <summary>Destroys the panel, and forgets its template.</summary>
    public void CleanUIPanel(string panelName)
    {
        HidePanel(panelName, isDestoryOnHide: true);
        panelInfoMap.Remove(panelName);
    }

    /// <summary>Destroys those that are marked for it.</summary>
    public void DestroyAllPanel()
    {
        foreach (string name in panelTransformMap.Keys.ToArray())
            if (panelInfoMap.GetValueOrDefault(name) is { destoryOnLoad: true })
                HidePanel(name, isDestoryOnHide: true);
        Resources.ReleaseUnused();
    }

    /// <summary>Destroys every panel, and forgets its template.</summary>
    public void DestroyAndRecycleAllPanel()
    {
        foreach (string name in panelTransformMap.Keys.ToArray())
            CleanUIPanel(name);
        Resources.ReleaseUnused();
    }

    protected override void Created() => Init();

    protected override void Destroyed() => tools?.UpdateList -= CheckBackKey;

    void Init()
    {
        if (tools != null)
            return;
        tools = UTools.Instance;
        tools.UpdateList += CheckBackKey;
        AdoptRoot(UPanelType.Normal, "_NormalRoot");
        AdoptRoot(UPanelType.Popup, "_PopupRoot");
    }

    /// <summary>Takes the panels that already stand below it as its own.</summary>
    void AdoptRoot(UPanelType type, string name)
    {
        if (World.Find(name) is not { } root)
            return;
        roots[type] = root.Get<URootsLayer>() ?? root.Add<URootsLayer>();
        foreach (var panel in root.Children)
        {
            LoadPanel(panel.Name);
            panelTransformMap[panel.Name] = panel;
            if (panel.Active)
                mShownPanelStack.Add(panel.Name);
        }
    }

    URootsLayer? RootOf(UPanelType type)
    {
        Init();
        return roots.GetValueOrDefault(type);
    }

    void CheckBackKey()
    {
        if (UseDefaultBackKey && Controls.Down(Keys.Escape))
            PanelReturn();
    }

    UPanelInfo? LoadPanel(string name)
    {
        if (panelInfoMap.TryGetValue(name, out var known))
            return known;
        if (!Resources.TryLoad<Template>(PREFAB_PATH + name, out var template))
        {
            Log.Error($"找不到预制体{PREFAB_PATH}{name},请检查路径或名称");
            return null;
        }
        var sample = MakeAsleep(template, parent: null);
        var panel = sample.Get<UVisualPanel>();
        sample.DestroyNow();
        if (panel != null)
            return panelInfoMap[name] = new(template, panel.panelType, panel.canReturn, panel.destoryOnLoad);
        Log.Error(template.Name + "上没有面板脚本！");
        return null;
    }

    Node MakePanel(string name, UPanelInfo info)
    {
        var panel = MakeAsleep(info.trans, RootOf(info.type)?.Node);
        panel.Name = name;
        panel.MakeRect().Fill();
        return panel;
    }

    /// <summary>An inactive copy, none of whose hooks has run.</summary>
    static Node MakeAsleep(Template template, Node? parent)
    {
        var cradle = new Node { Active = false };
        var copy = template.Make(cradle);
        copy.Active = false;
        copy.Nest(parent);
        cradle.DestroyNow();
        return copy;
    }
}
