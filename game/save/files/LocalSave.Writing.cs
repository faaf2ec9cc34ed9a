using System.Diagnostics;
using System.Text;
using Engine.App;
using Engine.Files;

namespace Kilnheart;

// From a changed record to its file: the record is marked; the main thread makes the text of all that is marked, at most every
// two seconds; the writer enciphers and writes it. What is made in one moment is there together after a crash, or not at all.
public sealed partial class LocalSave
{
    public enum EThreadWriteType
    {
        eBattle,
        eEquip,
        eNet,
        eLocal,
        eGem,
    }

    const float TextEvery = 2;
    const float RunAfter = .1f;
    const double Never = double.PositiveInfinity;
    const double LongestWait = 10;
    const double PatienceForLock = 1;
    static readonly EThreadWriteType[] order =
    [
        EThreadWriteType.eBattle,
        EThreadWriteType.eEquip,
        EThreadWriteType.eLocal,
        EThreadWriteType.eGem,
        EThreadWriteType.eNet,
    ];

    readonly Dictionary<EThreadWriteType, bool> mThreadList = order.ToDictionary(type => type, _ => false);
    readonly Lock mThreadDoing = new();
    readonly SaveWriter writer = new();
    readonly string home = DataFolder.Home;
    SaveTimer? timer;

    /// <summary>
    /// False while another running game holds these files, or one of them is missing or can't be opened: they then stay as
    /// they are.
    /// </summary>
    internal bool canWrite { get; private set; }

    /// <summary>Another running game has this player's folder. This one has read nothing, and ends.</summary>
    public bool IsOpenElsewhere { get; private set; }
    IDisposable? owned;
    double textDue;
    double runDue = Never;
    double runChanged;

    /// <summary>Reads the main file and starts the writer.</summary>
    void CreateThread()
    {
        AtomicFiles.Forget(); // not at the end, which would wait for a disk that hangs
        HeldFiles.Patience = PatienceForLock; // another running game never lets go of it
        canWrite = AtomicFiles.TryLock(FileUtils.GetFullPath("in-use"), out owned); // before anything is read
        HeldFiles.Patience = HeldFiles.UsualPatience; // for the whole start
        IsOpenElsewhere = !canWrite;
        Preferences.ReadOnly = IsOpenElsewhere;
        _ = FileUtils.EncryptKey; // drawn here and not by the writer
        if (IsOpenElsewhere)
            mSaveData = new();
        else
            ReadMainFile();
        Preferences.Carried = true;
        App.Paused += Leave;
        App.Ended += Close;
        Watch();
    }

    void ReadMainFile()
    {
        SaveTrouble? found = Preferences.FoundState switch
        {
            FileState.Gone => SaveTrouble.Missing,
            FileState.Damaged => SaveTrouble.Damaged,
            FileState.DamagedWithoutBackup => SaveTrouble.Lost,
            _ => null,
        };
        if (found is { } trouble)
            SaveTroubles.Add(trouble, DataFolder.Full(Preferences.FileName));
        if (Preferences.IsLocked)
            LeaveFilesAlone(DataFolder.Full(Preferences.FileName));
        else if (!AtomicFiles.FinishInterruptedWrite())
            LeaveFilesAlone(FileUtils.GetFullPath(FileUtils.File_LocalSave));
        if (canWrite)
        {
            FileUtils.TakeBackUnreadable();
            FileUtils.TakeBackNewer();
            FileUtils.KeepMomentOfNewer();
        }
        mSaveData = FileUtils.GetXml<SaveData>(FileUtils.File_LocalSave);
        TakeOverWallClock(mSaveData);
        if (canWrite)
            LookForMissingFiles();
    }

    /// <summary>
    /// For a file that can't be opened: all are of one moment, so until the next start none is written.
    /// </summary>
    internal void LeaveFilesAlone(string locked)
    {
        canWrite = false;
        Preferences.ReadOnly = true;
        SaveTroubles.Add(SaveTrouble.Unreadable, locked);
    }

    void Watch()
    {
        if (!timer.Exists())
            timer = new Node("Saves").Add<SaveTimer>();
    }

    /// <summary>Marks a file as changed: it is written within some two seconds.</summary>
    public void DoThreadSave(EThreadWriteType type)
    {
        lock (mThreadDoing)
            mThreadList[type] = true;
        Watch();
    }

