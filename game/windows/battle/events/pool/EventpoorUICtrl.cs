using Engine.Interface;

namespace Kilnheart;

public sealed class EventPoorMediator() : MediatorBase("EventpoorUIPanel");

public sealed class EventPoorExample() : RunExample(WindowID.WindowID_EventPoorUI)
{
    protected override void Prepare(EntityHero hero) => hero.GetSkill9().ForEach(skill => hero.AddSkill(skill));
}

/// <summary>The wishing pool takes one of the hero's skills, and gives a new choice for it.</summary>
public sealed class EventpoorUICtrl() : EventUICtrl(WindowID.WindowID_EventPoorUI)
{
    const int WishGold = 500;
    const int NoSkill = 0;

    public SkillGrid mScrollContent = null!;
    public GoldTextCtrl Price = null!;
    public ButtonCtrl buttonok1 = null!;
    public ButtonCtrl buttonAd = null!;
    public ButtonCtrl btn_close = null!;
    public Label txt_Ad = null!;

    int curSelectSkillId;

    public override void OnInit()
    {
        buttonok1.onClick = WishForGold;
        buttonAd.onClick = () => VideoPlace.Wish.Play(Wish);
        btn_close.onClick = Leave;
    }

    public override void OnLanguageChange() => txt_Ad.Text = Say(Save.isVip ? "VIP免费" : "BoxChoose_Free");

    protected override bool Begin(EntityHero hero)
    {
        buttonok1.Node.Active = !VideoPlace.Wish.IsFree();
        buttonAd.Node.Active = VideoPlace.Wish.IsOffered();
        Price.SetCurrencyType(CurrencyType.Gold);
        Price.SetValue(WishGold);
        Price.UseTextRed();
        mScrollContent.Show(Select);
        Select(NoSkill);
        return true;
    }

    protected override void End() => GameLogic.Self?.OnMissAngel?.Invoke();

    void Select(int skill)
    {
        curSelectSkillId = skill;
        mScrollContent.Select(skill);
    }

    void WishForGold()
    {
        if (curSelectSkillId == NoSkill)
            TipsUIManager.Instance.Show(Say("许愿池提示"));
        else if (TryPay(CurrencyType.Gold, WishGold, CoinExchangeSource.EBLACK_SHOP, WishForGold))
            Wish();
    }

    /// <summary>Without a chosen skill, as a free wish may be, the hero keeps all that he has.</summary>
    void Wish()
    {
        if (!IsOpen)
            return;
        GameLogic.Self?.RemoveSkill(curSelectSkillId);
        Save.BattleIn_RemoveSkill(curSelectSkillId);
        ChooseSkillProxy.Open(ChooseSkillProxy.ChooseSkillType.eWish);
        Leave();
    }
}
