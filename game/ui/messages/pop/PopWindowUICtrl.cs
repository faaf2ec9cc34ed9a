/*
 * Puts a yes-or-no question from a Transfer to the player; yes closes the window and then runs the
 * callback.
 */
using Engine.Interface;

namespace Kilnheart;

public sealed class PopWindowUICtrl : MediatorCtrlBase
{
    public Label Text_Title = null!;
    public Label Text_Content = null!;
    public Label Text_Sure = null!;
    public Label Text_Refuse = null!;
    public ButtonCtrl Button_Sure = null!;
    public ButtonCtrl Button_Refuse = null!;
    PopWindowProxy.Transfer? mTransfer;

    public override void OnInit()
    {
        // A refusal just closes the window; the callback isn't run.
        Button_Refuse.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_PopWindow);
        Button_Sure.onClick = () =>
        {
            var answer = mTransfer?.callback; // it may open this window anew
            // Shares the closing with the other button, and comes first so that a window opened by
            // the answer stays open.
            Button_Refuse.onClick();
            answer?.Invoke();
        };
    }

    public override void OnOpen()
    {
        if (!WindowArguments.Take(PopWindowProxy.NAME, nameof(PopWindowUICtrl), ref mTransfer))
            return;
        Text_Title.Text = mTransfer.title;
        Text_Content.Text = mTransfer.content;
    }

    public override void OnLanguageChange()
    {
        Text_Sure.Text = Say("popwindow_sure");
        Text_Refuse.Text = Say("popwindow_cancel");
    }
}
