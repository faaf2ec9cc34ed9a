/*
 * Shows one mail and lets the player collect its rewards. Show registers the mail in a proxy and
 * opens the window; OnOpen takes it into mTranfer, marks it as read and fills mList with what can
 * still be collected, while OnLanguageChange writes the texts. Collect marks the mail as got,
 * grants mList, sends the request and closes the window. OnClose forgets the mail and, if it had
 * popped up by itself, has the mailbox check for another.
 */
using Engine.Interface;
using GameProtocol;
using static TableTool.Drop_DropModel;

namespace Kilnheart;

public sealed class MailInfoMediator() : MediatorBase("MailInfoUIPanel");

/// <summary>One mail. Opening it marks it as read; collecting its rewards takes it out of the mailbox.</summary>
public sealed class MailInfoUICtrl : MediatorCtrlBase
{
    static readonly WindowArguments.Faults faults = new(
        "MailInfoProxy is null.",
        "MailInfoProxy.Data is null.",
        "MailInfoProxy.Data is not a [MailInfoProxy.Transfer] type."
    );

    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;
    public ButtonCtrl Button_Get = null!;
    public Label Text_TitleTitle = null!;
    public Label Text_Time = null!;
    public Label Text_Content = null!;
    public Node rewardparent = null!;
    public RewardGrid rewardchildparent = null!;
    public ScrollRectBase mScrollRect = null!;

    MailInfoProxy.Transfer? mTranfer;
    /// <summary>
    /// What Collect grants and requests; empty if the mail has no rewards or they were collected
    /// before.
    /// </summary>
    List<DropData> mList = [];

    static LocalSave.LocalMail Mailbox => LocalSave.Instance.Mail;

    public static void Show(CMailInfo mail)
    {
        // The proxy has to be registered before the window opens, because OnOpen takes the mail
        // from it. poptype stays at its default, eNormal, so closing this mail does not lead to
        // another.
        Facade.Instance.RegisterProxy(new MailInfoProxy(new() { data = mail }));
        WindowUI.ShowWindow(WindowID.WindowID_MailInfo);
    }

    /// <summary>A mail's title or content is the id of a text, or the words themselves.</summary>
    public static string TextOf(string words) =>
        LocalModelManager.Instance.Language_lauguage.GetBeanById(words) == null ? words : Say(words);

    public override void OnInit()
    {
        Button_Close.onClick = Button_Shadow.onClick = CloseWindow;
        Button_Get.onClick = Collect;
    }

    public override void OnOpen()
    {
        // Without a transfer, or with one that holds no mail, the window closes again before
        // anything is marked as read.
        if (
            !WindowArguments.Take(nameof(MailInfoProxy), nameof(MailInfoUICtrl), ref mTranfer, faults)
            || mTranfer.data is not { } mail
        )
        {
            CloseWindow();
            return;
        }
        Mailbox.MailReaded(mail);
        mScrollRect.Content!.Rect!.Place = Vector2.Zero;
        // A mail whose rewards were collected can still be read, but without the rewards and the
        // button.
        bool canCollect = mail.IsHaveReward && !mail.IsGot;
        mList = canCollect ? RewardsOf(mail) : [];
        rewardparent.Active = canCollect;
        Button_Get.Node.Parent!.Active = canCollect;
        rewardchildparent.Show(mList);
    }

    public override void OnClose()
    {
        // Has to be read before mTranfer is cleared. After a refused opening it can be null, which
        // counts as not popped up.
        bool poppedUp = mTranfer?.poptype == MailInfoProxy.EMailPopType.eMain;
        mTranfer = null;
        if (poppedUp)
            Tweens.Call(ShowNextAnnouncement).Unscaled(); // this window has to be gone first
    }

    public override void OnLanguageChange()
    {
        // There is no mail to write after a refused opening or once the window has closed.
        if (mTranfer?.data is not { } mail)
            return;
        Text_TitleTitle.Text = TextOf(mail.m_strTitle);
        Text_Content.Text = TextOf(mail.m_strContent);
        Text_Time.Text = Utils.GetTimeGo(mail.m_i64PubTime);
    }

    static void CloseWindow() => WindowUI.CloseWindow(WindowID.WindowID_MailInfo);

    static void ShowNextAnnouncement()
    {
        // This runs after a delay, and the main window may be gone by then; in that case nothing
        // pops up.
        if (WindowUI.IsWindowOpened(WindowID.WindowID_Main))
            Mailbox.CheckMainPop();
    }

    static List<DropData> RewardsOf(CMailInfo mail)
    {
        // Both currencies are entered whatever their amount, and the filter below drops the empty
        // ones: 50 diamonds and 0 gold leave just the diamonds from these two.
        List<DropData> rewards =
        [
            new(PropType.eCurrency, (int)CurrencyType.Diamond, mail.m_nDiamond),
            new(PropType.eCurrency, (int)CurrencyType.Gold, mail.m_nCoins),
            .. Rewards.ReadList(mail.m_strReward),
        ];
        return rewards.FindAll(static reward => reward.count > 0);
    }

    void Collect()
    {
        // Stops if there is no mail or it is already got, so that its rewards are not granted
        // again.
        if (mTranfer?.data is not { IsGot: false } mail)
            return;
        Mailbox.MailGot(mail);
        Rewards.GrantAndShow(mList);

        var request = NetManager.GetItemPacket(mList);
        request.m_nPacketType = (ushort)CReqItemPacket.eItemType.EMailType;
        // The mail's id is text, but the request wants a number: "1" is sent as 1, and an id that
        // does not parse as 0.
        request.m_nExtraInfo = ulong.TryParse(mail.m_nMailID, out ulong id) ? id : 0;
        // The rewards are granted by now and the window closes without waiting for the answer,
        // which is only looked at for an error to show as a tip.
        NetManager.SendInternal(
            request,
            SendType.eForceOnce,
            static response =>
            {
                if (response.error is { } error)
                    TipsUIManager.Instance.ShowCode(error.m_nStatusCode, type: 1);
            }
        );
        CloseWindow();
    }
}

/// <summary>
/// Opens the window with a made-up mail that has both currencies and a reward list, so it runs
/// through all the sources in RewardsOf.
/// </summary>
public sealed class MailInfoExample : WindowExample
{
    public override void Open() =>
        MailInfoUICtrl.Show(
            new CMailInfo
            {
                m_nMailID = "1",
                m_strTitle = "common_notice",
                m_strContent = "mail_first_test",
                m_nMailType = (ushort)CMailInfo.eMailType.EReimburseMailType,
                m_i64PubTime = (ulong)Utils.GetTimeStamp(),
                m_nDiamond = 50,
                m_nCoins = 1000,
                m_strReward = "9_2_5,7_7101_1",
            }
        );
}
