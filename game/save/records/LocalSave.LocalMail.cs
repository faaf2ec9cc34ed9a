using System.Text.Json;
using GameProtocol;

namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>The mailbox. A mail whose rewards were taken leaves it.</summary>
    public sealed class LocalMail : LocalSaveBase
    {
        const int DiamondsADay = 120;

        /// <summary>The highest id of all mails that ever came.</summary>
        public ulong mLastMailID;

        /// <summary>In the order in which they are shown.</summary>
        public List<CMailInfo> list = [];
        public bool isFresh;

        /// <summary>Mails whose rewards were taken. The toolkit goes on listing them.</summary>
        public HashSet<string> mGotMailIDs = [];

        // ---- where mail comes from

        /// <summary>Sends the diamonds of the days since the last gift, while the month card runs.</summary>
        public void CheckLocalMail()
        {
            if (!Instance.isVip)
                return;
            var passed = Instance.GetSeverTime() - Instance.lastGetGiftTime;
            // A mail holds 65535 diamonds at most.
            int days = Math.Min(passed.Days, VipDays);
            if (days < 1)
                return;
            var begunDay = passed - TimeSpan.FromDays(passed.Days);
            Instance.lastGetGiftTime = Instance.GetSeverTime() - begunDay;
            NPCAndServerSendMail(
                Utils.FormatString(
                    "{0}_MonthCard Reward_请领取你的奖励_2_{1}_0_{2}_",
                    Clock.UtcNow.ToFileTimeUtc(),
                    Utils.CurrentTime,
                    days * DiamondsADay
                ),
                ""
            );
        }

        /// <summary>
        /// The toolkit's answer: {"data": [{"id", "title", "content", "value": "{\"data\": [...]}"}]}. A mail that
        /// can't be read is left out.
        /// </summary>
        public void GetMailInfo(string? data)
        {
            Debugger.Log("邮件内容: " + data);
            if (string.IsNullOrEmpty(data))
                return;
            foreach (var mail in Data(data) ?? [])
                if (Made(mail) is not { } made)
                    Debugger.LogError($"邮件格式不正确: {mail} is left out.");
                else if (!mGotMailIDs.Contains(made.m_nMailID))
                    Deliver(made);
        }

        static CMailInfo? Made(JsonElement mail) =>
            mail.ValueKind == JsonValueKind.Object
            && Text(mail, "id") is { } id
            && Text(mail, "content") is { } content
            && Text(mail, "value") is { } value
            && Data(value) is { } rewards
                ? new()
                {
                    m_nMailID = id,
                    m_strTitle = (Text(mail, "title") ?? "").Split('_')[0],
                    m_strContent = content,
                    m_nMailType = (int)CMailInfo.eMailType.EReimburseMailType,
                    m_i64PubTime = (ulong)Utils.CurrentTime,
                    m_strReward = string.Concat(rewards.Select(reward => reward + ",")),
                }
                : null;

        /// <summary>The list "data" of a JSON object; none where the text has no such list.</summary>
        static List<JsonElement>? Data(string json)
        {
            try
            {
                var all = JsonDocument.Parse(json).RootElement;
                return
                    all.ValueKind == JsonValueKind.Object
                    && all.TryGetProperty("data", out var list)
                    && list.ValueKind == JsonValueKind.Array
                    ? [.. list.EnumerateArray()]
                    : null;
            }
            catch (JsonException)
            {
                return null;
            }
        }

        static string? Text(JsonElement of, string name) =>
            of.TryGetProperty(name, out var value) && value.ValueKind != JsonValueKind.Null ? value.ToString() : null;

        /// <summary>
        /// A mail as text: id, title, content, type, time, coins, diamonds and reward, with "_" between them.
        /// </summary>
        public void NPCAndServerSendMail(string data, string rewardStr)
        {
            if (
                data.Split('_')
                    is [var id, var title, var content, var type, var at, var coins, var diamonds, var reward, ..]
                && ulong.TryParse(id, out _)
                && ushort.TryParse(type, out var kind)
                && ulong.TryParse(at, out var published)
                && ushort.TryParse(coins, out var gold)
                && ushort.TryParse(diamonds, out var gems)
            )
                Deliver(
                    new()
                    {
                        m_nMailID = id,
                        m_strTitle = title,
                        m_strContent = content,
                        m_nMailType = kind,
                        m_i64PubTime = published,
                        m_nCoins = gold,
                        m_nDiamond = gems,
                        m_strReward = rewardStr != "" ? rewardStr : reward,
                    }
                );
            else
                Debugger.LogError($"邮件格式不正确: \"{data}\" is left out.");
        }

        void Deliver(CMailInfo mail)
        {
            AddMail(mail);
            Send(NotifyConst.MainUI.MailUpdate);
            Refresh();
        }

        // ---- the list

        /// <summary>Adds a mail unless one with its id is there.</summary>
        public void AddMail(CMailInfo mail)
        {
            if (list.Exists(known => known.m_nMailID == mail.m_nMailID))
                return;
            if (!ulong.TryParse(mail.m_nMailID, out ulong id))
            {
                Debugger.LogError(
                    $"邮件格式不正确: the mail's id \"{mail.m_nMailID}\" is no number, so it is left out."
                );
                return;
            }
            list.Add(mail);
            SetMailID(id);
            mailListUpdate();
        }

        public void SetMailID(ulong id) => mLastMailID = Math.Max(mLastMailID, id);

        /// <summary>Sorts the list: unread mails and open rewards first, then by date, and tells the windows.</summary>
        public void mailListUpdate()
        {
            var sorted = list.OrderByDescending(mail => mail.IsShowRed)
                .ThenByDescending(mail => mail.m_i64PubTime)
                .ToArray();
            list.Clear();
            list.AddRange(sorted);
            Send(NotifyConst.MailUI.MailUpdate);
            Send(NotifyConst.MainUI.MailUpdate);
        }

        public void MailReaded(CMailInfo mail)
        {
            if (mail.IsReaded)
                return;
            mail.IsReaded = true;
            mailListUpdate();
            Refresh();
        }

        /// <summary>Removes a mail whose rewards were given.</summary>
        public void MailGot(CMailInfo mail)
        {
            if (mail.IsGot)
                return;
            mail.IsGot = true;
            list.Remove(mail);
            mGotMailIDs.Add(mail.m_nMailID);
            mailListUpdate();
            Refresh();
        }

        public int GetRedCount() => list.Count(mail => mail.IsShowRed);
    }
}
