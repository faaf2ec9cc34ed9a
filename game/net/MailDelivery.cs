/*
 * Fetches mail into the local mailbox and picks the announcement to pop up. Init starts a ticking
 * tween that calls Update, which runs the local check and the toolkit query when the interval has
 * passed. Only SendMail also asks the game server, and its answer arrives later in the response
 * handler. The tween and the time of the last check are static, so one schedule serves all boxes.
 */
using GameProtocol;

namespace Kilnheart;

/// <summary>Looks for mail at the game server and at the toolkit.</summary>
public static class MailDelivery
{
    const double interval = 600;

    static Tween? clock;
    static double time;

    static MailDelivery() =>
        Game.Resetting += static () =>
        {
            clock = null;
            time = 0;
        };

    extension(LocalSave save)
    {
        public void InitMail() => save.Mail.Init();
    }

    extension(LocalSave.LocalMail box)
    {
        /// <summary>Looks for mail every ten minutes, from now on.</summary>
        public void Init()
        {
            // Counted from now, so Init itself fetches nothing; the first timed check comes only
            // after the full interval.
            time = Clock.RealSeconds;
            // A repeated Init would otherwise leave two tweens ticking.
            clock?.Kill();
            // Ticks each second regardless of the time scale; Update decides by real time whether
            // a check is due.
            clock = Tweens.Sequence().Unscaled().Wait(1).Call(box.Update).Repeat();
        }

        public void Update()
        {
            if (Clock.RealSeconds - time <= interval)
                return;
            // Set before the checks, so that one that throws is not repeated on the next tick.
            time = Clock.RealSeconds;
            box.CheckLocalMail();
            box.CheckServeMail();
        }

        public void SendMail()
        {
            // With no callback, a failed request passes silently.
            box.SendMailInternal(null);
            box.CheckLocalMail();
            box.CheckServeMail();
        }

        // callback reports failure, not completion: it runs when the response holds no mail list,
        // unless the error is MSG_SELECT_DATA_FAILED. A response without any error object also
        // counts as failure.
        public void SendMailInternal(Action? callback) =>
            NetManager.SendInternal(
                new CReqAnnonceMailList { m_nLastMailID = box.mLastMailID.ToString() },
                SendType.eUDP,
                response =>
                {
                    if (response.data is CRespMailList answer)
                    {
                        foreach (var mail in answer.mailList)
                            box.AddMail(mail);
                        // Sent after all mails are added, and even when the list was empty.
                        Facade.Instance.SendNotification(NotifyConst.MainUI.MailUpdate);
                        box.Refresh();
                    }
                    else if (response.error?.m_nStatusCode != CCommonRespMsg.MSG_SELECT_DATA_FAILED)
                        callback?.Invoke();
                }
            );

        public void CheckServeMail() => USDKUtils.UMail.getMailList(box.GetMailInfo);

        /// <summary>
        /// Shows the first announcement that nobody has read; false if there is none, or a mail is open.
        /// </summary>
        public bool CheckMainPop()
        {
            if (WindowUI.IsWindowOpened(WindowID.WindowID_MailInfo))
                return false;
            var news = box.list.Find(mail =>
                mail.m_nMailType == (int)CMailInfo.eMailType.eForcePopType && !mail.IsReaded
            );
            if (news == null)
                return false;
            // The proxy carries the chosen mail, so it is registered before the window opens.
            Facade.Instance.RegisterProxy(
                new MailInfoProxy(new() { data = news, poptype = MailInfoProxy.EMailPopType.eMain })
            );
            WindowUI.ShowWindow(WindowID.WindowID_MailInfo);
            return true;
        }
    }
}
