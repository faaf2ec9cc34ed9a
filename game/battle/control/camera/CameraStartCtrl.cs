using Engine.Drawing;

namespace Kilnheart;

/// <summary>The zoom that opens a battle. Its sizes keep the same width of the world in view on every screen.</summary>
sealed class CameraStartCtrl(Camera camera, Action? onEnd)
{
    const float Seconds = .35f;

    readonly double starttime = Updater.AliveTime;

    public static float StartSize => 6 * AspectFactor;
    public static float EndSize => 11.5f * AspectFactor;

    public Action? OnEnd => onEnd;

    /// <summary>1 on a screen of 9 : 16, more on taller ones.</summary>
    static float AspectFactor => GameLogic.HeightScale / GameLogic.WidthScale;

    /// <summary>False once the zoom has ended.</summary>
    public bool Update()
    {
        float share = Math.Min(Clock.Since(starttime) / Seconds, 1);
        camera.Size = float.Lerp(StartSize, EndSize, share);
        return share < 1;
    }
}
