/*
 * Gathers one record at a time as text for a test to read in Sent. The game calls initLogT to
 * empty the field list, then setters that each append a "name=value" pair through Set, then
 * sendLog to join the pairs behind the record's type. Fields stand in the order of the calls, and
 * one set twice appears twice.
 */
using System.Runtime.CompilerServices;

namespace Tests;

/// <summary>Puts the game's records together, field by field.</summary>
public sealed class LocalRecords
{
    /// <summary>Each as "8: PageType=1 PageFrom=shop".</summary>
    public readonly List<string> Sent = [];

    readonly List<string> fields = [];

    public void initLogT(int logType) => fields.Clear();

    /// <summary>
    /// The fields stay after sending, so a second sendLog without initLogT repeats them.
    /// </summary>
    public void sendLog(int logType) => Sent.Add($"{logType}: {string.Join(' ', fields)}");

    public void setDeathScore(int value) => Set(value);

    public void setDeathDistance(int value) => Set(value);

    public void setDeathRoadName(int value) => Set(value);

    public void setDeathRevieveCount(int value) => Set(value);

    public void setDeathItemCosts(string value) => Set(value);

    public void setDeathDiamondNum(int value) => Set(value);

    public void setDeathResult(int value) => Set(value);

    public void setDeathItems(string value) => Set(value);

    public void setDeathGameStar(int value) => Set(value);

    public void setDeathCoinCollection(int value) => Set(value);

    public void setDeathGameTime(int value) => Set(value);

    public void setDeathPath(int value) => Set(value);

    public void setDeathHeroId(string value) => Set(value);

    public void setConsumeItemId(int value) => Set(value);

    public void setConsumeDistance(int value) => Set(value);

    public void setConsumeMaxLevel(int value) => Set(value);

    public void setConsumeCardNum(int value) => Set(value);

    public void setConsumeDiamondNum(int value) => Set(value);

    public void setConsumePath(int value) => Set(value);

    public void setConsumeHeroId(string value) => Set(value);

    public void setPageType(int value) => Set(value);

    public void setPageFrom(string value) => Set(value);

    public void setPageTo(string value) => Set(value);

    public void setPageRemark(string value) => Set(value);

    /// <summary>
    /// The compiler fills in the calling setter's name, and cutting "set" off its front gives the
    /// field: setPageType(1) adds "PageType=1". A setter's name is therefore part of the recorded
    /// text, spelling included, and has to begin with those three letters.
    /// </summary>
    void Set(object value, [CallerMemberName] string setter = "") => fields.Add($"{setter["set".Length..]}={value}");
}
