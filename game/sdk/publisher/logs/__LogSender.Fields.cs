/*
 * Offers the setters of ILog on the sender, both for records built by hand and for the ready-made
 * ones such as SendPlayLog. Each call goes to Record, except SetConsumeDistance, which drops its
 * value. Nothing is remembered here about an open record, so the caller must keep the order:
 * InitLog, the setters, then SendLog.
 */
namespace Kilnheart;

// A record by hand: open it, set its fields, send it.
public sealed partial class __LogSender
{
    /// <summary>
    /// Pass the same type here and to SendLog, as the ready-made records do.
    /// </summary>
    public void InitLog(int logType) => Record.InitLog(logType);

    public void SendLog(int logType) => Record.SendLog(logType);

    public void SetDeathScore(int score) => Record.SetDeathScore(score);

    public void SetDeathDistance(int distance) => Record.SetDeathDistance(distance);

    public void SetDeathRoadName(int level) => Record.SetDeathRoadName(level);

    /// <summary>
    /// A negative count is passed on as it is; the record of a starting run relies on that to send
    /// -1.
    /// </summary>
    public void SetDeathRevieveCount(int revives) => Record.SetDeathRevieveCount(revives);

    public void SetDeathItemCosts(string itemCosts) => Record.SetDeathItemCosts(itemCosts);

    public void SetDeathDiamondNum(int diamonds) => Record.SetDeathDiamondNum(diamonds);

    public void SetDeathResult(int result) => Record.SetDeathResult(result);

    public void SetDeathItems(string items) => Record.SetDeathItems(items);

    public void SetDeathGameStar(int stars) => Record.SetDeathGameStar(stars);

    public void SetDeathCoinCollection(int coins) => Record.SetDeathCoinCollection(coins);

    public void SetDeathGameTime(int seconds) => Record.SetDeathGameTime(seconds);

    public void SetDeathPath(int path) => Record.SetDeathPath(path);

    public void SetDeathHeroId(string heroId) => Record.SetDeathHeroId(heroId);

    public void SetConsumeItemId(int itemId) => Record.SetConsumeItemId(itemId);

    /// <summary>Spending has no distance in this game.</summary>
    public void SetConsumeDistance(int distance) { }

    /// <summary>
    /// SendConsumeLog fills this with the level it gets for isMax: true, whereas a run's record
    /// uses isMax: false.
    /// </summary>
    public void SetConsumeMaxLevel(int maxLevel) => Record.SetConsumeMaxLevel(maxLevel);

    public void SetConsumeCardNum(int currencyId) => Record.SetConsumeCardNum(currencyId);

    public void SetConsumeDiamondNum(int cost) => Record.SetConsumeDiamondNum(cost);

    public void SetConsumePath(int path) => Record.SetConsumePath(path);

    /// <summary>
    /// Carries a reason and an item joined by an underscore, although the name speaks of a hero.
    /// </summary>
    public void SetConsumeHeroId(string reasonAndItem) => Record.SetConsumeHeroId(reasonAndItem);

    public void SetPageType(int type) => Record.SetPageType(type);

    public void SetPageFrom(string from) => Record.SetPageFrom(from);

    public void SetPageTo(string to) => Record.SetPageTo(to);

    public void SetPageRemark(string remark) => Record.SetPageRemark(remark);
}
