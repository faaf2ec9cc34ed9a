using Engine.Interface;

namespace Kilnheart;

/// <summary>A challenge's goal, rules and reward, and the button that starts it.</summary>
public sealed class ChallengeInfoCtrl : Component
{
    const float PopSeconds = .25f;

    public Label Text_Stage = null!;
    public Label Text_Success = null!;

    public Label Text_RewardCount = null!;
    public Image Image_RewardIcon = null!;
    public ChallengeConditionUICtrl mConditionUICtrl = null!;
    public ButtonCtrl Button_Challenge = null!;

    Stage_Level_activity? stage;

    /// <summary>Prepares the challenge, which then tells its goal and rules.</summary>
    public void Show(Stage_Level_activity row)
    {
        stage = row;
        GameLogic.BattleData.Challenge_Init(row.ID);
        Button_Challenge.On = true;
        Button_Challenge.onClick = () =>
        {
            WindowUI.CloseWindow(WindowID.WindowID_Challenge);
            GameLogic.PlayBattle_Activity(row.ID);
        };
        ShowTexts();
        Tweens.Kill(Node);
        Node.LocalScale = Vector3.Zero;
        Node.ScaleTo(1, PopSeconds).Ease(Ease.BackOut);
    }

    public void Hide()
    {
        Tweens.Kill(Node);
        Node.ScaleTo(0, PopSeconds).Ease(Ease.BackIn);
    }

    public void ShowTexts()
    {
        if (stage == null)
            return;

        Text_Stage.Text = Say("Challenge_Title", ChallengeOneCtrl.NumberOf(stage));
        Text_Success.Text = GameLogic.BattleData.Challenge_GetSuccessString();
        mConditionUICtrl.Init();
        ShowReward(stage);
    }

    void ShowReward(Stage_Level_activity row)
    {
        if (row.Reward is not [var type, var id, var count, ..])
        {
            SdkManager.Bugly_Report(nameof(ChallengeUICtrl), $"ActiveData[{row.ID}] reward.length < 3");
            return;
        }
        var tables = LocalModelManager.Instance;
        bool isCurrency = (PropType)type == PropType.eCurrency;
        Text_RewardCount.Text = isCurrency ? Digits.Grouped(count) : Say("{0}个", count);
        Image_RewardIcon.Sprite = (PropType)type switch
        {
            PropType.eCurrency => SpriteManager.GetUICommonCurrency((CurrencyType)id),
            PropType.eEquip => SpriteManager.GetEquip(tables.Equip_equip.GetBeanById(id)?.EquipIcon ?? 0),
            PropType.eGift => SpriteManager.GetCard(tables.Skill_slotout.GetBeanById(id)?.GroupID ?? 0),
            _ => Image_RewardIcon.Sprite,
        };
    }
}
