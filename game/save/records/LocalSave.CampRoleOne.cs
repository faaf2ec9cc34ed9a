namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>
    /// Somebody in a camp who can be talked to. Talks and gifts count by calendar day, the favour of talks from 05:00.
    /// </summary>
    public sealed class CampRoleOne
    {
        const int LastNamed = 5;

        public int Id;

        /// <summary>Favour within its level.</summary>
        public int Favorability;

        /// <summary>The level of favour.</summary>
        public int FavoriteIndex;
        public int _giftTime;
        public int _talkTime;
        public DateTime _lastTalk;

        /// <summary>The day to which the counts of talks and gifts belong.</summary>
        public long _countedDay;
        public long _todayAddTime;
        public int _todayAdd;
        public long _sendtime;

        int _RandoAdd;
        List<Drop_DropModel.DropData>? _dropDatas;
        CampRole_camprole? _data;

        public CampRole_camprole? data =>
            _data?.Id == Id ? _data : _data = LocalModelManager.Instance.CampRole_camprole.GetBeanById(Id);

        public void Refresh() => Instance.mCampRoleData.Refresh();

        // ---- from the row
        public string Name => data?.Name ?? "";
        public int CampType => data?.CampType ?? 0;
        public string RoleType => data?.Position ?? "";
        public string Describe => data?.Describe ?? "";
        public string GiftTalk => data?.GiftTalk ?? "";
        public int GiftType => data?.GiftType ?? 0;

        /// <summary>Minutes between two talks.</summary>
        public float TalkCD => data?.TalkCD ?? 0;
        public int FavDayAddValue => data?.FavDayLimit ?? 0;
        public string[] IconName => data?.IconName.Split(',') ?? [];
        public string[] haveFunction => data?.Function.Split(',') ?? [];
        public float GiftLimit => 5;
        public float TalkLimit => 3;

        static T? Any<T>(IReadOnlyList<T> list) => list.Count == 0 ? default : list[GameLogic.Random(0, list.Count)];

        public string RandomChat => Any((data?.Chat ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries)) ?? "";
        public string MailReward => Any(data?.mailGift ?? []) ?? "";

        /// <summary>What the role gives back for a gift; null if nothing.</summary>
        public Drop_DropModel.DropData? RandomGift => Any(_dropDatas ??= Rewards(data?.Gift));

        // ---- talks

        public int CommonTalkAdd => data?.commonTalkAdd is [var from, var to, ..] ? GameLogic.Random(from, to + 1) : 0;

        /// <summary>The number of the talk today that brings CritAdd instead of CommonTalkAdd.</summary>
        public int RandTalkTime
        {
            get =>
                _RandoAdd != 0
                    ? _RandoAdd
                    : _RandoAdd = data?.talkCrit is [var from, var to, ..] ? GameLogic.Random(from, to) : 0;
            set => _RandoAdd = value;
        }
        public int CritAdd => data?.talkCrit is [_, _, var add, ..] ? add : 0;

        public int TodayTalkTime
        {
            get
            {
                StartNewDay();
                return _talkTime;
            }
            set
            {
                StartNewDay();
                _talkTime = value;
                Refresh();
            }
        }
        public int TodayGiftTime
        {
            get
            {
                StartNewDay();
                return _giftTime;
            }
            set
            {
                StartNewDay();
                _giftTime = value;
                Refresh();
            }
        }
        public DateTime lastTalkTime
        {
            get => NoLaterThanNow(_lastTalk);
            set
            {
                _lastTalk = value;
                Refresh();
            }
        }
        public int TodayGet
        {
            get
            {
                if (Instance.NewDay(ref _todayAddTime))
                {
                    _todayAdd = 0;
                    Refresh();
                }
                return _todayAdd;
            }
            set => _todayAdd = value;
        }

        void StartNewDay()
        {
            if (!NewDay(ref _countedDay, Instance.GetCurZeroPointTime()))
                return;
            _talkTime = 0;
            _giftTime = 0;
            Refresh();
        }

        // ---- favour

        int FavMaxNum => data?.FavMaxValue ?? 0;
        public bool isFavorMax => Favorability >= FavMaxNum;

        /// <summary>The favour that leads to the next level.</summary>
        public int FavoriteUpValue =>
            FavoriteIndex > LastNamed ? 2000 : data?.favoriteUpValue.ElementAtOrDefault(FavoriteIndex) ?? 0;
        public string FavoriteName => data?.favoriteName.ElementAtOrDefault(Math.Min(FavoriteIndex, LastNamed)) ?? "";

        public void AddFavNum(int num)
        {
            if (isFavorMax)
                return;
            Favorability += num;
            Refresh();
        }

        /// <summary>Raises the favour level. From the third on the role is in the player's BestNPC.</summary>
        public void UpFavoriteName()
        {
            if (isFavorMax && FavoriteIndex > LastNamed)
                return;
            FavoriteIndex++;
            Refresh();
            if (FavoriteIndex >= 3 && Instance.userInfo.BestNPC.TryAdd(Id, this))
                Instance.userInfo.Refresh();
        }

        // ---- mail

        /// <summary>When the role's mail is due: some hours after 05:00 of the day of the first call.</summary>
        public long sendMailtime
        {
            get
            {
                bool isFromClockAhead = _sendtime > Utils.CurrentTime + Day;
                if (_sendtime != 0 && !isFromClockAhead)
                    return _sendtime;
                _sendtime = Utils.CurrentTime + SecondsToMidnight - Day + (5 + GameLogic.Random(5, 12)) * 3600;
                Refresh();
                return _sendtime;
            }
            set => _sendtime = value;
        }
        public bool isSendMail => Utils.CurrentTime >= sendMailtime;
    }
}
