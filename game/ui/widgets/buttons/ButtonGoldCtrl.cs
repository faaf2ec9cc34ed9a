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
