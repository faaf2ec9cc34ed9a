/*
 * Lists the mails of the save, or shows a sign if there are none. Mails is read from the save at
 * each use, so this window holds no list of its own. A MailUpdate notification, which the mediator
 * subscribes to, and a change of language both lead to Refresh.
 */
using GameProtocol;

namespace Kilnheart;

public sealed class MailMediator() : MediatorBase("MailUIPanel")
{
    /// <summary>
    /// Without this name here, OnHandleNotification would not hear of changes to the mailbox.
    /// </summary>
    protected override List<string> OnListNotificationInterests() => [NotifyConst.MailUI.MailUpdate];
}

public sealed class MailInfinity : InfinityBase<MailOneCtrl>;

/// <summary>The mailbox, in its own order: what wants something first, then the newest.</summary>
public sealed class MailUICtrl : MediatorCtrlBase
{
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;
    public MailInfinity mInfinity = null!;
    public Node Empty = null!;

    static List<CMailInfo> Mails => LocalSave.Instance.Mail.list;

    public override void OnInit()
    {
        Button_Close.onClick = Button_Shadow.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_Mail);
        mInfinity.updatecallback = static (index, row) => row.Init(Mails[index]);
        mInfinity.Init(Mails.Count);
        mInfinity.copyItem.Active = false;
    }

    public override void OnLanguageChange() => Refresh();

    public override void OnHandleNotification(INotification notification)
    {
        if (notification.Name == NotifyConst.MailUI.MailUpdate)
            Refresh();
    }

    void Refresh()
    {
        Empty.Active = Mails.Count == 0;
        // The count is set before the rows are refreshed, because a row beyond the end of a
        // shortened list would make Mails[index] throw.
        mInfinity.SetItemCount(Mails.Count);
        mInfinity.Refresh();
    }
}
