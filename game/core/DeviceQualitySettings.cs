namespace Kilnheart;

/// What the device can do.
public static partial class DeviceQualitySettings
{
    /// Whether the screen has a notch.
    public static bool IsLiuhai() => false;
}
