/*
 * Hands experience and its maximum to the bar; a maximum below 1 is reported instead, and the bar
 * keeps its last numbers.
 */
namespace Kilnheart;

/// <summary>Experience as a bar with its numbers.</summary>
public sealed class CurrencyExpCtrl : Component
{
    public ProgressTextCtrl ProgressTextBar = null!;

    public void SetProgress(int current, int max)
    {
        if (max < 1)
        {
            SdkManager.Bugly_Report(nameof(CurrencyExpCtrl), $"SetProgress({current}, {max}) is invalid!");
            return;
        }
        ProgressTextBar.max = max;
        ProgressTextBar.current = current;
    }
}
