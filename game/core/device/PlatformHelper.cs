using Engine.App;

namespace Kilnheart;

/// Fixed answers about the platform and the build. Whoever must know what machine this really is asks Device.
public static class PlatformHelper
{
    /// Part of every request to a server.
    public static ushort GetAppVersionCode() => NetConfig.AppVersion;
    /// Shown to the player.
    public static string GetAppVersionName() => NetConfig.AppVersionName;
    public static string GetUUID() => Device.InstallationId;

    public static bool IsFringe() => false;
    /// Room that pages leave free at the upper and the lower edge of the screen.
    public static float GetFringeHeight() => 0;
    public static float GetBottomHeight() => 0;
    public static bool GetFlagShip() => false;

    public static bool IsEditor() => false;
    public static bool IsAndroid() => true;
    public static bool IsIOS() => false;
}
