/*
 * Hooks the save's notice of an opened system to a request that carries the system's index.
 */
using System.Runtime.CompilerServices;
using GameProtocol;

namespace Kilnheart;

/// <summary>Tells the server which parts of the game are open for the player.</summary>
static class OpenSystems
{
#pragma warning disable CA2255 // the save may open a part before any window is there
    /// <summary>
    /// Runs when the module is loaded. The lambda looks up LocalSave.Instance only when a system
    /// opens, so connecting doesn't touch the save.
    /// </summary>
    [ModuleInitializer]
    internal static void Connect() =>
        LocalSave.OnSystemOpened = static system => LocalSave.Instance.mGuideData.send_system_open(system, null);
#pragma warning restore CA2255

    extension(LocalSave.GuideData guide)
    {
        public void send_system_open(ushort index, Action<NetResponse>? callback) =>
            NetManager.SendInternal(
                new CReqSyncGameSystemMask { m_syncMsg = new() { m_nStatusCode = index } },
                SendType.eCache,
                response => callback?.Invoke(response)
            );
    }
}
