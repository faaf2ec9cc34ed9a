/*
 * Offers a skill in return for maximum health. Begin draws the deal and one of its prices and
 * shows both, with LostHealth working out the number for the text. Sign gives the skill, applies
 * the price and closes the window, while the cancel button only closes it.
 */
using Engine.Interface;

namespace Kilnheart;

public sealed class EventDemonMediator() : MediatorBase("EventDemonUIPanel");

public sealed class EventDemonExample() : RunExample(WindowID.WindowID_EventDemon);

/// <summary>The demon sells a skill for a share of the hero's health.</summary>
public sealed class EventDemonUICtrl() : EventUICtrl(WindowID.WindowID_EventDemon)
{
    public ButtonCtrl buttonok = null!;
    public ButtonCtrl buttoncancel = null!;
    public Label text_content1 = null!;
    public Label text_content2 = null!;
    public Label txt_Des = null!;
    public Image image_2 = null!;

    /// <summary>
    /// Set together with the price, once both rows are found, so neither may be read before Begin
    /// has succeeded.
    /// </summary>
    Room_eventdemontext2skill deal = null!;
    Room_eventdemontext2lose price = null!;

    public override void OnInit()
    {
        buttonok.onClick = Sign;
        buttoncancel.onClick = Leave;
    }

    protected override bool Begin(EntityHero hero)
    {
        int drawn = GameLogic.Release.Form.GetRandomID(GameFormManager.DemonSkill);
        // The row must exist and list at least one price to draw from; otherwise there is no offer
        // and the window closes.
        if (Tables.Room_eventdemontext2skill.GetBeanById(drawn) is not { Loses: [_, ..] prices } offer)
            return false;
        if (Tables.Room_eventdemontext2lose.GetBeanById(prices[GameLogic.Random(0, prices.Length)]) is not { } loss)
            return false;
        deal = offer;
        // Has to be set before the texts, since LostHealth reads it.
        price = loss;
        text_content1.Text = $"{Say("失去")} {Digits.Grouped(LostHealth(hero))} {Say(price.Content1)}";
        text_content2.Text = SayValue("获得技能", Texts.GetSkillName(deal.GetID));
        txt_Des.Text = Texts.GetSkillContent(deal.GetID);
        image_2.Sprite = SpriteManager.GetSkillIconByID(deal.GetID);
        return true;
    }

    protected override void End() => GameLogic.Self?.OnMissDemon?.Invoke();

    /// <summary>
    /// By how much the maximum health will fall. It is cut to whole points before and after, so its share alone can be one off.
    /// </summary>
    long LostHealth(EntityHero hero)
    {
        if (Tables.Goods_food.GetBeanById(price.LoseID) is not { Values: [var share, ..] })
            return 0;
        var health = hero.m_EntityData.attribute.HPValue;
        // A separate value with the hero's count and percent plus the loss, so that a preview
        // changes nothing on the hero.
        var rest = new EntityAttributeBase.ValueBase(health.ValueCount);
        rest.UpdateValuePercent(health.ValuePercent + Goods_goods.GetGoodData(share).value);
        // The rest counts as at least 1: with a maximum of 500 and a rest of 0, the text says 499.
        return Math.Abs(hero.m_EntityData.MaxHP - Math.Max(1, rest.Value));
    }

    void Sign()
    {
        if (GameLogic.Self is not { } hero)
            return;
        hero.AddSkill(deal.GetID);
        // The form is told the row's EventID, not the id of the skill.
        GameLogic.Release.Form.RemoveID(GameFormManager.DemonSkill, deal.EventID);
        TipsManager.Instance.ShowSkill(deal.GetID);
        // The same LoseID from which LostHealth took the number shown.
        hero.GetGoods(price.LoseID);
        Leave();
    }
}
