using Engine.Interface;

namespace Kilnheart;

/// <summary>The first tab of the corps: its name and rank, what the next level brings, and the buttons that buy it.</summary>
public sealed class CorpsOverview : Component
{
    internal const int ExpPerUpgrade = 300;
    const float FillSeconds = .5f;
    const float RefillSeconds = .3f;

    public CorpsEmblem Emblem = null!;
    public CorpsBonuses Bonuses = null!;
    public Label Text_Name = null!;
    public Label Text_NameTitle = null!;
    public Label Text_Level = null!;
    public Label Text_Exp = null!;
    public Progress Exp = null!;
    public ButtonCtrl Button_UpGrade = null!;
    public ButtonCtrl Button_Break = null!;
    public GoodsCost UpGradeCost = null!;
    public GoodsCost BreakCost = null!;
    public Node Full = null!;

    Tween? filling;
    int shownLevel;

    static LocalSave Save => LocalSave.Instance;
    static bool IsAtTop => Save.GetUserInfo().MercenaryLevel >= Save.maxMercenaryLevel;

    public void Refresh()
    {
        var level = CorpsLevels.Current;
        Emblem.Show(level);
        Bonuses.Show(level, IsAtTop ? null : CorpsLevels.Row(level.Level + 1));
        Text_NameTitle.Text = SayValue("名称");
        Text_Name.Text = Save.GetUserInfo().MercenaryName;
        Text_Level.Text = CorpsLevels.Title(level);

        Full.Active = IsAtTop;
        Button_Break.Node.Active = !IsAtTop && Save.CheckNeedBreak();
        Button_UpGrade.Node.Active = !IsAtTop && !Save.CheckNeedBreak();
        UpGradeCost.Show(level.CostUpType, level.CostUpNum);
        BreakCost.Show(level.CostBreakType, level.CostBreakNum);
        ShowExp(level);
    }

    // Both end in a notification that repaints the page.
    protected override void Created()
    {
        Button_UpGrade.onClick = OnclickUpGrade;
        Button_Break.onClick = OnclickBreak;
    }

    static void OnclickUpGrade()
    {
        var level = CorpsLevels.Current;
        if (!IsAtTop && !Save.CheckNeedBreak() && GoodsCost.TryPay(level.CostUpType, level.CostUpNum))
            Save.AddUserMercenaryExp(ExpPerUpgrade);
    }

    static void OnclickBreak()
    {
        var level = CorpsLevels.Current;
        if (!IsAtTop && Save.CheckNeedBreak() && GoodsCost.TryPay(level.CostBreakType, level.CostBreakNum))
            Save.MercenaryBreak();
    }

    /// <summary>A bar whose level was just left runs full before it shows the new one.</summary>
    void ShowExp(Mercenary_Mercenary level)
    {
        long exp = IsAtTop ? level.needExp : Save.GetUserInfo().MercenaryExp;
        float share = Math.Min(1, exp / (float)level.needExp);
        bool gainedLevel = shownLevel != 0 && level.Level > shownLevel;
        shownLevel = level.Level;
        string gain = Button_UpGrade.Node.Active ? $" <color=#a8f07a>+{ExpPerUpgrade}</color>" : "";
        Text_Exp.Text = $"{Digits.Grouped(exp)}{gain}/{Digits.Grouped(level.needExp)}";
        filling?.Kill();
        filling = Tweens.Sequence(this).Unscaled();
        if (gainedLevel)
            filling.Then(FillTo(1, FillSeconds)).Then(FillTo(share, RefillSeconds).From(0f));
        else
            filling.Then(FillTo(share, FillSeconds));
    }

    Tween FillTo(float share, float seconds) => Tweens.To(() => Exp.Value, value => Exp.Value = value, share, seconds);
}
