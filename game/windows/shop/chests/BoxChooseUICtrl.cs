/*
 * Finds the choices among the nodes below the panel and sets up each by the type it already
 * carries. Nothing is bought here: a tap on a choice closes the window and sends the shop to its
 * diamond chests.
 */
using Engine.Interface;

namespace Kilnheart;

public sealed class BoxChooseMediator() : MediatorBase("BoxChooseUIPanel");

/// <summary>Both chests at a glance, with their prices and timers.</summary>
public sealed class BoxChooseUICtrl : MediatorCtrlBase
{
    public Label Text_Title = null!;
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;

    public override void OnInit()
    {
        Button_Close.onClick = Leave;
        Button_Shadow.onClick = Leave;
    }

    public override void OnLanguageChange()
    {
        Text_Title.Text = Say("宝箱_标题");
        // Init writes translated texts, so it has to run again with each language. The handler is
        // assigned, not added, so repeating this doesn't stack it.
        foreach (var choice in Node.GetAllBelow<BoxChooseButtonCtrl>())
        {
            choice.Init(choice.chooseType);
            choice.Button.onClick = GotoChests;
        }
    }

    static void GotoChests()
    {
        Leave();
        Facade.Instance.SendNotification(NotifyConst.MainUI.GotoShop, ShopUICtrl.String_ShopOneDiamondBox);
    }

    static void Leave() => WindowUI.CloseWindow(WindowID.WindowID_BoxChoose);
}
