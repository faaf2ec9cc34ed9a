using Engine.App;
using Engine.Drawing;

namespace Kilnheart;

// How large the screen is, and how finely the battle is drawn on it.
public static partial class GameLogic
{
    public const int DesignWidth = 720;
    public const int DesignHeight = 1280;

    const int MostPixels = 1080;
    const string SettingQuality = "SettingQuality";
    static readonly int[] mQualitys = [480, 720, MostPixels];

    public static int Width { get; set; } = DesignWidth;
    public static int Height { get; set; } = DesignHeight;
    public static float WidthScale => Width / (float)DesignWidth;
    public static float HeightScale => Height / (float)DesignHeight;

    /// <summary>For what has to shrink with the width on slim screens.</summary>
    public static float WidthScaleAll => WidthScale < HeightScale ? WidthScale / HeightScale : 1;

    /// <summary>As if it were 1280 high.</summary>
    public static Vector2 ScreenSize { get; private set; }

    /// <summary>What of the design's width is seen when the design's height fills the screen.</summary>
    public static float WidthReal => Math.Min(Width / (float)Height * DesignHeight, DesignWidth);

    /// <summary>Once, when the window is there: later the player may resize it, and the picture is scaled.</summary>
    public static void SetScreen(int width, int height)
    {
        Width = DesignWidth;
        Height = (int)(height * (float)DesignWidth / width);
        ScreenSize = new(width * DesignHeight / (float)height, DesignHeight);
    }

    /// <summary>1 to 3, as the player chose it.</summary>
    public static int QualityID
    {
        get =>
            Math.Clamp(
                PlayerPrefsEncrypt.GetInt(SettingQuality, PlatformHelper.GetFlagShip() ? 3 : 2),
                1,
                mQualitys.Length
            );
        set => PlayerPrefsEncrypt.SetInt(SettingQuality, value);
    }

    /// <summary>For the battle: as the player chose it. For the menu: as fine as it gets.</summary>
    public static void UpdateResolution() => SetResolution(mQualitys[QualityID - 1]);

    public static void ResetMaxResolution() => SetResolution(MostPixels);

    /// <summary>Fills the parent's rectangle.</summary>
    public static void ResetRectTransform(Node node)
    {
        node.MakeRect().OffsetMin = node.MakeRect().OffsetMax = default;
        node.LocalPosition = default;
        node.LocalScale = Vector3.One;
    }

    /// <summary>A smaller screen keeps its own size.</summary>
    static void SetResolution(int width)
    {
        width = Math.Min(width, Device.ScreenWidth);
        if (Picture.WorldWidth == width)
            return;
        Debugger.Log($"SetResolution w {width} h {width * Device.ScreenHeight / Device.ScreenWidth}");
        Picture.WorldWidth = width;
    }
}
