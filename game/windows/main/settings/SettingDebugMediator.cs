/*
 * Builds a tuning window from a table of settings. OnRegisterOnce wires the closing buttons, then
 * Bind joins each row's slider and label to one preference, stored as text. A drag turns the
 * slider's share into a number, shows and stores it, then tells OnValueChange.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>The window with a slider for each of the input settings. The developer's tools open it.</summary>
public sealed partial class SettingDebugMediator() : WindowMediator("SettingDebugUIPanel")
{
    /// <param name="Steps">Steps within a whole number: 100 for a value with two decimals.</param>
    sealed record Setting(string Key, decimal Least, decimal Most, decimal Usual, int Steps = 1);

    /// <summary>
    /// A key names both the preference and the row's node under offset/Plate, and must equal the
    /// name its property passes to Number.
    /// </summary>
    static readonly Setting[] settings =
    [
        new(nameof(DoubleClick), Least: .05m, Most: .5m, Usual: .3m, Steps: 100),
        new(nameof(AbsorbDelay), Least: 0, Most: 1000, Usual: 300),
        new(nameof(JoyScaleBG), Least: 70, Most: 130, Usual: 100),
        new(nameof(JoyScaleTouch), Least: 40, Most: 130, Usual: 100),
        new(nameof(JoyRadius), Least: 50, Most: 150, Usual: 100),
    ];

    protected override void OnRegisterOnce()
    {
        foreach (string button in (string[])["offset/Plate/Button_Close", "offset/Button_Shadow"])
            MonoView!.Find(button)!.Get<ButtonCtrl>()!.onClick = static () =>
                WindowUI.CloseWindow(WindowID.WindowID_SettingDebug);
        foreach (var setting in settings)
            Bind(MonoView!.Find("offset/Plate/" + setting.Key)!, setting);
    }

    protected override void OnLanguageChange() { }

    static void Bind(Node row, Setting setting)
    {
        var slider = row.GetBelow<Slider>()!;
        var label = row.Find("Text")!.Get<Label>()!;
        decimal range = setting.Most - setting.Least;
        decimal stored = decimal.TryParse(GetValue(setting.Key, ""), out decimal value) ? value : setting.Usual;
        label.Text = stored.ToString();
        // A stored 100 between 70 and 130 gives (100 - 70) / 60 = 0.5; the clamp keeps the share
        // within 0 and 1.
        slider.Share = (float)((Math.Clamp(stored, setting.Least, setting.Most) - setting.Least) / range);
        slider.Changed += share =>
        {
            // Rounds down to a step: share 0.5 of 0.05 to 0.5 is 0.275, times 100 and floored 27,
            // so 0.27.
            decimal chosen = Math.Floor((setting.Least + (decimal)share * range) * setting.Steps) / setting.Steps;
            label.Text = chosen.ToString();
            SetValue(setting.Key, label.Text);
            // Comes after the storing, so that listeners read the new value.
            OnValueChange?.Invoke();
        };
    }
}
