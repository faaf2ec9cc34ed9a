using Engine.Files;

namespace Kilnheart;

/// <summary>How this device's player has tuned the joystick and the picking up of drops.</summary>
public sealed partial class SettingDebugMediator
{
    /// <summary>Runs after every change of a value.</summary>
    public static Action? OnValueChange;

    /// <summary>Seconds within which two taps are a double tap.</summary>
    public static float DoubleClick => Number("DoubleClick", .3f);

    /// <summary>Milliseconds that a drop lies before it can be collected.</summary>
    public static int AbsorbDelay => (int)Number("AbsorbDelay", 0);

    /// <summary>In percent, like the two that follow.</summary>
    public static int JoyScaleBG => (int)Number("JoyScaleBG", 100);
    public static int JoyScaleTouch => (int)Number("JoyScaleTouch", 100);
    public static int JoyRadius => (int)Number("JoyRadius", 100);

    public static string GetValue(string name, string defaultValue) => Preferences.Get(name, defaultValue);

    public static void SetValue(string name, string value) => Preferences.Set(name, value);

    static float Number(string name, float otherwise) =>
        float.TryParse(GetValue(name, ""), out float value) && float.IsFinite(value) && value >= 0 ? value : otherwise;
}
