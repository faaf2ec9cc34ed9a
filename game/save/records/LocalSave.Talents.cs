namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>A talent.</summary>
    public sealed class CardOne
    {
        public int CardID;

        /// <summary>0 while it isn't obtained.</summary>
        public int level;
        public int HaveCount;

        Skill_slotout? row;
        public Skill_slotout? data => row ??= LocalModelManager.Instance.Skill_slotout.GetBeanById(CardID);
        public bool Unlock => level > 0;
        public bool IsMaxLevel => level >= (data?.LevelLimit ?? 0);

        /// <summary>As it was before the last upgrade.</summary>
        public string GetCurrentAttribute(int index) => GetAttribute(index, level - 1);

        /// <summary>As it is since the last upgrade.</summary>
        public string GetNextAttribute(int index) => GetAttribute(index, level);

        /// <summary>The text of the talent's attribute at a level.</summary>
        public string GetAttribute(int index, int addlevel)
        {
            if (data == null)
                return "";
            var good = Goods_goods.GetGoodData(data.BaseAttributes[index]);
            if (addlevel > 0)
                good.value += (addlevel - 1) * (long)(data.AddAttributes[index] * (good.percent ? 100 : 1));
            return good.percent ? Utils.FormatString("{0}%", good.value / 100f) : Utils.FormatString("{0}", good.value);
        }

        public string GetTypeName(int index) =>
            data == null
                ? ""
                : Texts.GetLanguageByTID(
                    Utils.FormatString("Up_{0}", Goods_goods.GetGoodData(data.BaseAttributes[index]).goodType)
                );

        /// <summary>A number that ends in "f" stands for thousandths.</summary>
        public string GetValue(string text) =>
            text.EndsWith('f') && float.TryParse(text[..^1], out float value)
                ? Utils.FormatString("{0}", value / 1000)
                : text;

        public override string ToString() => Utils.FormatString("ID:{0}", CardID);
    }

    public sealed class CardData : LocalSaveBase
    {
        public Dictionary<int, CardOne> mList = [];

        public override void OnRefresh() => FileUtils.WriteXml("File_Card", this);

        /// <summary>Every talent, none of them obtained.</summary>
        public void Init()
        {
            if (mList.Count > 0)
                return;
            foreach (var row in LocalModelManager.Instance.Skill_slotout.GetAllBeans())
                if (row.GroupID > 100)
                    mList[row.GroupID] = new() { CardID = row.GroupID };
            Refresh();
        }

        public void Clear()
        {
            mList.Clear();
            Init();
        }

        /// <summary>One level more.</summary>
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

    /// <summary>Decides which talent the next upgrade gives, by a script in the table Drop_FakeDrop.</summary>
    public sealed class DropCard : LocalSaveBase
    {
        const int First = 1001,
            MostDraws = 50;

        /// <summary>Upgrades that the current row of the script has given.</summary>
        public int count;

        /// <summary>The current row of the script.</summary>
        public int dropid = First;

        public override void OnRefresh() => FileUtils.WriteXml("File_DropCard", this);

        static Drop_FakeDrop? Row(int id) => LocalModelManager.Instance.Drop_FakeDrop.GetBeanById(id);

        /// <summary>Puts the script where it stands after so many upgrades.</summary>
        public void InitCount(int allcount)
        {
            count = 0;
            dropid = First;
            while (allcount > 0 && Row(dropid) is { RandNum: > 0 } row)
            {
                if (allcount < row.RandNum)
                {
                    count = allcount;
                    break;
                }
                dropid = row.JumpDrop;
                allcount -= row.RandNum;
            }
        }

        /// <summary>The talent that the next upgrade gives; none where all have reached their limit.</summary>
        public Drop_DropModel.DropData? GetRandom()
        {
            if (Row(dropid) is { } row)
                for (int draw = 0; draw < MostDraws; draw++)
                {
                    var drops = LocalModelManager.Instance.Drop_Drop.GetDropList(row.DropID);
                    if (drops.Count == 0)
                    {
                        SdkManager.Bugly_Report(
                            "LocalSave_BoxDrop",
                            Utils.FormatString("Drop_Drop[{0}] get null.", row.DropID)
                        );
                        break;
                    }
                    if (!Instance.GetCardMaxLevel(drops[0].id))
                        return drops[0];
                }
            var open = Instance.GetCardsList().Find(static card => !card.IsMaxLevel);
            return open == null ? null : new(PropType.eGift, open.CardID, 1);
        }

        /// <summary>An upgrade is done.</summary>
        public void GetSucceed()
        {
            if (Row(dropid) is { } row)
                (dropid, count) = row.AfterDraw(count);
        }
    }

    /// <summary>The price of the next upgrade of a talent.</summary>
    public sealed class FakeCardCost : LocalSaveBase
    {
        /// <summary>Upgrades so far.</summary>
        public int count;

        /// <summary>The row of the table Skill_slotoutcost with the price.</summary>
        public int fakerid = 1;

        public override void OnRefresh() => FileUtils.WriteXml("File_FakeCardCost", this);

        Skill_slotoutcost? Row => LocalModelManager.Instance.Skill_slotoutcost.GetBeanById(fakerid);

        public int GetCost() => Row?.CoinCost ?? Prices.Missing("Skill_slotoutcost", fakerid);

        public int GetNeedLevel() => Row?.NeedLevel ?? 0;

        public void AddCount()
        {
            count++;
            if (Row is { } row && count >= row.LowerLimit)
                fakerid++;
            Refresh();
        }

        public void InitCount(int count)
        {
            this.count = count;
            fakerid = count + 1;
            Refresh();
            Send(NotifyConst.MainUI.CardRedCountUpdate);
        }
    }

    /// <summary>A talent has changed.</summary>
    public static event Action? CardUpdateEvent;

    CardData mCardData => mSaveData.mCardData;
    DropCard mBoxDropCard => mSaveData.mDropCard;

    public void InitCard() => mCardData.Init();

    public CardOne AddCard(int cardid, int count) => mCardData.AddOne(cardid, count);

    public Dictionary<int, CardOne> GetCards() => mCardData.GetCards();

    public int GetCardsCount() => mCardData.GetCount();

    public CardOne? GetCardByID(int id) => mCardData.GetCardByID(id);

    public bool Card_Have(int id) => mCardData.HaveCard(id);

    public bool Card_GetAllMax() => mCardData.GetAllMax();

    public List<CardOne> GetCardsList() => [.. mCardData.mList.Values];

    public List<CardOne> GetWearCards() => [.. mCardData.mList.Values.Where(card => card.Unlock)];

    public bool GetNoCard() => mCardData.mList.Values.All(card => !card.Unlock);

    public bool GetCardMaxLevel(int id) => GetCardByID(id)?.IsMaxLevel != false;

    public void Card_Set(List<GameProtocol.CEquipmentItem> cards)
    {
        mCardData.Clear();
        foreach (var card in cards)
            mCardData.SetOne((int)card.m_nEquipID, (int)card.m_nLevel);
    }

    // ---- an upgrade: Card_GetRandomOnly, the price, Card_ReceiveCard, GetCardSucceed
    public Drop_DropModel.DropData? Card_GetRandomOnly() => mBoxDropCard.GetRandom();

    public Drop_DropModel.DropData? GetDropCardRandom() => mBoxDropCard.GetRandom();

    public void GetCardSucceed() => mBoxDropCard.GetSucceed();

    public void DropCard_Init(int allcount) => mBoxDropCard.InitCount(allcount);

    public CardOne Card_ReceiveCard(Drop_DropModel.DropData drop)
    {
        mFakeCardCost.AddCount();
        return AddCard(drop.id, drop.count);
    }

    public CardOne? Card_GetRandom() => Card_GetRandomOnly() is { } drop ? Card_ReceiveCard(drop) : null;

    public int Card_GetRandomGold() => mFakeCardCost.GetCost();

    public int Card_GetNeedLevel() => mFakeCardCost.GetNeedLevel();

    /// <summary>Upgrades so far.</summary>
    public int Card_GetRandomCount() => mFakeCardCost.count;

    public int Card_GetLevel() => mFakeCardCost.count;

    // ---- the harvest

    public int Card_GetHarvestID() => 108;

    public int Card_GetHarvestLevel() => Engine.Files.Preferences.Get("HarvestLevel", 0);

    public void SetCard_GetHarvestLevel(int num) => Engine.Files.Preferences.Set("HarvestLevel", num);

    public bool Card_GetHarvestAvailable() => Card_GetHarvestLevel() > 0;

    /// <summary>Gold a minute.</summary>
    public int Card_GetHarvestGold() =>
        LocalModelManager.Instance.Drop_harvest.GetBeanById(mStage.CurrentStage)?.GoldDrop ?? 0;
}
