using Engine.Animation;
using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;
using Qel.UI;

namespace Kilnheart;

/// <summary>A button with a price on it, red while the player can't pay it.</summary>
public sealed class ButtonGoldCtrl : ButtonCtrl
{
    public GoldTextCtrl? mGoldCtrl;
    public bool bRed = true;

    public override void SetEnable(bool value)
    {
        base.SetEnable(value);
        if (mGoldCtrl != null && bRed)
            mGoldCtrl.SetButtonEnable(value);
    }

    public void SetCanRed(bool value) => bRed = value;

    public void SetGold(int gold)
    {
        if (mGoldCtrl == null)
            return;
        mGoldCtrl.SetValue(gold);
        if (bRed)
            mGoldCtrl.SetButtonEnable(bEnable);
    }

    public void SetCurrency(CurrencyType type) => mGoldCtrl?.SetCurrencyType(type);

    public void SetCurrency(int type) => SetCurrency((CurrencyType)type);
}

/// <summary>A button that says whether something is on.</summary>
public sealed class ButtonSwitchCtrl : ButtonCtrl
{
    /// <summary>The outline of the text: on, off.</summary>
    public Colour[] colorSelect = [];

    [Optional]
    public Image? Image_Icon;

    [Optional]
    public Label? Text_Value;
    public Sprite? Sprite_Open,
        Sprite_Close;
    public string LanguageTID_Open = "",
        LanguageTID_Close = "";

    public void SetSwitch(bool value)
    {
        if (Image_Icon != null)
            Image_Icon.Sprite = value ? Sprite_Open : Sprite_Close;
        if (Text_Value == null)
            return;
        Text_Value.Text = GameLogic.Hold!.Language.GetLanguageByTID(value ? LanguageTID_Open : LanguageTID_Close);
        if (colorSelect.Length > 1 && Text_Value.Get<OutLineQel>() is { } outline)
            outline.effectColor = colorSelect[value ? 0 : 1];
    }
}

/// <summary>Lets the animator beside a toggle follow it: the flag "IsOn".</summary>
public sealed class ToggleCtrl : Component
{
    const string ISON_TRIGGER = "IsOn";

    bool m_UseAnimation = true;

    public Toggle? toggle => field ??= Get<Toggle>();
    public StatePlayer? animator => field ??= Get<StatePlayer>();

    [Stored]
    public bool useAnimation
    {
        get => m_UseAnimation;
        set
        {
            m_UseAnimation = value;
            if (animator != null)
                animator.On = value;
        }
    }

    protected override void Created()
    {
        if (animator != null)
            animator.Unscaled = true;
        if (toggle != null)
            toggle.Changed += Follow;
    }

    // Shown anew it stands as it is, instead of moving there.
    protected override void Enabled()
    {
        if (!m_UseAnimation || animator == null || toggle == null)
            return;
        if (!animator.Running)
        {
            animator.On = false;
            animator.On = true;
        } // it may come after this component
        animator.SetFlag(ISON_TRIGGER, toggle.IsOn);
        animator.Play(animator.State, 1);
    }

    void Follow(bool on)
    {
        if (m_UseAnimation)
            animator?.SetFlag(ISON_TRIGGER, on);
    }
}
