namespace Kilnheart;

public sealed partial class LocalSave
{
    public sealed class CardData : LocalSaveBase
    {
        public Dictionary<int, CardOne> mList = [];

        /// <summary>Every talent is there at level 0, also one that is newer than the player.</summary>
        public void Init()
        {
            foreach (var row in LocalModelManager.Instance.Skill_slotout.GetAllBeans())
                if (row.GroupID > 100)
                    mList.TryAdd(row.GroupID, new());
            foreach (var (id, card) in mList)
                card.CardID = id;
        }

        public void Clear()
        {
            mList.Clear();
            Init();
        }

        /// <summary>Raises a talent by one level.</summary>
        public CardOne AddOne(int cardid, int count)
        {
            if (mList.TryGetValue(cardid, out var card))
                card.level++;
            else
                mList.Add(
                    cardid,
                    card = new()
                    {
                        CardID = cardid,
                        level = 1,
                        HaveCount = count,
                    }
                );
            Refresh();
            CardUpdateEvent?.Invoke();
            return card;
        }

        public void SetOne(int cardid, int level)
        {
            if (!mList.TryGetValue(cardid, out var card))
                return;
            card.level = level;
            Refresh();
        }

        public Dictionary<int, CardOne> GetCards() => mList;

        public int GetCount() => mList.Count;

        public CardOne? GetCardByID(int id) => mList.GetValueOrDefault(id);

        public bool HaveCard(int id) => GetCardByID(id)?.Unlock == true;

        public bool GetAllMax() => mList.Values.All(card => card.IsMaxLevel);

        public int GetIndex(CardOne one)
        {
            int index = mList.Values.ToList().IndexOf(one);
            if (index >= 0)
                return index;
            SdkManager.Bugly_Report(
                "LocalSave_Card",
                Utils.FormatString("CardData.GetIndex {0} is dont have!", one.CardID)
            );
            return 0;
        }
    }
}
