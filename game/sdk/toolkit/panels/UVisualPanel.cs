namespace Kilnheart;

public enum UPanelType
{
    Normal,
    Popup,
}

/// <summary>One of the toolkit's own panels. No window of the game is one.</summary>
public class UVisualPanel : Component
{
    public string panelName = "";
    public UPanelType panelType;
    public bool canReturn = true;
    public bool needPraticleIgnoreTimeScale;

    /// <summary>It goes with <see cref="UPanelManager.DestroyAllPanel"/>.</summary>
    public bool destoryOnLoad;

    /// <summary>What the back key does instead of hiding it, until it is hidden.</summary>
    public Action specialBackFunction
    {
        set => UPanelManager.Instance?.SetPanelSpecialFunction(panelName, value);
    }

    /// <summary>It has been opened, perhaps while it was open already.</summary>
    public virtual void UpdateLayerOnEnable() { }

    /// <summary>The back key, where the manager leaves closing to the panels.</summary>
    public virtual void OnClose() { }
}
