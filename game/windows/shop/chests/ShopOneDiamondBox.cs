using Engine.Interface;

namespace Kilnheart;

/// <summary>The shop's section for chests.</summary>
public sealed class ShopOneDiamondBox : ShopOneBase
{
    public Label Text_Title = null!;
    public Label Text_Title1 = null!;
    public ButtonCtrl Button_Title = null!;
    public ShopItemDiamondBoxBase[] mList = [];

    public override void Init()
    {
        Button_Title.onClick = static () => WindowUI.ShowWindow(WindowID.WindowID_BoxDetailUI);
        foreach (var card in mList)
            card.Init();
    }

    public override void OnLanguageChange()
    {
        Text_Title.Text = Say("商店_宝箱标题");
        Text_Title1.Text = Say("奖励预览");
        foreach (var card in mList)
            card.OnLanguageChange();
    }
}
