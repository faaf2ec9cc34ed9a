/*
 * Sorts the device into Low, Middle or High and tells whether its screen has a notch. The level
 * comes from the static field if it is set, else from the saved preference, else from a judgement
 * by platform, which is then saved. Apple models are judged by the number in their name, Android
 * devices by GraphicsChips and a list of weak models.
 */
using Engine.App;
using Engine.Drawing;
using Engine.Files;

namespace Kilnheart;

/// <summary>
/// The order matters: levels are compared with &gt; and &gt;= and saved as numbers. None means not
/// judged yet and equals the 0 that is read when nothing is saved.
/// </summary>
public enum QualityLevel
{
    None,
    Low,
    Middle,
    High,
}

/// <summary>
/// What the device can do, judged once and remembered. On desktops nothing has to be spared, and nobody asks for the
/// level.
/// </summary>
public static class DeviceQualitySettings
{
    const string Remembered = "systemQualityLevel";
    /// <summary>
    /// Only screens longer than this count as notched: 1920 by 1080 is exactly 16:9 and doesn't,
    /// 2340 by 1080 does.
    /// </summary>
    const float Tall = 16 / 9f;

    /// <summary>What weak phones draw of their width and height.</summary>
    const float ShareOfPixels = .6f;
    static readonly string[] notched =
    [
        "iPhone10,3",
        "iPhone10,6",
        "iPhone11,8",
        "iPhone11,6",
        "iPhone11,2",
        "iPhone12,1",
        "iPhone12,3",
        "iPhone12,5",
    ];
    /// <summary>
    /// Written in lower case, because the model is lowered before it is looked up here.
    /// </summary>
    static readonly string[] weak =
    [
        "xiaomi 2013022",
        "samsung sch-i959",
        "xiaomi mi 3",
        "xiaomi hm 1sc",
        "samsung gt-s7568i",
        "xiaomi 1s",
        "xiaomi mi 2a",
    ];
    static QualityLevel _level;

    /// <summary>
    /// A reset forgets only the field; the saved preference stays and is read at the next question.
    /// </summary>
    static DeviceQualitySettings() => Game.Resetting += static () => _level = QualityLevel.None;

    /// <summary>Whether the screen has a notch that pages must keep clear of.</summary>
    public static bool IsLiuhai() =>
        Device.Platform switch
        {
            "iOS" => DevisIsLiuhai(Device.Model),
            "Android" => Device.ScreenHeight / (float)Device.ScreenWidth > Tall,
            _ => false,
        };

    public static bool DevisIsLiuhai(string modelStr) => notched.Contains(modelStr);

    public static QualityLevel level => _level != QualityLevel.None ? _level : _level = GetQualityLevel();

    public static bool IsLoadLightMap() => level > QualityLevel.Low;

    public static bool MatchTargetLvel(QualityLevel taget) => level >= taget;

    public static QualityLevel GetQualityLevel()
    {
        var found = (QualityLevel)Preferences.Get(Remembered, 0);
        if (found == QualityLevel.None)
        {
            found = Device.Platform switch
            {
                "iOS" => OfApple(Device.Model),
                "Android" => OfAndroid(),
                _ => QualityLevel.Low,
            };
            Preferences.Set(Remembered, (int)found);
        }
        Debugger.Log("Device level " + found);
        return found;
    }

    /// <summary>model: such as iPhone10,3.</summary>
    internal static QualityLevel OfApple(string model)
    {
        // The part before the comma holds kind and generation: iPhone10,3 becomes iPhone10.
        var name = model.Split(',')[0];
        if (name.Contains("iPhone"))
            return Judge("iPhone", 6, 7);
        if (name.Contains("iPad"))
            return Judge("iPad", 5, 5);
        return name.Contains("iPod") ? QualityLevel.Low : QualityLevel.High;

        // Up to last is judged by number, above it is High: iPhone5 is Low, iPhone6 and iPhone7
        // are Middle, iPhone10 is High. A name without a readable number counts as High too.
        QualityLevel Judge(string kind, int middle, int last) =>
            !int.TryParse(name.Replace(kind, ""), out int n) || n > last ? QualityLevel.High
            : n < middle ? QualityLevel.Low
            : QualityLevel.Middle;
    }

    static QualityLevel OfAndroid()
    {
        var found = GraphicsChips.LevelOf(Device.GraphicsCard, Device.Memory, Device.ProcessorSpeed, Device.Processors);
        Debugger.LogError(Device.Model);
        // The list overrules whatever the graphics chip promised.
        if (weak.Contains(Device.Model.ToLowerInvariant()))
            found = QualityLevel.Low;
        if (found > QualityLevel.Low)
            return found;
        // Judging a device Low also narrows the world's picture: a width of 1080 becomes 648.
        Picture.WorldWidth = (int)(Picture.WorldWidth * ShareOfPixels);
        return QualityLevel.Low;
    }
}
