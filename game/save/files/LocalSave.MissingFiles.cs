using Engine.Files;

namespace Kilnheart;

// A file that this player has had, and that is gone together with its backup, is no new one: a folder that was synchronised
// or restored in part may get it back. Until the player says otherwise nothing is written over it.
public sealed partial class LocalSave
{
    static readonly string[] records = [FileUtils.File_LocalSave, FileUtils.File_Equip, FileUtils.File_Gem];

    readonly Queue<string> missing = [];

    /// <summary>The full path of a file that should be here; null if none is missing.</summary>
    public string? MissingFile => missing.TryPeek(out string? path) ? path : null;

    static string PathOf(string name) =>
        name == Preferences.FileName ? DataFolder.Full(name) : FileUtils.GetFullPath(name);

    internal static bool IsThere(string name) =>
        AtomicFiles.Read(PathOf(name), File.Exists) || File.Exists(PathOf(name) + AtomicFiles.Backup);

    void LookForMissingFiles()
    {
        foreach (string name in FilesToExpect().Where(static name => !IsThere(name)))
            missing.Enqueue(PathOf(name));
        if (MissingFile is { } first)
            LeaveFilesAlone(first);
        else
            NoteFilesThere();
    }

    IEnumerable<string> FilesToExpect()
    {
        if (IsThere(FileUtils.File_LocalSave) && mSaveData.files.Count > 0)
            return mSaveData.files;
        // Nobody has noted them: the main file is gone, or from an older game.
        bool hasPlayed = IsThere(FileUtils.File_LocalSave)
            ? mSaveData.mStage.MaxLevel > 0 || mSaveData.userInfo.Level > 1
            : HasTraces();
        if (!hasPlayed)
            return [];
        string[] ofEveryPlayer = [FileUtils.File_LocalSave, FileUtils.File_Equip, Preferences.FileName];
        return FileUtils.HasInlaidGems() ? [.. ofEveryPlayer, FileUtils.File_Gem] : ofEveryPlayer;
    }

    /// <summary>Whether somebody has played here whose main file is gone.</summary>
    static bool HasTraces() =>
        records.Any(IsThere) || UPlayerUtils.HasKey(UDataSupportImpl.CountKey + UConstants.COIN_ID);

    void NoteFilesThere()
    {
        string[] all = [.. records, BattleInBase.GetFileName(GetServerUserID()), Preferences.FileName];
        mSaveData.files.Clear();
        mSaveData.files.UnionWith(all.Where(IsThere));
    }

    /// <summary>The main file tells of each file that is written with it for the first time.</summary>
    void NoteNewFiles()
    {
        foreach (var type in order)
            if (type != EThreadWriteType.eNet && IsMarked(type) && mSaveData.files.Add(FileOf(type).Name))
                DoThreadSave(EThreadWriteType.eLocal);
        if (Preferences.Changed && mSaveData.files.Add(Preferences.FileName))
            DoThreadSave(EThreadWriteType.eLocal);
    }

    bool IsMarked(EThreadWriteType type)
    {
        lock (mThreadDoing)
            return mThreadList[type];
    }

    /// <summary>
    /// The player doesn't wait for the missing file. Once that is said of each, what they held begins anew, and all is written
    /// again.
    /// </summary>
    public void GoOnWithoutMissingFile()
    {
        missing.Dequeue();
        if (missing.Count > 0)
            return;
        if (!IsThere(FileUtils.File_LocalSave))
            FileUtils.GiveUpUnreadable();
        Preferences.ReadOnly = false;
        canWrite = true;
        SaveTroubles.Over(SaveTrouble.Unreadable);
        NoteFilesThere();
        DoThreadSave(EThreadWriteType.eLocal);
    }
}
