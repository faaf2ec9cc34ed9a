/*
 * Turns typed setters into named calls: opening, filling and sending a record each pass a method
 * name and one value to the abstract Call. The subclass decides where that goes: Log_GP forwards
 * it to a Java class, and Log_Editor drops it. A record is opened with InitLog, filled by the
 * setters of its group, and sent with SendLog under the same type. The order isn't checked here,
 * so it is up to the caller.
 */
namespace Kilnheart;

/// <summary>A platform's records: one is opened, filled field by field, and sent.</summary>
public abstract class ILog
{
    /// <summary>
    /// Log_GP finds its Java class here and drops calls until it has, so this must run before the
    /// first record.
    /// </summary>
    public abstract void Init();

    protected static void printNotImpl(string method) => VyrControl.printNotImpl(method);

    /// <summary>
    /// The name is plain text that the compiler can't check, so a setter's string must stay as the
    /// receiving side spells it, even where the C# name differs.
    /// </summary>
    protected abstract void Call(string method, object value);

    public void InitLog(int logType) => Call("initLogT", logType);

    public void SendLog(int logType) => Call("sendLog", logType);

    // ---- a run

    public void SetDeathScore(int score) => Call("setDeathScore", score);

    public void SetDeathDistance(int distance) => Call("setDeathDistance", distance);

    /// <summary>
    /// Takes a level number, not a name: __LogSender fills it with the game's level.
    /// </summary>
    public void SetDeathRoadName(int level) => Call("setDeathRoadName", level);

    public void SetDeathRevieveCount(int revives) => Call("setDeathRevieveCount", revives);

    public void SetDeathItemCosts(string itemCosts) => Call("setDeathItemCosts", itemCosts);

    public void SetDeathDiamondNum(int diamonds) => Call("setDeathDiamondNum", diamonds);

    public void SetDeathResult(int result) => Call("setDeathResult", result);

    public void SetDeathItems(string items) => Call("setDeathItems", items);

    public void SetDeathGameStar(int stars) => Call("setDeathGameStar", stars);

    public void SetDeathCoinCollection(int coins) => Call("setDeathCoinCollection", coins);

    public void SetDeathGameTime(int seconds) => Call("setDeathGameTime", seconds);

    public void SetDeathPath(int path) => Call("setDeathPath", path);

    public void SetDeathHeroId(string heroId) => Call("setDeathHeroId", heroId);

    // ---- spending

    public void SetConsumeItemId(int itemId) => Call("setConsumeItemId", itemId);

    public void SetConsumeDistance(int distance) => Call("setConsumeDistance", distance);

    public void SetConsumeMaxLevel(int maxLevel) => Call("setConsumeMaxLevel", maxLevel);

    /// <summary>
    /// Takes the id of the currency spent; the amount goes into SetConsumeDiamondNum.
    /// </summary>
    public void SetConsumeCardNum(int currencyId) => Call("setConsumeCardNum", currencyId);

    public void SetConsumeDiamondNum(int cost) => Call("setConsumeDiamondNum", cost);

    public void SetConsumePath(int path) => Call("setConsumePath", path);

    public void SetConsumeHeroId(string reasonAndItem) => Call("setConsumeHeroId", reasonAndItem);

    // ---- a page view

    public void SetPageType(int type) => Call("setPageType", type);

    public void SetPageFrom(string from) => Call("setPageFrom", from);

    public void SetPageTo(string to) => Call("setPageTo", to);

    public void SetPageRemark(string remark) => Call("setPageRemark", remark);
}
