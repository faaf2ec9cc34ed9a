using Engine.Interface;

namespace Kilnheart;

/// Buttons in all their ways, badges, and prices.
public sealed class WidgetButtons : Component
{
    public ButtonCtrl[] Way = [];
    public ButtonCtrl Locked = null!, Unlock = null!;
    public ButtonGoldCtrl Cheap = null!, Dear = null!;
    public ButtonSwitchCtrl Switch = null!;
    public RedNodeCtrl[] News = [];

    static readonly RedNodeType[] kinds =
    [
        RedNodeType.eRedCount, RedNodeType.eRedEmpty, RedNodeType.eRedWear, RedNodeType.eRedUp, RedNodeType.eGreenCount, RedNodeType.eGreenUp, RedNodeType.eWarning
    ];
    int clicks;
    bool on = true, locked = true;

    protected override void Created()
    {
        foreach (var way in Way) way.onClick = () => way.SetSelfTxt($"{++clicks}");
        Locked.SetDisableTips("Not yet: unlock it first");
        Locked.SetEnable(false);
        Locked.onClick = static () => TipsUIManager.Instance.Show("Pressed");
        Unlock.onClick = () => Locked.SetEnable(locked = !locked);
        Price(Cheap, CurrencyType.Gold, 0);
        Price(Dear, CurrencyType.Gold, 999999999);
        Switch.onClick = () => Switch.SetSwitch(on = !on);
        Switch.SetSwitch(on);
        for (int i = 0; i < News.Length; i++)
        {
            News[i].SetType(kinds[i % kinds.Length]);
            News[i].Value = i + 3;
        }
    }

    static void Price(ButtonGoldCtrl button, CurrencyType type, int amount)
    {
        button.SetCurrency(type);
        button.SetGold(amount);
    }
}
