using Engine.Assets;

namespace Kilnheart;

/// <summary>
/// Loads one asset in the background and is gone when it has answered. Whoever holds it can call the load off with
/// DeInit.
/// </summary>
public sealed class LoadSyncCtrl : Component
{
    public bool bComplete { get; private set; }

    /// <summary>complete: called in a later frame, with none where there is no such asset.</summary>
    public static LoadSyncCtrl? Load<T>(string path, Action<T?>? complete)
        where T : class
    {
        if (complete == null)
            return null;
        var load = new Node(Utils.FormatString("LoadSyncCtrl.Load[{0}]", path)).Add<LoadSyncCtrl>();
        Resources.LoadLater<T>(
            path,
            load,
            asset =>
            {
                load.bComplete = true;
                complete(asset);
                load.DeInit();
            }
        );
        return load;
    }

    public void DeInit() => Node.DestroyNow();
}
