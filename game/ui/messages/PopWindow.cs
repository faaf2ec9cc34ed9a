/*
 * Shows two dialogs, one with a yes and a no, the other with a single answer. Texts and callback
 * come in a Transfer, which OnOpen takes from WindowArguments under the proxy's name. OnInit wires
 * the buttons: the sure button closes the window and then runs the callback, the other one just
 * closes it.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>Asks the player: yes or no.</summary>
public sealed class PopWindowMediator() : MediatorBase("PopWindowUIPanel")
{
    public const string NAME = "PopWindowMediator";
}

public sealed class PopWindowUICtrl : MediatorCtrlBase
{
    public Label Text_Title = null!,
        Text_Content = null!,
        Text_Sure = null!,
        Text_Refuse = null!;
    public ButtonCtrl Button_Sure = null!,
        Button_Refuse = null!;
    PopWindowProxy.Transfer? mTransfer;

    public override void OnInit()
    {
        Button_Refuse.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_PopWindow);
        Button_Sure.onClick = () =>
        {
            var answer = mTransfer?.callback; // it may open this window anew
            // Closing comes before the answer; the other way round, it would close the window that
            // the answer has just opened.
            Button_Refuse.onClick();
            answer?.Invoke();
        };
    }

    public override void OnOpen()
    {
        // Without arguments the labels stay as they are.
        if (!WindowArguments.Take(PopWindowProxy.NAME, nameof(PopWindowUICtrl), ref mTransfer))
            return;
        (Text_Title.Text, Text_Content.Text) = (mTransfer.title, mTransfer.content);
    }

    /// <summary>
    /// Title and content come ready from the opener, so just the button texts are looked up here.
    /// </summary>
    public override void OnLanguageChange()
    {
        Text_Sure.Text = Say("popwindow_sure");
        Text_Refuse.Text = Say("popwindow_cancel");
    }
}

/// <summary>Tells the player something.</summary>
public sealed class PopWindowOneMediator() : MediatorBase("PopWindowOneUIPanel")
{
    public const string NAME = "PopWindowOneMediator";
}

public sealed class PopWindowOneUICtrl : MediatorCtrlBase
{
    public Label Text_Title = null!,
        Text_Content = null!,
        Text_Sure = null!;
    public ButtonCtrl Button_Sure = null!,
        Button_Close = null!;
    PopWindowOneProxy.Transfer? mTransfer;

    public override void OnInit()
    {
        Button_Close.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_PopWindowOne);
        Button_Sure.onClick = () =>
        {
            var next = mTransfer?.callback;
            // Runs the handler directly, so it closes the window even if showclosebutton has
            // hidden the button.
            Button_Close.onClick();
            next?.Invoke();
        };
    }

    public override void OnOpen()
    {
        if (!WindowArguments.Take(PopWindowOneProxy.NAME, nameof(PopWindowOneUICtrl), ref mTransfer))
            return;
        Button_Close.Node.Active = mTransfer.showclosebutton;
        (Text_Title.Text, Text_Content.Text, Text_Sure.Text) = (mTransfer.title, mTransfer.content, mTransfer.sure);
    }

    public override void OnLanguageChange() { }
}
