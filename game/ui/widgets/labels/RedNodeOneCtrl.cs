/*
 * Dresses a badge by its RedNodeType: SetType chooses the dot's sprite, the icon if there is one,
 * whether the count label is visible and whether the animation runs. Value and SetText write to
 * the same label, but SetText is obeyed only while the type is one of the two count types, so
 * SetType has to come first.
 */
using Engine.Animation;
using Engine.Interface;

namespace Kilnheart;

/// <summary>The badge: a dot with a count or a sign. Red ones hop.</summary>
public sealed class RedNodeOneCtrl : Component
{
    public Node child = null!;
    public Label? text_count;
    public Image image = null!;
    public Image image_icon = null!;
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
        // mType starts as eInvalid, so a first call with that value ends here too.
        if (type == mType)
            return;
        mType = type;
        // Such a type is remembered, which turns CanSetText off, but the sprites and the animation
        // of the type before it stay.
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
        // Stopping may catch the badge in mid-hop, so it is put back to its resting place.
        if (!value)
            child.MakeRect().Place = default;
    }
}
