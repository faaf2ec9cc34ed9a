namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>The player's standing in one camp.</summary>
    public sealed class CampOne
    {
        const int MostChat = 10;

        public int Id;

        /// <summary>1: the camp is open; 0: closed; -1: not tested yet.</summary>
        public int unlock = -1;
        public int[]? _unlockLv;
        public List<string>? _chat;
        public int _contributionNum;
        public List<int>? _donateNum;
        public List<string> _learnSkill = [];
        public int _nowPosition;

        /// <summary>Tasks accepted, by kind: one of each at most.</summary>
        public Dictionary<int, CampTaskOne> campTaskOnes = [];

        /// <summary>Tasks offered: one of each kind, from 1.</summary>
        public List<int> campTaskID = [];

        List<CampTaskOne>? offered;
        List<Goods_goods.NormalGood>? donations;
        List<Goods_goods.NormalGood>? positions;
        List<Goods_goods.NormalGood>? exchanges;
        List<Goods_goods.NormalGood>? skills;
        Camp_camp? row;

        public Camp_camp? data => row?.Id == Id ? row : row = LocalModelManager.Instance.Camp_camp.GetBeanById(Id);
        public string Name => data?.Name ?? "";
        public string[] CampFunction => data?.campFuntion ?? [];
        public List<Goods_goods.NormalGood> DonateLst => donations ??= GetGoods(data?.Donate);

        /// <summary>The ranks above the first.</summary>
        public List<Goods_goods.NormalGood> Poistion => positions ??= GetGoods(data?.Position);
        public List<Goods_goods.NormalGood> ExChange => exchanges ??= GetGoods(data?.Exchange);
        public List<Goods_goods.NormalGood> Skill => skills ??= GetGoods(data?.Skill);

        public static List<Goods_goods.NormalGood> GetGoods(string? str) =>
            [.. (str ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries).Select(Goods_goods.GetNormalGood)];

        public void Refresh() => Instance.mCampData.Refresh();

        // ---- rank, skills, talk

        public int NowPoisition => _nowPosition;
        public string NowPositionName => PositionName(_nowPosition);

        public string PositionName(int index) =>
            index == 0 ? data?.beginPositionName ?? "" : Poistion.ElementAtOrDefault(index - 1)?.goodType ?? "";

        public void ChangeRolePosition(int position)
        {
            _nowPosition = position;
            Refresh();
        }

        public List<string> LearnSkill => _learnSkill;

        public void SkillLearn(string name)
        {
            if (_learnSkill.Contains(name))
                return;
            _learnSkill.Add(name);
            Refresh();
        }

        /// <summary>The camp is open, and would teach something that the player hasn't learnt.</summary>
        public bool HasLesson => isUnLock && LearnSkill.Count <= NowPoisition;

        public int ContributionNum
        {
            get => _contributionNum;
            set
            {
                _contributionNum = value;
                Refresh();
            }
        }

        public List<string> GetChat() => _chat ?? [];

        public void SetChat(string str)
        {
            _chat ??= [];
            if (_chat.Count >= MostChat)
                _chat.RemoveAt(0);
            _chat.Add(str);
            Refresh();
        }

        // ---- a camp opens when a chapter is passed and a level reached

        public int[] UnlockLv
        {
            get
            {
                if (_unlockLv != null)
                    return _unlockLv;
                _unlockLv = [.. (data?.UnLock ?? "").Split(',')[0].Split('_').Select(Column.Whole)];
                Refresh();
                return _unlockLv;
            }
        }
        public bool isUnLock
        {
            get
            {
                var first = GetGoods(data?.UnLock).FirstOrDefault();
                bool open =
                    first != null
                    && Instance.ChapterReached > Column.Whole(first.goodType)
                    && Instance.GetLevel() >= Column.Whole(first.value1);
                int now = open ? 1 : 0;
                if (unlock != now)
                {
                    unlock = now;
                    Refresh();
                }
                return open;
            }
        }

        // ---- donations left today; one list, saved with the first camp, serves all

        public List<int> DonateNum
        {
            get
            {
                var keeper = Instance.mCampData.mList.Values.First();
                if (Instance.NewDay(ref Instance.userInfo.lastRefreshDonTime))
                {
                    Instance.userInfo.Refresh();
                    keeper._donateNum = null;
                    Refresh();
                }
                var left = keeper._donateNum ??= [];
                for (int i = left.Count; i < DonateLst.Count; i++)
                    left.Add(Column.Whole(DonateLst[i].value3));
                return left;
            }
        }

        public void ChangeDonateNum(int index, int num)
        {
            DonateNum[index] += num;
            Refresh();
        }

        // ---- tasks

        /// <summary>The offered tasks. An accepted one is also stored in campTaskOnes.</summary>
        public List<CampTaskOne> campTaskLst
        {
            get
            {
                if (offered is { Count: > 0 })
                    return offered;
                if (campTaskID is not { Count: > 0 })
                    DrawAll();
                return offered = [.. campTaskID!.Select(id => new CampTaskOne { ID = id })];
            }
        }

        /// <summary>Offers another task of a kind; -1 replaces all three.</summary>
        public void ChangeTask(int index)
        {
            if (index == -1)
                DrawAll();
            else if (index is >= 1 and <= 3 && campTaskID.Count >= index)
                campTaskID[index - 1] = Draw(index);
            offered = null;
            Refresh();
        }

        void DrawAll()
        {
            campTaskID = [Draw(1), Draw(2), Draw(3)];
            Refresh();
        }

        int Draw(int kind) => LocalModelManager.Instance.CampTask_camptask.GetRandomTaskID(Id, kind);
    }
}