    /// <summary>
    /// Has the run written a tenth of a second after its last change, and at the latest two seconds after the first.
    /// </summary>
    internal void SaveRunSoon()
    {
        DoThreadSave(EThreadWriteType.eBattle);
        double now = Clock.UnscaledTime;
        if (runDue == Never)
            runChanged = now;
        runDue = Math.Min(now + RunAfter, runChanged + TextEvery);
    }

    /// <summary>Checks in every frame whether a write is due.</summary>
    sealed class SaveTimer : Component
    {
        protected override void Frame()
        {
            if (instance is not { } save || save.timer != this)
            {
                Node.Destroy();
                return;
            }
            HeldFiles.Patience = 0; // no fight stands still for another program
            double now = Clock.UnscaledTime;
            bool waitsForRun = save.runDue != Never;
            if (now >= save.runDue || now >= save.textDue && save.Marked(withRun: !waitsForRun))
                save.HandOver();
        }
    }

    bool Marked(bool withRun)
    {
        if (Preferences.Changed)
            return true;
        lock (mThreadDoing)
            foreach (var type in order)
                if (mThreadList[type] && (withRun || type != EThreadWriteType.eBattle))
                    return true;
        return false;
    }

    /// <summary>Gives the writer the text of all marked files. Does nothing while the writer is busy.</summary>
    internal void HandOver()
    {
        if (writer.Busy || !canWrite)
            return;
        textDue = Clock.UnscaledTime + TextEvery;
        runDue = Never;
        NoteNewFiles();
        var files = new List<(string, byte[], bool)>();
        var taken = new List<EThreadWriteType>();
        foreach (var type in order)
        {
            lock (mThreadDoing)
                if (!mThreadList[type])
                    continue;
            var (name, record) = FileOf(type);
            if (record != null)
            {
                if (FileUtils.Text(record) is not { } text)
                    continue; // reported, and tried again
                files.Add((FileUtils.GetFullPath(name), text, true));
            }
            taken.Add(type);
        }
        lock (mThreadDoing)
            foreach (var type in taken)
                mThreadList[type] = false;
        var preferences = Preferences.Take();
        if (preferences != null)
            files.Add((Preferences.FileName, Encoding.UTF8.GetBytes(preferences), false));
        if (files.Count > 0)
            writer.Take(new(files, good => Written(good, taken, preferences != null)));
    }

    (string Name, object? Record) FileOf(EThreadWriteType type) =>
        type switch
        {
            EThreadWriteType.eBattle => (BattleInBase.GetFileName(GetServerUserID()), mBattleIn),
            EThreadWriteType.eEquip => (FileUtils.File_Equip, mEquip),
            EThreadWriteType.eLocal => (FileUtils.File_LocalSave, mSaveData),
            EThreadWriteType.eGem => (FileUtils.File_Gem, mGem),
            _ => (NetCaches.GetFileName(GetServerUserID()), Requests),
        };

    // On the writer's thread. What could not be written is marked again.
    void Written(bool good, List<EThreadWriteType> types, bool preferences)
    {
        if (good)
        {
            SaveTroubles.Over(SaveTrouble.NotWritten);
            return;
        }
        lock (mThreadDoing)
            foreach (var type in types)
                mThreadList[type] = true;
        if (preferences)
            Preferences.Return();
        SaveTroubles.Add(SaveTrouble.NotWritten, FileUtils.GetPath());
    }

    /// <summary>Writes all marked files, and waits for that. False if it was impossible.</summary>
    public bool SaveNow()
    {
        if (!canWrite || !WaitForWriter())
            return false;
        if (!Marked(withRun: true))
            return true;
        HandOver();
        return WaitForWriter() && !Marked(withRun: true);
    }

    /// <summary>
    /// Waits until the writer has finished. False if that takes more than ten seconds or, unless the game ends, if another
    /// program holds a file for more than one.
    /// </summary>
    public bool WaitForWriter() => writer.Wait(LongestWait);

    void Leave(bool away)
    {
        if (away)
            SaveNow();
    }

    void Close()
    {
        writer.Ending = Stopwatch.StartNew();
        SaveNow();
        Forget();
    }

    // The next use reads the files again.
    void Forget()
    {
        writer.End();
        Preferences.Carried = false;
        App.Paused -= Leave;
        App.Ended -= Close;
        owned?.Dispose();
        if (instance == this)
            instance = null;
    }

    /// <summary>As if the program had been ended, or killed, and started again.</summary>
    internal static void Restart() => instance?.Close();

    internal static void Kill() => instance?.Forget();
}
