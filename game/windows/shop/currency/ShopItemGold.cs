using Engine.Interface;

namespace Kilnheart;

/// <summary>The card of a pack of gold.</summary>
public sealed class ShopItemGold : Component
{
    public Label Text_Title = null!;
    public Label Text_Count = null!;
    public Image Image_Icon = null!;
    public ButtonCtrl Button_Get = null!;
    public GoldTextCtrl mGoldCtrl = null!;
    public Action<GoldPack>? OnClickButton;

    public void Init(GoldPack pack)
    {
        Text_Title.Text = pack.Name;
        Text_Count.Text = Digits.Grouped(pack.Gold);
        Image_Icon.Sprite = pack.Icon;
        mGoldCtrl.SetValue(Digits.Grouped(pack.Price));
        Button_Get.SetDepondNet(true);
        Button_Get.onClick = () => OnClickButton?.Invoke(pack);
    }
}
