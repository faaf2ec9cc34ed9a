using System.Globalization;
using Engine.Drawing;
using Engine.Interface;
using Qel.UI;

namespace Kilnheart;

/// <summary>An amount of a currency with its sign: the children "Text" and "Image".</summary>
public sealed class GoldTextCtrl : Component
{
    public Label Text = null!;
    public Image Image = null!;
    public Colour redColor = new(1, .3019608f, .3019608f);
    public bool bIconFront = true;
    public float Interval;
    public float allwidth;

    Colour textColor;
    Colour topColor;
    Colour bottomColor;
    TextColor3Qel? text3;
    int gold;
    CurrencyType type = CurrencyType.Gold;
    bool useTextRed;
    bool bInit;

    protected override void Created() => init();

    void init()
    {
        if (bInit)
            return;
        bInit = true;
        textColor = Text.Colour;
        text3 = Text.Get<TextColor3Qel>();
        if (text3 != null)
        {
            topColor = text3.topColor;
            bottomColor = text3.bottomColor;
        }
    }

    public void SetCurrencyType(int type) => SetCurrencyType((CurrencyType)type);

    public void SetCurrencyType(CurrencyType type)
    {
        init();
        this.type = type;
        if (type is not (CurrencyType.Gold or CurrencyType.Diamond or CurrencyType.Key))
        {
            SdkManager.Bugly_Report("GoldTextCtrl", Utils.FormatString("CurrencyType[{0}] is dont achieve!!!", type));
            Image.Node.Active = false;
            return;
        }
        Image.Node.Active = true;
        Image.Sprite = SpriteManager.GetUICommon("Currency_" + type);
    }

    /// <summary>"x" and the amount.</summary>
    public void SetValue(int value)
    {
        gold = value;
        Show("x", Digits.Grouped(value));
        UpdateTextRed();
    }

    public void SetValue(float value, bool isAda = false) =>
        SetValue(value.ToString(CultureInfo.InvariantCulture), isAda);

    /// <summary>The text as it is; whether it turns red still goes by the last whole amount.</summary>
    public void SetValue(string value, bool isAda = false)
    {
        Show("", value);
        UpdateTextRed();
    }

    public void SetAdd(int value) => Show("+", Digits.Grouped(value));

    public void SetReduce(int value) => Show("-", Digits.Grouped(value));

    void Show(string sign, string value)
    {
        init();
        Text.Text = sign + value;
    }

    /// <summary>Red from now on while the player has less gold.</summary>
    public void UseTextRed()
    {
        useTextRed = true;
        UpdateTextRed();
    }

    /// <summary>For the price on a button: red if the button is enabled and the player has less gold.</summary>
    public void SetButtonEnable(bool value) => SetTextRed(value && LocalSave.Instance.GetGold() < gold);

    public void UpdateTextRed()
    {
        init();
        if (!useTextRed)
            return;
        if (type == CurrencyType.Diamond)
            SetTextRed(false);
        else if (type == CurrencyType.Gold)
            SetTextRed(LocalSave.Instance.GetGold() < gold);
    }

    /// <summary>It says that the player can't pay.</summary>
    public bool IsRed => Text.Colour == redColor;

    public void SetTextRed(bool red)
    {
        init();
        if (text3 != null)
        {
            text3.topColor = red ? redColor : topColor;
            text3.bottomColor = red ? redColor : bottomColor;
        }
        Text.Colour =
            red ? redColor
            : text3 != null ? Colour.White
            : textColor;
    }

    public float GetWidth() => allwidth;
}
