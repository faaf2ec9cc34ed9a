/*
 * Shows a message with one answer: OnOpen fills it from a Transfer, and the sure button closes the
 * window and then runs the callback.
 */
using Engine.Interface;

namespace Kilnheart;

public sealed class PopWindowOneUICtrl : MediatorCtrlBase
{
    public Label Text_Title = null!;
    public Label Text_Content = null!;
    public Label Text_Sure = null!;
    public ButtonCtrl Button_Sure = null!;
    public ButtonCtrl Button_Close = null!;
    PopWindowOneProxy.Transfer? mTransfer;

    public override void OnInit()
    {
        Button_Close.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_PopWindowOne);
        Button_Sure.onClick = () =>
        {
            // Read before closing, as a window opened anew may take another Transfer.
            var next = mTransfer?.callback;
            Button_Close.onClick();
            next?.Invoke();
        };
    }

    public override void OnOpen()
    {
        if (!WindowArguments.Take(PopWindowOneProxy.NAME, nameof(PopWindowOneUICtrl), ref mTransfer))
            return;
        Button_Close.Node.Active = mTransfer.showclosebutton;
        Text_Title.Text = mTransfer.title;
        Text_Content.Text = mTransfer.content;
        Text_Sure.Text = mTransfer.sure;
    }

    /// <summary>
    /// The button text comes in the Transfer too, so no text is looked up here.
    /// </summary>
    public override void OnLanguageChange() { }
}
