using Engine.App;

namespace Kilnheart;

/// <summary>
/// Fixed answers about the platform and the build. Whoever must know what machine this really is asks Device.
/// </summary>
public static class PlatformHelper
{
    /// <summary>Part of every request to a server.</summary>
    public static ushort GetAppVersionCode() => NetConfig.AppVersion;

    /// <summary>Shown to the player.</summary>
    public static string GetAppVersionName() => NetConfig.AppVersionName;

    public static string GetUUID() => Device.InstallationId;

    public static bool IsFringe() => false;

    /// <summary>Room that pages leave free at the upper and the lower edge of the screen.</summary>
    public static float GetFringeHeight() => 0;

    public static float GetBottomHeight() => 0;

    public static bool GetFlagShip() => false;

    public static bool IsEditor() => false;

    public static bool IsAndroid() => true;

    public static bool IsIOS() => false;
}
