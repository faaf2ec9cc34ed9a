/*
 * Lets the player choose between a drawn skill and a heal. Begin draws a row, fills the cards and
 * selects one; a click on a card only moves the selection, and Confirm applies it and closes the
 * window. The base class calls Begin on opening and End on closing.
 */
using Engine.Interface;

namespace Kilnheart;

public sealed class EventAngelMediator() : MediatorBase("EventAngelUIPanel");

public sealed class EventAngelExample() : RunExample(WindowID.WindowID_EventAngel);

/// <summary>The angel offers a skill or a heal, and there is no way out but to take one.</summary>
public sealed class EventAngelUICtrl() : EventUICtrl(WindowID.WindowID_EventAngel)
{
    /// <summary>The skill whose name and icon stand for a heal.</summary>
    public const int HealSkill = 1100001;

    const int HealPercent = 40;
    const int LuckyHealPercent = 80;
    const float CardsApart = 344;
    const float NotchSeconds = .15f;

    public AngelGiftCtrl buttonok1 = null!;
    public AngelGiftCtrl buttonok2 = null!;
    public ButtonCtrl btn_sure = null!;
    public Label txt_Des = null!;
    public Node Notch = null!;

    AngelGiftCtrl selected = null!;
    /// <summary>
    /// The id of the drawn row, not of its skill. Confirm needs it to remove the row from the form.
    /// </summary>
    int formid;

    public override void OnInit()
    {
        buttonok1.button.onClick = () => Select(buttonok1);
        buttonok2.button.onClick = () => Select(buttonok2);
        btn_sure.onClick = Confirm;
    }

    /// <summary>
    /// The heal needs no row, so there is always something to offer and the result is never false.
    /// </summary>
    protected override bool Begin(EntityHero hero)
    {
        formid = GameLogic.Release.Form.GetRandomID(GameFormManager.AngelSkill);
        var offer = Tables.Room_eventangelskill.GetBeanById(formid);
        buttonok1.Node.Active = offer != null;
        if (offer != null)
            buttonok1.Show(offer.GetID);
        buttonok2.Show(HealSkill);
        var healCard = buttonok2.Node.MakeRect();
        // Beside a skill the heal stands at 344 / 2 = 172; alone it takes the middle.
        healCard.Place = healCard.Place with { X = offer == null ? 0 : CardsApart / 2 };
        Select(offer == null ? buttonok2 : buttonok1);
        return true;
    }

    protected override void End() => GameLogic.Self?.OnMissAngel?.Invoke();

    void Select(AngelGiftCtrl gift)
    {
        selected = gift;
        buttonok1.ShowSelected(gift == buttonok1);
        buttonok2.ShowSelected(gift == buttonok2);
        txt_Des.Text = Texts.GetSkillContent(gift.SkillId);
        // Ends a slide still under way, or two would pull the notch to different cards.
        Tweens.Kill(Notch);
        // Play stands while the window is open, so the slide must not depend on game time.
        Notch.PlaceXTo(gift.Node.MakeRect().Place.X, NotchSeconds).Unscaled();
    }

    void Confirm()
    {
        if (GameLogic.Self is not { } hero)
            return;
        if (selected == buttonok1)
        {
            hero.AddSkill(selected.SkillId);
            GameLogic.Release.Form.RemoveID(GameFormManager.AngelSkill, formid);
        }
        else
        {
            // A successful roll turns the text from "HPRecoverFixed% + 40" into "HPRecoverFixed% +
            // 80".
            bool lucky = GameLogic.Roll(hero.m_EntityData.attribute.AngelR2Rate.Value);
            hero.m_EntityData.ExcuteAttributes($"HPRecoverFixed% + {(lucky ? LuckyHealPercent : HealPercent)}");
        }
        TipsManager.Instance.ShowSkill(selected.SkillId);
        Leave();
    }
}
