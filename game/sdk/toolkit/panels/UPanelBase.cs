/*
 * Ties a panel to UPanelManager, to the current language and to the sorting layers of its root.
 * The engine's hooks are sealed here, and subclasses use _Awake, _OnEnable and _OnDisable instead.
 * Enabling runs _OnEnable, refreshes texts if the language has changed, then raises the panel.
 * PushLayers lifts its canvases and renderers above root.rootsLayer and records the new top there;
 * PopLayers undoes this on disabling or before another raise.
 */
using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>A toolkit panel that follows the language, and is drawn above those that were opened before it.</summary>
/// <typeparam name="T">The panel's own class.</typeparam>
public abstract class UPanelBase<T> : UVisualPanel
    where T : UPanelBase<T>
{
    static T? instance;

    string curLanguageCode = "";
    List<Canvas> canvases = [];
    List<ISorted> rendereres = [];

    /// <summary>The root above whose other panels it has been raised; none while it has not.</summary>
    URootsLayer? root;
    int lastPanelLayer;
    int deltaLayer;
    int maxLayer;

    public static T? Instance
    {
        get
        {
            // A destroyed panel may still be referenced, so Exists is asked before the scene is
            // searched.
            if (!instance.Exists() && (instance = World.Get<T>()) == null)
                Log.Error("缺少实例" + typeof(T).Name);
            return instance;
        }
    }

    public void ShowPanel(string name) => UPanelManager.Instance?.OpenPanel(name, panelName, open: true);

    public void ShowPanel<TOther>(bool closeThis, bool destroyThis)
        where TOther : UVisualPanel
    {
        if (closeThis)
            HidePanelSelf(destroyThis);
        // The class name serves as the panel's name, so the template must be called the same.
        ShowPanel(typeof(TOther).Name);
    }

    public void HidePanelSelf(bool destroyOnHide) => UPanelManager.Instance?.HidePanel(panelName, destroyOnHide);

    public sealed override void UpdateLayerOnEnable()
    {
        // OpenPanel calls this again after Enabled may already have raised the panel. Lowering it
        // first keeps the shifts from adding up.
        PopLayers();
        if (UPanelManager.Instance is { AutoCanvasOrder: true } && Node.Parent?.Get<URootsLayer>() is { } parent)
            PushLayers(parent);
    }

    protected virtual void _Awake() { }

    protected virtual void _OnEnable() { }

    protected virtual void _OnDisable() { }

    protected sealed override void Created()
    {
        instance = (T)this;
        panelName = Node.Name;
        if (needPraticleIgnoreTimeScale)
            Node.GetAllBelow<Particles>(inactiveToo: true).ForEach(static particles => particles.Unscaled = true);
        _Awake();
    }

    protected sealed override void Enabled()
    {
        _OnEnable();
        FollowLanguage();
        UpdateLayerOnEnable();
    }

    protected sealed override void Disabled()
    {
        _OnDisable();
        PopLayers();
    }

    void FollowLanguage()
    {
        string code = ULanguageManager.GetLang();
        // On the first enabling the code is still empty and nothing is refreshed, as each
        // ULanguageItem fills itself in its first frame.
        if (curLanguageCode != "" && curLanguageCode != code)
            Node.GetAllBelow<ULanguageItem>(inactiveToo: true).ForEach(static item => item.UpdateText());
        curLanguageCode = code;
    }

    void PushLayers(URootsLayer parent)
    {
        root = parent;
        lastPanelLayer = root.rootsLayer + 1;
        Node.GetAllBelow<UResetPanelChilrenLayer>(inactiveToo: true).ForEach(static part => part.Apply());
        // Comes before the lists are gathered, so that the panel's own canvas is shifted too. Min
        // and Max below would throw on an empty array.
        if (Get<Canvas>() == null)
            Node.Add<Canvas>();
        canvases = Node.GetAllBelow<Canvas>(inactiveToo: true);
        rendereres = Node.GetAllBelow<ISorted>(inactiveToo: true);
        int[] orders = [.. canvases.Select(canvas => canvas.Order), .. rendereres.Select(renderer => renderer.Order)];
        // With rootsLayer 10 and orders 0 and 3, lastPanelLayer is 11 and the shift 11; the orders
        // become 11 and 14, and rootsLayer 14. A panel whose lowest order is already 20 is not
        // moved, as the shift is never negative.
        deltaLayer = Math.Max(0, lastPanelLayer - orders.Min());
        Shift(deltaLayer);
        maxLayer = orders.Max() + deltaLayer;
        root.rootsLayer = maxLayer;
    }

    void PopLayers()
    {
        if (root == null)
            return;
        Shift(-deltaLayer);
        // Only while this panel is still the top does the root go back, in that example from 14 to
        // 10. If another was raised since, its layer must stand.
        if (root.rootsLayer == maxLayer)
            root.rootsLayer = lastPanelLayer - 1;
        root = null;
    }

    /// <summary>
    /// Works on the lists kept by PushLayers, so that lowering reaches the same canvases and
    /// renderers that were raised.
    /// </summary>
    void Shift(int layers)
    {
        foreach (var canvas in canvases)
        {
            canvas.Apart = true;
            canvas.Order += layers;
        }
        foreach (var renderer in rendereres)
            renderer.Order += layers;
    }
}
