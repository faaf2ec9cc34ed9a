/*
 * Gives the rest of the game one entry to talents and the harvest. Owned talents live in
 * mCardData, the draw in mBoxDropCard, and the upgrade count with its price in mFakeCardCost; an
 * upgrade touches all three in turn. The harvest level is kept apart from them, in the engine's
 * preferences.
 */
namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>A talent has changed.</summary>
    public static event Action? CardUpdateEvent;

    /// <summary>
    /// Read through mSaveData each time, so it follows if that object is replaced.
    /// </summary>
    CardData mCardData => mSaveData.mCardData;
    DropCard mBoxDropCard => mSaveData.mDropCard;

    public void InitCard() => mCardData.Init();

    public CardOne AddCard(int cardid, int count) => mCardData.AddOne(cardid, count);

    public Dictionary<int, CardOne> GetCards() => mCardData.GetCards();

    public int GetCardsCount() => mCardData.GetCount();

    public CardOne? GetCardByID(int id) => mCardData.GetCardByID(id);

    public bool Card_Have(int id) => mCardData.HaveCard(id);

    public bool Card_GetAllMax() => mCardData.GetAllMax();

    /// <summary>Those that there are still rows for.</summary>
    public List<CardOne> GetCardsList() => [.. mCardData.mList.Values.Where(static card => card.data != null)];

    public List<CardOne> GetWearCards() => [.. mCardData.mList.Values.Where(card => card.Unlock)];

    /// <summary>
    /// Also true when the list is empty.
    /// </summary>
    public bool GetNoCard() => mCardData.mList.Values.All(card => !card.Unlock);

    /// <summary>
    /// A talent that isn't there counts as being at its maximum: null is not false, so the result
    /// is true.
    /// </summary>
    public bool GetCardMaxLevel(int id) => GetCardByID(id)?.IsMaxLevel != false;

    /// <summary>
    /// Rebuilds the list from the server's items; what was there before is cleared, not merged.
    /// </summary>
    public void Card_Set(List<GameProtocol.CEquipmentItem> cards)
    {
        mCardData.Clear();
        foreach (var card in cards)
            mCardData.SetOne((int)card.m_nEquipID, (int)card.m_nLevel);
    }

    // ---- an upgrade calls Card_GetRandomOnly, takes the price, and calls Card_ReceiveCard and GetCardSucceed
    public Drop_DropModel.DropData? Card_GetRandomOnly() => mBoxDropCard.GetRandom();

    public Drop_DropModel.DropData? GetDropCardRandom() => mBoxDropCard.GetRandom();

    public void GetCardSucceed() => mBoxDropCard.GetSucceed();

    public void DropCard_Init(int allcount) => mBoxDropCard.InitCount(allcount);

    /// <summary>
    /// Takes a drop already drawn by Card_GetRandomOnly, and tells the price counter of the upgrade
    /// before adding the talent.
    /// </summary>
    public CardOne Card_ReceiveCard(Drop_DropModel.DropData drop)
    {
        mFakeCardCost.AddCount();
        return AddCard(drop.id, drop.count);
    }

    /// <summary>
    /// Draws and receives in one go, without taking a price or calling GetCardSucceed; null if
    /// nothing was drawn.
    /// </summary>
    public CardOne? Card_GetRandom() => Card_GetRandomOnly() is { } drop ? Card_ReceiveCard(drop) : null;

    public int Card_GetRandomGold() => mFakeCardCost.GetCost();

    public int Card_GetNeedLevel() => mFakeCardCost.GetNeedLevel();

    /// <summary>Upgrades so far.</summary>
    public int Card_GetRandomCount() => mFakeCardCost.count;

    /// <summary>
    /// The talent level is the upgrade count itself; LocalSaveExtra compares it with the levels
    /// that unlock equipment drops.
    /// </summary>
    public int Card_GetLevel() => mFakeCardCost.count;

    // ---- the harvest

    public int Card_GetHarvestID() => 108;

    /// <summary>
    /// Without a stored value this is 0, which Card_GetHarvestAvailable treats as not available.
    /// </summary>
    public int Card_GetHarvestLevel() => Engine.Files.Preferences.Get("HarvestLevel", 0);

    public void SetCard_GetHarvestLevel(int num) => Engine.Files.Preferences.Set("HarvestLevel", num);

    public bool Card_GetHarvestAvailable() => Card_GetHarvestLevel() > 0;

    /// <summary>Gold a minute.</summary>
    public int Card_GetHarvestGold() =>
        LocalModelManager.Instance.Drop_harvest.GetBeanById(mStage.CurrentStage)?.GoldDrop ?? 0;
}
