using Engine.Interface;

namespace Kilnheart;

public sealed class MercenaryLevelUpMediator() : MediatorBase("MercenaryLevelUpUIPanel");

/// <summary>Celebrates a new level of the corps. It is opened while the save still holds the old one.</summary>
public sealed class MercenaryLevelUpUICtrl : MediatorCtrlBase
{
    public Label Text_Title = null!;
    public CorpsEmblem Before = null!;
    public CorpsEmblem After = null!;
    public CorpsBonuses Bonuses = null!;
    public ButtonCtrl Button_Close = null!;

    Mercenary_Mercenary curData = null!;
    int powerBefore;

    public override void OnInit() => Button_Close.onClick = Leave;

    public override void OnOpen()
    {
        powerBefore = LocalSave.Instance.Power;
        curData = CorpsLevels.Current;
        SoundUIType.eLevelUp.Play();
    }

    public override void OnLanguageChange()
    {
        var nextData = CorpsLevels.Row(curData.Level + 1);
        Text_Title.Text = Say(curData.Level % CorpsLevels.LevelsPerRank == 0 ? "突破成功" : "升级成功");
        Before.Show(curData);
        After.Show(nextData);
        Bonuses.Show(curData, nextData);
    }

    void Leave()
    {
        WindowUI.CloseWindow(WindowID.WindowID_MercenaryLevelUp);
        WindowUI.ShowPowerChangeUI(powerBefore);
    }
}
