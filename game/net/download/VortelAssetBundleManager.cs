using System.Security.Cryptography;
using Engine.Files;

namespace Kilnheart;

/// <summary>
/// Fetches further maps, one file after the other, and keeps them. A file is used only if it is the very one that the
/// build expects.
/// </summary>
public sealed class VortelAssetBundleManager : Singleton<VortelAssetBundleManager>
{
    public static readonly string[] MapName = ["map4", "map5"];
    const int version = 1;

    Routine? download;
    CancellationTokenSource? stop;
    Action? downLoadOverAC;
    int downloadIndex;
    float progress;
    bool isDownloadOver,
        started;

    /// <summary>The last attempt to fetch all maps has ended without them.</summary>
    public bool HasFailed { get; private set; }
    public string curDownLoadBundleName { get; private set; } = "";

    /// <summary>The map that was loaded last, until a run begins.</summary>
    public byte[]? mapBundle { get; private set; }

    /// <summary>Gets the bytes of an address, telling the share that has come. Tests put their own here.</summary>
    internal Func<string, Action<float>, CancellationToken, Task<byte[]>> Fetch = FetchFromServer;
    internal Func<string, string?> DigestOf = DigestOfBuild;

    // ---- all maps

    /// <summary>
    /// downOverAC: called once when all are there; of two that wait for the same download, only the later one. A failure
    /// sets HasFailed; the next attempt fetches that file anew.
    /// </summary>
    public void DownLoadAllMap(bool showProcess, Action? downOverAC)
    {
        downLoadOverAC = downOverAC;
        if (showProcess)
            WindowUI.ShowWindow(WindowID.WindowId_DownloadProcess);
        if (download is { Ended: false })
            return;
        isDownloadOver = false;
        HasFailed = false;
        downloadIndex = Array.FindIndex(MapName, name => !IsAssetBundleExist(name));
        if (downloadIndex < 0)
            Over();
        else
            Next();
    }

    void Next()
    {
        curDownLoadBundleName = MapName[downloadIndex];
        download = DownLoadAssetBundle(
            curDownLoadBundleName,
            () =>
            {
                if (++downloadIndex < MapName.Length)
                    Next();
                else
                    Over();
            },
            () => HasFailed = true
        );
    }

    void Over()
    {
        isDownloadOver = true;
        download = null;
        downLoadOverAC?.Invoke();
    }

    /// <summary>Of all files together, 0 to 100.</summary>
    public int GetDownloadProcess() =>
        isDownloadOver ? 100
        : !started ? 0
        : (int)((progress + downloadIndex) * 100) / MapName.Length;

    /// <summary>The file that was on its way will come anew the next time.</summary>
    public void CancleDownLoad()
    {
        if (download == null)
            return;
        download.Stop();
        stop?.Cancel();
        SetCacheVersion(curDownLoadBundleName, GetCacheVersion(curDownLoadBundleName) + 1);
    }

    // ---- one file

    public Routine DownLoadAssetBundle(string bundleName, Action? complete = null, Action? fail = null) =>
        this.Run(
            Get(
                bundleName,
                bytes =>
                {
                    if (bytes != null)
                    {
                        complete?.Invoke();
                        return;
                    }
                    int failed = GetCacheVersion(bundleName);
                    Log.Error(
                        $"#error: download version = {failed} of {bundleName}. The next try asks for version {failed + 1}."
                    );
                    SetCacheVersion(bundleName, failed + 1);
                    fail?.Invoke();
                }
            )
        );

    /// <summary>From the kept file, or from the server.</summary>
    public void LoadABFromCatch(string bundleName, Action? complete)
    {
        Log.Error("LoadBundle ----" + bundleName);
        Debugger.Log($"url:{Address(bundleName)}DownLoadversion = {GetCacheVersion(bundleName)}");
        this.Run(
            Get(
                bundleName,
                bytes =>
                {
                    if (bundleName.Contains("map"))
                        mapBundle = bytes;
                    complete?.Invoke();
                }
            )
        );
    }

    /// <summary>What was taken from it stays.</summary>
    public void UnloadRetainedAB() => mapBundle = null;

    IEnumerator<Wait> Get(string name, Action<byte[]?> done)
    {
        started = true;
        progress = 0;
        var bytes = Kept(name);
        if (bytes == null)
        {
            stop = new();
            var fetched = Fetch(Address(name), share => progress = share, stop.Token);
            yield return Wait.Until(() => fetched.IsCompleted);
            if (!fetched.IsCompletedSuccessfully)
                Log.Error($"#error:{fetched.Exception?.GetBaseException().Message} ({Address(name)})");
            else if (!IsExpected(name, fetched.Result))
                Log.Error($"#error:{name} is not the file that this build expects.");
            else if (DataFolder.Write(FileOf(name), fetched.Result))
                bytes = fetched.Result;
        }
        progress = bytes == null ? 0 : 1;
        yield return Wait.Frame;
        done(bytes);
    }

    static async Task<byte[]> FetchFromServer(string address, Action<float> progress, CancellationToken stop)
    {
        using var bytes = new MemoryStream();
        await WebRequests.Download(address, bytes, progress, stop);
        return bytes.ToArray();
    }

    static string? DigestOfBuild(string name) =>
        BuildSettings
            .Get("MapDigests")
            .Split(' ')
            .Select(one => one.Split('='))
            .FirstOrDefault(one => one[0] == name)
            ?.ElementAtOrDefault(1);

    static string Address(string name) => $"{BuildSettings.Get("MapServer")}/100001/v{version}/{name}";

    // ---- kept files; a higher version makes the kept one worthless

    static string FileOf(string name) => $"bundles/{name}.{GetCacheVersion(name)}";

    // One that was kept by an older build may be another file by now.
    byte[]? Kept(string name) => DataFolder.Read(FileOf(name)) is { } bytes && IsExpected(name, bytes) ? bytes : null;

    bool IsExpected(string name, byte[] bytes) => DigestOf(name) == Convert.ToHexStringLower(SHA256.HashData(bytes));

    public bool IsAssetBundleExist(string bundleName) => Kept(bundleName) != null;

    public static int GetCacheVersion(string bundleName) => Preferences.Get(bundleName, 0);

    public static void SetCacheVersion(string bundleName, int version)
    {
        DataFolder.Delete(FileOf(bundleName));
        Preferences.Set(bundleName, version);
        Preferences.Flush();
    }
}
