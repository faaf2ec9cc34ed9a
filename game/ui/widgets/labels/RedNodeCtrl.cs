using Engine.Animation;
using Engine.Assets;
using Engine.Interface;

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

/// <summary>The badge: a dot with a count or a sign. Red ones hop.</summary>
public sealed class RedNodeOneCtrl : Component
{
    public Node child = null!;
    public Label? text_count;
    public Image image = null!,
        image_icon = null!;
    public StatePlayer? ani;

    int count;
    RedNodeType mType;

    public int Value
    {
        set
        {
            count = value;
            if (text_count != null)
                text_count.Text = value < 1 ? "" : count.ToString();
        }
    }

    public bool CanSetText => mType is RedNodeType.eRedCount or RedNodeType.eGreenCount;

    public void SetText(string value)
    {
        if (CanSetText && text_count != null)
            text_count.Text = value;
    }

    public void SetType(RedNodeType type)
    {
        if (type == mType)
            return;
        mType = type;
        if (!Enum.IsDefined(type) || type == RedNodeType.eInvalid)
            return;
        bool green = type is RedNodeType.eGreenCount or RedNodeType.eGreenEmpty or RedNodeType.eGreenUp;
        var icon = type switch
        {
            RedNodeType.eRedWear => "UICommon_RedNode_Wear",
            RedNodeType.eWarning => "UICommon_RedNode_Combine",
            RedNodeType.eRedNew or RedNodeType.eRedUp or RedNodeType.eGreenUp => "UICommon_RedNode_Up",
            _ => null,
        };
        image.Node.Active = true;
        image.Sprite = SpriteManager.GetUICommon(green ? "UICommon_GreenNode" : "UICommon_RedNode");
        image_icon.Node.Active = icon != null;
        if (icon != null)
            image_icon.Sprite = SpriteManager.GetUICommon(icon);
        if (text_count != null)
            text_count.Node.Active = CanSetText;
        SetAniEnable(!green);
    }

    /// <summary>Whether it hops.</summary>
    public void SetAniEnable(bool value)
    {
        if (ani != null)
            ani.On = value;
        if (!value)
            child.MakeRect().Place = default;
    }
}
