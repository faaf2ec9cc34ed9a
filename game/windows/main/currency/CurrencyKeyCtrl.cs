using Engine.Interface;

namespace Kilnheart;

/// <summary>Energy as a bar with its numbers. What is owed fills a second bar and changes the icon.</summary>
public sealed class CurrencyKeyCtrl : Component
{
    public ProgressTextCtrl ProgressTextBar = null!;
    public ProgressCtrl ProgressBar = null!;
    public Image Image_Key = null!;

    public void SetProgress(int current, int max)
    {
        if (max < 1)
        {
            SdkManager.Bugly_Report(nameof(CurrencyKeyCtrl), $"SetProgress({current}, {max}) is invalid!");
            return;
        }
        int owed = Math.Max(0, -current);
        ProgressTextBar.max = max;
        ProgressTextBar.current = Math.Max(0, current);
        if (current < 1)
            ProgressTextBar.SetText(owed.ToString());
        ProgressBar.Value = owed / (float)max;
        Image_Key.Sprite = SpriteManager.GetUICommon(owed > 0 ? "Currency_Key2" : "Currency_Key");
    }
}
