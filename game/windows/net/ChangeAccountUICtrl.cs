/*
 * Takes its two callbacks from ChangeAccountProxy on opening and runs them from the buttons. A yes
 * runs callback_sure and leaves the window open; a no closes the window first and then runs
 * callback_confirm, which belongs to the refusal in spite of its name. A callback that is missing
 * is skipped.
 */
using Engine.Interface;

namespace Kilnheart;

public sealed class ChangeAccountMediator() : MediatorBase("ChangeAccountUIPanel");

/// <summary>Asks whether to go on with the account that has just signed in. After a yes, its opener closes it.</summary>
public sealed class ChangeAccountUICtrl : MediatorCtrlBase
{
    public Label Text_Title = null!;
    public Label Text_Content = null!;
    public Label Text_Sure = null!;
    public Label Text_Refuse = null!;
    public ButtonCtrl Button_Sure = null!;
    public ButtonCtrl Button_Refuse = null!;

    ChangeAccountProxy.Transfer? mTransfer;

    public override void OnInit()
    {
        // Looks mTransfer up at the tap and not in OnInit, because each opening may bring another
        // one.
        Button_Sure.onClick = () => mTransfer?.callback_sure?.Invoke();
        Button_Refuse.onClick = () =>
        {
            WindowUI.CloseWindow(WindowID.WindowID_ChangeAccount);
            mTransfer?.callback_confirm?.Invoke();
        };
    }

    public override void OnOpen()
    {
        // Drops what an earlier opening left, so that its callbacks can't run for this one.
        if (!WindowArguments.Take(nameof(ChangeAccountProxy), nameof(ChangeAccountUICtrl), ref mTransfer))
            mTransfer = null;
    }

    public override void OnLanguageChange()
    {
        Text_Title.Text = Say("title_warning");
        Text_Content.Text = Say("changeaccount_content", LocalSave.Instance.GetUserName());
        Text_Sure.Text = Say("恢复战斗确定");
        Text_Refuse.Text = Say("恢复战斗取消");
    }
}

public sealed class ChangeAccountExample : WindowExample
{
    public override void Open()
    {
        // The question names the user, so the example needs a name that isn't empty.
        if (LocalSave.Instance.GetUserName() == "")
            LocalSave.Instance.SetUserName("Clayton");
        Facade.Instance.RegisterProxy(new ChangeAccountProxy(new()));
        WindowUI.ShowWindow(WindowID.WindowID_ChangeAccount);
    }
}
