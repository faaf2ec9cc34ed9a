/*
 * Keeps numbered values in two dictionaries and tells listeners when one is set by its key. A
 * setter by key gets or creates the entry through Item, writes one field and calls Announce, which
 * raises a UGameDataChanedEvent through UGameEventDispatcher if somebody has registered for that
 * number. Getters create nothing and answer 0 or an empty string for what is absent. Values in an
 * entry's list are written through Child and raise no event.
 */
namespace Kilnheart;

/// <summary>
/// The int, float and string are separate slots, and none is converted into another. After
/// setVal(5, 3), getVali(5) gives 3 but getValf(5) gives 0.
/// </summary>
public sealed class UGameDataItem
{
    public int iVal;
    public float fVal;
    public string sVal = "";
    public readonly List<UGameDataItem> list = [];
    public int FLAG;
}

public sealed class UGameDataChanedEvent(int dataId) : UGameEvent(Tag)
{
    public const string Tag = "LGameDataChanedEvent";

    public int dataId { get; } = dataId;
}

/// <summary>Values by number. Those from 1000 on belong to one run, the others last as long as the program.</summary>
public static class UGameDataManager
{
    const int FirstGamingId = 1000;

    static readonly Dictionary<int, UGameDataItem> Items_Gaming = [];
    static readonly Dictionary<int, UGameDataItem> Items_Full = [];
    /// <summary>
    /// Pairs, because one handler may listen to several numbers. removeListener needs them to know
    /// whether a handler is still wanted.
    /// </summary>
    static readonly HashSet<(int Id, OnEvent Handler)> listenerDataChanged = [];
    static readonly HashSet<int> printWhenChanged = [];

    static UGameDataManager() =>
        Game.Resetting += static () =>
        {
            Items_Gaming.Clear();
            Items_Full.Clear();
            listenerDataChanged.Clear();
            printWhenChanged.Clear();
        };

    /// <summary>
    /// Empties only the values of the run. No event is raised, and listeners stay registered.
    /// </summary>
    public static void OnStartGame() => Items_Gaming.Clear();

    public static UGameDataItem? GetData(int dataId, bool autoAdd)
    {
        // Number 999 lands in Items_Full and outlives OnStartGame; 1000 lands in Items_Gaming and
        // does not.
        var items = dataId >= FirstGamingId ? Items_Gaming : Items_Full;
        if (!items.TryGetValue(dataId, out var item) && autoAdd)
            items[dataId] = item = new();
        return item;
    }

    // ---- by key

    public static int getVali(int dataId) => GetData(dataId, autoAdd: false)?.iVal ?? 0;

    public static float getValf(int dataId) => GetData(dataId, autoAdd: false)?.fVal ?? 0;

    public static string getValstr(int dataId) => GetData(dataId, autoAdd: false)?.sVal ?? "";

    /// <summary>
    /// The assignment is evaluated as an argument, so the value is stored before Announce runs and
    /// a handler that reads it back sees the new one. Setting an equal value announces as well.
    /// </summary>
    public static void setVal(int dataId, int value) => Announce(dataId, Item(dataId).iVal = value);

    public static void setVal(int dataId, float value) => Announce(dataId, Item(dataId).fVal = value);

    public static void setVal(int dataId, string value) => Announce(dataId, Item(dataId).sVal = value);

    /// <summary>
    /// Goes through setVal so that listeners hear of it. A missing entry counts as 0 and is
    /// created.
    /// </summary>
    public static void addVal(int dataId, int value) => setVal(dataId, getVali(dataId) + value);

    public static void addVal(int dataId, float value) => setVal(dataId, getValf(dataId) + value);

    public static void addVal(int dataId, string value) => setVal(dataId, getValstr(dataId) + value);

    // ---- in the list of a key; nobody is told of these

    public static int getVali(int type, int index) =>
        GetData(type, autoAdd: false)?.list.ElementAtOrDefault(index)?.iVal ?? 0;

    public static float getValf(int type, int index) =>
        GetData(type, autoAdd: false)?.list.ElementAtOrDefault(index)?.fVal ?? 0;

    public static void setVal(int type, int index, int value) => Child(type, index).iVal = value;

    public static void setVal(int type, int index, float value) => Child(type, index).fVal = value;

    public static void addVal(int type, int index, int value) => Child(type, index).iVal += value;

    public static void addVal(int type, int index, float value) => Child(type, index).fVal += value;

    // ---- listeners

    /// <summary>The handler hears of every value that anybody listens to; the event says which it is.</summary>
    public static void addListener(int dataId, OnEvent handler)
    {
        // The dispatcher keeps a handler once per tag, so one that listens to two numbers is
        // called once per change. It has to compare the event's dataId, as it also hears numbers
        // that only others asked for.
        listenerDataChanged.Add((dataId, handler));
        UGameEventDispatcher.addListener(UGameDataChanedEvent.Tag, handler);
    }

    public static void removeListener(int dataId, OnEvent handler)
    {
        listenerDataChanged.Remove((dataId, handler));
        // All numbers of a handler share one registration at the dispatcher, which may go only
        // with the last of its pairs.
        if (!listenerDataChanged.Any(listener => listener.Handler == handler))
            UGameEventDispatcher.removeListener(UGameDataChanedEvent.Tag, handler);
    }

    public static void PrintMsgWhenDataChanged(int dataId) => printWhenChanged.Add(dataId);

    static UGameDataItem Item(int dataId) => GetData(dataId, autoAdd: true)!;

    static UGameDataItem Child(int type, int index)
    {
        // Pads with empty items up to the index, which must not be negative: with one item and
        // index 3, three are added and the last is returned. The getters by index never pad.
        var list = Item(type).list;
        while (list.Count <= index)
            list.Add(new());
        return list[index];
    }

    static void Announce<T>(int dataId, T value)
    {
        if (printWhenChanged.Contains(dataId))
            Log.Note($"{dataId} => {value}");
        if (listenerDataChanged.Any(listener => listener.Id == dataId))
            UGameEventDispatcher.dispatcherEvent(sender: null, new UGameDataChanedEvent(dataId));
    }
}
