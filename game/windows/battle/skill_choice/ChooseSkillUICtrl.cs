using Engine.Interface;
using static Kilnheart.ChooseSkillProxy;

namespace Kilnheart;

public sealed class ChooseSkillModuleMediator() : MediatorBase("ChooseSkillUIPanel");

/// <summary>Three reels stop on three skills, and the player takes one. Play stands meanwhile.</summary>
public sealed class ChooseSkillUICtrl : MediatorCtrlBase
{
    internal const int SkillCount = 9;
    const int FirstReelSlots = 10;
    const int MoreSlotsPerReel = 5;
    const int RedrawsPerRun = 3;
    const int GuardFightSeconds = 5;
    const float NotchSeconds = .15f;

    public ChooseSkillColumnCtrl[] columns = null!;
    public Label Text_Level = null!;
    public Label Text_Content = null!;
    public Label txt_Des = null!;
    public Label Text_TimeLimit = null!;
    public Label Text_Redraws = null!;
    public Node Notch = null!;
    public Node timeLimitObj = null!;

    /// <summary>Covers all else while the reels spin, so that nobody takes what he has not seen. A tap lets them land.</summary>
    public ButtonCtrl cantclickObj = null!;
    public ButtonCtrl btn_sure = null!;
    public ButtonCtrl btn_refresh = null!;

    /// <summary>None while the window is closed.</summary>
    Transfer? mTransfer;
    float secondsLeft;

    /// <summary>The skill that confirming takes.</summary>
    public int currentSkillId { get; private set; }

    static int RedrawsLeft => Math.Max(0, RedrawsPerRun - LocalSave.Instance.GetSkillRefreshCount());

    public override void OnInit()
    {
        foreach (var column in columns)
            column.button.onClick = () => Select(column);
        columns[0].OnLanded = ShowContent;
        columns[^1].OnLanded = OnReelsLanded;
        cantclickObj.onClick = () => Array.ForEach(columns, static column => column.Land());
        btn_sure.onClick = Confirm;
        btn_refresh.onClick = Redraw;
    }

    public override void OnOpen()
    {
        if (!WindowArguments.Take(nameof(ChooseSkillProxy), nameof(ChooseSkillUICtrl), ref mTransfer))
        {
            Leave();
            return;
        }
        GameLogic.Release.Game.JoyEnable(false);
        MakeRoomForMatchStrip();
        Spin();
    }

    public override void OnClose()
    {
        if (mTransfer is not { } closed)
            return;
        mTransfer = null;
        GameLogic.Release.Game.JoyEnable(GameLogic.Self?.GetIsDead() == false);
        Facade.Instance.SendNotification(NotifyConst.BATTLE_CHOOSESKILL_TO_BATTLE_CLOSE);
        if (closed.type == ChooseSkillType.eFirst || GameLogic.Self is not { } hero)
            return;
        hero.OnLevelUp?.Invoke(hero.m_EntityData.GetLevel());
        GameLogic.Room?.EventClose(new() { windowid = WindowID.WindowID_ChooseSkill });
    }

    public override void OnLanguageChange()
    {
        ShowRedraws();
        if (mTransfer == null)
            return;
        Text_Content.Text = mTransfer.type == ChooseSkillType.eFirst ? "" : Say("LevelUpSkill_选择");
        Text_Level.Text = mTransfer.type switch
        {
            ChooseSkillType.eFirst => Say("LevelUpSkill_初始"),
            _ when GameLogic.Self?.m_EntityData.IsMaxLevel() == true => Say("LevelUpSkill_MaxLevel"),
            _ => Say("LevelUpSkill_升到了", LocalSave.Instance.nowLevel),
        };
    }

    protected override void Frame()
    {
        // A hand that was clicking when it opened gets no answer before it rests.
        if (!timeLimitObj.Active || WindowUI.IsCovered(Node) || PressSeries.IsMixed)
            return;
        secondsLeft -= Clock.UnscaledDelta;
        Text_TimeLimit.Text = Utils.Ceil(secondsLeft).ToString();
        if (secondsLeft <= 0)
            Confirm();
    }

    /// <summary>A match's clock and scores run on, and stand where the title would be.</summary>
    void MakeRoomForMatchStrip()
    {
        bool inMatch = GameLogic.Release.Mode.GetMode() == GameMode.eMatchDefenceTime;
        Text_Level.Node.Active = !inMatch;
        Text_Content.Node.Active = !inMatch;
    }

