/*
 * Fills a page of sample bars, clocks and captions with made-up values. Created sets the start
 * values and wires two buttons, Enabled puts in the texts, and Frame keeps the clock and the plain
 * bar moving. The level bar is driven by ProgressAniManager, which reports its progress to Follow.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>Bars, clocks and captions.</summary>
public sealed class WidgetBars : Component
{
    public ProgressCtrl Plain = null!;
    public ProgressTextCtrl Counted = null!;
    public ProgressCtrl Levels = null!;
    public Label Text_Level = null!;
    public ButtonCtrl Button_Count = null!;
    public ButtonCtrl Button_Exp = null!;
    public CountDownCtrl Clock = null!;
    public GoldTextCtrl[] Amount = [];
    public TextColorCtrl Layered = null!;
    public UILineCtrl Line = null!;

    readonly ProgressAniManager levels = new();
    float passed;

    protected override void Created()
    {
        Counted.max = 40;
        Counted.current = 12;
        // Steps of 14, capped at 40, then back to 0: 12, 26, 40, 0, 14, 28, 40.
        Button_Count.onClick = () =>
            Counted.PlayCount(Counted.current >= 40 ? 0 : Math.Min(40, Counted.current + 14), 1);
        levels.SetUpdate(Follow);
        // The table runs from 10 for level 1 to 200 for level 20.
        levels.Init(1, 300, Enumerable.Range(1, 20).ToDictionary(level => level, level => level * 10f));
        Levels.Value = .3f;
        Button_Exp.onClick = () => levels.Play(25);
        for (int i = 0; i < Amount.Length; i++)
        {
            Amount[i].SetCurrencyType(i + 1);
            Amount[i].SetValue(1250 * (i + 1));
        }
        Layered.FontSize = 52;
    }

    protected override void Enabled()
    {
        Layered.text = Say("game_end_newbest");
        Line.SetText(Say("GameOver_Items"));
        ShowLevel(levels.currentlevel);
    }

    void ShowLevel(int level) => Text_Level.Text = $"{Texts.Level} {level}";

    void Follow(ProgressAniManager.ProgressTransfer now)
    {
        Levels.Value = now.percent;
        // The bar follows each report, but the caption changes and springs back from 1.4 times its
        // size just on a new level.
        if (!now.islevelup)
            return;
        ShowLevel(now.currentlevel);
        Text_Level.Node.ScaleTo(1, .25f).From(new Vector3(1.4f));
    }

    protected override void Frame()
    {
        // Stays below 90 and starts again from 0. The clock gets whole numbers cut off, so 89.5
        // left shows as 89.
        passed = (passed + Updater.delta) % 90;
        Clock.Refresh((ulong)(90 - passed), passed / 90);
        // Swings between 0 and 1, starting at .5.
        Plain.Value = .5f + .5f * MathF.Sin(passed * 1.4f);
    }
}
