/*
 * Lets the player hand over one or all of a chosen good and get something in return. CheckGift
 * opens the panel with nothing chosen, OnChooseGift notes the good in chosenGood, and the two give
 * buttons lead to CheckGiveGift. That checks the day's limit and the stock, lets CampFavour.Give
 * book the gift, grants the return gift and passes the person's words to Answer, which brings the
 * chat back. A refusal leaves the panel open.
 */
using Engine.Interface;

namespace Kilnheart;

// The gift panel, which takes the chat's place until something has been given.
public sealed partial class CampRoleDetailUICtrl
{
    public Node GiftPanel = null!;
    public PropOneEquip[] Gift = [];
    public ButtonCtrl Button_GiveOne = null!;
    public ButtonCtrl Button_GiveAll = null!;
    public Label Text_GiveOne = null!;

    /// <summary>0 while none is chosen.</summary>
    int chosenGood;

    bool TakesGifts => Person.TodayGiftTime < Person.GiftLimit;

    void InitGifts()
    {
        Button_GiveOne.onClick = () => CheckGiveGift(isAll: false);
        Button_GiveAll.onClick = () => CheckGiveGift(isAll: true);
        foreach (var cell in Gift)
            cell.OnClick = OnChooseGift;
    }

    void ShowGiftPanel(bool value)
    {
        GiftPanel.Active = value;
        Chat.Node.Active = !value;
    }

    void update_redcount()
    {
        // Reads the function of each button, so the buttons must have been filled before. The gift
        // badge needs both something to give and a gift left for today.
        foreach (var button in Function)
            button.SetBadge(
                button.Function switch
                {
                    CampFunctionType.CampFunGift => Camps.Goods.ShowGift && TakesGifts,
                    CampFunctionType.CampFunLearn => Camp.HasLesson,
                    _ => false,
                }
            );
    }

    void CheckGift()
    {
        if (!Camps.Goods.ShowGift)
        {
            Camps.Tip("Gift_NotEnough");
            return;
        }
        // Clears what was chosen on an earlier visit to the panel, which also disables both give
        // buttons.
        Choose(0);
        ShowGiftPanel(true);
        // Cells and goods are paired in order, so the first cell shows good 13; cells beyond the
        // last good are left alone.
        foreach (var (cell, good) in Gift.Zip(CampFavour.Gifts))
        {
            int owned = Camps.Goods.GetCurrencyNum(good);
            cell.InitCamp(good, owned);
            cell.Image_Icon.Grey = owned == 0;
        }
    }

    void Choose(int good)
    {
        chosenGood = good;
        bool isOwned = Camps.Goods.GetCurrencyNum(good) > 0;
        foreach (var button in (ButtonCtrl[])[Button_GiveOne, Button_GiveAll])
        {
            button.SetEnable(good != 0);
            button.SetGray(isOwned);
        }
    }

    void OnChooseGift(PropOneEquip chosen)
    {
        Choose(chosen.Id);
        foreach (var cell in Gift)
            cell.SetChooseBg(cell == chosen);
    }

    void CheckGiveGift(bool isAll)
    {
        // The day's limit is checked here and not on opening, so the panel can still be looked at
        // when no more gifts are taken.
        if (!TakesGifts)
        {
            Camps.Tip("Camp_Gift_Enough");
            return;
        }
        if (chosenGood == 0)
            return;
        int owned = Camps.Goods.GetCurrencyNum(chosenGood);
        if (owned < 1)
        {
            Camps.Tip("Count_NotEnough");
            return;
        }
        // Giving all of 5 liked goods wins 5 × 40 = 200 favour, of another kind 5 × 20 = 100, and
        // either way uses up one gift of the day.
        CampFavour.Give(Person, chosenGood, isAll ? owned : 1);
        if (chosenGood == Person.GiftType)
            Host.Rejoice();
        else
            Host.Nod();
        // Reset after its last use above, so that a further gift needs a new choice.
        chosenGood = 0;
        string reward = GiveReward();
        // The empty name makes the chat show the text as it is. It is already translated here,
        // with the person's name and the reward put in, which is why the reward must be granted
        // first.
        Answer(new CampLine(Person, "", Say(Person.GiftTalk, Say(Person.Name), reward)));
        Facade.Instance.SendNotification(NotifyConst.CampUI.UpdateGiftBadge);
    }

    /// <summary>Grants the gift in return. Answers its words, which only gold and diamonds have.</summary>
    string GiveReward()
    {
        // RandomGift is read once, so what is granted and what is told are the same thing.
        switch (Person.RandomGift)
        {
            case { type: PropType.eCurrency, id: (int)CurrencyType.Gold } gold:
                Save.Modify_Gold(gold.count, updateui: false);
                CurrencyFlyCtrl.PlayGet(CurrencyType.Gold, gold.count);
                return Say("Gift_Gold", Digits.Grouped(gold.count));
            case { type: PropType.eCurrency, id: (int)CurrencyType.Diamond } diamonds:
                Save.Modify_Diamond(diamonds.count, updateui: false);
                CurrencyFlyCtrl.PlayGet(CurrencyType.Diamond, diamonds.count);
                return Say("Gift_Diamonds", diamonds.count);
            case { type: not PropType.eCurrency } thing:
                Rewards.Grant([thing]);
                return "";
            // No gift, or a currency other than gold and diamonds, grants nothing.
            default:
                return "";
        }
    }
}