    void Spin()
    {
        var skills = DrawSkills(mTransfer!.type);
        if (skills.Count == 0)
        {
            Leave();
            return;
        }
        foreach (var (index, three) in FillReels(skills).Chunk(SkillCount / columns.Length).Index())
            columns[index].Spin(three, FirstReelSlots + MoreSlotsPerReel * index);
        cantclickObj.Node.Active = true;
        Select(columns[0]);
        secondsLeft = GuardFightSeconds;
        timeLimitObj.Active = GameLogic.Release.Mode.GetMode() == GameMode.eChallenge103;
    }

    /// <summary>
    /// A run that is taken up again shows the offer that was open when it stopped. Those that follow are the same too.
    /// </summary>
    static List<int> DrawSkills(ChooseSkillType type)
    {
        var save = LocalSave.Instance;
        if (save.BattleIn_GetIn() && save.BattleIn_GetLevelUpSkills() is { } saved)
            return saved;
        if (GameLogic.Self is not { } hero)
            return [];
        int? occasion = type == ChooseSkillType.eLevel ? save.BattleIn?.levelupstaken : GameLogic.BattleData.Room;
        var drawn = Chance.Replay(
            save.BattleIn_GetSeedOf($"{type} {occasion} {RedrawsLeft}"),
            () => type == ChooseSkillType.eFirst ? hero.GetFirstSkill9() : hero.GetSkill9()
        );
        save.BattleIn_UpdateLevelUpSkills((int)type, drawn);
        return drawn;
    }

    /// <summary>The reels stop on the first, fifth and ninth skill. With too few to fill them, those three still differ.</summary>
    static IEnumerable<int> FillReels(List<int> skills)
    {
        const int OfferSpacing = 4;
        if (skills.Count == SkillCount)
            return skills;
        return Enumerable
            .Range(0, SkillCount)
            .Select(i => skills[(i % OfferSpacing == 0 ? i / OfferSpacing : i) % skills.Count]);
    }

    void Select(ChooseSkillColumnCtrl chosen)
    {
        foreach (var column in columns)
            column.ShowSelected(column == chosen);
        currentSkillId = chosen.Offer;
        ShowContent();
        timeLimitObj.Active = false;
        Tweens.Kill(Notch);
        Notch.PlaceXTo(chosen.Node.LocalPosition.X, NotchSeconds).Unscaled();
        Facade.Instance.SendNotification(NotifyConst.BATTLE_CHOOSESKILL_SKILL_CHOOSE, currentSkillId);
    }

    /// <summary>A spinning reel runs through other skills' names: what its offer does is told when it stands.</summary>
    void ShowContent()
    {
        bool isSpinning = Array.Exists(columns, column => column.Offer == currentSkillId && column.IsSpinning);
        txt_Des.Text = isSpinning ? "" : Texts.GetSkillContent(currentSkillId);
    }

    void ShowRedraws()
    {
        Text_Redraws.Text = RedrawsLeft.ToString();
        btn_refresh.SetEnable(RedrawsLeft > 0);
        btn_refresh.SetDisableTips(Say("次数不足"));
    }

    void OnReelsLanded()
    {
        cantclickObj.Node.Active = false;
        Facade.Instance.SendNotification(NotifyConst.BATTLE_CHOOSESKILL_ACTION_END);
    }

    void Redraw()
    {
        if (mTransfer == null || RedrawsLeft == 0)
            return;
        LocalSave.Instance.SetSkillRefreshCount();
        ShowRedraws();
        Spin();
    }

    void Confirm()
    {
        if (mTransfer == null || GameLogic.Self is not { } hero)
            return;
        timeLimitObj.Active = false;
        hero.LearnSkill(currentSkillId);
        LocalSave.Instance.BattleIn_UpdateLearnSkill(currentSkillId);
        LocalSave.Instance.BattleIn_UpdateLevelUpSkills((int)ChooseSkillType.eLevel, null);
        hero.AddSkill(currentSkillId);
        TipsManager.Instance.ShowSkill(currentSkillId);
        Leave();
    }

    static void Leave() => WindowUI.CloseWindow(WindowID.WindowID_ChooseSkill);
}

public sealed class ChooseSkillExample() : RunExample(WindowID.WindowID_ChooseSkill)
{
    protected override void Show() => ChooseSkillProxy.Open(ChooseSkillType.eLevel);
}
