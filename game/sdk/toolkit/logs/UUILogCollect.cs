/*
 * Listens to Log.Written while the component lives and sorts each entry on the main thread. Hear
 * may run on any thread and only posts to Keep. Keep makes two independent decisions: whether to
 * report the entry to UVelmorn, and whether to append it to the file. Append first moves an older
 * file aside, once, as remembered under ArchivedKey.
 */
using Engine.Files;

namespace Kilnheart;

/// <summary>For testers: keeps the errors of the log in a file in the game's data folder.</summary>
public sealed class UUILogCollect : Component
{
    const string ArchivedKey = "log_version_iiiii";
    const string Rule = "--------------";

    /// <summary>
    /// Must be lower case, as they are sought in the lower-cased report.
    /// </summary>
    static readonly string[] listeners =
    [
        "stackoverflowexception",
        "outofmemoryexception",
        "platformnotsupportedexception",
        "androidjavaexception",
    ];
    /// <summary>
    /// Sought in the stack alone, and with their case.
    /// </summary>
    static readonly string[] suspects = ["Null", "Miss", "Exception"];

    public bool NeedSendToServer = true;

    /// <summary>What is logged while an entry is kept, such as a full disk, must not become another entry.</summary>
    [ThreadStatic]
    static bool isKeeping;

    public static UUILogCollect? Instance { get; private set; }

    protected override void Created()
    {
        Instance = this;
        Log.Written += Hear;
    }

    protected override void Destroyed()
    {
        Instance = null;
        Log.Written -= Hear;
    }

    /// <summary>On any thread.</summary>
    void Hear(string text, string stack, LogKind kind)
    {
        // The flag is per thread, so it silences only what Keep itself logs on the main thread;
        // entries from other threads still get through meanwhile.
        if (!isKeeping)
            MainThread.Post(() => Keep(text, stack, kind));
    }

    void Keep(string text, string stack, LogKind kind)
    {
        // The post may be carried out after the component was destroyed.
        if (Gone)
            return;
        isKeeping = true;
        try
        {
            string report = $"{text}=>{stack}";
            if (NeedSendToServer && ULogPageManager.isNewSDK && listeners.Any(report.ToLowerInvariant().Contains))
                UVelmorn.recordErrorLog(report);
            // An ordinary note counts too if its stack contains a suspect word, such as
            // "NullReferenceException".
            bool isTrouble = kind is LogKind.Error or LogKind.Fault || suspects.Any(stack.Contains);
            // Without the Java library trouble is always written; with it, only on a test channel.
            if (isTrouble && (!JavaBridge.HasLibrary || USDKUtils.UChannelID.IsTestChannel))
                Append($"{text}{Rule}{stack}{Rule}{Clock.Now}\n\n");
        }
        finally
        {
            isKeeping = false;
        }
    }

    static void Append(string entry)
    {
        string folder = $"{(JavaBridge.HasLibrary ? "vessaLog" : "IMG")}/{USDKLinker.Instance.appId}/";
        string file = folder + "log.txt";
        // Has to happen before the append, or the new entry would be moved away with the old ones.
        if (UPlayerUtils.GetInt(ArchivedKey, 0) == 0)
        {
            Archive(file, folder);
            UPlayerUtils.Save(ArchivedKey, 1);
        }
        DataFolder.Append(file, entry);
    }

    /// <summary>Moves what an earlier installation has left to the first free name.</summary>
    static void Archive(string file, string folder)
    {
        if (DataFolder.Read(file) is not { } earlier)
            return;
        // The sequence is endless but lazy, and First stops it: with log_back_0 and log_back_1
        // taken, the result is log_back_2.
        string free = Enumerable
            .InfiniteSequence(0, 1)
            .Select(number => $"{folder}log_back_{number}.txt")
            .First(name => !DataFolder.Has(name));
        // The old file goes only once its copy is written. If writing fails it stays, and new
        // entries are appended to it.
        if (DataFolder.Write(free, earlier))
            DataFolder.Delete(file);
    }
}
