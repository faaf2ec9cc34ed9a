using Engine.Assets;

namespace Kilnheart;

public enum RedNodeType
{
    eInvalid = 0,
    eRedCount = 100,
    eRedEmpty = 110,
    eRedWear = 120,
    eRedNew = 130,
    eRedUp = 140,
    eGreenCount = 200,
    eGreenEmpty = 210,
    eGreenUp = 220,
    eWarning = 240,
}

/// <summary>
/// News about an element: a badge under its child "child", made when there is first something to say.
/// </summary>
public sealed class RedNodeCtrl : Component
{
    Node? child => field ??= Node.Find("child");
    RedNodeOneCtrl? _redctrl;

    /// <summary>None without a child "child".</summary>
    public RedNodeOneCtrl? mRedCtrl
    {
        get
        {
            if (
                !_redctrl.Exists()
                && child.Exists()
                && ResourceManager.Load<Template>("UIPanel/ACommon/RedNodeOne")?.Make(child) is { } badge
            )
                _redctrl = badge.Get<RedNodeOneCtrl>();
            return _redctrl;
        }
    }

    /// <summary>Below 1 there is no news.</summary>
    public int Value
    {
        set
        {
            if (!child.Exists())
                return;
            child.Active = value > 0;
            if (value > 0 && mRedCtrl is { } badge)
                badge.Value = value;
        }
    }

    public void SetText(string value) => mRedCtrl?.SetText(value);

    public void SetType(RedNodeType type) => mRedCtrl?.SetType(type);

    public void DestroyChild()
    {
        if (_redctrl.Exists())
            _redctrl.Node.DestroyNow();
        _redctrl = null;
    }
}
